import { useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { GenerateMnemonicContainer } from '@/features/recoveryPhrase/GenerateMnemonicContainer';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { ReplaceWalletAlert } from './ReplaceWalletAlert';
import { isAnotherWalletHere } from './replacedWallet';
import { SetupPasswordSection } from './SetupPasswordSection';
import { useImportWalletUseCase } from './useImportWalletUseCase';
import { useWalletPassword } from './useWalletPassword';

/** A new software wallet: its password, then its phrase. One screen, so that neither ever leaves it. */
export function SetupSoftwareWalletPasswordContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const password = useWalletPassword();
  const [isAgreementChecked, setIsAgreementChecked] = useState(false);
  const [hasPassword, setHasPassword] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const [checkError, setCheckError] = useState<Error>();
  const { importWallet, error, bioAuth } = useImportWalletUseCase();

  const goOn = async () => {
    setCheckError(undefined);
    try {
      if (!(await password.check())) return;
      if (await isAnotherWalletHere()) setIsAsking(true);
      else setHasPassword(true);
    } catch {
      setCheckError(new Error(t('importWallet_error')));
    }
  };

  if (hasPassword) {
    return (
      <>
        <GenerateMnemonicContainer
          onMnemonicGenerated={mnemonic => importWallet(password.password, mnemonic, bioAuth.isBioAuth)}
        />
        <ErrorAlert error={error} />
      </>
    );
  }
  return (
    <SetupPage
      goBack={goBack}
      buttonTextKey="btn_nextStep"
      isButtonDisabled={password.isInvalid || !isAgreementChecked}
      onButtonClicked={goOn}
    >
      <SetupPasswordSection
        autoFocus
        password={password}
        bioAuth={bioAuth}
        isAgreementChecked={isAgreementChecked}
        checkAgreement={() => setIsAgreementChecked(!isAgreementChecked)}
      />
      <ReplaceWalletAlert
        isNew
        isVisible={isAsking}
        onCancel={() => setIsAsking(false)}
        onReplace={() => {
          setIsAsking(false);
          setHasPassword(true);
        }}
      />
      <ErrorAlert error={checkError} />
    </SetupPage>
  );
}
