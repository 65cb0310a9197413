import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { AddedTab } from '@/features/wallet/tabs/walletTab';
import { WalletTab } from '@/ui/tabs/useTabItems';

/** Identifies an NFT of the current address. */
export interface NFTKey {
  coinType: CoinType;
  contractAddress: string;
  tokenId: string;
}

export interface NftRoutes {
  /** `txCompletedTimestamp` is set after an NFT was sent, `contractAddress` to expand a collection. */
  NFT_Manage: { txCompletedTimestamp?: number; contractAddress?: string } | undefined;
  NFT_Detail: NFTKey;
  NFT_Send: NFTKey;
}

export const nftScreens = screens<NftRoutes>({
  NFT_Manage: async () => (await import('./list/NFTManageEditing')).NFTManageEditing,
  NFT_Detail: async () => (await import('./detail/NFTDetail')).NFTDetail,
  NFT_Send: async () => (await import('./send/NFTSendScreen')).NFTSendScreen,
});

export const nftTab: AddedTab = {
  key: WalletTab.NFT,
  nameKey: 'wallet_listTab_nft',
  load: async () => (await import('./list/nftTab')).useNFTList,
};
