/** Props of a button that is pressed while a field has the focus, and leaves it there. A phone does that by itself. */
export const keepFocus = {};
