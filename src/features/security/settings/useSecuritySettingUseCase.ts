import { useIsGuest } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import {
  SoftwareTransactionVerificationType,
  useDispatchSoftwareTxVerificationType,
  useHasPassword,
} from '@/state/setting';
import { RouteName } from '@/utils/routeName.table';

export function useSecuritySettingUseCase() {
  const navigation = useRootNavigation();
  const isGuest = useIsGuest();
  const hasPassword = useHasPassword();
  const setVerificationType = useDispatchSoftwareTxVerificationType();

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
    /** Behind the password, where there is one. Who has a wallet and no password sets one first. */
    enterSecuritySetting: async () => {
      if (isGuest) navigation.navigate(RouteName.SETTING_SECURITY);
      // The settings may have forgotten it; the keychain hasn't.
      else if (hasPassword || (await SecureKeychainManager.hasGenericPassword().catch(() => true)))
        navigation.navigate(RouteName.VALIDATE_PASSWORD);
      else navigation.navigate(RouteName.SETTING_SECURITY_CHANGE_PASSWORD, { isChangePassword: false });
    },
  };
}
