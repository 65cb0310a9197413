/*
 * Lets the user tap the cards of a set one by one and collects the accepted ones by row in
 * component state. A press starts a sensing with the check for that row; a success stores the
 * card, whose ID then also feeds the duplicate check of the other backup row. A paired card that
 * fails for its old firmware can be sent to the firmware update. It is remembered in a ref, and
 * accepted when the route params come back with its ID. The next button needs the primary card
 * alone and passes the collected cards on.
 */
import { useRoute } from '@react-navigation/native';
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { NfcCardScannerContainer } from 'card/nfc/NfcCardScannerContainer';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { CardRowView } from './CardRowView';
import {
  type AcceptedCard,
  CHANGE_RO_PWD_CARD_ROWS,
  ChangeRoPwdCardCheckError,
  type ChangeRoPwdCardRow,
  type CheckedCards,
} from './cardCheck';
import { checkBackupCard, checkMainCard } from './changeCardPassword';
import { ChangeRoPwdErrorI18nMapper } from './errorMessages';
import { useChangeRoPwdCardSensing } from './useChangeRoPwdCardSensing';

/**
 * Main has no entry, so a missing partner also tells check() that the row is for the primary card.
 */
const otherBackups: Partial<Record<ChangeRoPwdCardRow, ChangeRoPwdCardRow>> = {
  Backup1: 'Backup2',
  Backup2: 'Backup1',
};

/** Checks every card of the set before any gets the new password. */
export function ChangeRoPwdCheckCardScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { key: checkCardRouteKey } = useRoute();
  const { firmwareUpdated } = useRouteParams('CHANGE_RO_PWD_CHECK_CARD') ?? {};
  const [checkedCards, setCheckedCards] = useState<CheckedCards>({});
  /** The card whose firmware is being updated. It passed all other checks. */
  const updating = useRef<{ row: ChangeRoPwdCardRow; card: AcceptedCard }>(undefined);
  const { executeCardCommandsRef, startSensing, getSensingRow } = useChangeRoPwdCardSensing();

  // Runs again when firmwareUpdated changes. The IDs must match, so a result for another card
  // accepts nothing. On the first render the ref is empty and the effect returns early.
  useEffect(() => {
    const { row, card } = updating.current ?? {};
    if (!row || !card || card.cardId !== firmwareUpdated?.cardId) return;
    setCheckedCards(known => ({ ...known, [row]: card }));
  }, [firmwareUpdated]);

  // The other row's ID is read when this card is sensed: with card X on Backup2, tapping X for
  // Backup1 gives DuplicateBackupCard.
  const check = (row: ChangeRoPwdCardRow) => {
    const other = otherBackups[row];
    void startSensing({
      row,
      cardAction: other ? () => checkBackupCard(checkedCards[other]?.cardId) : checkMainCard,
      // The updater form adds to the latest state, so a row accepted in the meantime isn't lost.
      onSucceeded: card => setCheckedCards(known => ({ ...known, [row]: card })),
    });
  };

  const offerUpdate = (error: unknown) => {
    const row = getSensingRow();
    const isOutdated =
      error instanceof ChangeRoPwdCardCheckError && error.checkResult === 'FirmwareUpdateRequired';
    // Only for paired cards: without a pairing, the wallet can't be backed up, and the update would erase it.
    if (!isOutdated || !error.scannedCard.isCardRecognized || !row) return;
    const { cardId, SEVersion: seVersion } = error.scannedCard;
    // The guard above lets just paired cards through, so this is the value that accept() would
    // give as well.
    updating.current = { row, card: { cardId, needsBackupRewrite: false } };
    const { fromChangeRoPwdCheckCard } = FirmwareUpdateRouteParamsService;
    navigation.navigate(
      RouteName.FIRMWARE_UPDATE,
      fromChangeRoPwdCheckCard({ cardId, seVersion }, checkCardRouteKey),
    );
  };

  return (
    <>
      <SetupPage
        goBack={useGoBack()}
        buttonTextKey="btn_next"
        isButtonDisabled={!checkedCards.Main}
        onButtonClicked={() => navigation.navigate(RouteName.CHANGE_RO_PWD_CREATE_NEW, { checkedCards })}
      >
        <TitleSection title={t('changeRoPwd_title_checkCards')} desc={t('changeRoPwd_des_checkCards')} />
        <View style={{ gap: space.s }}>
          {CHANGE_RO_PWD_CARD_ROWS.map(row => (
            <CardRowView
              key={row}
              row={row}
              text={checkedCards[row]?.cardId ?? t('changeRoPwd_row_check')}
              isDone={!!checkedCards[row]}
              onPress={() => check(row)}
            />
          ))}
        </View>
      </SetupPage>
      <NfcCardScannerContainer
        executeRef={executeCardCommandsRef}
        toMessage={ChangeRoPwdErrorI18nMapper.toMessage}
        errorButtonTestId="changeRoPwd_singleButtonAlert_button"
        onErrorAlertConfirmed={offerUpdate}
      />
    </>
  );
}
