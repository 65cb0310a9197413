import { useRouteParams } from '@/features/navigation/hooks';
import { getSymbol } from '@/services/coins/coinLookup';
import { DopplerVaultTab, getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { useSelectAddressTracking } from '../stakeTracking';
import { usePartnerNavigation } from '../usePartnerNavigation';

export function DopplerStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  // A link may write it in other letters.
  const { coinType } = getDopplerCoinConfig(useRouteParams('STAKING_SELECT_ADDRESS').coinType);
  useSelectAddressTracking(coinType);
  return (
    <StakingSelectAddressContainer
      coinType={coinType}
      title={t('sk_selectAddress_title')}
      description={t('sk_dopplerSelectAddress_des', { symbol: getSymbol(coinType) })}
      onPressConfirm={defaultAddress =>
        navigation.replace('DOPPLER', { coinType, defaultAddress, tab: DopplerVaultTab.Deposit })
      }
      onPressBack={navigation.goBack}
    />
  );
}
