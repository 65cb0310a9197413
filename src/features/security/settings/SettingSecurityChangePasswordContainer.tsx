/*
 * Stores the password typed into the form in the keychain and then marks it in the state as set.
 * The route parameter tells a first password from a change, which differ in their error text and
 * in where the page goes next. The form hook holds the input, while this component adds the
 * loading view, the error and the navigation.
 */
import { useState } from 'react';
import { useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';
import { ChangePasswordView } from '../password/ChangePasswordView';
import { usePasswordForm } from '../password/usePasswordForm';

/** A first password leads to the security settings. After a change, the page returns to them. */
export function SettingSecurityChangePasswordContainer() {
  const navigation = useRootNavigation();
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { isChangePassword } = useRouteParams('SETTING_SECURITY_CHANGE_PASSWORD');
  const { password, isInvalid, fields } = usePasswordForm();
  const { setLoading } = useRootLoadingView();
  const [error, setError] = useState<Error>();

  // The order matters: hasPassword becomes true only after the keychain has accepted the password.
  // A failed write leaves the flag as it was and the page open.
  const confirm = async () => {
    setLoading(true);
    try {
      await SecureKeychainManager.setGenericPassword(password);
    } catch {
      setError(new Error(t(isChangePassword ? 'setPassword_error_notStored' : 'secret_error_unreadable')));
      return;
    } finally {
      // Runs also after the return in the catch block, so the loading view goes on either path.
      setLoading(false);
    }
    getStore().dispatch(settingActions.setHasPassword(true));
    showToast(t('setPassword_toast_saved'));
    // Replacing takes this page out of the history, so going back from the security settings
    // doesn't lead to it again.
    if (isChangePassword) navigation.goBack();
    else navigation.replace(RouteName.SETTING_SECURITY);
  };

  return (
    <>
      <ChangePasswordView
        {...fields}
        isChange={isChangePassword}
        isConfirmButtonDisabled={isInvalid}
        onBack={() => navigation.goBack()}
        onConfirm={confirm}
      />
      <ErrorAlert error={error} />
    </>
  );
}
