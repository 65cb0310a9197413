/** What a card shows of a token, against what the ledger reads in the signed transaction. */
import { decode } from 'ripple-binary-codec';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import XRP from './xrp';

const RECIPIENT = 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17';
const ISSUER = 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';

// The card's symbol field has seven bytes. The first name has eight letters and loses its last;
// the second, one character of three bytes, is shown as a general word.
test.each([
  ['xSPECTAR', '7853504543544152'.padEnd(40, '0'), 'xSPECTA'],
  ['龙', 'E9BE99'.padEnd(40, '0'), 'tokens'],
])('%s is sent, although its name doesn’t fit on a card', async (name, code, shown) => {
  const { request, screen } = openCard();
  const signed = await new XRP().signIouTransfer({
    ...request,
    iouPayment: {
      TransactionType: 'Payment',
      Destination: RECIPIENT,
      Fee: '12',
      Sequence: 1,
      LastLedgerSequence: 9,
      Token: { name, code, issuer: ISSUER, value: '1.5' },
    },
  });
  // Another library decodes the result, so a mistake in serialize can't confirm itself. Fields
  // that aren't listed here aren't compared.
  expect(decode(signed)).toMatchObject({
    Destination: RECIPIENT,
    Amount: { currency: code, issuer: ISSUER, value: '1.5' },
  });
  expect(screen).toEqual(expect.arrayContaining([`1.5 ${shown}`, `to ${RECIPIENT}`]));
});
