import { earnTab } from '@/features/earn/routes';
import { nftTab } from '@/features/nft/routes';
import type { AddedTab } from '@/features/wallet/tabs/walletTab';

/** The tabs of the wallet home beside the coins: a line for each feature with a tab of its own. */
export const walletTabs: readonly AddedTab[] = [earnTab, nftTab];
