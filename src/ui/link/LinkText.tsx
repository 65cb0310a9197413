import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { TextLink } from './TextLink';

interface Props {
  style?: StyleProp<TextStyle>;
  /** "Read the <a>terms</a> first." Without both tags, the text has no link. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  onPressLink?: () => void;
  /** The control beside it has this text as its name: in browsers, screen readers then only read the link. */
  isReadBefore?: boolean;
}

const LINK = /^(.*?)<a>(.*?)<\/a>(.*)$/s;

export const withoutLinkTags = (text: string): string => text.replace(LINK, '$1$2$3');

/** A text with one link. */
export function LinkText({ style, text = '', textStyle, linkStyle, onPressLink, isReadBefore }: Props) {
  const { colors } = useTheme();
  const size = { ...face.regular, fontSize: 16, lineHeight: 24 };
  const plain = [size, { color: colors.text2 }, textStyle];
  const parts = LINK.exec(text);
  if (!parts) return <Text style={[style, plain]}>{text}</Text>;
  const [, before, link, after] = parts;
  return (
    <Text style={style}>
      <Text style={plain} aria-hidden={isReadBefore}>
        {before}
      </Text>
      <TextLink style={[size, { color: colors.highlight }, linkStyle]} onPress={onPressLink}>
        {link}
      </TextLink>
      <Text style={plain} aria-hidden={isReadBefore}>
        {after}
      </Text>
    </Text>
  );
}
