import { commands } from 'maker-data/commands.table';
import { requireSuccess } from '../apdu/run';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';

/** Refuses or allows the pairing of further apps. */
export async function switchLockStatus(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  locked: boolean,
): Promise<void> {
  const signer = { appId, appPrivateKey };
  await requireSuccess(transport, commands.CHANGE_PAIR_STATUS, { P1: locked ? '01' : '00', signer });
}

/** Whether the card shows addresses in full. */
export async function toggleDisplayAddress(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  show: boolean,
): Promise<void> {
  const signer = { appId, appPrivateKey };
  await requireSuccess(transport, commands.SHOW_FULL_ADDRESS, { P1: show ? '00' : '01', signer });
}

/** Wipes wallet and pairings. A Uvo card asks its user first. */
export async function resetCard(transport: Transport): Promise<void> {
  await requireSuccess(transport, commands.RESET_CARD);
}
