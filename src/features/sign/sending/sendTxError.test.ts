/*
 * Checks which title and message a person gets when a payment, above all one that speeds up
 * another, can't be sent. The wording depends on the refusal, on speedsUp, and on what
 * signedPayments has heard of rival payments. That store is shared by the tests, so it is emptied
 * before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { getSendFailureAlertContent, SendTxError } from './sendTxError';

const FROM = { mainCoinType: CoinType.BTC86, fromAddress: 'bc1payer' };
const PAYMENT = { ...FROM, recipient: 'bc1friend', sequence: 1, speedsUp: 'first' };

beforeEach(() => signedPayments.eraseAll());

test('whoever speeds a payment up, in vain, never reads that nothing was sent: the first one is on its way', () => {
  const rawData = { coinType: CoinType.BTC86, fromAddress: FROM.fromAddress, toAddress: '', amount: '1' };
  // Each refusal yields a pair: first an ordinary payment, then one that speeds up another.
  // Without a refusal the network may have received it, so both titles stay unclear.
  const titles = (['fee', 'outdated', 'other', undefined] as const).map(refusal =>
    [undefined, 'first'].map(
      speedsUp =>
        getSendFailureAlertContent(new SendTxError('', refusal), CoinType.BTC86, { ...rawData, speedsUp })
          .title,
    ),
  );
  const refused = ['ana_X_con_title_sendingFailed', 'bumpFee_title_notPossible'];
  expect(titles).toEqual([refused, refused, refused, ['tx_title_unclear', 'tx_title_unclear']]);
});

test.each([
  ['nobody knows of another one', undefined, 'bumpFee_des_arrived'],
  ['an earlier try waits for its block', 'sent', 'tx_des_refusedEarlierSent'],
  ['an earlier try is in a block', 'mined', 'bumpFee_des_arrived'],
] as const)('a replacement is refused, and %s', (_name, news, message) => {
  // The two compete for the same sequence of one payer. News is noted for "faster", while the
  // refusal below names "slower", so the message depends on the rival's state: only "sent" means
  // that it still waits.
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
