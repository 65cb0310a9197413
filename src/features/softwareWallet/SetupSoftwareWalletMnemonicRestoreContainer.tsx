/*
 * Collects a recovery phrase, a password and the user's agreement, and imports the wallet. The
 * button starts a chain of checks: password, known scam phrases, then whether another wallet would
 * be replaced. If one would be, the chain ends with an alert, and its confirmation starts the
 * import instead. Both ways lead through the same function, which reads the password and the
 * phrase from the state of the hooks.
 */
import { useMemo, useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { MnemonicField } from '@/features/recoveryPhrase/MnemonicInput';
import { useEditMnemonicUseCase } from '@/features/recoveryPhrase/useEditMnemonicUseCase';
import { useScamPhraseAlert } from '@/features/recoveryPhrase/useScamPhraseAlert';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { isWholeMnemonic } from '@/services/secrets/mnemonic';
import { trackRestoreHotWalletOverwriteConfirmed } from '@/services/tracking/repairEvents';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { CheckAgreementView } from '@/ui/setupPage/CheckAgreementView';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { useTask } from '@/utils/hooks/useTask';
import { ReplaceWalletAlert } from './ReplaceWalletAlert';
import { findReplacedWallet, type ReplacedWallet } from './replacedWallet';
import { SetupPasswordSection } from './SetupPasswordSection';
import { toImportError, useImportWalletUseCase } from './useImportWalletUseCase';
import { useWalletPassword } from './useWalletPassword';

/** Restores a software wallet from its recovery phrase. */
export function SetupSoftwareWalletMnemonicRestoreContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { setLoading } = useRootLoadingView();
  const edit = useEditMnemonicUseCase();
  const password = useWalletPassword();
  const [isAgreementChecked, setIsAgreementChecked] = useState(false);
  const { importWallet, error, bioAuth } = useImportWalletUseCase();
  const { refuseScam, scamAlert } = useScamPhraseAlert();
  // Failures of the checks, apart from those of the import, which the hook reports as `error`. The
  // alert at the end of the page prefers this one.
  const [checkError, setCheckError] = useState<Error>();
  const [replaced, setReplaced] = useState<ReplacedWallet>();

  const bioAndImporWallet = async () => {
    // Closes the alert before the import starts. Without a replaced wallet, this changes nothing.
    setReplaced(undefined);
    await importWallet(password.password, edit.mnemonic, bioAuth.isBioAuth);
  };

  const { fetch: done } = useTask(
    async () => {
      setLoading(true);
      // An old error of the checks would hide a newer one of the import, because the alert shows
      // `checkError ?? error`.
      setCheckError(undefined);
      try {
        // The early returns in this block still pass through `finally`, so the loading view is
        // removed whichever check stops the chain.
        if (!(await password.check())) return;
        // Derived once and used for both checks below. An error thrown here is shown like one of
        // the import.
        const digest = await AccountDigestGenerator.bip32generate(edit.mnemonic);
        if (refuseScam(digest)) return;
        const found = await findReplacedWallet({ phrase: edit.mnemonic, digest });
        // The task ends here without importing. It isn't resumed: `onReplace` starts the import
        // itself, and `onCancel` leaves everything as it was.
        if (found) return setReplaced(found);
      } catch (failure) {
        return setCheckError(toImportError(failure));
      } finally {
        setLoading(false);
      }
      // Reached only if each check has passed and no wallet would be replaced. The loading view of
      // the checks is already gone by then.
      await bioAndImporWallet();
    },
    { whileRunning: 'ignore' },
  );

  // The field may still have the focus, with the last word being typed.
  const isWhole = useMemo(() => isWholeMnemonic(edit.mnemonic), [edit.mnemonic]);
  return (
    <SetupPage
      goBack={goBack}
      buttonTextKey="importPhrase_btn"
      isButtonDisabled={!isWhole || password.isInvalid || !isAgreementChecked}
      onButtonClicked={done}
      agreement={
        <CheckAgreementView
          isAgreementChecked={isAgreementChecked}
          checkAgreement={() => setIsAgreementChecked(!isAgreementChecked)}
        />
      }
    >
      <SetupSoftwareWalletDescription
        titleText={t('importPhrase_title')}
        descriptionText={t('importPhrase_des')}
      />
      <MnemonicField
        testID={SetupInputTestIds.mnemonic_text_field}
        mnemonic={edit.mnemonic}
        mnemonicStatus={edit.status}
        hint={t('importPhrase_des_bitcoin')}
        onChangeMnemonic={edit.onMnemonicChanged}
        onMnemonicFocused={edit.onMnemonicFocused}
        onEndMnemonicEditing={edit.onMnemonicEndEditing}
      />
      <SetupPasswordSection password={password} bioAuth={bioAuth} />
      {scamAlert}
      <ReplaceWalletAlert
        replaced={replaced}
        onCancel={() => setReplaced(undefined)}
        onReplace={() => {
          // Tracked only here, so an import that replaces nothing isn't counted as an overwrite.
          trackRestoreHotWalletOverwriteConfirmed();
          void bioAndImporWallet();
        }}
      />
      <ErrorAlert error={checkError ?? error} />
    </SetupPage>
  );
}
