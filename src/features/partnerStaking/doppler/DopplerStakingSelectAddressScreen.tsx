/*
 * Lets the user choose the address for a deposit and records the visit for tracking. Confirming
 * opens the partner's vault page on its deposit tab with that address. It replaces this page
 * instead of covering it, so going back from the vault doesn't return to the address selection.
 */
import { getSymbol } from '@/services/coins/coinLookup';
import { DopplerVaultTab } from '@/services/doppler/dopplerClient';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { useSelectAddressTracking } from '../stakeTracking';
import { usePartnerCoinType, usePartnerNavigation } from '../usePartnerNavigation';

export function DopplerStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const coinType = usePartnerCoinType();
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
