/** Phones have the faces built in. */
export async function loadFonts(): Promise<void> {}
