/*
 * Declares the screens of the bank ramp and the parameters each one needs, so that navigation
 * calls are checked by the compiler. The application sees a single route, `BRIDGE_XYZ_NAVIGATOR`,
 * and the others live in the navigator behind it.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { UpdateVirtualAccountParams } from '@/services/bankRamp/updateVirtualAccount';
import type { BridgeXyzEnterSource } from '@/state/bridgeXyz';
import type { Tabs } from './tabs';

/**
 * The template types accept the plain string values as well as the enum members.
 */
export interface BankRampEntry {
  /** The initial tab. */
  tab?: `${Tabs}`;
  enterSource?: `${BridgeXyzEnterSource}`;
}

/** Why the e-mail address must be verified. */
export enum Flow {
  OnboardCustomer = 'OnboardCustomer',
  UpdateVirtualAccount = 'UpdateVirtualAccount',
}

/**
 * `flow` decides which further fields exist: a new customer brings a name, a change of an account
 * brings its parameters. Code must check `flow` before reading either.
 */
type VerifyEmail = { validEmail: string } & (
  | { flow: Flow.OnboardCustomer; fullName: string }
  | { flow: Flow.UpdateVirtualAccount; updateVirtualAccountParams: UpdateVirtualAccountParams }
);

interface Payout {
  railCurrency: BridgeFiatCurrency;
  /** The bank account that receives the money. */
  externalId: string;
}

/** Screens of the bank ramp's own navigator. */
export interface BankRampStackRoutes {
  /**
   * A union with undefined lets a screen be opened without any parameters.
   */
  BRIDGE_XYZ_WELCOME: BankRampEntry | undefined;
  BRIDGE_XYZ_CUSTOMER_PROFILE: BankRampEntry | undefined;
  BRIDGE_XYZ_CREATE_CUSTOMER: undefined;
  BRIDGE_XYZ_VERIFY_EMAIL: VerifyEmail;
  BRIDGE_XYZ_CREATE_VIRTUAL_ACCOUNT: { railCurrency: BridgeFiatCurrency };
  /**
   * Carries only the id, not the account itself.
   */
  BRIDGE_XYZ_EDIT_VIRTUAL_ACCOUNT: { virtualAccountId: string };
  BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL: { virtualAccountId: string };
  BRIDGE_XYZ_VIRTUAL_ACCOUNT_HISTORY: undefined;
  BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST: undefined;
  BRIDGE_XYZ_CREATE_OFFRAMP_EXTERNAL_ACCOUNT: undefined;
  BRIDGE_XYZ_SELECT_OFFRAMP_COIN: Payout;
  /**
   * Extends the parameters of the coin selection by the chosen coin, so `railCurrency` and
   * `externalId` must be passed on.
   */
  BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS: Payout & { coinType: CoinType };
  BRIDGE_XYZ_LIQUIDATION_ADDRESS_HISTORY: undefined;
}

export interface BankRampRoutes {
  /** Without a screen, it opens the customer's page, or the introduction for new users. */
  BRIDGE_XYZ_NAVIGATOR: (NavigatorScreenParams<BankRampStackRoutes> & BankRampEntry) | undefined;
}

export const bankRampScreens = screens<BankRampRoutes>({
  // The dynamic import keeps the navigator and its screens out of the modules that load together
  // with this table.
  BRIDGE_XYZ_NAVIGATOR: async () => (await import('./BankRampStackNavigator')).BankRampStackNavigator,
});
