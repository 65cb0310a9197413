/*
 * Gives the settings their actions: switching how software transactions are confirmed, and
 * entering the security settings. A switch touches two places, the authentication type of the
 * keychain and the verification type in the state.
 */
import { useIsGuest } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { SoftwareTransactionVerificationType, useDispatchSoftwareTxVerificationType } from '@/state/setting';
import { RouteName } from '@/utils/routeName.table';
import { isPasswordSet } from '../password/isPasswordSet';

export function useSecuritySettingUseCase() {
  const navigation = useRootNavigation();
  const isGuest = useIsGuest();
  const setVerificationType = useDispatchSoftwareTxVerificationType();

  // The two arguments must fit each other: BIOMETRICS goes with BiometricAuthentication, and
  // REMEMBER_ME with EnterPassword. The state changes without waiting for the keychain.
  const choose = (keychainType: AUTHENTICATION_TYPE, type: SoftwareTransactionVerificationType) => {
    SecureKeychainManager.changeAuthenticationType(keychainType).catch(error =>
      console.error('useSecuritySettingUseCase >>> changeAuthenticationType:', error),
    );
    setVerificationType(type);
  };

  return {
    setSoftwareTxBio: () =>
      choose(AUTHENTICATION_TYPE.BIOMETRICS, SoftwareTransactionVerificationType.BiometricAuthentication),
    setSoftwareTxPassword: () =>
      choose(AUTHENTICATION_TYPE.REMEMBER_ME, SoftwareTransactionVerificationType.EnterPassword),
    /** Asks for the password first. Users with a wallet but no password must set one. */
    enterSecuritySetting: async () => {
      // Guests skip the password. For others, a missing password leads to the page for a first
      // one, which goes on to the security settings by itself after saving.
      if (isGuest) navigation.navigate(RouteName.SETTING_SECURITY);
      else if (await isPasswordSet()) navigation.navigate(RouteName.VALIDATE_PASSWORD);
      else navigation.navigate(RouteName.SETTING_SECURITY_CHANGE_PASSWORD, { isChangePassword: false });
    },
  };
}
