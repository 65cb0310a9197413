/*
 * Lays out a bottom sheet with scrolling Markdown above a fixed button. It holds no state of its
 * own: the caller controls whether it is visible and is told when the person is done. One switch
 * separates explanations, which can be left freely and have a handle and a secondary button, from
 * texts that need the primary button.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import type { MarkdownStyles, RenderRules } from '@/ui/markdown/renderRules';
import { titleOf } from '@/ui/markdown/titleOf';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  /** Without it, the text begins with its own heading. */
  title?: string;
  /**
   * Without a `title`, the label of the sheet is taken from this text too.
   */
  markdownText: string;
  markdownStyle?: MarkdownStyles;
  markdownRules?: RenderRules;
  buttonKey: TextKey;
  buttonTestId?: string;
  /**
   * For plain explanations: pulling the sheet down or tapping outside closes it too. Otherwise only the button does.
   */
  isLeavable?: boolean;
  /**
   * The sheet doesn't hide itself. The caller has to set `visible` to false in here, or it stays
   * open.
   */
  onDone: () => void;
}

/** A sheet with a text and one button. */
export function TextSheet({
  visible,
  title,
  markdownText,
  markdownStyle,
  markdownRules,
  buttonKey,
  buttonTestId,
  isLeavable = false,
  onDone,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The height limit follows the window, so it adapts when the phone is turned. In a window 800
  // high, the panel grows to 680 at most; beyond that the text scrolls, while the button stays in
  // view because it lies outside the scroll view.
  const window = useWindowDimensions();
  return (
    <ModalView
      visible={visible}
      label={title ?? titleOf(markdownText)}
      onBackdropPress={isLeavable ? onDone : undefined}
      bottomSafeAreaColor={styles.panel.backgroundColor}
    >
      <View style={[styles.panel, { maxHeight: window.height * 0.85 }]}>
        {isLeavable && <View style={styles.handle} />}
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          {!!title && (
            <Text variant="title" role="heading">
              {title}
            </Text>
          )}
          <MarkdownText markdownText={markdownText} style={markdownStyle} rules={markdownRules} />
        </ScrollView>
        <ContainedButton
          shape="rectangle"
          height={height.button}
          style={styles.button}
          color={isLeavable ? 'secondary' : 'primary'}
          text={t(buttonKey)}
          testId={buttonTestId}
          onClicked={onDone}
        />
      </View>
    </ModalView>
  );
}

/**
 * The scroll view must not grow, so that a short text gives a low sheet. The panel's background is
 * also read above as the colour of the safe area below it, so both change together.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: space.s,
    paddingBottom: space.m,
  },
  handle: {
    alignSelf: 'center',
    width: 42,
    height: 4,
    borderRadius: corner.round,
    backgroundColor: colors.stroke,
  },
  scroll: { flexGrow: 0 },
  content: { gap: space.s, paddingHorizontal: edge.text, paddingTop: space.m, paddingBottom: space.l },
  button: { marginHorizontal: edge.card },
}));
