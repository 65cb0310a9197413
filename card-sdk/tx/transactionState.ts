/** The states of a Uvo card's transaction after all data were sent. Ro cards sign immediately and don't have them. */

import { commands } from 'maker-data/commands.table';
import { refuseRo, requireOutput, requireSuccess } from '../apdu/run';
import type { Transport } from '../transport/transport';

/** Tells the card that it has the whole transaction. */
export async function finishPrepare(transport: Transport): Promise<true> {
  refuseRo(transport, 'finishPrepare');
  await requireSuccess(transport, commands.FINISH_PREPARE);
  return true;
}

/** Resolves once the user has confirmed the transaction on the card, however long that takes. */
export async function getTxDetail(transport: Transport): Promise<true> {
  refuseRo(transport, 'getTxDetail');
  await requireSuccess(transport, commands.GET_TX_DETAIL);
  return true;
}

/** The same for any card, and with the data of its reply. */
export const getExplicitTxDetail = (transport: Transport): Promise<string> =>
  requireSuccess(transport, commands.GET_TX_DETAIL);

/** The key that decrypts all signatures of this transaction. */
export async function getSignatureKey(transport: Transport): Promise<string> {
  refuseRo(transport, 'getSignatureKey');
  return requireOutput(transport, commands.GET_TX_KEY);
}

/** Makes the card forget the transaction. */
export async function clearTransaction(transport: Transport): Promise<true> {
  await requireSuccess(transport, commands.CLEAR_TX);
  return true;
}
