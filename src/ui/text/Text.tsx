import { Children, createContext, isValidElement, type ReactNode, use } from 'react';
import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';
import type { ColorRole } from '@/ui/theme/colors';
import { tabular, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { mirroredAlign, naturalAlign } from './naturalAlign';

export interface TextProps extends PlatformTextProps {
  /** The default is `body`, or the style of the surrounding text. */
  variant?: keyof typeof textStyle;
  color?: Exclude<ColorRole, 'gradientBg1Colors'>;
  /** Digits of equal width. */
  numeric?: boolean;
}

/** True inside another `Text`, whose style is then the default. */
const InsideTextContext = createContext(false);

const hasElements = (children: ReactNode): boolean =>
  typeof children === 'object' && Children.toArray(children).some(isValidElement);

/** The pixels of a point. Android lets people change them while texts are drawn, which then keep their old size. */
export const DensityContext = createContext(1);

/** Prevents line breaks inside "0.25 ETH", "+ 0.25" and "0x9858…da94". */
export const keepWhole = (text: string): string =>
  text
    .replace(/(?<=\d) (?=[a-z]{0,2}[A-Z]{2})|(?<=[+−≈]) (?=\d)/g, '\u00a0')
    .replace(/(?<=\w…)(?=\w)/g, '\u2060');

/** Phones break a word that is longer than its line. Browsers would let it run past its card, like a huge amount. */
const breaking = { minWidth: 0 };

/** The component for all texts. Ignores the system's font size, because amounts and addresses must fit. */
export function Text({ variant, color, numeric, style, children, ...rest }: TextProps) {
  const { colors } = useTheme();
  const isInside = use(InsideTextContext);
  const density = use(DensityContext);
  const setting = variant ?? (isInside ? undefined : 'body');
  const tint = color ?? (isInside ? undefined : 'text1');
  return (
    <PlatformText
      key={density}
      allowFontScaling={false}
      // Otherwise, VoiceOver stops at texts that only keep space free.
      accessible={children || children === 0 ? undefined : false}
      {...rest}
      style={[
        !isInside && breaking,
        !isInside && naturalAlign(),
        setting && textStyle[setting],
        tint && { color: colors[tint] },
        numeric && tabular,
        style,
        mirroredAlign(style),
      ]}
    >
      {hasElements(children) && !isInside ? (
        <InsideTextContext value={true}>{children}</InsideTextContext>
      ) : typeof children === 'string' ? (
        keepWhole(children)
      ) : (
        children
      )}
    </PlatformText>
  );
}
