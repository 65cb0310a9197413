import { type NoRoutes, screens } from '@/features/navigation/screens';

export type NftRoutes = NoRoutes;

export const nftScreens = screens<NftRoutes>({}, 'nft');
