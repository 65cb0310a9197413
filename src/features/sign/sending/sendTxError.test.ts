import { beforeEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { getSendFailureAlertContent, SendTxError } from './sendTxError';

const FROM = { mainCoinType: CoinType.BTC86, fromAddress: 'bc1payer' };
const PAYMENT = { ...FROM, recipient: 'bc1friend', sequence: 1, speedsUp: 'first' };

beforeEach(() => signedPayments.eraseAll());

test.each([
  ['nobody knows of another one', undefined, 'bumpFee_des_arrived'],
  ['an earlier try waits for its block', 'sent', 'tx_des_refusedEarlierSent'],
  ['an earlier try is in a block', 'mined', 'bumpFee_des_arrived'],
] as const)('a replacement is refused, and %s', (_name, news, message) => {
  for (const txId of ['faster', 'slower']) signedPayments.add({ ...PAYMENT, txId });
  if (news) signedPayments.note('faster', news);
  const { fromAddress, speedsUp } = PAYMENT;
  const rawData = {
    coinType: CoinType.BTC86,
    fromAddress,
    toAddress: PAYMENT.recipient,
    amount: '1',
    speedsUp,
  };
  const refusal = new SendTxError('insufficient fee, rejecting replacement', 'earlierSent', 'slower');
  expect(getSendFailureAlertContent(refusal, CoinType.BTC86, rawData)).toMatchObject({
    title: 'bumpFee_title_notPossible',
    message,
  });
});
