/*
 * Leads through creating a wallet in two steps within one component: first the password page, then
 * the generated phrase. `hasPassword` switches between them, so the typed password and the
 * biometrics choice stay in the hooks' state for the import at the end. Replacing another wallet
 * is confirmed before a phrase is generated, but nothing is imported until the phrase is handed to
 * `create`. If that fails, the same phrase can be imported again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { GenerateMnemonicContainer } from '@/features/recoveryPhrase/GenerateMnemonicContainer';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CheckAgreementView } from '@/ui/setupPage/CheckAgreementView';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { BioAuthenticationView } from './BioAuthenticationView';
import { ReplaceWalletAlert } from './ReplaceWalletAlert';
import { findReplacedWallet, type ReplacedWallet } from './replacedWallet';
import { SetupPasswordSection } from './SetupPasswordSection';
import type { useBioAuthUseCase } from './useBioAuthUseCase';
import { toImportError, useImportWalletUseCase } from './useImportWalletUseCase';
import { useWalletPassword } from './useWalletPassword';

/** Sets the password and creates the phrase. On one screen, so that neither is passed on. */
export function SetupSoftwareWalletPasswordContainer() {
  const goBack = useGoBack();
  const password = useWalletPassword();
  const [isAgreementChecked, setIsAgreementChecked] = useState(false);
  // True once the password has passed its check and a replacement, if there is one, was confirmed.
  // It doesn't mean that the password is stored: the import does that. Nothing here sets it back
  // to false.
  const [hasPassword, setHasPassword] = useState(false);
  const [replaced, setReplaced] = useState<ReplacedWallet>();
  const [checkError, setCheckError] = useState<Error>();
  // Called above the switch between the two steps, so both share one `bioAuth`. A choice made on
  // the password page is still set when `ConfirmAgain` shows the switch.
  const { importWallet, error, bioAuth } = useImportWalletUseCase();
  /** A phrase whose import failed or was cancelled, for another attempt. */
  const [unfinished, setUnfinished] = useState<string>();

  const goOn = async () => {
    setCheckError(undefined);
    try {
      if (!(await password.check())) return;
      // Called without a phrase, as none exists yet. The restore page passes its phrase and digest
      // here.
      const found = await findReplacedWallet();
      if (found) setReplaced(found);
      else setHasPassword(true);
    } catch (failure) {
      // The user stays on the password page, where the alert shows this error and the button can
      // be pressed again.
      setCheckError(toImportError(failure));
    }
  };

  // Used for the first attempt, by the generator, and for later ones, by `ConfirmAgain`, which
  // passes the same phrase again.
  const create = async (mnemonic: string) => {
    // Hides `ConfirmAgain` while the import runs. If it doesn't succeed, the phrase is put back
    // and the button returns.
    setUnfinished(undefined);
    if (!(await importWallet(password.password, mnemonic, bioAuth.isBioAuth))) setUnfinished(mnemonic);
  };

  // In this step, only errors of the import are shown. Those of the checks belong to the password
  // page below.
  if (hasPassword) {
    return (
      <>
        <GenerateMnemonicContainer
          onMnemonicGenerated={create}
          nextStep={unfinished && <ConfirmAgain bioAuth={bioAuth} onPress={() => create(unfinished)} />}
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
      agreement={
        <CheckAgreementView
          isAgreementChecked={isAgreementChecked}
          checkAgreement={() => setIsAgreementChecked(!isAgreementChecked)}
        />
      }
    >
      <SetupPasswordSection autoFocus password={password} bioAuth={bioAuth} />
      <ReplaceWalletAlert
        isNew
        replaced={replaced}
        onCancel={() => setReplaced(undefined)}
        onReplace={() => {
          // Confirming leads to the same state as `goOn` finding no wallet. The old wallet still
          // exists after this, until the import replaces it.
          setReplaced(undefined);
          setHasPassword(true);
        }}
      />
      <ErrorAlert error={checkError} />
    </SetupPage>
  );
}

interface ConfirmAgainProps {
  /**
   * The same object that the password page used. Changing the switch here therefore affects the
   * next call of `create`.
   */
  bioAuth: ReturnType<typeof useBioAuthUseCase>;
  onPress: () => void;
}

/** Also without the sensor, in case it fails again: the phrase is already on paper. */
function ConfirmAgain({ bioAuth, onPress }: ConfirmAgainProps) {
  const { t } = useTranslation();
  return (
    <LiveView style={styles.foot} role="status">
      <Text variant="support" color="text2" style={styles.centred}>
        {t('createWallet_des_notConfirmed')}
      </Text>
      <BioAuthenticationView
        isBioAuth={bioAuth.isBioAuth}
        isBioAuthDisabled={bioAuth.isBioAuthDisabled}
        setBioAuth={bioAuth.setBioAuth}
      />
      <ContainedButton textKey="createWallet_btn_confirm" onClicked={onPress} testId="create_wallet_again" />
    </LiveView>
  );
}

const styles = StyleSheet.create({
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
  centred: { textAlign: 'center' },
});
