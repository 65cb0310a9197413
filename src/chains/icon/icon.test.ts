/** A card pays on the simulated chain, where ICON's own library reads what it has signed. */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { HELD_CARD, M_CARD, OLD_HELD_CARD, openTestWallets, UVO_CARD } from '../testing';
import { RoIcxTxBuilder } from './icxTransfer';

const wallets = openTestWallets();
const RECIPIENT = 'hx0000000000000000000000000000000000000001';

// The cases build on each other and must run in this order: they share one chain, one recipient
// and one sender address. `count` is the number of payments made so far.
test.each([
  ['a card', UVO_CARD, 1],
  ['an NFC card', HELD_CARD, 2],
  ['an older NFC card', OLD_HELD_CARD, 3],
  ['an M card', M_CARD, 4],
])('%s pays the amount and the fee that were shown', async (_name, cardId, count) => {
  const { wallet, address } = await wallets.open(cardId, CoinType.ICX);
  await wallets.services.fund({ chain: 'ICX', address, amount: '20' });
  const { asked, txId } = await wallets.pay(cardId, {
    coinType: CoinType.ICX,
    amount: '1.5',
    toAddress: RECIPIENT,
  });
  expect(txId).toMatch(/^0x[\da-f]{64}$/);
  if ([UVO_CARD, M_CARD].includes(cardId)) expect(asked).toEqual([['1.5 ICX', `to ${RECIPIENT}`]]);
  expect(await wallet.getBalance(CoinType.ICX, RECIPIENT)).toBe(String(count * 1.5));
  // Each case adds 20 and takes away 1.5 and a fee of 0.00125, which leaves 18.49875. After the
  // third, the sender has 55.49625 and the recipient 4.5.
  expect(await wallet.getBalance(CoinType.ICX, address)).toBe(String(count * 18.49875));
});

// The first is a tenth of a loop, as 1 ICX has 18 decimals. The second is whole but negative.
test.each(['0.0000000000000000001', '-1'])('%s ICX is an invalid amount', amount => {
  expect(() => RoIcxTxBuilder.toLoop(amount)).toThrow('is not a whole number of loop');
});
