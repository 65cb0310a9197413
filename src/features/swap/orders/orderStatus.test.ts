import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { type ExchangeOrder, OrderStatus } from '@/state/exchangeOrder';
import { findShownStatus } from './orderStatus';

beforeAll(() => {
  const sign = (txId: string, sequence: number) =>
    signedPayments.add({ txId, sequence, mainCoinType: CoinType.ETH, fromAddress: '0xa', recipient: '0xb' });
  sign('0x1', 1);
  signedPayments.note('0x1', 'noAnswer');
  sign('0x2', 2);
  sign('0x3', 2);
  signedPayments.note('0x3', 'sent');
  sign('0x5', 5);
  signedPayments.forget('0x5');
});

test.each<[string, OrderStatus, txId: string, textKey: string, isUnpaid?: boolean]>([
  ['nobody knows whether it was paid', OrderStatus.InProgress, '0x1', 'tx_title_unclear', true],
  ['another payment took its place', OrderStatus.InProgress, '0x2', 'cmm_failed', true],
  ['its payment has expired', OrderStatus.InProgress, '0x5', 'cmm_failed', true],
  ['it was paid', OrderStatus.InProgress, '0x3', 'cmm_inProgress'],
  ['another phone has paid', OrderStatus.InProgress, '0x4', 'cmm_inProgress'],
  ['the coins have arrived after all', OrderStatus.Completed, '0x1', 'cmm_completed'],
])('what an order says if %s', (_name, status, txId, textKey, isUnpaid) => {
  const shown = findShownStatus({ status, txId } as ExchangeOrder['orderInfo']);
  expect([shown?.textKey, shown?.isUnpaid]).toEqual([textKey, isUnpaid]);
});
