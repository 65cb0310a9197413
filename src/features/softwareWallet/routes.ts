/*
 * Maps the route names of wallet setup to functions that import their containers on demand, so
 * loading this table doesn't load the pages themselves.
 */
import { screens } from '@/features/navigation/screens';

export interface SoftwareWalletRoutes {
  OPEN_KEPT_WALLET: undefined;
  /**
   * This page can be opened with or without parameters, so whoever reads hideGuestButton has to
   * expect undefined too.
   */
  SETUP_SOFTWARE_WALLET_MAIN: { hideGuestButton: boolean } | undefined;
  SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE: undefined;
  SETUP_SOFTWARE_WALLET_PASSWORD: undefined;
}

export const softwareWalletScreens = screens<SoftwareWalletRoutes>({
  OPEN_KEPT_WALLET: async () => (await import('./OpenKeptWalletContainer')).OpenKeptWalletContainer,
  SETUP_SOFTWARE_WALLET_MAIN: async () =>
    (await import('./SetupSoftwareWalletMainContainer')).SetupSoftwareWalletMainContainer,
  SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE: async () =>
    (await import('./SetupSoftwareWalletMnemonicRestoreContainer'))
      .SetupSoftwareWalletMnemonicRestoreContainer,
  SETUP_SOFTWARE_WALLET_PASSWORD: async () =>
    (await import('./SetupSoftwareWalletPasswordContainer')).SetupSoftwareWalletPasswordContainer,
});
