import type { ComponentType } from 'react';
import { AddressBookStackNavigator } from '@/features/addressBook/AddressBookStackNavigator';
import { SettingResetWalletContainer } from '@/features/security/settings/SettingResetWalletContainer';
import { SettingSecurityChangePasswordContainer } from '@/features/security/settings/SettingSecurityChangePasswordContainer';
import { SettingSecurityContainer } from '@/features/security/settings/SettingSecurityContainer';
import { ValidatePasswordContainer } from '@/features/security/settings/ValidatePasswordContainer';
import { SendScreen } from '@/features/send/SendScreen';
import { SettingContainer } from '@/features/settings/SettingContainer';
import { SetupSoftwareWalletMainContainer } from '@/features/softwareWallet/SetupSoftwareWalletMainContainer';
import { SetupSoftwareWalletMnemonicRestoreContainer } from '@/features/softwareWallet/SetupSoftwareWalletMnemonicRestoreContainer';
import { SetupSoftwareWalletPasswordContainer } from '@/features/softwareWallet/SetupSoftwareWalletPasswordContainer';
import { SendSelectCoinScreen } from '@/features/wallet/selectCoin/SendSelectCoinScreen';
import { WalletMain } from '@/features/wallet/WalletMain';
import { WelcomeContainer } from '@/features/welcome/WelcomeContainer';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import type { RouteName } from '@/utils/routeName.table';

/**
 * Every screen of the root stack. A feature adds a line here for each of its own; a screen that few people open comes
 * as `lazy(() => import(…))`, so that the start of the application doesn't wait for it.
 */
export const routes: Partial<Record<RouteName, ComponentType>> = {
  ADDRESS_BOOK: AddressBookStackNavigator,
  SEND: SendScreen,
  SEND_SELECT_COIN: SendSelectCoinScreen,
  SETTING_RESET_WALLET: SettingResetWalletContainer,
  SETTING_SECURITY: SettingSecurityContainer,
  SETTING_SECURITY_CHANGE_PASSWORD: SettingSecurityChangePasswordContainer,
  SETUP_SOFTWARE_WALLET_MAIN: SetupSoftwareWalletMainContainer,
  SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE: SetupSoftwareWalletMnemonicRestoreContainer,
  SETUP_SOFTWARE_WALLET_PASSWORD: SetupSoftwareWalletPasswordContainer,
  VALIDATE_PASSWORD: ValidatePasswordContainer,
  WELCOME: WelcomeContainer,
};

/** The tabs of the wallet home, in their order from the start edge. */
export interface HomeTab {
  routeName: RouteName;
  labelKey: TextKey;
  icon: IconName;
  component: ComponentType;
}

export const homeTabs: HomeTab[] = [
  { routeName: 'WALLET', labelKey: 'wallet_title', icon: 'wallet-minimal', component: WalletMain },
  {
    routeName: 'SETTING',
    labelKey: 'setting_title',
    icon: 'sliders-horizontal',
    component: SettingContainer,
  },
];
