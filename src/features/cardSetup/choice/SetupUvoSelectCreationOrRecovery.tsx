/*
 * Connects the page for creating or recovering to navigation. Recovery goes straight on to its
 * next page, while creation first asks for consent if this phone's database still lists the card
 * as onboarded.
 */
import { getCardRepository } from '@/database/cards/cardRepository';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { SetupRoSelectCreationOrRecoveryView } from './SetupRoSelectCreationOrRecoveryView';

/** For a card that was read, and has no wallet. */
export function SetupUvoSelectCreationOrRecovery() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  // `ask` resolves with the user's answer, and `question` is the element that shows it, so it has
  // to stay rendered below.
  const { ask, question } = useAsk();
  const create = async () => {
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    const wanted = {
      title: t('emptyCard_title'),
      message: t('newWallet_des'),
      yes: t('activateSoftwareWallet_btn_createWallet'),
    };
    // It was reset elsewhere, and this phone shows the wallet that it had.
    if (getCardRepository().isOnboarded(cardId) && !(await ask(wanted))) return;
    // Reached without a question if the card isn't onboarded on this phone. After a refusal, the
    // user stays on this page.
    navigation.navigate(RouteName.SETUP_UVO_SELECT_CREATION_METHOD);
  };
  return (
    <>
      <SetupRoSelectCreationOrRecoveryView
        onPressBack={useGoBack()}
        onPressCreate={() => void create()}
        onPressRecover={() => navigation.navigate(RouteName.SETUP_UVO_SELECT_RECOVERY_METHOD)}
      />
      {question}
    </>
  );
}
