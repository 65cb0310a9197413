/*
 * Takes a recovery phrase from the user and derives the seeds for the first card from it. The edit
 * hook owns the text and its status, and the seed hook derives the seeds and opens the card page
 * with the password from the route.
 */
import { SetupUvoRestoreMnemonicView } from '@/features/cardSetup/phraseSeed/SetupUvoRestoreMnemonicView';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useEditMnemonicUseCase } from '@/features/recoveryPhrase/useEditMnemonicUseCase';
import { isValidMnemonicForRecovery } from '@/services/secrets/mnemonic';
import { LoadingView } from '@/ui/loading/LoadingView';
import { useGenSeedsHexAndNavigateToSetPrimartCard } from '../primaryCard/useGenSeedsHexAndNavigateToSetPrimartCard';
import { SetupRoTestIds } from '../testIds.table';

/** Enters an existing recovery phrase for the cards that were selected before. */
export function SetupRoRecoveryImportMnemonic() {
  const { createdPassword } = useRouteParams('SETUP_RO_RECOVERY_IMPORT_MNEMONIC');
  const edit = useEditMnemonicUseCase();
  const { isGeneratingSeedsHex, genSeedsHexAndNavigate } = useGenSeedsHexAndNavigateToSetPrimartCard();

  // An invalid phrase is not sent on. The press is treated as the end of editing instead, through
  // the same handler that the field calls.
  const confirm = () => {
    // The user can press the button while the field still has the focus.
    if (!isValidMnemonicForRecovery(edit.mnemonic)) return edit.onMnemonicEndEditing();
    // Not awaited, because the hook navigates by itself and reports its progress through
    // isGeneratingSeedsHex, which shows the loading overlay.
    void genSeedsHexAndNavigate(edit.mnemonic, createdPassword);
  };

  return (
    <>
      <SetupUvoRestoreMnemonicView
        inputTestId={SetupRoTestIds.setup_ro_mnemonic_input}
        buttonTestId={SetupRoTestIds.setup_ro_mnemonic_confirm_btn}
        mnemonic={edit.mnemonic}
        mnemonicStatus={edit.status}
        onChangeMnemonic={edit.onMnemonicChanged}
        onMnemonicFocused={edit.onMnemonicFocused}
        onEndMnemonicEditing={edit.onMnemonicEndEditing}
        onBackPressed={useGoBack()}
        onNextPressed={confirm}
      />
      <LoadingView isLoading={isGeneratingSeedsHex} />
    </>
  );
}
