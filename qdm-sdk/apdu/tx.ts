/**
 * How an M card signs: `sayHi`, then `prepTx` for each part, `finishPrepare`, `getTxDetail`, and once its user has agreed,
 * `getSignatureKey`, `clearTransaction` and `closePower`. The signatures come encrypted, with the replies to `prepTx`;
 * `decryptSignatureFromSE` of the other cards opens them.
 */
import type { Transport } from 'card-sdk/transport/transport';
import { type Reply, requestBLE } from './request';

/** The reply's data is empty as long as there is nothing to sign yet. */
export const prepTx = (
  transport: Transport,
  data: string,
  P1: string,
  P2: string,
  testnet = false,
): Promise<Reply> =>
  requestBLE(transport, testnet ? 'TX_PREPARE_FOR_TESTNET' : 'TX_PREPARE', { data, P1, P2 });

/** The card shows the transaction from now on. */
export const finishPrepare = (transport: Transport): Promise<Reply> =>
  requestBLE(transport, 'FINISH_PREPARE');

/** Resolves once the user has confirmed or rejected the transaction. "7F00" means rejected. */
export const getTxDetail = (transport: Transport): Promise<Reply> => requestBLE(transport, 'GET_TX_DETAIL');

/** The key that opens the signatures. */
export const getSignatureKey = (transport: Transport): Promise<Reply> => requestBLE(transport, 'GET_TX_KEY');

export const clearTransaction = (transport: Transport): Promise<Reply> => requestBLE(transport, 'CLEAR_TX');

const tokenSlot = (slot: number) => (slot === 1 ? 'SET_TOKEN_1' : 'SET_TOKEN_2');

/** A token by the record that the maker has signed for it. */
export const setToken = (transport: Transport, data: string, slot = 1): Promise<Reply> =>
  requestBLE(transport, tokenSlot(slot), { data });

export const setCustomToken = (transport: Transport, data: string, slot = 1): Promise<Reply> =>
  requestBLE(transport, tokenSlot(slot), { data, P1: '04', P2: '18' });

/** The key that change comes back to: its ID and the signature for this command. P1 is the kind of its address. */
export const setChangeKeyId = (transport: Transport, data: string, P1: string): Promise<Reply> =>
  requestBLE(transport, 'SET_CHANGE_KEYID', { data, P1 });
