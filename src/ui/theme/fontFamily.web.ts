/** `loadFonts` brings it; until then, and for scripts that it lacks, the face of the system stands in. */
export const fontFamily = 'Inter, System';
