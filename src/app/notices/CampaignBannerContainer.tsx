/*
 * Shows a sheet about Bitcoin staking that leads to the staking management screen. The container
 * holds the conditions and actions, and the view below only draws what it is given. Closing and
 * accepting both pass through `dismiss`, so either one ends the notice.
 */
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getMmkv } from '@/platform/keyValueStore';
import { ProviderName } from '@/services/staking/providers';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { PendingWalletModalId } from '@/state/wallet';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { HAS_SEEN_BANNER_BtcStake } from './btcStakeCampaign';
import { usePendingNotice } from './usePendingNotice';

/** Announces once that Bitcoin can be staked. */
export function CampaignBannerContainer() {
  const isAllowed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  // The flag is handed to the hook instead of guarding the call, because hooks must run in the
  // same order on every render.
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.CampaignBannerContainer, isAllowed);
  const dismiss = () => {
    done();
    // Stored on both ways out, so the mark says that the sheet was seen and not whether the offer
    // was taken.
    getMmkv().set(HAS_SEEN_BANNER_BtcStake, true);
  };
  const open = () => {
    // A nested target: `screen` picks the page inside the `STAKING` navigator, and the inner
    // `params` go to that page.
    RootNavigation.navigate(RouteName.STAKING, {
      screen: RouteName.STAKING_MANAGEMENT_V2,
      params: { coinType: CoinType.BTC86 },
    });
    // The action button doesn't close the sheet by itself. Without this call the notice would not
    // be ended after accepting.
    dismiss();
    // Sent only when the offer is taken; closing the sheet tracks nothing. The wallet is named as
    // a constant, since the navigation above may already have changed the current route.
    trackEnteredServiceEvent({
      eventName: EnteredEventName.WALLET_BANNER_ENTER_SERVICE,
      currentRouteName: RouteName.WALLET,
      toRouteName: RouteName.STAKING_MANAGEMENT_V2,
      serviceType: ServiceType.Earn,
    });
  };
  return <BtcStakeBannerModalView visible={isVisible} onDismiss={dismiss} onPressAction={open} />;
}

interface Props {
  visible: boolean;
  /**
   * Called when the sheet is closed without taking the offer.
   */
  onDismiss: () => void;
  onPressAction: () => void;
}

function BtcStakeBannerModalView({ visible, onDismiss, onPressAction }: Props) {
  const { t } = useTranslation();
  return (
    <Sheet visible={visible} title={t('sk_title_btcStaking')} onClose={onDismiss}>
      <View style={{ gap: space.m, paddingHorizontal: edge.text, paddingVertical: space.m }}>
        <Text>{t('sk_btc_empty_des')}</Text>
        <Text variant="support" color="text2">
          {`${t('sk_preview_provider')} ${ProviderName.Lombard}`}
        </Text>
      </View>
      <ContainedButton
        shape="rectangle"
        height={height.button}
        style={{ marginHorizontal: edge.card, marginBottom: space.m }}
        text={t('sk_btn_startToEarn')}
        onClicked={onPressAction}
      />
    </Sheet>
  );
}
