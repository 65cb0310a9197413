import type { ComponentProps } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { paletteColors } from '@/ui/theme/palette';
import { useTheme } from '@/ui/theme/useTheme';

type Props = ComponentProps<typeof SafeAreaView>;

/** Fills its parent with a colour and keeps the content away from notches and system bars. */
function Fill({ fill, style, ...rest }: Props & { fill: string }) {
  return <SafeAreaView {...rest} style={[{ flex: 1, backgroundColor: fill }, style]} />;
}

/** The container of a normal screen. */
export function BackgroundSafeAreaView(props: Props) {
  return <Fill fill={useTheme().colors.background} {...props} />;
}

export function Background2SafeAreaView(props: Props) {
  return <Fill fill={useTheme().colors.background2} {...props} />;
}

export function SurfaceSafeAreaView(props: Props) {
  return <Fill fill={useTheme().colors.surface} {...props} />;
}

/** Black in both themes. */
export function DarkSafeAreaView(props: Props) {
  return <Fill fill={paletteColors.black500} {...props} />;
}
