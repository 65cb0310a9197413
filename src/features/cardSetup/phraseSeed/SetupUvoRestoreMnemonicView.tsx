/*
 * Draws the field for an existing recovery phrase and stands between the next button and the
 * parent. For a whole phrase it computes the account digest and lets useScamPhraseAlert judge it.
 * A refused phrase stops here, with the alert on this page, and the parent isn't told of the
 * press. The text and its status belong to the parent.
 */
import { useHasPhoneWallet } from '@/database/cards/cardHooks';
import { MnemonicField } from '@/features/recoveryPhrase/MnemonicInput';
import { MnemonicStatus } from '@/features/recoveryPhrase/mnemonicStatus';
import { useScamPhraseAlert } from '@/features/recoveryPhrase/useScamPhraseAlert';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { isWholeMnemonic } from '@/services/secrets/mnemonic';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { useTask } from '@/utils/hooks/useTask';
import { TitleSection } from '../TitleSection';

interface Props {
  /**
   * Without it the field gets its usual ID from SetupInputTestIds.
   */
  inputTestId?: string;
  buttonTestId?: string;
  mnemonic: string;
  mnemonicStatus: MnemonicStatus;
  onChangeMnemonic: (mnemonic: string) => void;
  onMnemonicFocused: () => void;
  onEndMnemonicEditing: (mnemonic: string) => void;
  onBackPressed: () => void;
  onNextPressed: () => void;
}

/** Asks for the phrase that a card gets. */
export function SetupUvoRestoreMnemonicView(props: Props) {
  const { t } = useTranslation();
  const hasPhoneWallet = useHasPhoneWallet();
  const { refuseScam, scamAlert } = useScamPhraseAlert();
  // The digest is computed asynchronously, so the button could be pressed again meanwhile. With
  // 'ignore' such a press starts no second check.
  const { fetch: isAllowed, loading } = useTask(
    async () => !refuseScam(await AccountDigestGenerator.bip32generate(props.mnemonic)),
    { whileRunning: 'ignore' },
  );
  // Covers the time that the check takes, as nothing else on the page shows that the press was
  // noticed.
  useRootLoadingDisplayingEffect(loading);
  /** The parent says what is wrong with an incomplete phrase. */
  const goOn = async () => {
    // The order of the two conditions counts: an incomplete phrase goes to the parent at once,
    // without a digest. A whole one gets there if isAllowed resolves to true, and any other result
    // keeps the user on this page.
    if (!isWholeMnemonic(props.mnemonic) || (await isAllowed())) props.onNextPressed();
  };
  return (
    <SetupPage
      goBack={props.onBackPressed}
      buttonTestId={props.buttonTestId}
      buttonTextKey="btn_next"
      isButtonDisabled={props.mnemonicStatus === MnemonicStatus.Invalid || !props.mnemonic}
      onButtonClicked={goOn}
    >
      <TitleSection
        title={t('activateSoftwareWallet_btn_importPhrase')}
        desc={t('importPhrase_des_2')}
        more={hasPhoneWallet ? t('importPhrase_des_3') : undefined}
      />
      <MnemonicField
        testID={props.inputTestId ?? SetupInputTestIds.mnemonic_text_field}
        mnemonic={props.mnemonic}
        mnemonicStatus={props.mnemonicStatus}
        onChangeMnemonic={props.onChangeMnemonic}
        onMnemonicFocused={props.onMnemonicFocused}
        onEndMnemonicEditing={props.onEndMnemonicEditing}
      />
      {scamAlert}
    </SetupPage>
  );
}
