/*
 * Shows a card with a heading, a text, optional content and one button over a darkened screen.
 * There is no prop for visibility: it is open for as long as it is mounted, and `onClick` is its
 * only way to ask the parent to remove it. Each text comes from a translation key or, without a
 * key, from the ready text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type DimensionValue, ScrollView, StyleSheet, View } from 'react-native';
import { FilledButton } from '@/ui/button/FilledButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Fade } from '@/ui/overlay/Fade';
import { Overlay } from '@/ui/overlay/Overlay';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  /** The title and message, as keys or as translated texts. */
  title?: TextKey;
  titleContent?: string;
  message?: TextKey;
  messageContent?: string;
  /**
   * Placed under the texts, and scrolls with them.
   */
  contentComponent?: ReactNode;
  /**
   * Without a key the button is drawn with an empty title.
   */
  buttonText?: TextKey;
  /**
   * Called by the button and also by the overlay's dismiss key.
   */
  onClick?: () => void;
  /** The width of the button. */
  width?: DimensionValue;
  withDarkBackground?: boolean;
}

/** A panel above everything, with one button. The parent must hide it in `onClick`. */
export default function PopoverSlidingPanel({
  title,
  titleContent,
  message,
  messageContent,
  contentComponent,
  buttonText,
  onClick,
  width = '100%',
  withDarkBackground = true,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // A key wins over a ready text. A caller that wants its own text must leave the key out, as
  // `ApiFailedDialog` does with `message`.
  const heading = title ? t(title) : titleContent;
  const text = message ? t(message) : messageContent;
  // The label needs some text, so without a heading the message becomes the label. `heading &&
  // text` then leaves the message out, or it would be given twice. The backdrop has opacity 0
  // because the gradient below does the darkening.
  return (
    <Overlay
      visible
      role="alertdialog"
      label={heading || text || ''}
      message={heading && text}
      backdropOpacity={0}
      onDismissKey={onClick}
    >
      <Fade style={StyleSheet.absoluteFill}>
        {withDarkBackground && (
          <LinearGradient
            colors={['rgba(0,0,0,0.6545)', 'rgba(0,0,0,0.8075)']}
            style={StyleSheet.absoluteFill}
            pointerEvents="none"
          />
        )}
        <View style={styles.screen} pointerEvents="box-none">
          <View style={styles.card}>
            <ScrollView
              style={styles.scroll}
              contentContainerStyle={styles.texts}
              showsVerticalScrollIndicator={false}
            >
              {!!heading && (
                <Text variant="heading" style={styles.centred}>
                  {heading}
                </Text>
              )}
              {!!text && (
                <Text color="text2" style={styles.centred}>
                  {text}
                </Text>
              )}
              {contentComponent}
            </ScrollView>
            <FilledButton
              variant="primary"
              title={buttonText ? t(buttonText) : ''}
              onPress={onClick}
              style={styles.button}
              containerStyle={{ width, alignSelf: 'center' }}
            />
          </View>
        </View>
      </Fade>
    </Overlay>
  );
}

/**
 * The card is never higher than the padded screen. A long text makes the `ScrollView` shrink and
 * scroll, and the button below it stays in sight.
 */
const useStyles = makeStyles(({ colors }) => ({
  // Like all alerts.
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: 24,
    padding: 16,
    paddingTop: 24,
    gap: 16,
    backgroundColor: colors.surface,
  },
  scroll: { flexGrow: 0 },
  texts: { gap: 8, paddingHorizontal: 8 },
  centred: { textAlign: 'center' },
  button: { height: 46 },
}));
