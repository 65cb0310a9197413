/** In a browser "left" always is the left. */
export const leftToRight = {};
