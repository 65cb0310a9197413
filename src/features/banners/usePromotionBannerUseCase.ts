/*
 * Decides whether a built-in promotion is visible, and opens its link when it is pressed.
 * Visibility needs the remote switch, no dismissal under the banner's id, a matching wallet and a
 * date within the campaign. A press is tracked first, then the toast appears if there is one, and
 * the link is followed last.
 */
import { followLink } from '@/platform/links';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { useQDFlowType } from '@/state/currentCard';
import { useFeaturePromotionBannerDismissed } from '@/state/featureVersion';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useShowToast } from '@/ui/toast/useShowToast';
import { isCampaignOnGoing } from '@/utils/campaign';
import type { QDFlowType } from '@/utils/cardId';
import { runAfterInteractions } from '@/utils/interactions';
import { RouteName } from '@/utils/routeName.table';

/** Enough time to read the toast. */
const TOAST_MS = 1000;

interface Promotion {
  bannerId: string;
  promotionUrl: string;
  /** ISO 8601 with a time zone. */
  startDateStr: string;
  endDateStr: string;
  /** Undefined for all wallets. */
  flowTypes?: readonly QDFlowType[];
  toastMessage?: string;
}

/** A built-in promotion for certain wallets and a limited time. */
export function usePromotionBannerUseCase({
  bannerId,
  promotionUrl,
  startDateStr,
  endDateStr,
  flowTypes,
  toastMessage,
}: Promotion) {
  const showToast = useShowToast();
  const isOn = useFeatureOn(FeatureKey.FeaturesOnForPromotionBanner);
  const isDismissed = useFeaturePromotionBannerDismissed(bannerId);
  const flowType = useQDFlowType();
  // A given list hides the banner while the flow type is unknown, and an empty list hides it for
  // every wallet. The dates are only compared during a render, so reaching the end date doesn't by
  // itself remove a banner on screen.
  const promotionVisible =
    isOn &&
    !isDismissed &&
    (!flowTypes || (!!flowType && flowTypes.includes(flowType))) &&
    isCampaignOnGoing({ startTimeMillis: Date.parse(startDateStr), endTimeMillis: Date.parse(endDateStr) });

  const openBannerLink = () => {
    // Without a link or an id the press does nothing at all: no event and no toast.
    if (!promotionUrl || !bannerId) return;
    trackEnteredServiceEvent({
      eventName: EnteredEventName.WALLET_BANNER_ENTER_SERVICE,
      currentRouteName: RouteName.WALLET,
      toRouteName: RouteName.WEB2_VIEW,
      websiteUrl: promotionUrl,
      serviceType: 'campaign_url',
      extraProperties: { banner_desc: bannerId },
    });
    if (toastMessage) showToast(toastMessage);
    const open = () => followLink(promotionUrl);
    // With a toast, the link waits 1000 ms and then for running interactions; without one, only
    // for the interactions.
    if (toastMessage) setTimeout(() => runAfterInteractions(open), TOAST_MS);
    else runAfterInteractions(open);
  };
  return { promotionVisible, openBannerLink };
}
