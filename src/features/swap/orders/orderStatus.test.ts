/*
 * Checks how findShownStatus weighs the provider's status against this phone's own records. The
 * payments are signed and given their news once, before the cases run; each case then combines one
 * of them with a status.
 */
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { Word } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { type ExchangeOrder, OrderStatus } from '@/state/exchangeOrder';
import { findShownStatus } from './orderStatus';

/**
 * All payments share one sender, so two with the same sequence compete for one place.
 */
const sign = (txId: string, sequence: number) =>
  signedPayments.add({ txId, sequence, mainCoinType: CoinType.ETH, fromAddress: '0xa', recipient: '0xb' });

/**
 * 0x4 is missing here: it stands for a payment without a record.
 */
const RECORDS: Record<string, Word[]> = {
  '0x1': ['noAnswer'],
  '0x2': [],
  '0x3': ['sent'],
  '0x5': ['lost'],
  '0x6': ['noAnswer', 'mined'],
  '0x8': ['sent', 'failed'],
};

beforeAll(() => {
  // 0x2 is signed with number 3, and so is 0x3 right after it. Since 0x3 is then sent, 0x2 can't
  // get through any more, though no news ever names it.
  for (const [txId, news] of Object.entries(RECORDS)) {
    // The second and the third have the same number.
    sign(txId, txId === '0x2' ? 3 : Number(txId));
    for (const one of news) signedPayments.note(txId, one as 'sent');
  }
});

// Cases without the last value expect isUnpaid to be undefined, not false.
test.each<[string, OrderStatus, txId: string, textKey: string, isUnpaid?: boolean]>([
  ['nobody knows whether it was paid', OrderStatus.InProgress, '0x1', 'tx_title_unclear', true],
  ['another payment took its place', OrderStatus.InProgress, '0x2', 'cmm_failed', true],
  ['its payment has expired', OrderStatus.InProgress, '0x5', 'cmm_failed', true],
  ['nobody knew it, until the history had it', OrderStatus.InProgress, '0x6', 'cmm_inProgress'],
  ['its payment has failed in its block', OrderStatus.InProgress, '0x8', 'cmm_failed', true],
  ['it has failed, as its payment has', OrderStatus.Failed, '0x8', 'cmm_failed', true],
  ['it has failed after its payment', OrderStatus.Failed, '0x3', 'cmm_failed'],
  ['it has failed, and nobody knows whether it was paid', OrderStatus.Failed, '0x1', 'cmm_failed'],
  ['it was paid', OrderStatus.InProgress, '0x3', 'cmm_inProgress'],
  ['another phone has paid', OrderStatus.InProgress, '0x4', 'cmm_inProgress'],
  ['the coins have arrived after all', OrderStatus.Completed, '0x1', 'cmm_completed'],
])('what an order says if %s', (_name, status, txId, textKey, isUnpaid) => {
  const shown = findShownStatus({ orderInfo: { status, txId } } as ExchangeOrder);
  expect([shown?.textKey, shown?.isUnpaid]).toEqual([textKey, isUnpaid]);
});
