/*
 * Stores a phrase that the user types on the card. The editing hook holds the text and its status,
 * and the view shows them. Pressing next with an invalid phrase just makes the field validate; a
 * valid one starts a card step that sets the seed and then adds the default coins.
 */
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { useGoBack } from '@/features/navigation/hooks';
import { useEditMnemonicUseCase } from '@/features/recoveryPhrase/useEditMnemonicUseCase';
import { isValidMnemonicForRecovery } from '@/services/secrets/mnemonic';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyCardConnection } from '../emptyCard/EmptyCardConnection';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { useCardStep } from '../useCardStep';
import { SetupUvoRestoreMnemonicView } from './SetupUvoRestoreMnemonicView';
import { useSetSeedOnce } from './useSetSeedOnce';

/** Stores an existing recovery phrase on the card. */
export function SetupUvoRestoreMnemonicContainer() {
  const { t } = useTranslation();
  const edit = useEditMnemonicUseCase();
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const runStep = useCardStep(executeRef);
  // Remembers the last stored phrase for as long as this page is mounted. Pressing next again
  // after the coins failed therefore doesn't send the seed twice, while a changed phrase is sent.
  const setSeedOnce = useSetSeedOnce();

  const onNextPressed = async () => {
    // The field validates when it loses focus, but the button may be pressed before.
    if (!isValidMnemonicForRecovery(edit.mnemonic)) return edit.onMnemonicEndEditing();
    try {
      await runStep(
        async card => {
          // The coins need the seed on the card, so a failure here must keep the next line from
          // running.
          await setSeedOnce(card, edit.mnemonic);
          await addHardwareDefaultCoinsRef.current(edit.mnemonic);
        },
        { loadingTitle: t('cardSetup_loading') },
      );
    } catch (error) {
      // Nothing clears the typed phrase, so the user can press next again. That is why this page
      // has no alert for a retry, unlike the one that creates a phrase.
      const { name } = error as Error;
      console.log('SetupUvoRestoreMnemonicContainer.onNextPressed some error happened', name);
    }
  };

  return (
    <>
      <SetupUvoRestoreMnemonicView
        mnemonic={edit.mnemonic}
        mnemonicStatus={edit.status}
        onChangeMnemonic={edit.onMnemonicChanged}
        onMnemonicFocused={edit.onMnemonicFocused}
        onEndMnemonicEditing={edit.onMnemonicEndEditing}
        onBackPressed={useGoBack()}
        onNextPressed={onNextPressed}
      />
      <EmptyCardConnection executeRef={executeRef} />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
    </>
  );
}
