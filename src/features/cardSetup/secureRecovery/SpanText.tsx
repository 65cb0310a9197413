import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/text/Text';

interface Props {
  /** "Press <span>its button</span>." */
  text: string;
  textStyle?: StyleProp<TextStyle>;
  spanStyle?: StyleProp<TextStyle>;
}

/** Highlights the parts of a text in `<span>`. */
export function SpanText({ text, textStyle, spanStyle }: Props) {
  const parts = text.split(/(<span>|<\/span>)/);
  return (
    <Text style={textStyle}>
      {parts.map((part, index) =>
        part === '<span>' || part === '</span>' ? null : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts never move
          <Text key={index} style={[textStyle, parts[index - 1] === '<span>' && spanStyle]}>
            {part}
          </Text>
        ),
      )}
    </Text>
  );
}
