/*
 * Supplies the two hooks that banner lists share: one selects the banners to show, the other opens
 * a pressed one. Selection gathers the wallet, card and feature state, applies the general filter
 * and then drops banners whose target is out of reach. Opening works on the list that the caller
 * passes in.
 */
import { useEffect, useMemo } from 'react';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { BannerType } from '@/services/banners/banner';
import { filterBanners } from '@/services/banners/filterBanners';
import { useStakingSupportedCoinTypes } from '@/services/staking/stakingHooks';
import { useCanHold } from '@/services/wallets/canHold';
import { useCardType } from '@/state/currentCard';
import type { Banner } from '@/state/market';
import { useAllBannerShown } from '@/state/market';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { CardType } from '@/utils/cardId';
import { BannerNavigator, isWithinReach, reportUnknownServices } from './bannerNavigator';

/** The banners for the current wallet whose target exists. */
export function useBannersForMe(stored: Banner[], closedList?: string[]): Banner[] {
  const { isGuest } = useIsGuestUseCase();
  const walletMode = useWalletMode();
  const cardType = useCardType();
  const isTestMode = useFeatureOn(FeatureKey.FeaturesOnForTesting);
  const isShowAll = useAllBannerShown();
  const canHold = useCanHold();
  const staked = useStakingSupportedCoinTypes(!isGuest);
  // Goes through the stored list, not the filtered one, because banners with unknown services are
  // removed by the filter below and would go unreported.
  useEffect(() => reportUnknownServices(stored), [stored]);
  return useMemo(
    () =>
      filterBanners(stored, { isGuest, walletMode, isTestMode, isShowAll, cardType, closedList }).filter(
        banner => isWithinReach(banner, { isOnMCard: cardType === CardType.M, canHold, staked }),
      ),
    [stored, isGuest, walletMode, isTestMode, isShowAll, cardType, closedList, canHold, staked],
  );
}

/** Opens a banner by its name. Guests are asked to create a wallet first. */
export function useOpenBanner(bannerType: BannerType, banners: readonly Banner[]): (name: string) => void {
  const navigation = useRootNavigation();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  // A name that is no longer in the list does nothing. The guest check comes before any
  // navigation, so a guest's press neither opens a page nor tracks an event.
  return name => {
    const banner = banners.find(one => one.name === name);
    if (!banner) return;
    if (isGuest) showRecoveredAlert?.();
    else BannerNavigator.navigate({ bannerType, banner, navigation });
  };
}
