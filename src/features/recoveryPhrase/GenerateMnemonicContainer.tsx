import { usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { Alert } from '@/ui/alert/Alert';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { MINUTE } from '@/utils/time';
import { SetupSoftwareWalletGenerateMnemonicView } from './SetupSoftwareWalletGenerateMnemonicView';
import { SetupSoftwareWalletValidateMnemonicViewContainer } from './SetupSoftwareWalletValidateMnemonicViewContainer';
import { SetupMnemonicState } from './setupMnemonicState';
import { useGenerateMnemonicUseCase } from './useGenerateMnemonicUseCase';

interface Props {
  mnemonicLength?: number;
  /** Called when the words were selected in the right order. If that is repeated, it is called again. */
  onMnemonicGenerated: (mnemonic: string) => void;
  /** Shown once the words are right. Hidden again if the user removes one. */
  nextStep?: ReactNode;
}

/** Creates a recovery phrase, which the user writes down and then proves. Never shows both at once. */
export function GenerateMnemonicContainer({ mnemonicLength = 12, onMnemonicGenerated, nextStep }: Props) {
  usePreventScreenCapture();
  const { t } = useTranslation();
  const leave = useGoBack();
  const [state, setState] = useState(SetupMnemonicState.generate);
  const { mnemonic, isLoading, error, createSeedPhrases } = useGenerateMnemonicUseCase({ mnemonicLength });
  const isGenerating = state === SetupMnemonicState.generate;
  useKeepAwake(30 * MINUTE, isGenerating);
  const goBack = () => (isGenerating ? leave() : setState(SetupMnemonicState.generate));

  useBackHandler(() => {
    if (!isGenerating) setState(SetupMnemonicState.generate);
    return !isGenerating;
  });
  // Otherwise, swiping back would lose the phrase that the user has just written down.
  usePreventRemove(state === SetupMnemonicState.validate, () => setState(SetupMnemonicState.generate));

  const setCheckState = (next: SetupMnemonicState) => {
    setState(next);
    if (next === SetupMnemonicState.finish && next !== state) onMnemonicGenerated(mnemonic);
  };

  return (
    <BackgroundSafeAreaView>
      <SetupSoftwareWalletHeader goBack={goBack} />
      {isGenerating ? (
        <SetupSoftwareWalletGenerateMnemonicView
          mnemonic={mnemonic}
          mnemonicLength={mnemonicLength}
          isLoading={isLoading}
          onClicked={() => setState(SetupMnemonicState.validate)}
        />
      ) : (
        <SetupSoftwareWalletValidateMnemonicViewContainer
          mnemonic={mnemonic}
          mnemonicLength={mnemonicLength}
          currentSetupState={state}
          setSetupState={setCheckState}
        />
      )}
      {state === SetupMnemonicState.finish && nextStep}
      <Alert
        isVisible={!!error && !isLoading}
        message={t('generate_phrase_error')}
        centerButtonText={t('btn_tryAgain')}
        onCenterButtonClicked={createSeedPhrases}
      />
    </BackgroundSafeAreaView>
  );
}
