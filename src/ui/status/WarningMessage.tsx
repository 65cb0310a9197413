/*
 * Shows a small warning icon beside a text, without a background. The text is joined by
 * `toSentences` from a translated one and a finished one, both optional. The icon is drawn even if
 * both are absent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  textKey?: TextKey;
  /** Shown after the text of `textKey`. */
  text?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function WarningMessage({ textKey, text, containerStyle }: Props) {
  const { t } = useTranslation();
  return (
    <View style={[styles.row, containerStyle]}>
      <Icon name="triangle-alert" size={16} color="warning" />
      <Text variant="support" color="warning" style={styles.text}>
        {toSentences(textKey && t(textKey), text)}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` limits the text to the width beside the icon, so that a long one wraps there.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space.xs }, text: { flex: 1 } });
