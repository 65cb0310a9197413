/** In browsers, "left" is always the left side. */
export const leftToRight = {};
