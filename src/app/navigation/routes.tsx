/*
 * Maps route names to the screens of the root stack and lists the tabs of the wallet home. An
 * entry made with React's `lazy` runs its import at the first render and suspends until the module
 * is there, so a `Suspense` boundary has to stand above it. `lazy` expects a module with a
 * `default` export, which is why each loader wraps a named export in such an object. The table is
 * partial: a route name without an entry still compiles, and looking it up gives `undefined`.
 */
import { type ComponentType, lazy } from 'react';
import { cardSetupRoutes } from '@/features/cardSetup/cardSetupRoutes';
import { WelcomeContainer } from '@/features/welcome/WelcomeContainer';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import type { RouteName } from '@/utils/routeName.table';
import { WalletHome } from './WalletHome';

/**
 * Every screen of the root stack. A feature adds a line here for each of its own. All but the first of all come when
 * they are opened: the start of the application doesn't wait for them.
 */
export const routes: Partial<Record<RouteName, ComponentType>> = {
  ...cardSetupRoutes,
  ADDRESS_BOOK: lazy(async () => ({
    default: (await import('@/features/addressBook/AddressBookStackNavigator')).AddressBookStackNavigator,
  })),
  MANAGE_CUSTOM_NETWORK: lazy(async () => ({
    default: (await import('@/features/customEvm/ManageCustomNetworkContainer')).ManageCustomNetworkContainer,
  })),
  SEND: lazy(async () => ({ default: (await import('@/features/send/SendScreen')).SendScreen })),
  SEND_SELECT_COIN: lazy(async () => ({
    default: (await import('@/features/wallet/selectCoin/SendSelectCoinScreen')).SendSelectCoinScreen,
  })),
  SETTING_RESET_WALLET: lazy(async () => ({
    default: (await import('@/features/security/settings/SettingResetWalletContainer'))
      .SettingResetWalletContainer,
  })),
  SETTING_SECURITY: lazy(async () => ({
    default: (await import('@/features/security/settings/SettingSecurityContainer')).SettingSecurityContainer,
  })),
  SETTING_SECURITY_CHANGE_PASSWORD: lazy(async () => ({
    default: (await import('@/features/security/settings/SettingSecurityChangePasswordContainer'))
      .SettingSecurityChangePasswordContainer,
  })),
  SETUP_SOFTWARE_WALLET_MAIN: lazy(async () => ({
    default: (await import('@/features/softwareWallet/SetupSoftwareWalletMainContainer'))
      .SetupSoftwareWalletMainContainer,
  })),
  SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE: lazy(async () => ({
    default: (await import('@/features/softwareWallet/SetupSoftwareWalletMnemonicRestoreContainer'))
      .SetupSoftwareWalletMnemonicRestoreContainer,
  })),
  SETUP_SOFTWARE_WALLET_PASSWORD: lazy(async () => ({
    default: (await import('@/features/softwareWallet/SetupSoftwareWalletPasswordContainer'))
      .SetupSoftwareWalletPasswordContainer,
  })),
  VALIDATE_PASSWORD: lazy(async () => ({
    default: (await import('@/features/security/settings/ValidatePasswordContainer'))
      .ValidatePasswordContainer,
  })),
  WELCOME: WelcomeContainer,
};

/** The tabs of the wallet home, in their order from the start edge. */
export interface HomeTab {
  /**
   * The type admits any route name, not just those of tabs, so the compiler doesn't notice a name
   * that belongs to another navigator.
   */
  routeName: RouteName;
  /**
   * Holds the key, so that the text can be looked up in the current language when the tab is
   * drawn.
   */
  labelKey: TextKey;
  icon: IconName;
  /**
   * Takes a plain component or one made with `lazy`. The latter remembers the outcome of its
   * import, so after a failure it throws the same error on later renders instead of importing
   * again.
   */
  component: ComponentType;
}

/**
 * Built once, at module level. A `lazy` call inside a component would give a new component type on
 * each render, and React would mount the screen afresh and lose its state. The wallet stands
 * first, and a tab navigator without an initial route opens its first screen.
 */
export const homeTabs: HomeTab[] = [
  {
    routeName: 'WALLET',
    labelKey: 'wallet_title',
    icon: 'wallet-minimal',
    component: WalletHome,
  },
  {
    routeName: 'SETTING',
    labelKey: 'setting_title',
    icon: 'sliders-horizontal',
    component: lazy(async () => ({
      default: (await import('@/features/settings/SettingContainer')).SettingContainer,
    })),
  },
];
