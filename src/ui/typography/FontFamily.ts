import { fontFamily } from '@/ui/theme/fontFamily';

/** The typefaces by name, for a style that sets its own size and weight. */
export const FontFamily = { SansSerif: fontFamily } as const;
