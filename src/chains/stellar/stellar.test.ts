/** A card pays on Stellar and on a Kinesis network, whose own library reads what it has signed. */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SLIP0010 } from '@/coins/stellar.table';
import { openTestWallets, UVO_CARD } from '../testing';

const wallets = openTestWallets();

/** Of the published phrase "abandon … about" (SEP-5). */
const SLIP_ADDRESS = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';

test('a card tells the published address', async () => {
  const { wallet } = await wallets.open(UVO_CARD, CoinType.XLM);
  expect(await wallet.getAddressBySeed(1, SLIP0010)).toBe(SLIP_ADDRESS);
});

test.each([
  [CoinType.XLM, 'XLM', '0.00001', '5'],
  [CoinType.KAU, 'KAU', '0.02251', '5'],
  [CoinType.KAG, 'KAG', '0.02251', '5'],
])('%s: the amount, the fee and the memo that were shown', async (coinType, chain, expectedFee, amount) => {
  const { wallet, address } = await wallets.open(UVO_CARD, coinType);
  await wallets.services.fund({ chain, address, amount: '20' });
  const before = Number(await wallet.getBalance(coinType, SLIP_ADDRESS));
  // The first payment makes the recipient's account where there is none.
  for (const memoOrTag of ['4021', '']) {
    const { fee, asked } = await wallets.pay(UVO_CARD, {
      coinType,
      amount,
      toAddress: SLIP_ADDRESS,
      memoOrTag,
    });
    expect(fee.amount).toBe(expectedFee);
    expect(asked).toEqual([
      [`${amount} ${chain}`, `to ${SLIP_ADDRESS}`, ...(memoOrTag ? ['memo 4021'] : [])],
    ]);
  }
  expect(await wallet.getBalance(coinType, SLIP_ADDRESS)).toBe(String(before + 10));
  expect(Number(await wallet.getBalance(coinType, address))).toBeCloseTo(10 - 2 * Number(expectedFee), 7);
});
