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

/** Letters on a coloured circle, for coins without an icon. */
export function LetterDisc({ text, size, fontSize, color, ink = '#000000', style }: Props) {
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center', overflow: 'hidden' }, style, disc]}>
      <Text
        numberOfLines={1}
        style={{ ...face.bold, fontSize, lineHeight: fontSize * 1.2, letterSpacing: 0, color: ink }}
      >
        {text}
      </Text>
    </View>
  );
}
