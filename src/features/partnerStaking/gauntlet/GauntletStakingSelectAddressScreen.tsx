import { useRouteParams } from '@/features/navigation/hooks';
import { getSymbol } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { findProduct } from '../products';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { useSelectAddressTracking } from '../stakeTracking';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { getGauntletTermsUrl } from './gauntletOffer';

export function GauntletStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { coinType: asked } = useRouteParams('STAKING_SELECT_ADDRESS');
  // A link may write it in other letters.
  const coinType = findProduct(asked)?.coinType ?? asked;
  const symbol = getSymbol(coinType);
  useSelectAddressTracking(coinType);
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
