/*
 * Lists the checked cards and writes the new password to each one when it is tapped. A press leads
 * through user authentication and sensing to changeCard(), and progress goes to a reducer whose
 * summary decides when the flow is complete and when leaving needs a warning. The primary card
 * must come before the cards that need a rewrite, because its tap exports their backup data into a
 * ref. Leaving is refused during authentication or a blocking sensing, and has to be confirmed
 * while just a part of the set is reset.
 */
import { usePreventRemove } from '@react-navigation/native';
import { CardRegisterBackupPendingError } from 'card/errors/cardErrors';
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { NfcCardScannerContainer } from 'card/nfc/NfcCardScannerContainer';
import { useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { space } from '@/ui/theme/scale';
import { useShowToast } from '@/ui/toast/useShowToast';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import { CardRowView } from '../CardRowView';
import { changeBackupCard, changeMainCard, rewriteBackupCard } from '../changeCardPassword';
import { ChangeRoPwdErrorI18nMapper } from '../errorMessages';
import { useChangeRoPwdCardSensing } from '../useChangeRoPwdCardSensing';
import { ChangeRoPwdLeaveResetAlert } from './ChangeRoPwdLeaveResetAlert';
import {
  type CheckedCardRow,
  initialResetState,
  listCheckedCardRows,
  reduceReset,
  summarise,
} from './resetState';
import { useUserAuthenticationPerVisit } from './useUserAuthenticationPerVisit';

/** Sets the new password on each card, one tap per card. */
export function ChangeRoPwdResetScreen() {
  const params = useRouteParams('CHANGE_RO_PWD_RESET');
  const newPassword = params.newPassword.open();
  const rows = listCheckedCardRows(params.checkedCards);
  const mainCardId = ObjectUtils.checkNotNil(params.checkedCards.Main, 'ChangeRoPwdResetScreen').cardId;
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const showToast = useShowToast();
  const [state, tell] = useReducer(reduceReset, initialResetState);
  /** The primary card's backup data for the cards that need a new copy. */
  const packages = useRef<Record<string, string>>({});
  const { authenticateThen, isAuthenticating } = useUserAuthenticationPerVisit();
  const sensing = useChangeRoPwdCardSensing();
  const { isAllReset, hasAnyReset, wipedBackupCardIds } = summarise(state, rows);
  const isLeaveBlocked = isAuthenticating || sensing.isLeaveBlockedBySensing;

  // Holds the postponed navigation while the alert is open; undefined means that there is no
  // alert.
  const [leave, setLeave] = useState<() => void>();
  usePreventRemove(isLeaveBlocked || (hasAnyReset && !isAllReset), ({ data }) => {
    // The outer arrow is needed: React would call a single function as a state updater and
    // dispatch at once instead of storing it. While leaving is blocked, the attempt is dropped
    // without an alert.
    if (!isLeaveBlocked) setLeave(() => () => navigation.dispatch(data.action));
  });

  const changeCard = async ({
    row,
    cardId: rowCardId,
    needsBackupRewrite,
  }: CheckedCardRow): Promise<void> => {
    if (row === 'Main') {
      // Passed down as onMayHaveChanged, so it is kept apart from rowReset, which is sent when the
      // whole tap has succeeded.
      const onMainPasswordChanged = () => tell({ type: 'mainPasswordChanged' });
      const rewrittenCardIds = rows.filter(card => card.needsBackupRewrite).map(({ cardId }) => cardId);
      const change = { mainCardId, newPassword, rewrittenCardIds, onMainPasswordChanged };
      // If the password change or the export fails, this assignment isn't reached and the earlier
      // packages stay.
      packages.current = await changeMainCard(change);
    } else if (needsBackupRewrite) {
      // The rows that need a rewrite are disabled until the primary card is done, so its package
      // is expected here.
      const backupData = ObjectUtils.checkNotNil(
        packages.current[rowCardId],
        'ChangeRoPwdResetScreen.package',
      );
      // This may be called although the tap fails later, for example when the import is
      // interrupted. The leave alert can then name a card that has no new copy yet.
      const onWiped = () => tell({ type: 'backupCardWiped', row });
      await rewriteBackupCard({ mainCardId, rowCardId, newPassword, backupData, onWiped });
    } else await changeBackupCard({ mainCardId, rowCardId, newPassword });
  };

  const reset = (card: CheckedCardRow) =>
    authenticateThen(() => {
      void sensing.startSensing({
        row: card.row,
        cardAction: () => changeCard(card),
        onSucceeded: () => tell({ type: 'rowReset', row: card.row }),
        expectedCardId: card.cardId,
      });
    });

  /** An unfinished firmware update must be completed first. */
  const offerUpdate = (error: unknown) => {
    // The card is found through the sensed row. Without such a row, or for another error,
    // confirming the alert doesn't navigate.
    const card = rows.find(({ row }) => row === sensing.getSensingRow());
    if (!(error instanceof CardRegisterBackupPendingError) || !card) return;
    const params = FirmwareUpdateRouteParamsService.fromUnfinishedUpdate(card.cardId);
    navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
  };

  const complete = () => {
    // Goes back to the settings in one step, so the back button doesn't lead into the password
    // screens again.
    navigation.popTo(RouteName.CARD_SETTINGS);
    showToast(t('cmm_change_success'));
  };

  const isMainReset = state.resetRows.includes('Main');
  return (
    <>
      <SetupPage
        goBack={useGoBack()}
        buttonTextKey="cmm_done"
        isButtonDisabled={!isAllReset}
        onButtonClicked={complete}
      >
        <TitleSection title={t('changeRoPwd_title_reset')} desc={t('changeRoPwd_des_reset')} />
        <View style={{ gap: space.s }}>
          {rows.map(card => {
            // A finished row can't be tapped again. Paired backup cards don't need the exported
            // data, so they may be changed before the primary card.
            const isDone = state.resetRows.includes(card.row);
            return (
              <CardRowView
                key={card.row}
                row={card.row}
                text={card.cardId}
                isDone={isDone}
                disabled={isDone || (card.needsBackupRewrite && !isMainReset)}
                onPress={() => void reset(card)}
              />
            );
          })}
        </View>
      </SetupPage>
      <NfcCardScannerContainer
        executeRef={sensing.executeCardCommandsRef}
        toMessage={ChangeRoPwdErrorI18nMapper.toMessage}
        errorButtonTestId="changeRoPwd_singleButtonAlert_button"
        onErrorAlertConfirmed={offerUpdate}
      />
      <ChangeRoPwdLeaveResetAlert
        isVisible={!!leave}
        wipedBackupCardIds={wipedBackupCardIds}
        onStay={() => setLeave(undefined)}
        onLeave={() => {
          // Clearing the state closes the alert. The variable still holds this render's action, so
          // it can be run afterwards.
          setLeave(undefined);
          leave?.();
        }}
      />
    </>
  );
}
