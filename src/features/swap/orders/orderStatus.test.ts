import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { prepareDatabase } from '@/platform/database';
import { signedPayments } from '@/services/payments/signedPayments';
import { type ExchangeOrder, OrderStatus } from '@/state/exchangeOrder';
import { findShownStatus } from './orderStatus';

beforeAll(async () => {
  await prepareDatabase();
  const sign = (txId: string, sequence: number) =>
    signedPayments.add({ txId, sequence, mainCoinType: CoinType.ETH, fromAddress: '0xa', recipient: '0xb' });
  sign('0x1', 1);
  signedPayments.note('0x1', 'noAnswer');
  sign('0x2', 2);
  sign('0x3', 2);
  signedPayments.note('0x3', 'sent');
  sign('0x5', 5);
  signedPayments.forget('0x5');
  sign('0x6', 6);
  signedPayments.note('0x6', 'noAnswer');
  sign('0x7', 7);
  signedPayments.note('0x7', 'sent');
  sign('0x8', 8);
  signedPayments.note('0x8', 'sent');
  signedPayments.noteFailed('0x8');
  const listed = {
    coinType: CoinType.ETH,
    amountInfo: { amount: '1', symbol: 'ETH' },
    feeInfo: { symbol: 'ETH' },
  };
  const parties = {
    senders: ['0xa'],
    receivers: ['0xb'],
    userAddress: '0xa',
    explorerUrl: '',
    timestamp: '1',
  };
  getTransactionRepository().createOrUpdateTxs([
    { ...listed, ...parties, txId: '0x1', confirmations: 0 },
    { ...listed, ...parties, txId: '0x6', confirmations: 3 },
    { ...listed, ...parties, txId: '0x7', confirmations: 3, errorMessage: 'failure' },
    ...Array.from({ length: 60 }, (_, at) => ({
      ...{ ...listed, ...parties, timestamp: '2' },
      ...{ txId: `newer${at}`, confirmations: 1 },
    })),
  ]);
});

test.each<[string, OrderStatus, txId: string, textKey: string, isUnpaid?: boolean]>([
  ['nobody knows whether it was paid', OrderStatus.InProgress, '0x1', 'tx_title_unclear', true],
  ['another payment took its place', OrderStatus.InProgress, '0x2', 'cmm_failed', true],
  ['its payment has expired', OrderStatus.InProgress, '0x5', 'cmm_failed', true],
  ['nobody knew it, until the history had it', OrderStatus.InProgress, '0x6', 'cmm_inProgress'],
  ['its payment has failed in its block', OrderStatus.InProgress, '0x7', 'cmm_failed', true],
  ['it has failed, as its payment has', OrderStatus.Failed, '0x7', 'cmm_failed', true],
  ['only the chain says that its payment has failed', OrderStatus.Failed, '0x8', 'cmm_failed', true],
  ['it has failed after its payment', OrderStatus.Failed, '0x3', 'cmm_failed'],
  ['it has failed, and nobody knows whether it was paid', OrderStatus.Failed, '0x1', 'cmm_failed'],
  ['it was paid', OrderStatus.InProgress, '0x3', 'cmm_inProgress'],
  ['another phone has paid', OrderStatus.InProgress, '0x4', 'cmm_inProgress'],
  ['the coins have arrived after all', OrderStatus.Completed, '0x1', 'cmm_completed'],
])('what an order says if %s', (_name, status, txId, textKey, isUnpaid) => {
  const shown = findShownStatus({
    fromCurrency: { coinType: 'Ethereum' },
    orderInfo: { status, txId },
  } as ExchangeOrder);
  expect([shown?.textKey, shown?.isUnpaid]).toEqual([textKey, isUnpaid]);
});
