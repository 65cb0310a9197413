/** Built into the application (app.json), so that the first screen has it at once. */
export const fontFamily = 'Inter';
