/** The routes that all partners share. Each shows the screen of the partner whose product it was opened for. */
import { navigateAfterModalBackOverlayFix, useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { ProviderName } from '@/services/staking/providers';
import { partnerScreens } from './partnerScreens';
import { findProduct } from './products';
import { UnsupportedCoinFallbackView } from './shared/UnsupportedCoinFallbackView';

const PARTNERS = { LombardBtc: ProviderName.Lombard, Gauntlet: ProviderName.Gauntlet } as const;

/** For a coin that no partner has a product for. */
export function StakingProductFallbackView() {
  const { coinType } = useRouteParams('STAKING_MANAGEMENT_V2', 'STAKING_SELECT_ADDRESS');
  const goBack = useGoBack();
  return (
    <UnsupportedCoinFallbackView
      coinType={coinType}
      onPressBack={() => navigateAfterModalBackOverlayFix(goBack)}
    />
  );
}

/** What somebody has with a partner. Another product on the same route begins anew. */
export function StakingManagementScreenV2() {
  const product = findProduct(useRouteParams('STAKING_MANAGEMENT_V2').coinType);
  const Screen = product && partnerScreens[product.partner]?.STAKING_MANAGEMENT_V2;
  return Screen ? <Screen key={product.id} /> : <StakingProductFallbackView />;
}

export function StakingSelectAddressScreen() {
  const product = findProduct(useRouteParams('STAKING_SELECT_ADDRESS').coinType);
  const Screen = product && partnerScreens[product.partner]?.STAKING_SELECT_ADDRESS;
  return Screen ? <Screen key={product.id} /> : <StakingProductFallbackView />;
}

export function StakingEnterAmountScreen() {
  const { product } = useRouteParams('ADD_STAKING_ENTER_AMOUNT');
  const Screen = partnerScreens[PARTNERS[product]]?.ADD_STAKING_ENTER_AMOUNT;
  return Screen ? <Screen /> : null;
}

export function UnstakingEnterAmountScreen() {
  const { product } = useRouteParams('UNSTAKING_ENTER_AMOUNT');
  const Screen = partnerScreens[PARTNERS[product]]?.UNSTAKING_ENTER_AMOUNT;
  return Screen ? <Screen /> : null;
}
