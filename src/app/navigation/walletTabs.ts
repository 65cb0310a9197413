import { earnTab } from '@/features/earn/routes';
import { nftTab } from '@/features/nft/routes';
import type { AddedTab } from '@/features/wallet/tabs/walletTab';

/** The tabs of the wallet home next to the coins. Each feature with a tab has a line here. */
export const walletTabs: readonly AddedTab[] = [earnTab, nftTab];
