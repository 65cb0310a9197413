import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { clarifySent } from '@/services/staking/sentMoney';
import type { FreshPositions } from '@/services/staking/stakeService';
import { selectCurrentCardId, selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { walletActions } from '@/state/wallet';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { SECOND } from '@/utils/time';
import { askedStakes } from './askedStakes';
import { askBalances, type FreshBalances } from './freshBalances';

/** Loaded when a balance has changed, because staking may be the reason, and for new addresses. */
async function askStakesBeside(moved: readonly CoinType[]): Promise<FreshPositions | undefined> {
  if (!moved.length) return undefined;
  try {
    const stakes = await import('./stakes');
    return await stakes.askStakesBeside(moved);
  } catch (error) {
    console.warn('loadBalances >>> nobody could say what is staked', error);
    return undefined;
  }
}

/** The wallets' coins whose last refresh has failed. */
const failed = new Set<string>();

/** Whether a balance of this wallet is old. A refresh of a few coins doesn't tell that of the others. */
function noteFailed(cardId: string, inputs: readonly BalanceInput[], balances: FreshBalances): boolean {
  const keyOf = (coinType: CoinType) => `${cardId}/${coinType}`;
  for (const [coinType, hasFailed] of balances.hasFailed) {
    if (hasFailed) failed.add(keyOf(coinType));
    else failed.delete(keyOf(coinType));
  }
  // The total lacks what may be staked there.
  for (const { coinType } of askedStakes.selectNew(cardId, inputs)) failed.add(keyOf(coinType));
  return getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .some(({ coinType }) => failed.has(keyOf(coinType)));
}

/** How long new balances wait for what is known of earlier payments. */
const LONGEST_WAIT = 5 * SECOND;

/** Fetches and stores the current balances. Those of a silent node or service hold up no others. */
export async function refreshBalances(inputs: BalanceInput[]): Promise<void> {
  const clarified = Promise.race([clarifySent(), delay(LONGEST_WAIT)]);
  const lists = getBalanceService().split(inputs);
  await Promise.all(lists.map(list => refreshList(list, clarified)));
}

async function refreshList(inputs: BalanceInput[], clarified: Promise<unknown>): Promise<void> {
  const askedFor = selectMainCardId(getStore().getState());
  const cardId = selectCurrentCardId(getStore().getState());
  const [balances] = await Promise.all([askBalances(inputs), clarified]);
  // A press in between is answered first.
  await delay(0);
  const added = cardId ? askedStakes.selectNew(cardId, inputs) : [];
  const stakes = await askStakesBeside([...balances.moved, ...added.map(({ coinType }) => coinType)]);
  balances.store();
  stakes?.store();
  // The result belongs to the refreshed card, so it isn't shown for another one.
  if (!cardId || selectMainCardId(getStore().getState()) !== askedFor) return;
  getStore().dispatch(walletActions.areBalancesStaleChanged(noteFailed(cardId, inputs, balances)));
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
