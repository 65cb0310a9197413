import type { CoinType } from '@/coins/coinType.table';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type BalanceInput, toBalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { hasNetwork } from '@/services/coins/coinConfigRepository';
import { listedAt } from '@/services/staking/listedAt';
import { clarifySent } from '@/services/staking/sentMoney';
import { selectCurrentCardId, selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { type Staleness, walletActions } from '@/state/wallet';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { SECOND } from '@/utils/time';
import { askedStakes } from './askedStakes';
import { askBalances } from './freshBalances';
import type { StakesBeside } from './stakes';

/** Loaded when a balance has changed, because staking may be the reason, and for new addresses. */
async function askStakesBeside(moved: readonly CoinType[]): Promise<StakesBeside> {
  if (!moved.length) return {};
  try {
    const stakes = await import('./stakes');
    return await stakes.askStakesBeside(moved);
  } catch (error) {
    console.warn('loadBalances >>> nobody could say what is staked', error);
    return {};
  }
}

/** Never rejects. */
async function refreshOldStakes(): Promise<void> {
  const cardId = selectCurrentCardId(getStore().getState());
  const old = cardId ? listedAt.findOld(cardId) : [];
  if (!old.length) return;
  try {
    const stakes = await import('./stakes');
    await stakes.refreshStakesOf(old);
  } catch (error) {
    console.warn('loadBalances >>> nobody could say how much the stakes have grown', error);
  }
}

/** By wallet and coin: whether the last refresh has failed, and whether the total lacks what may be staked. */
const failed = new Map<string, boolean>();
const unasked = new Map<string, Staleness>();

const keyOf = (cardId: string, coinType: CoinType) => `${cardId}/${coinType}`;

function noteUnasked(cardId: string, inputs: readonly BalanceInput[], isAwaited: boolean): void {
  const left = askedStakes.selectNew(cardId, inputs);
  for (const input of inputs)
    unasked.set(keyOf(cardId, input.coinType), left.includes(input) && (isAwaited ? 'awaited' : true));
}

/** Nobody asks for the coins of a network that was removed. */
const stalenessOf = (cardId: string, coinType: CoinType): Staleness | undefined =>
  hasNetwork(coinType) && (failed.get(keyOf(cardId, coinType)) || unasked.get(keyOf(cardId, coinType)));

/** Whether a balance of this wallet is old. A refresh of a few coins doesn't tell that of the others. */
function findStaleness(cardId: string): Staleness {
  const all = getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .map(({ coinType }) => stalenessOf(cardId, coinType));
  return all.includes(true) || (all.includes('awaited') && 'awaited');
}

/** How long new balances wait for what is known of earlier payments. */
const LONGEST_WAIT = 5 * SECOND;

/** Fetches and stores the current balances. Those of a silent node or service hold up no others. */
export async function refreshBalances(inputs: BalanceInput[]): Promise<void> {
  const clarified = Promise.race([clarifySent(), delay(LONGEST_WAIT)]);
  const lists = getBalanceService().split(inputs);
  await Promise.all(lists.map(list => refreshList(list, clarified)));
  void refreshOldStakes();
}

async function refreshList(inputs: BalanceInput[], clarified: Promise<unknown>): Promise<void> {
  const askedFor = selectMainCardId(getStore().getState());
  const cardId = selectCurrentCardId(getStore().getState());
  const askedAt = Date.now();
  const [balances] = await Promise.all([askBalances(inputs), clarified]);
  // A press in between is answered first.
  await delay(0);
  const added = cardId ? askedStakes.selectNew(cardId, inputs) : [];
  function judge(isAwaited: boolean) {
    // The result belongs to the refreshed card, so it isn't shown for another one.
    if (!cardId || selectMainCardId(getStore().getState()) !== askedFor) return;
    noteUnasked(cardId, inputs, isAwaited);
    getStore().dispatch(walletActions.areBalancesStaleChanged(findStaleness(cardId)));
  }
  const moved = [...balances.moved, ...added.map(({ coinType }) => coinType)];
  const { stakes, late } = await askStakesBeside(moved);
  stakes?.store();
  balances.store();
  if (cardId) {
    for (const [coinType, hasFailed] of balances.hasFailed) failed.set(keyOf(cardId, coinType), hasFailed);
    const known = [...balances.hasFailed.keys()].filter(coinType => !balances.hasFailed.get(coinType));
    balancesKnownAt.note(cardId, known, askedAt);
  }
  judge(!!late);
  void late?.then(() => judge(false));
}

async function askMissed(): Promise<void> {
  const cardId = selectCurrentCardId(getStore().getState());
  if (!cardId) return;
  const missed = getWalletRepository()
    .queryWalletsByFilter({ cardId, includeAllAddresses: false })
    .filter(({ coinType }) => stalenessOf(cardId, coinType) === true);
  await refreshBalances(missed.map(toBalanceInput)).catch(error =>
    console.warn('retryBalances >>> error=', error),
  );
}

let retry: Promise<void> | undefined;

/** Fetches the balances that the last refresh has missed, once for all who ask meanwhile. Never rejects. */
export function retryBalances(): Promise<void> {
  retry ??= askMissed().finally(() => {
    retry = undefined;
  });
  return retry;
}

export function useLoadBalances() {
  const { fetch: loadBalances, loading, error } = useTask(refreshBalances);
  return { loadBalances, loading, error };
}

/** Whether each address has a balance, according to the backend. */
export async function validateAddressesUsage(input: BalanceInput): Promise<boolean[]> {
  try {
    const [output] = await getBalanceService().getBalances({ inputs: [input] });
    const { balances } = ObjectUtils.checkNotNil(output, 'validateAddressesUsage >>> no answer');
    return balances.map(({ balance }) => balance !== undefined && balance !== '0');
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'validateAddressesUsage' });
    return [false];
  }
}
