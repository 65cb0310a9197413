import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/text/Text';

interface Props {
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
  testID?: string;
  children?: ReactNode;
}

export const LINE_HEIGHT = 1.4;

/** A size: "en17" and "tc17" both are 17 points; one typeface serves all scripts. */
type Variant = `${'en' | 'tc'}${number}`;

type Role<V extends Variant> = { [variant in V]: (props: Props) => ReactNode } & {
  /** The same looks, for texts that other components draw. */
  styles: Record<V, TextStyle>;
};

/** A kind of text in its sizes: a component for each, `<Title.en17>`, and its style, `Title.styles.en17`. */
export function createRole<V extends Variant>(weight: TextStyle, variants: readonly V[]): Role<V> {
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
