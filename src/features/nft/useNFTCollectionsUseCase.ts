import { useCallback, useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { equalIgnoreCase } from '@/coins/lists';
import { refreshNFTCollections } from '@/services/nft/nftCollections';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import {
  type NFTCollection,
  type NFTItem,
  NFTSupportedNetworks,
  useCurrentUserAddress,
  useNFTCollections,
} from '@/state/nft';
import { useTask } from '@/utils/hooks/useTask';
import type { NFTKey } from './routes';

const NO_ADDRESSES: readonly AddressEntity[] = [];

/** The address whose NFTs are shown: the selected one, or else the wallet's first visible one. */
export function useCurrentUserAccount() {
  const coinType = NFTSupportedNetworks[0] as string;
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  const addresses = wallet?.addresses ?? NO_ADDRESSES;
  const chosen = useCurrentUserAddress();
  const current = addresses.find(({ address }) => equalIgnoreCase(address, chosen ?? '')) ?? addresses[0];
  return { coinType, wallet, addresses, current };
}

/** The stored NFTs of the current address, and a function that refreshes them. */
export function useNFTCollectionsUseCase() {
  // The compiler would drop the address from the dependencies, because `refetch` doesn't use it.
  'use no memo';
  const cardId = useCardIdV2() ?? '';
  const { coinType, current } = useCurrentUserAccount();
  const userAddress = current?.address ?? '';
  const known = useNFTCollections({ cardId, coinType, userAddress });
  const { fetch, loading, error } = useTask(
    async () => {
      if (userAddress) await refreshNFTCollections({ cardId, coinType, userAddress });
    },
    { loading: true },
  );
  const data = userAddress ? known : NONE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another address needs another request
  const refetch = useCallback(() => fetch(), [fetch, userAddress]);
  return useMemo(() => ({ data, loading, error, fetch: refetch }), [data, loading, error, refetch]);
}

const NONE: NFTCollection[] = [];

/** An NFT as stored. Undefined if it is no longer there. */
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
