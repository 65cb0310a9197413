import { isDeprecatedCoin } from '@/coins/deprecation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { requireCurrentCardId, selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { walletActions } from '@/state/wallet';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';

/** Writes what the addresses hold today. A balance that nobody knows leaves the stored one. */
async function refreshBalances(inputs: BalanceInput[]): Promise<void> {
  const askedFor = selectMainCardId(getStore().getState());
  const outputs = await getBalanceService().getBalances({ inputs });
  const updates = outputs.map(({ coinType, balances }) => ({
    coinType,
    balances: ObjectUtils.checkNotNull(balances, 'Balances not found while mapping balance result.').filter(
      Boolean,
    ),
  }));
  // Another card may have become the current one meanwhile: addresses that it doesn't have are passed over.
  const cardId = requireCurrentCardId(getStore().getState(), 'useLoadBalances.loadBalances');
  getWalletRepository().updateBalances(cardId, updates);
  const isStale = outputs.some(({ coinType, status }) => status === 'failed' && !isDeprecatedCoin(coinType));
  // What could not be learnt of one wallet is nothing to tell of the next.
  if (selectMainCardId(getStore().getState()) !== askedFor) return;
  getStore().dispatch(walletActions.areBalancesStaleChanged(isStale));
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
