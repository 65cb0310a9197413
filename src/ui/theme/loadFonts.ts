/** Phones have the fonts built in. */
export async function loadFonts(): Promise<void> {}
