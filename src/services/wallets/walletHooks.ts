/** Hooks for wallets. They update when wallets, prices or custom networks change. */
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

/** Without prices, because every refresh changes them. */
const stored = new LiveQuery<WalletFilter, WalletDTO>(
  'useStoredWallets',
  filter => getWalletRepository().queryWalletsByFilter(filter),
  listener => getWalletRepository().subscribe(listener),
);

/**
 * Reads the results of the two other queries, and so subscribes to them instead of the database: they have to be up to
 * date first.
 */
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

/** Empty without a current card. */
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

/** Returns a function that tells whether the current card has a wallet of exactly this coin type. */
export function useCheckIsRecoveredCoinType(): (coinType: CoinType) => boolean {
  const current = useCurrentWalletsByFilter({});
  return useCallback(coinType => current.some(wallet => wallet.coinType === coinType), [current]);
}

/** Returns a function that tells whether the current card shows an address of this coin type, and can use it there. */
export function useCheckHasAddress(): (coinType: CoinType) => boolean {
  const current = useCurrentWalletsByFilter({ includeAllAddresses: false });
  return useCallback(
    coinType => current.some(wallet => wallet.coinType === coinType && wallet.addresses.length > 0),
    [current],
  );
}

const registerable = new LiveQuery<object, RegisterableWalletEntity>(
  'useCurrentRegisterableWallets',
  () => getWalletService().findRegisterableWallets(),
  listener => getWalletRepository().subscribe(listener),
);

/** The wallets of all cards in use. */
export const useCurrentRegisterableWallets = (): RegisterableWalletEntity[] => useLiveQuery(registerable, {});
