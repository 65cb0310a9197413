/*
 * Checks when an address counts as a good one of another network. The first table has addresses
 * that must be recognised; the second has mistyped ones and one of the coin's own, for which that
 * answer would mislead the user.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { isForeign } from './foreignAddress';

const { APTOS, ATOM, BTC, ETH, ICX, LTC, SOL, TON, TRX, XLM, XRP } = CoinType;
const EVM = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const TRON = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';

test.each([
  [TRX, EVM],
  [CoinType.TRX_USDT, EVM.toLowerCase()],
  [ETH, TRON],
  [ETH, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  [LTC, '1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa'],
  [CoinType.ETH_USDT, 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA'],
  [XLM, 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De'],
  [SOL, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs'],
  [APTOS, EVM],
])('for %s, %s is an address of another network', (coinType, address) => {
  expect(isForeign(coinType, address)).toBe(true);
});

// `replace` changes the first match only. One letter in the wrong case is enough, since the
// checksum of these addresses depends on it.
test.each([
  ['a typo', TRX, TRON.replace('q', 'Q')],
  ['a missing character', TRX, TRON.slice(0, -1)],
  ['a typo', ETH, EVM.replace('f', 'F')],
  ['a typo in another network’s address', TRX, EVM.replace('f', 'F')],
  ['a missing character', SOL, 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5D'],
  ['a missing character', XRP, 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5D'],
  ['a missing character', TON, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sD'],
  // These have 32 bytes in base 58, as all of Solana's do.
  ['two missing characters', ATOM, 'cosmos1fx48vsnmsdzcv85q5d2q4z5ajdha8yu3nxnz'],
  ['a character too many', BTC, 'bc1qcr8te4kr69gcawutmrza9j4xv89jy8z396fyuu2'],
  ['a character too many', ICX, 'hxbe258ceb872e18851f1f59694dac2558718ece112'],
  ['an old address of its own', LTC, '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
])('%s isn’t an address of another network: %s %s', (_, coinType, address) => {
  // The Litecoin row ends at its leading 3, before any other chain is asked. The others are
  // refused by each chain that is tried.
  expect(isForeign(coinType, address)).toBe(false);
});
