import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { requireCurrentCardId, selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { readDecimal } from '@/utils/amounts';
import { ObjectUtils } from '@/utils/objects';

export interface FreshBalances {
  /** The coins of which an address holds more or less than was known. */
  moved: CoinType[];
  /** Somebody could not tell. */
  isStale: boolean;
  /** A balance that nobody knows leaves the stored one. */
  store(): void;
}

/** Asks what the addresses hold today. */
export async function askBalances(inputs: BalanceInput[]): Promise<FreshBalances> {
  const outputs = await getBalanceService().getBalances({ inputs });
  const updates = outputs.map(({ coinType, balances }) => ({
    coinType,
    balances: ObjectUtils.checkNotNil(balances, 'Balances not found while mapping balance result.').filter(
      Boolean,
    ),
  }));
  const cardId = selectCurrentCardId(getStore().getState());
  const coinTypes = updates.map(({ coinType }) => coinType);
  const wallets = cardId ? getWalletRepository().queryWalletsByFilter({ cardId, coinTypes }) : [];
  const known = new Map(
    wallets.flatMap(({ coinType, addresses }) =>
      addresses.map(({ address, balance }) => [`${coinType}/${address}`, readDecimal(balance)?.toFixed()]),
    ),
  );
  return {
    moved: updates
      .filter(({ coinType, balances }) =>
        balances.some(
          ({ address, balance }) =>
            balance && readDecimal(balance)?.toFixed() !== (known.get(`${coinType}/${address}`) ?? '0'),
        ),
      )
      .map(({ coinType }) => coinType),
    isStale: outputs.some(({ coinType, status }) => status === 'failed' && !isDeprecatedCoin(coinType)),
    store() {
      // Another card may have become the current one meanwhile: addresses that it doesn't have are passed over.
      const current = requireCurrentCardId(getStore().getState(), 'useLoadBalances.loadBalances');
      getWalletRepository().updateBalances(current, updates);
    },
  };
}
