/** The wallets as screens see them: read again after every change to wallets, prices or the user's networks. */
import { useCallback, useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import { getCustomNetworkRepository } from '@/database/wallets/customNetworkRepository';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import type { WalletFilter } from '@/database/wallets/walletFilter';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { livePrices } from '@/services/prices/priceHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { anyOf } from '@/utils/listeners';
import type { RegisterableWalletEntity } from './registerableWallet';
import type { WalletEntity } from './walletEntity';
import { getWalletService } from './walletService';

/** Without their prices, of which a refresh brings new ones each time. */
const stored = new LiveQuery<WalletFilter, WalletDTO>(
  'useStoredWallets',
  filter => getWalletRepository().queryWalletsByFilter(filter),
  listener => getWalletRepository().subscribe(listener),
);

/** Reads what others have read already, and so hears of changes from them: they must have heard before. */
const wallets = new LiveQuery<WalletFilter, WalletEntity>(
  'useWalletsByFilter',
  filter =>
    filter.cardId
      ? getWalletService().queryWalletsByFilter(
          filter,
          stored.get(filter),
          livePrices.get(livePrices.intern({})),
        )
      : [],
  anyOf(stored.subscribe, livePrices.subscribe, listener => getCustomNetworkRepository().subscribe(listener)),
);

export const useWalletsByFilter = (filter: WalletFilter): WalletEntity[] => useLiveQuery(wallets, filter);

type CurrentWalletFilter = Partial<WalletFilter>;

/** None while there is no current card. */
export function useCurrentWalletsByFilter(filter: CurrentWalletFilter): WalletEntity[] {
  const cardId = useCardIdV2() ?? '';
  return useWalletsByFilter({ ...filter, cardId });
}

export const useOneWalletByFilter = (filter: CurrentWalletFilter): WalletEntity | undefined =>
  useCurrentWalletsByFilter(filter)[0];

export function useOneAddressByFilter(
  filter: CurrentWalletFilter & { address: string },
): AddressEntity | undefined {
  const wallet = useOneWalletByFilter(filter);
  const { address } = filter;
  return useMemo(
    () => wallet?.addresses.find(entity => equalIgnoreCase(entity.address, address)),
    [wallet, address],
  );
}

/** Tells whether the current card has a wallet of exactly this coin type. */
export function useCheckIsRecoveredCoinType(): (coinType: CoinType) => boolean {
  const current = useCurrentWalletsByFilter({});
  return useCallback(coinType => current.some(wallet => wallet.coinType === coinType), [current]);
}

const registerable = new LiveQuery<object, RegisterableWalletEntity>(
  'useCurrentRegisterableWallets',
  () => getWalletService().findRegisterableWallets(),
  listener => getWalletRepository().subscribe(listener),
);

/** Of every card in use, whichever is the current one. */
export const useCurrentRegisterableWallets = (): RegisterableWalletEntity[] => useLiveQuery(registerable, {});
