import { AppState } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { steadyNow } from '@/platform/steadyClock';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { refreshBalances } from '@/services/refresh/loadBalances';
import { refreshOldPrices, retryMissed } from '@/services/refresh/loadWallets';
import { selectCurrentCardId, useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useAreBalancesStale } from '@/state/wallet';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { HOLDINGS_PAUSE_MS, useRepeatInSight, useRetryInSight } from './useRepeatedAnswer';

/** Between two requests, whichever pages they are for. */
const PAUSE = 5 * SECOND;

/** What the next request is for. Everything that a page shows joins the same one. */
let next: { coinTypes: Set<CoinType>; answer: Promise<void> } | undefined;
let askedAt = Number.NEGATIVE_INFINITY;

async function askNext(): Promise<void> {
  await delay(Math.max(0, askedAt + PAUSE - steadyNow()));
  const coinTypes = [...(next?.coinTypes ?? [])];
  next = undefined;
  const cardId = selectCurrentCardId(getStore().getState());
  if (!cardId || AppState.currentState !== 'active') return;
  const held = getWalletRepository().queryWalletsByFilter({ cardId, coinTypes, includeAllAddresses: false });
  if (!held.length) return;
  askedAt = steadyNow();
  const warn = (error: unknown) => console.warn('useShownCoins >>> error=', error);
  // No balance waits for them.
  void refreshOldPrices(held.map(({ coinType }) => coinType)).catch(warn);
  await refreshBalances(cardId, held.map(toBalanceInput)).catch(warn);
}

function askFor(coinTypes: readonly CoinType[]): Promise<void> {
  next ??= { coinTypes: new Set(), answer: askNext() };
  for (const coinType of coinTypes) next.coinTypes.add(coinType);
  return next.answer;
}

/**
 * For pages that show what the wallet's addresses have of these coins, and what that is worth: refreshes their balances and
 * old prices, and those of what pays the fees, when the page comes in sight, and repeatedly while it stays there. Balances
 * that didn't come are asked for again soon, and prices with them.
 */
export function useShownCoins(...coinTypes: readonly (CoinType | undefined)[]): void {
  const cardId = useCardIdV2();
  const named = coinTypes.filter(coinType => coinType !== undefined);
  const shown = [...new Set(named.flatMap(coinType => [coinType, getMainCoin(coinType)]))];
  const subject = cardId && shown.length ? [cardId, ...shown].join() : undefined;
  useRepeatInSight(() => askFor(shown), subject, { pauseMs: HOLDINGS_PAUSE_MS });
  const areStale = useAreBalancesStale() === true;
  useRetryInSight(subject && areStale, () => retryMissed(cardId));
}
