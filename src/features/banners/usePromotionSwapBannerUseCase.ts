/*
 * Supplies the swap promotion with its visibility, its collapsed or expanded state and the action
 * that opens its web page. Visibility combines two remote switches with a fixed campaign window.
 * The expanded state lives in the store, so it isn't tied to this component.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { BannerServiceType } from '@/services/banners/banner';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { useDispatchTogglePromotionExpanding, useFeaturePromotionExpanding } from '@/state/featureVersion';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { type CampaignWindow, isCampaignOnGoing } from '@/utils/campaign';
import { runAfterInteractions } from '@/utils/interactions';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';

/**
 * Both ends are given in UTC, so the campaign starts and stops at the same moment in every time
 * zone. It lasts 28 days less one second.
 */
const SWAP_CAMPAIGN: CampaignWindow = {
  startTimeMillis: Date.parse('2025-07-01T00:00:00Z'),
  endTimeMillis: Date.parse('2025-07-28T23:59:59Z'),
};

/** The promotion of swaps. It can be collapsed, but not closed. */
export function usePromotionSwapBannerUseCase() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const isReviewed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const isOn = useFeatureOn(FeatureKey.FeaturesOnForPromotionBanner);
  const navigateToPromotionWebView = () => {
    // The address is a translated text, so it may differ by language. It is read once per press,
    // which keeps the tracked address equal to the opened one.
    const url = t('wallet_url_swapPromo');
    trackEnteredServiceEvent({
      eventName: EnteredEventName.WALLET_BANNER_ENTER_SERVICE,
      currentRouteName: RouteName.WALLET,
      toRouteName: RouteName.WEB2_VIEW,
      websiteUrl: url,
      serviceType: BannerServiceType.CampaignWebsite,
    });
    const open = () => navigation.navigate(RouteName.WEB2_VIEW, { url, title: 'Quendalion' });
    setTimeout(() => runAfterInteractions(open), SECOND);
  };
  // The two hooks inside this object must run on every render. Calling them only while the
  // promotion is visible would change the order of hooks, which React forbids.
  return {
    promotionVisible: isReviewed && isOn && isCampaignOnGoing(SWAP_CAMPAIGN),
    promotionExpanding: useFeaturePromotionExpanding(),
    togglePromotionExpanding: useDispatchTogglePromotionExpanding(),
    navigateToPromotionWebView,
  };
}
