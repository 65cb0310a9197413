import { useCallback, useMemo, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useHasPage } from '@/features/pageActions/useWalletPageActions';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { type Banner, BannerType } from '@/services/banners/banner';
import { getBannerService } from '@/services/banners/bannerService';
import { filterBanners } from '@/services/banners/filterBanners';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCardType } from '@/services/wallets/walletListHooks';
import { useQDFlowType } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import {
  selectClosedAnnouncementNames,
  selectWalletAnnouncements,
  useAllBannerShown,
  useDispatchAnnouncementsLoaded,
  useDispatchClosedAnnouncementName,
} from '@/state/market';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { runAfterNextFrame } from '@/utils/interactions';
import { BannerNavigator, isWithinReach } from './bannerNavigator';
import { UiWalletBannerMapper } from './uiWalletBanner';

/**
 * What the maker tells the owner of this wallet. News that come in while the home is open wait for its next opening:
 * nothing moves under a finger.
 */
export function useWalletAnnouncements() {
  const navigation = useRootNavigation();
  const hasPage = useHasPage();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const walletMode = useWalletMode();
  const cardType = useCardType();
  const flowType = useQDFlowType();
  const canHold = useCallback(
    (coinType: CoinType) => !flowType || CoinUtils.getIsSupportedCoinType(coinType, flowType),
    [flowType],
  );
  const isTestMode = useFeatureOn(FeatureKey.FeaturesOnForTesting);
  const isShowAll = useAllBannerShown();
  const stored = useTypedSelector(selectWalletAnnouncements) as unknown as Banner[];
  const closedList = useTypedSelector(selectClosedAnnouncementNames);
  const announcementsLoaded = useDispatchAnnouncementsLoaded();
  const closeAnnouncement = useDispatchClosedAnnouncementName();
  const [namesAtOpening] = useState(() => new Set(stored.map(({ name }) => name)));

  useMountEffect(() => {
    // The next opening shows them, so this one need not wait for the question.
    runAfterNextFrame(async () => {
      const language = getLanguageCode();
      const { success, results } = await getBannerService().getBannerAnnouncements({ language });
      if (success) announcementsLoaded(results.map(announcement => ({ ...announcement })));
    });
  });

  const announcements = useMemo(
    () =>
      filterBanners(stored, { isGuest, walletMode, isTestMode, isShowAll, cardType, closedList }).filter(
        banner => namesAtOpening.has(banner.name) && isWithinReach(banner, hasPage, canHold),
      ),
    [
      stored,
      isGuest,
      walletMode,
      isTestMode,
      isShowAll,
      cardType,
      closedList,
      namesAtOpening,
      hasPage,
      canHold,
    ],
  );
  const uiBanner = useMemo(() => UiWalletBannerMapper.map(announcements), [announcements]);

  const onPressBanner = (name: string) => {
    const banner = announcements.find(announcement => announcement.name === name);
    if (!banner) return;
    if (isGuest) showRecoveredAlert?.();
    else BannerNavigator.navigate({ bannerType: BannerType.WALLET_ANNOUNCEMENT, banner, navigation });
  };
  return { uiBanner, onPressBanner, onPressClose: closeAnnouncement };
}
