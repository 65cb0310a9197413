/** Props for a button that must not take the focus from a field. Phones don't need any. */
export const keepFocus = {};
