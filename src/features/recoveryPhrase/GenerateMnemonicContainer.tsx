import { usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { Alert } from '@/ui/alert/Alert';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { SetupSoftwareWalletGenerateMnemonicView } from './SetupSoftwareWalletGenerateMnemonicView';
import { SetupSoftwareWalletValidateMnemonicViewContainer } from './SetupSoftwareWalletValidateMnemonicViewContainer';
import { SetupMnemonicState } from './setupMnemonicState';
import { useGenerateMnemonicUseCase } from './useGenerateMnemonicUseCase';

interface Props {
  mnemonicLength?: number;
  /** Called with the phrase once its words were picked in their order; again, when that is done again. */
  onMnemonicGenerated: (mnemonic: string) => void;
  /** What is still to be done once the words are right; goes when one of them is taken back. */
  nextStep?: ReactNode;
}

/** Wherever the application makes a phrase: write it down, then prove it. The two never show together. */
export function GenerateMnemonicContainer({ mnemonicLength = 12, onMnemonicGenerated, nextStep }: Props) {
  usePreventScreenCapture();
  const { t } = useTranslation();
  const leave = useGoBack();
  const [state, setState] = useState(SetupMnemonicState.generate);
  const { mnemonic, isLoading, error, createSeedPhrases } = useGenerateMnemonicUseCase({ mnemonicLength });
  const isGenerating = state === SetupMnemonicState.generate;
  const goBack = () => (isGenerating ? leave() : setState(SetupMnemonicState.generate));

  useBackHandler(() => {
    if (!isGenerating) setState(SetupMnemonicState.generate);
    return !isGenerating;
  });
  // A swipe from the edge would lose the phrase that was just written down.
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
