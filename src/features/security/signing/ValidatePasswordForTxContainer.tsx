/*
 * Asks for biometrics or the password before the software wallet signs. The inner component exists
 * only while the check is wanted, so each check begins with fresh state. It starts with the
 * biometric prompt if that is the setting, and opens the password sheet if the phone has no
 * biometrics or the validation reports an error. Success and cancelling end in the callbacks of
 * the parent.
 */
import { useState } from 'react';
import { SoftwareTransactionVerificationType, useSoftwareTxVerificationType } from '@/state/setting';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useIsMountedRef, useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { BiometricManager } from '../biometricManager';
import { useEnterPassword } from '../password/useEnterPassword';
import { useValidatePasswordUseCase } from '../password/useValidatePasswordUseCase';
import { ValidatePasswordView } from '../password/ValidatePasswordView';

interface Props {
  isModalVisible: boolean;
  onPasswordValidated: () => void;
  onValidationCanceled: () => void;
}

/** The authentication before the software wallet signs. */
export function ValidatePasswordForTxContainer({ isModalVisible, ...callbacks }: Props) {
  return isModalVisible && <OwnerCheck {...callbacks} />;
}

/** Uses biometrics if selected, or else the password, which also replaces biometrics when they fail. */
function OwnerCheck(callbacks: Omit<Props, 'isModalVisible'>) {
  const { t } = useTranslation();
  const wantsBiometrics =
    useSoftwareTxVerificationType() === SoftwareTransactionVerificationType.BiometricAuthentication;
  // Counts for the first render only: the sheet is open at once if the password is the setting,
  // and stays closed at first if biometrics are.
  const [isPasswordWanted, setIsPasswordWanted] = useState(!wantsBiometrics);
  const latest = useLatestRef(callbacks);
  const isMounted = useIsMountedRef();
  const { password, isPasswordVisible, enterPassword, showPassword } = useEnterPassword();
  // Biometrics and the password share this hook, and so the same callbacks. An answer may arrive
  // after the component has been unmounted, and is then dropped.
  const { error, validate, biometricAuthentication } = useValidatePasswordUseCase(
    password,
    () => isMounted.current && latest.current.onPasswordValidated(),
    () => isMounted.current && latest.current.onValidationCanceled(),
  );
  // Runs once for each check, so later renders don't repeat the prompt.
  useMountEffect(() => {
    if (!wantsBiometrics) return;
    BiometricManager.getSupportedBiometryType().then(type => {
      if (type) biometricAuthentication();
      else setIsPasswordWanted(true);
    });
  });
  // React allows a component to set its own state while rendering. The condition turns false with
  // the new value, so this doesn't loop.
  if (error && !isPasswordWanted) setIsPasswordWanted(true);
  const cancel = () => latest.current.onValidationCanceled();
  return (
    <ModalView
      visible={isPasswordWanted}
      label={t('passwordValidation_title_enterPassword')}
      onBackdropPress={cancel}
    >
      <SheetPanel title="" onClose={cancel}>
        <ValidatePasswordView
          autoFocus
          isPasswordVisible={isPasswordVisible}
          setIsPasswordVisible={showPassword}
          editPassword={enterPassword}
          errorMessage={error?.message ?? ''}
          isEditingDisabled={!password}
          onConfirmed={validate}
        />
      </SheetPanel>
    </ModalView>
  );
}
