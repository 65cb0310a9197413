/** A card pays on the simulated chain, where ICON's own library reads what it has signed. */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { openTestWallets, UVO_CARD } from '../testing';
import { RoIcxTxBuilder } from './icxTransfer';

const wallets = openTestWallets();
const RECIPIENT = 'hx0000000000000000000000000000000000000001';

test('a card pays the amount and the fee that were shown', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.ICX);
  await wallets.services.fund({ chain: 'ICX', address, amount: '20' });
  const { asked, txId } = await wallets.pay(UVO_CARD, {
    coinType: CoinType.ICX,
    amount: '1.5',
    toAddress: RECIPIENT,
  });
  expect(txId).toMatch(/^0x[\da-f]{64}$/);
  expect(asked).toEqual([['1.5 ICX', `to ${RECIPIENT}`]]);
  expect(await wallet.getBalance(CoinType.ICX, RECIPIENT)).toBe('1.5');
  expect(await wallet.getBalance(CoinType.ICX, address)).toBe('18.49875');
});

test.each(['0.0000000000000000001', '-1'])('%s ICX is no amount', amount => {
  expect(() => RoIcxTxBuilder.toLoop(amount)).toThrow('is not a whole number of loop');
});
