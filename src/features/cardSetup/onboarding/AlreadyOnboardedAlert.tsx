/*
 * Tells the user that a card is already set up, and offers to open its wallet. The error is the
 * only state: the component puts `setError` into the ref, `tellAlreadyOnboarded` calls it from
 * outside, and clearing it hides the alert.
 */
import { CardAlreadyOnboardedError } from 'card/errors/cardErrors';
import { type RefObject, useLayoutEffect, useState } from 'react';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { currentCardActions } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';

/** Enough time for the wallet home to open. */
const OPEN_ACCOUNTS_AFTER_MS = 500;

type ShowAlreadyOnboardedAlert = (error: CardAlreadyOnboardedError) => void;

export const useShowAlreadyOnboardedAlertRef = () => useVoidableRef<ShowAlreadyOnboardedAlert>();

/** Shows the alert if the error is a `CardAlreadyOnboardedError`, and returns whether it was. */
export function tellAlreadyOnboarded(
  showAlertRef: RefObject<ShowAlreadyOnboardedAlert | undefined>,
  error: unknown,
): boolean {
  if (!(error instanceof CardAlreadyOnboardedError)) return false;
  // The result tells the kind of error, not whether an alert was drawn: with an empty ref this
  // call is skipped and the result is still true.
  showAlertRef.current?.(error);
  return true;
}

interface Props {
  navigation: RootNavigationProp;
  showAlertRef: RefObject<ShowAlreadyOnboardedAlert | undefined>;
}

/** Opens the card's existing wallet instead of setting it up again. */
export function AlreadyOnboardedAlert({ navigation, showAlertRef }: Props) {
  const { t } = useTranslation();
  const [error, setError] = useState<CardAlreadyOnboardedError>();
  useLayoutEffect(() => {
    showAlertRef.current = setError;
  }, [showAlertRef]);
  // For a second card of a set this is the known card's ID, not the tapped one's, because
  // `CardOfKnownSetError` passes the known ID to its parent.
  const cardId = error?.scannedCardId;

  const goToWallet = () => {
    // `cardId` was read during the render, so clearing the error here doesn't empty it for the
    // next line.
    setError(undefined);
    if (cardId) getStore().dispatch(currentCardActions.cardSwitched(cardId));
    navigation.popTo(RouteName.WALLET_HOME_TAB, { screen: RouteName.WALLET });
    // The timer goes through the store and not through this component's state, so it still works
    // if the navigation has unmounted the alert.
    setTimeout(
      () => getStore().dispatch(flowActions.setIsAccountManagementModalVisible(true)),
      OPEN_ACCOUNTS_AFTER_MS,
    );
  };

  return (
    <Alert
      isVisible={!!error}
      title={t(error?.isCardEmpty ? 'emptyCard_title' : 'ble_dialog_duplicate_title')}
      message={
        error?.isCardEmpty
          ? t('emptyCard_des_known', { cardId })
          : t('ble_dialog_duplicate_msg', { cardNumber: cardId })
      }
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={() => setError(undefined)}
      rightButtonText={t('btn_goTo')}
      onRightButtonClicked={goToWallet}
    />
  );
}
