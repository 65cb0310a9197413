import type { CoinType } from '@/coins/coinType.table';

/** Information about an unknown token, from its contract or a token list. */
export interface TokenInfo {
  tokenName: string;
  symbol: string;
  decimals: string | number;
}

export type TokenInfoMap = Readonly<Record<CoinType, TokenInfo>>;

interface Options {
  /** For coins that the user hasn't asked for: says nothing once they are added, or if this wallet can't hold them. */
  isQuiet?: boolean;
  /** The current wallet by default. */
  cardId?: string;
}

export type AddCoins = (
  coinTypes: readonly CoinType[],
  /** Asked only when it is needed. */
  tokenInfos?: TokenInfoMap | (() => Promise<TokenInfoMap>),
  options?: Options,
) => Promise<boolean>;

let runner: AddCoins | undefined;

/** Called by the `RecoverCoinsTokensContainer` above the screens. */
export function provideAddCoins(addCoins: AddCoins): void {
  runner = addCoins;
}

/**
 * Adds coins, with all that they need. Resolves to whether they are there now. If not, the user has been told why:
 * `if (await callAddCoins([coinType])) goBack();`
 */
export const callAddCoins: AddCoins = async (...request) => {
  if (!runner) throw new Error('callAddCoins >>> no RecoverCoinsTokensContainer is drawn');
  return runner(...request);
};
