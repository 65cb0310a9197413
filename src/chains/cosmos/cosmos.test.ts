/** A card pays on the chains of the family, whose own messages read what it has signed. */
import { expect, test } from 'vitest';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { openTestWallets, UVO_CARD } from '../testing';

const wallets = openTestWallets();

const COSMOS = 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh';
const CRYPTO_ORG = 'cro1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3yx6q4a';
const TERRA = 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3xxmzx4';
const { ATOM, CROORG, LUNA, LUNC } = CoinType;

test.each([
  [ATOM, 'ATOM', 'ATOM', COSMOS, '12.5', '0.004725'],
  [CROORG, 'CRO_ORG', 'CRO', CRYPTO_ORG, '12.5', '0.000095'],
  [LUNA, 'TERRA_2', 'LUNA', TERRA, '12.5', '0.002835'],
  // More of the smallest unit than a floating-point number can hold.
  [LUNC, 'TERRA', 'LUNC', TERRA, '9007199254.740993', '5.353425'],
  [getTokenType(LUNC, 'krw'), 'TERRA', 'KRTC', TERRA, '2.5', '5.353425'],
])(
  '%s: the amount, the fee and the memo that were shown',
  async (coinType, chain, symbol, toAddress, amount, cost) => {
    const { wallet, address } = await wallets.open(UVO_CARD, coinType);
    await wallets.services.fund({ chain, address, amount: '9007199300' });
    const tokenId = coinType.split(':')[1];
    if (tokenId) await wallets.services.fund({ chain, tokenId, address, amount });
    const coins = await wallet.getBalance(getMainCoin(coinType), address);
    for (const memoOrTag of ['4021', '']) {
      if (tokenId && !memoOrTag) continue;
      const sent = memoOrTag ? amount : '1';
      const { fee, asked } = await wallets.pay(UVO_CARD, { coinType, amount: sent, toAddress, memoOrTag });
      expect(fee.amount).toBe(cost);
      expect(asked).toEqual([[`${sent} ${symbol}`, `to ${toAddress}`, ...(memoOrTag ? ['memo 4021'] : [])]]);
    }
    expect(coins).not.toBe(await wallet.getBalance(getMainCoin(coinType), address));
    expect(Number(await wallet.getBalance(coinType, toAddress))).toBeCloseTo(
      Number(amount) + (tokenId ? 0 : 1),
      6,
    );
  },
);
