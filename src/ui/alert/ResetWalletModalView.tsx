/*
 * Shows a sheet with a warning icon, a title, an optional card number and a description, above a
 * reset and a cancel button. It erases nothing itself: the reset button calls the parent's
 * `onPressReset`, while the cancel button and a press on the backdrop both run
 * `setVisible(false)`. The parent holds the visibility, so the sheet stays open until another
 * `visible` is passed in.
 */
import { View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { Icon } from '@/ui/icon/Icon';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  /**
   * Called here only with false. Opening the sheet is up to the parent.
   */
  setVisible: (visible: boolean) => void;
  titleI18nKey: TextKey;
  descI18nKey: TextKey;
  /** The printed number of the card that is erased. */
  cardId?: string | undefined;
  /** Called after the confirmation. The parent runs the reset and closes the sheet. */
  onPressReset: () => void;
}

/** Asks before something is erased permanently. */
export function ResetWalletModalView({
  visible,
  setVisible,
  titleI18nKey,
  descI18nKey,
  cardId,
  onPressReset,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  // Both texts are looked up here because they are needed twice: drawn on the panel, and handed to
  // the modal as its label and message.
  const title = useText(undefined, titleI18nKey);
  const description = useText(undefined, descI18nKey);
  // Reset doesn't run this. If the parent leaves `visible` true in `onPressReset`, the sheet stays
  // open.
  const cancel = () => setVisible(false);
  return (
    <ModalView
      visible={visible}
      onBackdropPress={cancel}
      bottomSafeAreaColor={colors.surface}
      label={title}
      message={description}
    >
      <View style={styles.panel}>
        <View style={styles.circle}>
          <Icon name="triangle-alert" color="error" />
        </View>
        <View style={styles.texts}>
          <Text variant="title" style={styles.centred}>
            {title}
          </Text>
          {cardId && (
            <Text variant="bodyStrong" style={styles.centred}>
              {cardId}
            </Text>
          )}
          <Text color="text2" style={styles.centred}>
            {description}
          </Text>
        </View>
        <View style={styles.buttons}>
          <ContainedButton
            shape="rectangle"
            height={54}
            textKey="btn_reset"
            color="statusBarBgError"
            onColor="error"
            onClicked={onPressReset}
          />
          <ContainedButton
            shape="rectangle"
            height={54}
            color="secondary"
            textKey="btn_cancel"
            onClicked={cancel}
          />
        </View>
      </View>
    </ModalView>
  );
}

/**
 * The panel and the bottom safe area share the surface colour, so they look like one piece. The
 * circle's radius of 28 is half its width of 56.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingHorizontal: 16,
    paddingTop: 32,
    paddingBottom: 16,
    gap: 24,
  },
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: colors.statusBarBgError,
  },
  texts: { gap: 8, paddingHorizontal: 8 },
  centred: { textAlign: 'center' },
  buttons: { gap: 8 },
}));
