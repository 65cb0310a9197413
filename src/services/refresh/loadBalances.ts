import type { CoinType } from '@/coins/coinType.table';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type BalanceInput, toBalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { hasNetwork } from '@/services/coins/coinConfigRepository';
import { listedAt } from '@/services/staking/listedAt';
import { clarifySent } from '@/services/staking/sentMoney';
import { useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { balancesJudged, type Staleness } from '@/state/wallet';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { SECOND } from '@/utils/time';
import { askedStakes } from './askedStakes';
import { askBalances } from './freshBalances';
import type { StakesBeside } from './stakes';

/** Loaded when a balance has changed, because staking may be the reason, and for new addresses. */
async function askStakesBeside(cardId: string, moved: readonly CoinType[]): Promise<StakesBeside> {
  if (!moved.length) return {};
  try {
    const stakes = await import('./stakes');
    return await stakes.askStakesBeside(cardId, moved);
  } catch (error) {
    console.warn('loadBalances >>> nobody could say what is staked', error);
    return {};
  }
}

/** Never rejects. */
async function refreshOldStakes(cardId: string): Promise<void> {
  const old = listedAt.findOld(cardId);
  if (!old.length) return;
  try {
    const stakes = await import('./stakes');
    await stakes.refreshStakesOf(cardId, old);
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

/**
 * Fetches and stores the current balances of a wallet, whichever is open by then. Those of a silent node or service hold up no
 * others.
 */
export async function refreshBalances(cardId: string, inputs: BalanceInput[]): Promise<void> {
  const clarified = Promise.race([clarifySent(cardId), delay(LONGEST_WAIT)]);
  const lists = getBalanceService().split(inputs);
  await Promise.all(lists.map(list => refreshList(cardId, list, clarified)));
  void refreshOldStakes(cardId);
}

async function refreshList(
  cardId: string,
  inputs: BalanceInput[],
  clarified: Promise<unknown>,
): Promise<void> {
  const askedAt = Date.now();
  const [balances] = await Promise.all([askBalances(cardId, inputs), clarified]);
  // A press in between is answered first.
  await delay(0);
  const added = askedStakes.selectNew(cardId, inputs);
  function judge(isAwaited: boolean) {
    noteUnasked(cardId, inputs, isAwaited);
    getStore().dispatch(balancesJudged(cardId, findStaleness(cardId)));
  }
  const moved = [...balances.moved, ...added.map(({ coinType }) => coinType)];
  const { stakes, late } = await askStakesBeside(cardId, moved);
  // The wallet was erased meanwhile: nothing of it may be stored again.
  if (!getWalletRepository().queryWalletsByFilter({ cardId }).length) return;
  stakes?.store();
  balances.store();
  for (const [coinType, hasFailed] of balances.hasFailed) failed.set(keyOf(cardId, coinType), hasFailed);
  const known = [...balances.hasFailed.keys()].filter(coinType => !balances.hasFailed.get(coinType));
  balancesKnownAt.note(cardId, known, askedAt);
  judge(!!late);
  void late?.then(() => judge(false));
}

async function askMissed(cardId: string): Promise<void> {
  const missed = getWalletRepository()
    .queryWalletsByFilter({ cardId, includeAllAddresses: false })
    .filter(({ coinType }) => stalenessOf(cardId, coinType) === true);
  await refreshBalances(cardId, missed.map(toBalanceInput)).catch(error =>
    console.warn('retryBalances >>> error=', error),
  );
}

/** By wallet. */
const retries = new Map<string, Promise<void>>();

/** Fetches the balances that a wallet's last refresh has missed, once for all who ask meanwhile. Never rejects. */
export async function retryBalances(cardId: string): Promise<void> {
  const retry = retries.get(cardId) ?? askMissed(cardId).finally(() => retries.delete(cardId));
  retries.set(cardId, retry);
  await retry;
}

/** For the open wallet, unless another one is named. */
export function useLoadBalances() {
  const open = useCardIdV2();
  const task = useTask((inputs: BalanceInput[], cardId: string | undefined = open) =>
    refreshBalances(ObjectUtils.checkNotNil(cardId, 'useLoadBalances.loadBalances >>> no card'), inputs),
  );
  const { fetch: loadBalances, loading, error } = task;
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
