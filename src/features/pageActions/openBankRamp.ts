import { CommonActions } from '@react-navigation/native';
import type { BankRampEntry } from '@/features/bankRamp/routes';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { selectCustomerId } from '@/state/bridgeXyz';
import { selectWalletMode } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

/**
 * Opens the bank transfer service from other pages. Returns the opened page, or undefined: the software
 * wallet shows why it isn't supported, and the service may have ended.
 */
export function openBankRamp(
  navigation: Pick<RootNavigationProp, 'dispatch'>,
  entry: BankRampEntry,
): RouteName | undefined {
  const { dispatch, getState } = getStore();
  if (selectWalletMode(getState()) === WalletMode.Software) {
    dispatch(flowActions.hotWalletNotSupportedModalShown());
    return undefined;
  }
  if (!isBankRampOpen()) return undefined;
  const isKnown = !!selectCustomerId(getState());
  navigation.dispatch(CommonActions.navigate(RouteName.BRIDGE_XYZ_NAVIGATOR, entry));
  return isKnown ? RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE : RouteName.BRIDGE_XYZ_WELCOME;
}
