/*
 * Lets the user choose the address that will deposit into the vault, and passes it with the coin
 * and the product to the page for the amount. The product in the parameters matters because that
 * route is shared with other partners, each with its own shape of parameters.
 */
import { getSymbol } from '@/services/coins/coinLookup';
import { ProviderName } from '@/services/staking/providers';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { useSelectAddressTracking } from '../stakeTracking';
import { usePartnerCoinType, usePartnerNavigation } from '../usePartnerNavigation';
import { getGauntletTermsUrl } from './gauntletOffer';

export function GauntletStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const coinType = usePartnerCoinType();
  const symbol = getSymbol(coinType);
  // Undefined if no site is configured; the page then shows no terms of use.
  const termsUrl = getGauntletTermsUrl();
  useSelectAddressTracking(coinType);
  return (
    <StakingSelectAddressContainer
      coinType={coinType}
      title={t('sk_selectAddress_title')}
      description={t('sk_dopplerSelectAddress_des', { symbol })}
      termsOfUse={termsUrl ? { kind: 'externalLink', url: termsUrl } : undefined}
      onPressConfirm={addressEntity =>
        navigation.navigate('ADD_STAKING_ENTER_AMOUNT', {
          product: ProviderName.Gauntlet,
          coinType,
          addressEntity,
        })
      }
      onPressBack={navigation.goBack}
    />
  );
}
