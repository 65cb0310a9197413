import { SDKError } from '../error';
import { getSEVersion } from '../info';
import type { Transport } from '../transport/transport';

export { getCommandSignature } from './commandSignature';

/** Fails when the card's secure element is older than an operation needs. */
export async function versionCheck(transport: Transport, minimum: number): Promise<void> {
  if ((await getSEVersion(transport)) < minimum) {
    throw new SDKError('versionCheck', `Firmware version too low. Please update to ${minimum}`);
  }
}
