/*
 * Lets the user into the security settings once the password has been validated. The typed text
 * lives in useEnterPassword, while useValidatePasswordUseCase checks it and runs the callback on
 * success. Users who have forgotten the password open the reset dialog from the header, and this
 * page holds the flag that shows it.
 */
import { useState } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { TextButton } from '@/ui/button/TextButton';
import { BaseHeader } from '@/ui/header/BaseHeader';
import { HeaderBtnType, HeaderButton } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';
import { useEnterPassword } from '../password/useEnterPassword';
import { useValidatePasswordUseCase } from '../password/useValidatePasswordUseCase';
import { ValidatePasswordView } from '../password/ValidatePasswordView';
import { ResetWalletModalContainer } from '../reset/ResetWalletModalContainer';

/** Asks for the password, and is then replaced by the security settings. */
export function ValidatePasswordContainer() {
  const navigation = useRootNavigation();
  const { t } = useTranslation();
  const [isResetVisible, setIsResetVisible] = useState(false);
  const { password, isPasswordVisible, enterPassword, showPassword, resetEnteredPassword } =
    useEnterPassword();
  // The callback runs only after a successful validation, so a wrong password neither sets the
  // flag nor leaves the page.
  const { error, validate, resetValidation } = useValidatePasswordUseCase(password, () => {
    // It may come from before the app was installed anew. From now on, it can lock the app.
    getStore().dispatch(settingActions.setHasPassword(true));
    // Replacing keeps this page out of the history, so going back from the settings leads to where
    // the user came from and not to the password again.
    navigation.replace(RouteName.SETTING_SECURITY);
  });
  // Clears the typed password, the result of the validation and the dialog's flag before leaving,
  // so that none of them outlasts the visit.
  const goBack = () => {
    resetEnteredPassword();
    resetValidation();
    setIsResetVisible(false);
    navigation.goBack();
  };
  // Without an error, the view gets an empty message. Its isEditingDisabled is true as long as the
  // password is empty.
  return (
    <BackgroundSafeAreaView>
      <ValidatePasswordHeader
        goBack={goBack}
        rightText={t('passwordValidation_btn_forgotPassword')}
        onForgot={() => setIsResetVisible(true)}
      />
      <ValidatePasswordView
        isPage
        autoFocus
        descriptionText={t('passwordValidation_des_resetDes')}
        buttonText={t('fe_3_btn_Next')}
        isPasswordVisible={isPasswordVisible}
        setIsPasswordVisible={showPassword}
        editPassword={enterPassword}
        errorMessage={error?.message ?? ''}
        isEditingDisabled={!password}
        onConfirmed={validate}
      />
      <ResetWalletModalContainer isVisible={isResetVisible} setVisible={setIsResetVisible} />
    </BackgroundSafeAreaView>
  );
}

interface HeaderProps {
  goBack: () => void;
  /**
   * Already translated, so the header needs no text key.
   */
  rightText: string;
  onForgot: () => void;
}

/**
 * Holds no state: both buttons hand their press to the page, which decides what to clear or open.
 */
function ValidatePasswordHeader({ goBack, rightText, onForgot }: HeaderProps) {
  return (
    <BaseHeader
      color="background"
      // Without a title, the text gets all the room.
      leftStyle={{ flexGrow: 0 }}
      leftComponent={<HeaderButton btnType={HeaderBtnType.back} onPressed={goBack} />}
      rightComponent={<TextButton text={rightText} onColor="highlight" onClicked={onForgot} />}
    />
  );
}
