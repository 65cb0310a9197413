/** What a Uvo card only signs after its update. Its own refusal wouldn't say so. */
import { expect, test } from 'vitest';
import XRP from './ripple/xrp';
import Solana from './solana/solana';
import { openCard } from './testing';

const payee = 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17';
const common = { Fee: '12', Sequence: 1, LastLedgerSequence: 9 };
/**
 * A currency code of 20 bytes: 12 zero bytes, the ASCII codes of "USD", and zeros up to 40 hex
 * digits.
 */
const Token = { name: 'USD', code: '0'.repeat(24) + '555344'.padEnd(16, '0'), issuer: payee, value: '1' };
type Request = ReturnType<typeof openCard>['request'];

// Each row holds a name, the first firmware version that may sign, and the request that needs it.
test.each<[string, number, (request: Request) => Promise<unknown>]>([
  [
    'XRP with a memo',
    345,
    request => {
      const Memos = [{ Memo: { MemoData: '68656c6c6f' } }];
      const payment = {
        ...common,
        TransactionType: 'Payment',
        Destination: payee,
        Amount: '1',
        Memos,
      } as const;
      return new XRP().signTransaction({ ...request, payment });
    },
  ],
  [
    'a trust line',
    345,
    request =>
      new XRP().signTrustSet({ ...request, tokenPayment: { ...common, TransactionType: 'TrustSet', Token } }),
  ],
  [
    'a contract call on Solana',
    336,
    request => new Solana().signAllTransactions({ ...request, transaction: [] }),
  ],
])('old firmware is asked to update for %s', async (_, version, sign) => {
  // One below the required version is the highest that must still be refused, so this pins the
  // limit exactly: a card with 344 has to be told to update to 345.
  const { request } = openCard('Uvo', version - 1);
  await expect(sign(request)).rejects.toThrow(`Please update to ${version}`);
});
