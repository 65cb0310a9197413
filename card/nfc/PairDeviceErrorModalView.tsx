/*
 * Draws the sheet for a refused card without keeping any state: visibility and both card ids come
 * in as props, and presses go out through callbacks. Cancel and the backdrop share one function
 * that asks the caller to hide the sheet. The other two buttons only report the press, so the
 * caller decides when the sheet closes. The container, for example, leaves it open behind the
 * confirmation of a reset.
 */
import { ScrollView, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /**
   * If it is undefined or empty, the line with the id is left out and the rest of the sheet stays
   * the same.
   */
  cardId: string | undefined;
  /** The card on this phone that it is a backup of. */
  copiedCardId: string | undefined;
  onPressResetCard: () => void;
  onPressRecoverWallet: () => void;
  /**
   * Decides three things together: which explanation is shown, whether there is a button to open
   * the wallet, and whether the warning can appear. The warning also needs `copiedCardId` to be
   * absent. If this is false, only reset and cancel remain.
   */
  recoverWalletOptionVisible: boolean;
}

/** Shown when an empty card was expected: offers to open the card's wallet, or to reset it. */
export function PairDeviceErrorModalView({
  visible,
  setVisible,
  cardId,
  copiedCardId,
  onPressResetCard,
  onPressRecoverWallet,
  recoverWalletOptionVisible,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  // Used both as the visible heading and as the label of the modal, so the two can't differ.
  const title = t('cardErrorCreateWallet_title');
  const close = () => setVisible(false);
  return (
    <ModalView visible={visible} label={title} onBackdropPress={close} bottomSafeAreaColor={colors.surface}>
      <View style={styles.panel}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
          <Text variant="title" style={styles.centred}>
            {title}
          </Text>
          {!!cardId && (
            <Text variant="heading" numeric style={styles.centred}>
              {cardId}
            </Text>
          )}
          {!!copiedCardId && (
            <Text variant="bodyStrong" color="warning" style={styles.centred}>
              {t('cardErrorCreateWallet_des_copy', { cardId: copiedCardId })}
            </Text>
          )}
          <Text color="text2" style={styles.centred}>
            {t(
              recoverWalletOptionVisible
                ? 'cardErrorCreateWallet_des_choices'
                : 'cardErrorCreateWallet_des_reset',
            )}
          </Text>
        </ScrollView>
        {recoverWalletOptionVisible && !copiedCardId && <WarningCard text={t('card_des_whoseWallet')} />}
        <View style={styles.buttons}>
          {recoverWalletOptionVisible && (
            <ContainedButton textKey="occupiedCard_btn_open" onClicked={onPressRecoverWallet} />
          )}
          <ContainedButton
            textKey="uncheckedSeed_btn_reset"
            color="statusBarBgError"
            onColor="error"
            onClicked={onPressResetCard}
          />
          <ContainedButton textKey="btn_cancel" color="secondary" onColor="onSecondary" onClicked={close} />
        </View>
      </View>
    </ModalView>
  );
}

/**
 * `flexShrink` lets the panel get lower than its content, which is what makes the texts scroll.
 * `flexGrow: 0` replaces the 1 that ScrollView has by itself, so short texts don't stretch the
 * panel.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    flexShrink: 1,
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: space.xl,
    paddingHorizontal: edge.card,
    paddingBottom: space.m,
    gap: space.s,
  },
  // On small phones, these scroll, and neither the warning nor a button is cut off.
  texts: { flexGrow: 0 },
  textsContent: { gap: space.s },
  centred: { textAlign: 'center', marginHorizontal: space.xs },
  buttons: { gap: space.xs, marginTop: space.s },
}));
