/*
 * Stacks a drawing, a title, an optional description and a button for a search that found nothing.
 * Texts come in as translation keys and are resolved here. The button and the drawing are exported
 * too, so other views can use them without the rest.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  style?: StyleProp<ViewStyle>;
  onPressButton: () => void;
  titleKey: TextKey;
  /**
   * Without it no element is rendered, so the gap between title and button isn't doubled.
   */
  descriptionKey?: TextKey;
  btnTextKey: TextKey;
}

/** Shown if a search has no results, with a button that may help. */
export function SearchResultEmptyView({ style, onPressButton, titleKey, descriptionKey, btnTextKey }: Props) {
  const { t } = useTranslation();
  return (
    <View style={[styles.box, style]}>
      <SearchBorderSvg size={48} />
      <Text variant="heading" style={styles.centred}>
        {t(titleKey)}
      </Text>
      {descriptionKey && (
        <Text variant="support" color="text3" style={styles.centred}>
          {t(descriptionKey)}
        </Text>
      )}
      <SearchResultEmptyButton onPress={onPressButton} btnTextKey={btnTextKey} />
    </View>
  );
}

export function SearchResultEmptyButton({
  onPress,
  btnTextKey,
}: {
  onPress: () => void;
  btnTextKey: TextKey;
}) {
  const { t } = useTranslation();
  return (
    <Touchable style={styles.button} onPress={onPress}>
      <Icon name="plus" size={24} color="highlight" />
      <Text variant="bodyStrong" color="highlight">
        {t(btnTextKey)}
      </Text>
    </Touchable>
  );
}

/**
 * Drawn on a grid of 52 by 52 that `size` scales as a whole, strokes included: at 48, a stroke of
 * 4 comes out about 3.7 wide. The path holds three corners of a frame and a magnifier, whose
 * handle runs from 33,33 to 46,46, where the fourth corner would be. It is decoration, so screen
 * readers skip it.
 */
export function SearchBorderSvg({ size = 52, style }: { size?: number; style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 52 52" fill="none" style={style} aria-hidden>
      <Circle cx={22} cy={25.5} r={10} fill={colors.surface2Legacy} />
      <Path
        d="M4 14V10a6 6 0 0 1 6-6h4M38 4h4a6 6 0 0 1 6 6v4M4 38v4a6 6 0 0 0 6 6h4M36 25a11 11 0 1 1-22 0 11 11 0 0 1 22 0ZM33 33l13 13"
        stroke={colors.text2}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/**
 * `alignItems` centres each text as a block; `centred` is needed as well for the lines inside a
 * text that wraps.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: space.xs, paddingHorizontal: edge.text, paddingVertical: space.xl },
  centred: { textAlign: 'center' },
  button: { flexDirection: 'row', alignItems: 'center', gap: space.xxs, minHeight: height.touch },
});
