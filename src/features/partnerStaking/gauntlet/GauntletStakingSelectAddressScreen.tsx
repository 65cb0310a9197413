import { getMainCoin } from '@/coins/coinType';
import { useRouteParams } from '@/features/navigation/hooks';
import { getSymbol } from '@/services/coins/coinLookup';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { usePreviousRoute } from '@/state/route';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { findProduct } from '../products';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { StakeTrackingService } from '../stakeTracking';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { getGauntletTermsUrl } from './gauntletOffer';

export function GauntletStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { coinType: asked } = useRouteParams('STAKING_SELECT_ADDRESS');
  // A link may write it in other letters.
  const coinType = findProduct(asked)?.coinType ?? asked;
  const symbol = getSymbol(coinType);
  const fromRouteName = usePreviousRoute()?.routeName;
  useScreenFocusEffect(isFocused => {
    if (!isFocused) return;
    const { network } = StakeTrackingService.getTokenValidatorInfo(getMainCoin(coinType));
    trackViewedEvent({
      eventName: ViewedEventName.STAKE_SELECT_ADDRESS_VIEW,
      fromRouteName,
      currentRouteName: RouteName.STAKING_SELECT_ADDRESS,
      extraProperties: { network, symbol },
    });
  });
  return (
    <StakingSelectAddressContainer
      coinType={coinType}
      title={t('sk_selectAddress_title')}
      description={t('sk_dopplerSelectAddress_des', { symbol })}
      termsOfUse={{ kind: 'externalLink', url: getGauntletTermsUrl() }}
      onPressConfirm={addressEntity =>
        navigation.navigate('ADD_STAKING_ENTER_AMOUNT', { product: 'Gauntlet', coinType, addressEntity })
      }
      onPressBack={navigation.goBack}
    />
  );
}
