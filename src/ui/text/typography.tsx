import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { fontFamily } from '@/ui/theme/fontFamily';
import { face, leastLine } from '@/ui/theme/scale';
import { Text } from './Text';

interface Props {
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
  testID?: string;
  children?: ReactNode;
}

const LINE_HEIGHT = Math.max(1.4, leastLine);

/** The font size in points: "en17" and "tc17" are both 17. All scripts use the same font. */
type Variant = `${'en' | 'tc'}${number}`;

type Role<V extends Variant> = { [variant in V]: (props: Props) => ReactNode } & {
  /** The same styles for other components. */
  styles: Record<V, TextStyle>;
};

/** Creates a text style in several sizes: components like `<Title.en17>` and `Title.styles.en17`. */
function createRole<V extends Variant>(weight: TextStyle, variants: readonly V[]): Role<V> {
  const styles = Object.fromEntries(
    variants.map(variant => {
      const fontSize = Number(variant.slice(2));
      return [variant, { ...weight, fontSize, lineHeight: Math.round(fontSize * LINE_HEIGHT) }];
    }),
  ) as Record<V, TextStyle>;
  const components = Object.fromEntries(
    variants.map(variant => [
      variant,
      ({ style, ...rest }: Props) => <Text {...rest} style={[styles[variant], style]} />,
    ]),
  ) as { [variant in V]: (props: Props) => ReactNode };
  return { ...components, styles };
}

export const LargeTitle = createRole(face.bold, ['tc20']);
export const Title = createRole(face.semibold, ['en15', 'en17', 'en22', 'tc15', 'tc16', 'tc20', 'tc26']);
export const Body = createRole(face.regular, [
  'en14',
  'en15',
  'en17',
  'en18',
  'tc12',
  'tc13',
  'tc14',
  'tc16',
]);
export const Caption = createRole(face.regular, ['tc11', 'tc12', 'tc13']);
export const Note = createRole(face.regular, ['tc13']);

/** For styles that set their own size and weight. */
export const FontFamily = { SansSerif: fontFamily } as const;
