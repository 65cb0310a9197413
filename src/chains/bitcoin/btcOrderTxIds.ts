/** Transactions that pay for orders. They must not be replaced (fee bump), because the partner waits for this very ID. */

import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { readStoredJson } from '@/utils/storedJson';

const STORAGE_KEY = 'btc.orderTxIds';
const MAX_RECORDS = 50;

const normalize = (txId: string): string => txId.trim().toLowerCase();

/** The oldest first. */
const read = (): string[] =>
  readStoredJson<unknown[]>(getMmkv().getString(STORAGE_KEY), []).filter(entry => typeof entry === 'string');

/** Storage errors are only logged: a payment must not fail because of them. */
function attempt<T>(caller: string, work: () => T, otherwise: T): T {
  try {
    return work();
  } catch (error) {
    SentryWrapper.reportError(error, {
      domain: SentryDomain.Transaction,
      caller: `BtcOrderTxIdStorage.${caller}`,
    });
    return otherwise;
  }
}

export const BtcOrderTxIdStorage = {
  markOrderTx: (txId: string): void =>
    attempt(
      'markOrderTx',
      () => {
        const id = normalize(txId);
        const others = read().filter(entry => entry !== id);
        getMmkv().set(STORAGE_KEY, JSON.stringify([...others, id].slice(-MAX_RECORDS)));
      },
      undefined,
    ),

  isOrderTx: (txId: string): boolean => attempt('isOrderTx', () => read().includes(normalize(txId)), false),

  clear: (): void => attempt('clear', () => getMmkv().remove(STORAGE_KEY), undefined),
};
