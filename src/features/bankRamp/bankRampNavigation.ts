/*
 * Hooks that move between the screens of the bank ramp, all built on one typed navigation object.
 * Both ways to the email check open the same screen, and the flow value tells it which parameters
 * it got and what the check is for. Onboarding navigates, so its form stays beneath the check.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback } from 'react';
import type { UpdateVirtualAccountParams } from '@/services/bankRamp/updateVirtualAccount';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { RouteName } from '@/utils/routeName.table';
import { type BankRampStackRoutes, Flow } from './routes';

/**
 * Picking all keys gives a mapped type with the same routes. Unlike an interface, such a type can
 * meet a constraint that asks for an index signature.
 */
type Routes = Pick<BankRampStackRoutes, keyof BankRampStackRoutes>;

export const useBridgeXyzNavigation = () => usePageNavigation<NativeStackNavigationProp<Routes>>();

/** Closes the bank ramp from any of its screens. */
export function useLeaveBankRamp(): () => void {
  const navigation = useBridgeXyzNavigation();
  // Going back in the parent navigator removes this whole stack at once, whereas goBack on the
  // stack itself would close just one page. Without a parent nothing happens.
  return useCallback(() => navigation.getParent()?.goBack(), [navigation]);
}

export function useNavigateToVerifyEmailForOnboardCustomer() {
  const { navigate } = useBridgeXyzNavigation();
  return (validEmail: string, fullName: string) =>
    navigate(RouteName.BRIDGE_XYZ_VERIFY_EMAIL, { validEmail, fullName, flow: Flow.OnboardCustomer });
}

/** Replaces the form, so that going back leads to the account. */
export function useNavigateToVerifyEmailForUpdateVirtualAccount() {
  const { replace } = useBridgeXyzNavigation();
  return (validEmail: string, updateVirtualAccountParams: UpdateVirtualAccountParams) =>
    replace(RouteName.BRIDGE_XYZ_VERIFY_EMAIL, {
      validEmail,
      updateVirtualAccountParams,
      flow: Flow.UpdateVirtualAccount,
    });
}
