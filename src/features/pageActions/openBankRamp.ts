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
 * The way in from elsewhere. Answers the page that it leads to; none for the software wallet, which is told why, and for
 * who comes after the end.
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
