/*
 * Lets the user choose a phrase length, prepares the card and opens the next page. The route's
 * `importMethod` decides both what happens on the card and which page follows. If the card is to
 * generate the seed, that is done here; otherwise the card is only checked to be empty. Navigation
 * waits for the card step, so a failed step leaves the user here with the choice kept.
 */
import { CommonActions } from '@react-navigation/native';
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { useState } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { CreationMethod, RecoveryMethod, requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { makeSeedOnCard } from '../cardSeed/makeSeedOnCard';
import { EmptyCardConnection } from '../emptyCard/EmptyCardConnection';
import { requireEmptyCard } from '../emptyCard/requireEmptyCard';
import { useCardStep } from '../useCardStep';
import { type MnemonicLength, SetupUvoSelectMnemonicLengthView } from './SetupUvoSelectMnemonicLengthView';

/**
 * The methods that need a length first. A new member must also get an entry in `nextRoutes`, or
 * the Record doesn't compile.
 */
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

  /** Returns the length of the recovery phrase. The card may already have one with another length. */
  const prepareCard = (length: MnemonicLength): Promise<string> => {
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    if (importMethod !== CreationMethod.CardGenerateSeed) {
      return runStep(card => requireEmptyCard(card, cardId)).then(() => length);
    }
    // The value returned by the card step counts, not the choice: if the user picks 24 and
    // makeSeedOnCard gives 12, the next page receives '12'.
    return runStep(async card => String(await makeSeedOnCard(card, cardId, Number(length))), {
      loadingTitle: t('cardSeed_loading'),
    });
  };

  const confirm = async () => {
    if (!selectedLength) return;
    try {
      const mnemonicLength = await prepareCard(selectedLength);
      navigation.dispatch(CommonActions.navigate(nextRoutes[importMethod], { mnemonicLength }));
    } catch (error) {
      // Logging is enough here. The step runs through the same `executeRef` as EmptyCardConnection
      // below, which reacts to errors and offers choices if the card has a wallet.
      console.log('SetupUvoSelectMnemonicLengthContainer.prepareCard >>> error: ', error);
    }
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
      <EmptyCardConnection executeRef={executeRef} />
    </>
  );
}
