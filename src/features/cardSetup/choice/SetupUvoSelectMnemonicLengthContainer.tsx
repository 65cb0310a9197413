import { CommonActions } from '@react-navigation/native';
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { useState } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { CreationMethod, RecoveryMethod, requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { rememberUncheckedSeed } from '../uncheckedSeed';
import { useCardStep } from '../useCardStep';
import { type MnemonicLength, SetupUvoSelectMnemonicLengthView } from './SetupUvoSelectMnemonicLengthView';

type ImportMethod = CreationMethod | typeof RecoveryMethod.WithSecureRecovery;

const nextRoutes: Record<ImportMethod, RouteName> = {
  [CreationMethod.AppGenerateSeed]: RouteName.SETUP_UVO_APP_GENERATE_MNEMONIC,
  [CreationMethod.CardGenerateSeed]: RouteName.SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL,
  [RecoveryMethod.WithSecureRecovery]: RouteName.SETUP_UVO_SECURE_RECOVERY_TUTORIAL,
};

export function SetupUvoSelectMnemonicLengthContainer() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { importMethod } = useRouteParams('SETUP_UVO_SELECT_MNEMONIC_LENGTH');
  const [selectedLength, setSelectedLength] = useState<MnemonicLength>();
  const executeRef = useExecuteBleCardCommandsRef();
  const runStep = useCardStep(executeRef);

  const makeSeed = async (wordCount: number) => {
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    rememberUncheckedSeed(cardId, wordCount);
    await runStep(card => card.createSeedByCard(wordCount), { loadingTitle: t('cardSeed_loading') });
  };

  const confirm = async () => {
    if (!selectedLength) return;
    try {
      if (importMethod === CreationMethod.CardGenerateSeed) await makeSeed(Number(selectedLength));
    } catch (error) {
      console.log('SetupUvoSelectMnemonicLengthContainer.makeSeed >>> error: ', error);
      return;
    }
    navigation.dispatch(CommonActions.navigate(nextRoutes[importMethod], { mnemonicLength: selectedLength }));
  };

  return (
    <>
      <SetupUvoSelectMnemonicLengthView
        selectedLength={selectedLength}
        onSelectLength={setSelectedLength}
        onPressConfirm={confirm}
        onPressBack={useGoBack()}
        isSecureRecovery={importMethod === RecoveryMethod.WithSecureRecovery}
      />
      <BleCardConnectionContainer executeRef={executeRef} />
    </>
  );
}
