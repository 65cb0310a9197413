/** The routes that all partners share. Each one shows the page of the partner whose product was opened. */
import { navigateAfterModalBackOverlayFix, useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { findPartnerProduct } from '@/services/staking/partners';
import { partnerScreens } from './partnerScreens';
import { UnsupportedCoinFallbackView } from './shared/UnsupportedCoinFallbackView';

/** Shown if no partner has a product for the coin. */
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

/** The positions with a partner. Mounted again if the same route is opened for another coin. */
export function StakingManagementScreenV2() {
  const product = findPartnerProduct(useRouteParams('STAKING_MANAGEMENT_V2').coinType);
  if (!product) return <StakingProductFallbackView />;
  const Screen = partnerScreens[product.partner].STAKING_MANAGEMENT_V2;
  return <Screen key={product.coinType} />;
}

export function StakingSelectAddressScreen() {
  const product = findPartnerProduct(useRouteParams('STAKING_SELECT_ADDRESS').coinType);
  if (!product) return <StakingProductFallbackView />;
  const Screen = partnerScreens[product.partner].STAKING_SELECT_ADDRESS;
  return <Screen key={product.coinType} />;
}

export function StakingEnterAmountScreen() {
  const { product } = useRouteParams('ADD_STAKING_ENTER_AMOUNT');
  const Screen = partnerScreens[product].ADD_STAKING_ENTER_AMOUNT;
  return <Screen />;
}

export function UnstakingEnterAmountScreen() {
  const { product } = useRouteParams('UNSTAKING_ENTER_AMOUNT');
  const Screen = partnerScreens[product].UNSTAKING_ENTER_AMOUNT;
  return <Screen />;
}
