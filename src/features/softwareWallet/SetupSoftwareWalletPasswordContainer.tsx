import { useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { GenerateMnemonicContainer } from '@/features/recoveryPhrase/GenerateMnemonicContainer';
import { usePasswordForm } from '@/features/security/password/usePasswordForm';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { SetupPasswordSection } from './SetupPasswordSection';
import { useImportWalletUseCase } from './useImportWalletUseCase';

/** A new software wallet: its password, then its phrase. One screen, so that neither ever leaves it. */
export function SetupSoftwareWalletPasswordContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { password, isInvalid, fields } = usePasswordForm();
  const [isAgreementChecked, setIsAgreementChecked] = useState(false);
  const [hasPassword, setHasPassword] = useState(false);
  const { importWallet, error, bioAuth } = useImportWalletUseCase();
  if (hasPassword) {
    return (
      <>
        <GenerateMnemonicContainer
          onMnemonicGenerated={mnemonic => importWallet(password, mnemonic, bioAuth.isBioAuth)}
        />
        <ErrorAlert error={error} />
      </>
    );
  }
  return (
    <SetupPage
      goBack={goBack}
      buttonTextKey="btn_nextStep"
      isButtonDisabled={isInvalid || !isAgreementChecked}
      onButtonClicked={() => setHasPassword(true)}
    >
      <SetupSoftwareWalletDescription
        titleText={t('setPassword_title')}
        descriptionText={t('setPassword_des')}
      />
      <SetupPasswordSection
        autoFocus
        fields={fields}
        bioAuth={bioAuth}
        isAgreementChecked={isAgreementChecked}
        checkAgreement={() => setIsAgreementChecked(!isAgreementChecked)}
      />
    </SetupPage>
  );
}
