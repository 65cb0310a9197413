/** Built into the application (app.json), so it's available for the first screen. */
export const fontFamily = 'Inter';
