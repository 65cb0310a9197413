import { useCallback, useEffect, useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useHasPage } from '@/features/pageActions/useWalletPageActions';
import type { BannerType } from '@/services/banners/banner';
import { filterBanners } from '@/services/banners/filterBanners';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCardType } from '@/services/wallets/walletListHooks';
import { useQDFlowType } from '@/state/currentCard';
import type { Banner } from '@/state/market';
import { useAllBannerShown } from '@/state/market';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { BannerNavigator, isWithinReach, reportUnknownServices } from './bannerNavigator';

/** The banners for the current wallet whose target exists. */
export function useBannersForMe(stored: Banner[], closedList?: string[]): Banner[] {
  const hasPage = useHasPage();
  const { isGuest } = useIsGuestUseCase();
  const walletMode = useWalletMode();
  const cardType = useCardType();
  const flowType = useQDFlowType();
  const isTestMode = useFeatureOn(FeatureKey.FeaturesOnForTesting);
  const isShowAll = useAllBannerShown();
  const canHold = useCallback(
    (coinType: CoinType) => !flowType || CoinUtils.getIsSupportedCoinType(coinType, flowType),
    [flowType],
  );
  useEffect(() => reportUnknownServices(stored), [stored]);
  return useMemo(
    () =>
      filterBanners(stored, { isGuest, walletMode, isTestMode, isShowAll, cardType, closedList }).filter(
        banner => isWithinReach(banner, hasPage, canHold),
      ),
    [stored, isGuest, walletMode, isTestMode, isShowAll, cardType, closedList, hasPage, canHold],
  );
}

/** Opens a banner by its name. Guests are asked to create a wallet first. */
export function useOpenBanner(bannerType: BannerType, banners: readonly Banner[]): (name: string) => void {
  const navigation = useRootNavigation();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  return name => {
    const banner = banners.find(one => one.name === name);
    if (!banner) return;
    if (isGuest) showRecoveredAlert?.();
    else BannerNavigator.navigate({ bannerType, banner, navigation });
  };
}
