import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import type { FreshPositions } from '@/services/staking/stakeService';
import { selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { walletActions } from '@/state/wallet';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { SECOND } from '@/utils/time';
import { askBalances } from './freshBalances';

/** Balances wait no longer than this for what is staked beside them. */
const LONGEST_WAIT = 5 * SECOND;

type FreshStakes = Pick<FreshPositions, 'isStale' | 'store'>;
const UNKNOWN: FreshStakes = { isStale: true, store() {} };

/** Comes with the first balance that has changed: a stake may have moved it. */
async function askStakesBeside(moved: readonly CoinType[]): Promise<FreshStakes | undefined> {
  if (!moved.length) return undefined;
  try {
    const stakes = await import('./stakes');
    return await Promise.race([stakes.askStakesBeside(moved), delay(LONGEST_WAIT).then(() => UNKNOWN)]);
  } catch (error) {
    console.warn('loadBalances >>> nobody could say what is staked', error);
    return UNKNOWN;
  }
}

/** Writes what the addresses hold today. */
async function refreshBalances(inputs: BalanceInput[]): Promise<void> {
  const askedFor = selectMainCardId(getStore().getState());
  const balances = await askBalances(inputs);
  const stakes = await askStakesBeside(balances.moved);
  balances.store();
  stakes?.store();
  // What could not be learnt of one wallet is nothing to tell of the next.
  if (selectMainCardId(getStore().getState()) !== askedFor) return;
  getStore().dispatch(walletActions.areBalancesStaleChanged(balances.isStale || !!stakes?.isStale));
}

export function useLoadBalances() {
  const { fetch: loadBalances, loading, error } = useTask(refreshBalances);
  return { loadBalances, loading, error };
}

/** Whether each address holds something, as far as the backend knows. */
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
