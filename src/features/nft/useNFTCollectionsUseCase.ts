import { useMemo } from 'react';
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
import { HOLDINGS_PAUSE_MS, useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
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

/**
 * The stored NFTs of the current address. They are fetched when they come in sight, repeatedly while they stay there, and
 * when `occasion` changes.
 */
export function useNFTCollectionsUseCase({ isShown = true, occasion = 0 } = {}) {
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
  const subject = isShown ? [cardId, userAddress, occasion].join() : undefined;
  useRepeatInSight(fetch, subject, { pauseMs: HOLDINGS_PAUSE_MS });
  const data = userAddress ? known : NONE;
  return useMemo(() => ({ data, loading, error, fetch }), [data, loading, error, fetch]);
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
