/*
 * Draws a bottom sheet that asks for a press on the card's button, with the card's ID and a
 * warning where they are given. It keeps no state and doesn't notice the press itself: the parent
 * sets `visible` and has to clear it, also after `onPressCancel`.
 */
import { StyleSheet } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { CardPicture } from './CardPicture';
import { CardSheet, CardSheetContent } from './CardSheet';

interface Props {
  visible: boolean;
  title?: string;
  /** What the button destroys. */
  description?: string;
  /** Shown for users with several cards. */
  cardId: string | undefined;
  onPressCancel: () => void;
}

/** Asks the user to press the card's button. */
export function HintPressingCardModal({ visible, title, description, cardId, onPressCancel }: Props) {
  const { t } = useTranslation();
  // In the conditions below, `!!` turns an empty string into false, because React Native accepts
  // strings only inside a text element.
  return (
    <CardSheet visible={visible} title={title ?? t('title_confirm')}>
      <CardSheetContent>
        <CardPicture width={86} height={136} showsButton />
        {!!cardId && (
          <Text variant="heading" numeric style={styles.text}>
            {cardId}
          </Text>
        )}
        {!!description && (
          <Text color="error" style={styles.text}>
            {description}
          </Text>
        )}
        <Text variant="bodyStrong" style={styles.text}>
          {t('hintPressingCard_pleasePressText')}
        </Text>
      </CardSheetContent>
      <TextButton
        style={styles.cancel}
        height={height.touch}
        textKey="btn_cancel"
        onClicked={onPressCancel}
      />
    </CardSheet>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginTop: space.m },
  cancel: { marginTop: space.xs },
});
