import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

/** Information about an unknown token, from its contract or a token list. */
export interface TokenInfo {
  tokenName: string;
  symbol: string;
  decimals: string | number;
}

export type TokenInfoMap = Readonly<Record<CoinType, TokenInfo>>;

export type AddCoins = (coinTypes: readonly CoinType[], tokenInfos?: TokenInfoMap) => void;

/** Works once it is passed to a `RecoverCoinsTokensContainer`. */
export const useAddCoinsRef = () => useVoidableRef<AddCoins>();

export function callAddCoins(
  addCoinsRef: RefObject<AddCoins | undefined>,
  ...[coinTypes, tokenInfos]: Parameters<AddCoins>
): void {
  if (!addCoinsRef.current) throw new Error('callAddCoins >>> no RecoverCoinsTokensContainer is drawn');
  addCoinsRef.current(coinTypes, tokenInfos);
}
