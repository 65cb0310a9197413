/*
 * Lists what a reset will cost the user and then carries it out. The page works out whether this
 * phone holds the card's wallet, and that one answer decides both which hints are shown and
 * whether the data in the app is cleared. Its button only opens the dialog; the container below it
 * connects to the card, has it deleted and chooses where to go afterwards. The dialog's visibility
 * is held by the page, so both sides can change it.
 */
import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { useState } from 'react';
import { View } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useDeleteCardUseCase } from '@/features/accounts/useDeleteCardUseCase';
import {
  useGoBack,
  useResetAndNavigateToWallet,
  useResetAndNavigateToWelcome,
  useRootNavigation,
  useRouteParams,
} from '@/features/navigation/hooks';
import { ResetEntryPoint } from '@/services/tracking/resetWalletEvents';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import type { ColorRole } from '@/ui/theme/colors';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { CardTypeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

/** Explains the consequences of a reset before the user confirms it. */
export function ResetCardCheckList() {
  const { t } = useTranslation();
  const { cardId, isPrimaryCard } = useRouteParams('RESET_CARD_CHECKLIST');
  // True while the dialog is open. The page's button sets it, and the container clears it once the
  // user confirms.
  const [isAsking, setIsAsking] = useState(false);
  // After the reset, its addresses would still be shown, and coins sent to them would be lost.
  const hasWalletHere = isPrimaryCard || getCardRepository().isOnboarded(cardId);
  // The bank hint needs both this and a wallet on the phone. A backup card that isn't stored gets
  // two hints, a card with its wallet here gets three, and with a bank customer as well it gets
  // four.
  const isBankCustomer = !!useCurrentCustomerId();
  return (
    <>
      <FormPage
        title={t('cardSettings_con_title_resetCard')}
        onBackPressed={useGoBack()}
        style={{ gap: space.s }}
        foot={
          <ContainedButton
            textKey="cardSettings_con_title_resetCard"
            color="statusBarBgError"
            onColor="error"
            onClicked={() => setIsAsking(true)}
          />
        }
      >
        <Text variant="title" role="heading" numeric style={{ marginHorizontal: space.xs }}>
          {t('resetCard_title_checkList', { cardId })}
        </Text>
        <HintCard icon="shield-check" textKey="resetCard_con_des_makeSureHaveBackup" color="error" />
        {hasWalletHere && isBankCustomer && (
          <HintCard icon="landmark" textKey="resetCard_con_des_bankAccount" />
        )}
        <HintCard icon="key-round" textKey="resetCard_con_des_seedWillClear" />
        {hasWalletHere && <HintCard icon="trash-2" textKey="resetCard_con_des_appWillClear" />}
      </FormPage>
      <ResetCardModalContainer
        isVisible={isAsking}
        setVisible={setIsAsking}
        isPrimaryCard={isPrimaryCard}
        clearDataInApp={hasWalletHere}
        cardIdToReset={cardId}
      />
    </>
  );
}

/**
 * One colour role serves both the icon and the text.
 */
interface HintProps {
  icon: IconName;
  textKey: TextKey;
  color?: Exclude<ColorRole, 'gradientBg1Colors'>;
}

/**
 * Falls back to the quieter `text2`, so that the one hint passed with `error` stands out.
 */
function HintCard({ icon, textKey, color = 'text2' }: HintProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.hint}>
      <Icon name={icon} color={color} />
      <Text color={color} style={styles.hintText}>
        {t(textKey)}
      </Text>
    </View>
  );
}

/**
 * `clearDataInApp` is separate from `isPrimaryCard`: another set's primary card isn't the current
 * one, yet its wallet may be stored here and has to go too.
 */
interface ModalProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  isPrimaryCard: boolean;
  clearDataInApp: boolean;
  cardIdToReset: string;
}

/**
 * Joins the dialog, the connection and the deletion. All three work on `cardIdToReset`, which need
 * not be the selected card.
 */
function ResetCardModalContainer({
  isVisible,
  setVisible,
  isPrimaryCard,
  clearDataInApp,
  cardIdToReset,
}: ModalProps) {
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const goToWelcome = useResetAndNavigateToWelcome(navigation);
  // Shared by the deletion, which sends its commands through it, and the connection container
  // below, which carries them out. Two separate refs would leave the deletion without a
  // connection.
  const executeRef = useExecuteCardCommandsRef();
  const { deleteCardAsync } = useDeleteCardUseCase(executeRef);

  // Must run after the deletion, because it counts the cards that are still onboarded. If another
  // card than the current one was reset, the current wallet is untouched and the user returns to
  // the settings. If it was the current one, one remaining card leads to the wallet and none leads
  // to the welcome page.
  const leave = () => {
    if (!isPrimaryCard) navigation.popTo(RouteName.WALLET_HOME_TAB, { screen: RouteName.SETTING });
    else if (getCardRepository().findAllOnboarded().length) goToWallet();
    else goToWelcome();
  };

  const reset = async () => {
    // Hidden before the card is contacted, so the dialog doesn't stay open during the connection
    // or after a failure.
    setVisible(false);
    try {
      // `leave` is handed over instead of being called after the `await`, so the deletion itself
      // decides when the page may go.
      await deleteCardAsync({
        cardIdToDelete: cardIdToReset,
        resetCard: true,
        clearDataInApp,
        entryPoint: ResetEntryPoint.CARD_SETTING,
        currentRouteName: RouteName.RESET_CARD_CHECKLIST,
        toRouteName: isPrimaryCard ? RouteName.WALLET : RouteName.SETTING,
        onCardDeleted: leave,
      });
    } catch (error) {
      // The connection has already shown the error.
      if (!BleErrorUtils.isUserCancel(error)) console.log('ResetCardModalContainer.reset >>> error=', error);
    }
  };

  // The connection is opened for the model of the card to reset, as the selected card may be of
  // another type.
  return (
    <>
      <ResetWalletModalView
        visible={isVisible}
        setVisible={setVisible}
        titleI18nKey="cardSettings_con_title_resetCard"
        descI18nKey="resetCardAlert_des_resetCardDes"
        cardId={cardIdToReset}
        onPressReset={reset}
      />
      <CardConnectionContainer
        inputCardType={CardTypeMapper.mapFromCardId(cardIdToReset)}
        executeCardCommandsRef={executeRef}
      />
    </>
  );
}

/**
 * `flex: 1` gives the text the width that the icon leaves, so long translations wrap instead of
 * running out of the card.
 */
const useStyles = makeStyles(({ colors }) => ({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  hintText: { flex: 1 },
}));
