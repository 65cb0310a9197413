/*
 * Lists the routes of the security settings with their parameters, and maps each to its screen.
 * `undefined` stands for a route without parameters. The screens are functions that import their
 * module when called, so loading this table doesn't load them.
 */
import { screens } from '@/features/navigation/screens';

export interface SecurityRoutes {
  SETTING_RESET_WALLET: undefined;
  SETTING_SECURITY: undefined;
  /** `isChangePassword` is false if there was no password before. */
  SETTING_SECURITY_CHANGE_PASSWORD: { isChangePassword: boolean };
  VALIDATE_PASSWORD: undefined;
}

export const securityScreens = screens<SecurityRoutes>({
  SETTING_RESET_WALLET: async () =>
    (await import('./settings/SettingResetWalletContainer')).SettingResetWalletContainer,
  SETTING_SECURITY: async () =>
    (await import('./settings/SettingSecurityContainer')).SettingSecurityContainer,
  SETTING_SECURITY_CHANGE_PASSWORD: async () =>
    (await import('./settings/SettingSecurityChangePasswordContainer'))
      .SettingSecurityChangePasswordContainer,
  VALIDATE_PASSWORD: async () =>
    (await import('./settings/ValidatePasswordContainer')).ValidatePasswordContainer,
});
