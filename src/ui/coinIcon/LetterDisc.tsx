import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';

interface Props {
  text: string;
  size: number;
  fontSize: number;
  color: string;
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

/** The first letter of a name, for its disc. Emojis count as one. */
export const firstLetterOf = (name: string): string => (Array.from(name.trim())[0] ?? '').toUpperCase();

/** Letters on a coloured circle, for coins without an icon. Screen readers skip them, as they skip icons. */
export function LetterDisc({ text, size, fontSize, color, ink = '#000000', style }: Props) {
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return (
    <View
      aria-hidden
      style={[{ alignItems: 'center', justifyContent: 'center', overflow: 'hidden' }, style, disc]}
    >
      <Text
        numberOfLines={1}
        style={{ ...face.bold, fontSize, lineHeight: fontSize * 1.2, letterSpacing: 0, color: ink }}
      >
        {text}
      </Text>
    </View>
  );
}
