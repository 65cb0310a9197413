import { useMemo } from 'react';
import { type AddressEntity, AddressEntityFactory } from '@/coins/addressEntity';
import { hasSameKeys } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { findObstacleOfCard } from '@/services/wallets/canHold';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import type { ConnectedWallets } from '@/state/walletConnect';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';

export interface UiAddressItem extends AddressEntity {
  coinType: CoinType;
  symbol: string;
  chainLabel: string;
}

/** For a network whose coin isn't in the wallet: the addresses of all others with the same key. */
function findSharedAddresses(coinType: CoinType, wallets: readonly WalletEntity[]): readonly AddressEntity[] {
  const alike = wallets.filter(wallet => hasSameKeys(wallet.coinType, coinType));
  if (!alike[0] || findObstacleOfCard(coinType, alike[0].cardId)) return [];
  const shared = alike.flatMap(({ addresses }) =>
    addresses.map(({ index, address }): [string, AddressEntity] => [
      address,
      AddressEntityFactory.createAddressEntity(coinType, index, address),
    ]),
  );
  return [...new Map(shared).values()];
}

/**
 * The coins whose own addresses a site can get. Refused requests leave hidden ones, which have those of the others with the same
 * key, as if they weren't in the wallet.
 */
function useOfferedWallets(): readonly WalletEntity[] {
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  return useMemo(() => {
    const inSight = wallets.filter(({ enabled }) => enabled);
    return wallets.filter(
      ({ enabled, coinType }) => enabled || !inSight.some(other => hasSameKeys(other.coinType, coinType)),
    );
  }, [wallets]);
}

/** Returns a function that tells whether a site gets this coin's own addresses. */
export function useHasOwnAddresses(): (coinType: CoinType) => boolean {
  const wallets = useOfferedWallets();
  return coinType => wallets.some(wallet => wallet.coinType === coinType);
}

/** The visible addresses of the current wallet. Chains on which it has none, or can't sign, are left out. */
export function useCoinTypeVsAddressesMapMemo(coinTypes: readonly CoinType[]): ConnectedWallets {
  const wallets = useOfferedWallets();
  return useMemo(
    () =>
      Object.fromEntries(
        coinTypes.flatMap(coinType => {
          const wallet = wallets.find(candidate => candidate.coinType === coinType);
          const addresses = wallet?.addresses ?? findSharedAddresses(coinType, wallets);
          return addresses.length ? [[coinType, [...addresses]]] : [];
        }),
      ),
    [coinTypes, wallets],
  );
}

/** Converts the addresses to rows, in the order of the chains. */
export const useUserUiAddressItemsMemo = (addressMap: ConnectedWallets): UiAddressItem[] =>
  useMemo(
    () =>
      Object.entries(addressMap).flatMap(([coinType, addresses]) => {
        const chainLabel = CoinUiUtils.getUiChainLabelDefaultCoin(coinType);
        return addresses.map(address => ({ symbol: chainLabel, ...address, coinType, chainLabel }));
      }),
    [addressMap],
  );

/** Returns a copy whose lists can be changed. */
export const deepCopySelectedWallets = (wallets: ConnectedWallets): ConnectedWallets =>
  Object.fromEntries(
    Object.entries(wallets).flatMap(([coinType, addresses]) =>
      addresses ? [[coinType, [...addresses]]] : [],
    ),
  );

/** Each selected chain needs at least one address. */
export const isAddressMissing = (chosen: ConnectedWallets, addressMap: ConnectedWallets): boolean =>
  Object.entries(chosen).some(([coinType, addresses]) => addressMap[coinType]?.length && !addresses.length);

/** Adds the address, or removes it if it was already selected. */
export function flipAddress(
  wallets: ConnectedWallets,
  { coinType, ...address }: UiAddressItem,
): ConnectedWallets {
  const known = wallets[coinType] ?? [];
  const others = known.filter(other => other.address !== address.address);
  return { ...wallets, [coinType]: others.length < known.length ? others : [...known, address] };
}
