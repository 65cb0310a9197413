import type { ColorRole } from './colors';
import { useTheme } from './useTheme';

/** A role with a single colour. */
export type SolidColorRole = Exclude<ColorRole, 'gradientBg1Colors'>;

/** Returns the colour of a role. Uses `fallback` if the role is missing or unknown. */
export function useColors(fallback: SolidColorRole, role?: string): string {
  const colors: Record<string, unknown> = useTheme().colors;
  const color = role && colors[role];
  return typeof color === 'string' ? color : (colors[fallback] as string);
}

export const useColor = (role?: string) => useColors('secondary', role);
export const useOnColor = (role?: string) => useColors('text1', role);
export const useDividerColor = (role?: string) => useColors('divider', role);

/** The colour of a button's spinner. */
export function useLoadingColor(type: 'solid' | 'outline' | 'clear', onColor?: string): string {
  return useOnColor(type === 'outline' ? onColor : 'onPrimary');
}

/** Adds transparency to a six-digit hex colour. */
export function useAlphaColor(color: string, alpha: number): string {
  return (
    color +
    Math.round(alpha * 255)
      .toString(16)
      .padStart(2, '0')
  );
}
