/** Loaded by `loadFonts`. Until then, and for scripts that it doesn't support, the system font is used. */
export const fontFamily = 'Inter, System';
