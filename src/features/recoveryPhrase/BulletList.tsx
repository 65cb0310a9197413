/*
 * Draws each string as a row with a bullet that is hidden from screen readers, so that they read
 * only the text.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';

interface Props {
  /**
   * Each one is also the key of its row, so no two may be equal.
   */
  strings: string[];
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

export function BulletList({ strings, textStyle, style }: Props) {
  return (
    <View style={style}>
      {strings.map(string => (
        <View key={string} style={styles.row}>
          <Text style={textStyle} aria-hidden>
            •
          </Text>
          <Text style={[styles.text, textStyle]}>{string}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The text takes the remaining width, so long ones wrap beside the bullet.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 }, text: { flex: 1 } });
