import { useCallback } from 'react';
import { COIN_MAP } from '@/coins/coinConfig';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Subscribe } from '@/utils/listeners';

/** What pictures and labels need to know of a coin. Any answer may be missing. */
export interface CoinFacts {
  getName(coinType: CoinType): string | undefined;
  getSymbol(coinType: CoinType): string | undefined;
  /** How the coin's network is called. */
  getChainLabel(coinType: CoinType): string | undefined;
  /** The picture in the application's own repository. */
  getRepositoryIconUrl(coinType: CoinType): string | undefined;
  /** The picture that came with a token's wallet. */
  getStoredIconUrl(coinType: CoinType): string | undefined;
  /** Tells when any answer may have changed. */
  subscribe: Subscribe;
}

/** The official coins and tokens. */
export const officialCoinFacts: CoinFacts = {
  getName: coinType => COIN_MAP[coinType]?.name ?? getTokenItemFromMap(coinType)?.name,
  getSymbol: coinType => COIN_MAP[coinType]?.symbol ?? getTokenItemFromMap(coinType)?.symbol,
  getChainLabel: coinType => COIN_MAP[getMainCoin(coinType)]?.uiChainLabel,
  getRepositoryIconUrl: () => undefined,
  getStoredIconUrl: () => undefined,
  subscribe: () => () => {},
};

let facts = officialCoinFacts;

/** Adds what the services know: the person's own networks, and where pictures are. Called before the first screen. */
export function initCoinFacts(known: CoinFacts) {
  facts = known;
}

export const getCoinFacts = (): CoinFacts => facts;

/** One fact about a coin, read again whenever it may have changed. */
export function useCoinFact(
  question: Exclude<keyof CoinFacts, 'subscribe'>,
  coinType: CoinType,
): string | undefined {
  return useSubscribedValue(
    useCallback(() => facts[question](coinType), [question, coinType]),
    facts.subscribe,
  );
}
