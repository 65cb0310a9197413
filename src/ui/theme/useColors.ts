import type { ColorRole } from './colors';
import { useTheme } from './useTheme';

/** A role that holds one colour. */
export type SolidColorRole = Exclude<ColorRole, 'gradientBg1Colors'>;

/** The colour of a role; of `fallback` when no role is given, or one that the theme lacks. */
export function useColors(fallback: SolidColorRole, role?: string): string {
  const colors: Record<string, unknown> = useTheme().colors;
  const color = role && colors[role];
  return typeof color === 'string' ? color : (colors[fallback] as string);
}

export const useColor = (role?: string) => useColors('secondary', role);
export const useOnColor = (role?: string) => useColors('text1', role);
export const useDividerColor = (role?: string) => useColors('divider', role);

/** The colour of the spinner in a button of a type. */
export function useLoadingColor(type: 'solid' | 'outline' | 'clear', onColor?: string): string {
  return useOnColor(type === 'outline' ? onColor : 'onPrimary');
}

/** A six-digit hex colour, made see-through: `alpha` × 255 is a whole number. */
export function useAlphaColor(color: string, alpha: number): string {
  return (
    color +
    Math.round(alpha * 255)
      .toString(16)
      .padStart(2, '0')
  );
}
