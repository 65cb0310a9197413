import { SDKError } from '../error';
import { getSEVersion } from '../info';
import type { Transport } from '../transport/transport';

export { getCommandSignature } from './commandSignature';

/** Throws if the card's secure element is too old for an operation. */
export async function versionCheck(transport: Transport, minimum: number): Promise<void> {
  if ((await getSEVersion(transport)) < minimum) {
    throw new SDKError('versionCheck', `Firmware version too low. Please update to ${minimum}`);
  }
}
