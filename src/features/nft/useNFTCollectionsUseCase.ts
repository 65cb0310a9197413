import { useCallback, useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { equalIgnoreCase } from '@/coins/lists';
import { fetchNFTCollections } from '@/services/nft/nftCollections';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import {
  type NFTCollection,
  type NFTItem,
  NFTSupportedNetworks,
  nftActions,
  useCurrentUserAddress,
  useNFTCollections,
} from '@/state/nft';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';
import type { NFTKey } from './routes';

const NO_ADDRESSES: readonly AddressEntity[] = [];

/** Whose pieces are shown: the chosen address, or the first one that the wallet shows. */
export function useCurrentUserAccount() {
  const coinType = NFTSupportedNetworks[0] as string;
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  const addresses = wallet?.addresses ?? NO_ADDRESSES;
  const chosen = useCurrentUserAddress();
  const current = addresses.find(({ address }) => equalIgnoreCase(address, chosen ?? '')) ?? addresses[0];
  return { coinType, wallet, addresses, current };
}

/** What the current address owns, as it was told last, and the way to ask again. */
export function useNFTCollectionsUseCase() {
  // The compiler would leave out the address, of which `refetch` reads nothing.
  'use no memo';
  const cardId = useCardIdV2() ?? '';
  const { coinType, current } = useCurrentUserAccount();
  const userAddress = current?.address ?? '';
  const known = useNFTCollections({ cardId, coinType, userAddress });
  const { fetch, loading, error } = useTask(
    async () => {
      if (!userAddress) return;
      const collections = await fetchNFTCollections(coinType, userAddress);
      getStore().dispatch(nftActions.collectionsChanged({ cardId, coinType, userAddress, collections }));
    },
    { loading: true },
  );
  const data = userAddress ? known : NONE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another question
  const refetch = useCallback(() => fetch(), [fetch, userAddress]);
  return useMemo(() => ({ data, loading, error, fetch: refetch }), [data, loading, error, refetch]);
}

const NONE: NFTCollection[] = [];

/** A piece as it is stored; nothing once it has gone. */
export function useStoredNFT({ coinType, contractAddress, tokenId }: NFTKey): {
  collection?: NFTCollection;
  nft?: NFTItem;
} {
  const cardId = useCardIdV2() ?? '';
  const userAddress = useCurrentUserAccount().current?.address ?? '';
  const collections = useNFTCollections({ cardId, coinType, userAddress });
  const collection = collections?.find(known => known.contractAddress === contractAddress);
  return { collection, nft: collection?.nfts.find(known => known.tokenId === tokenId) };
}
