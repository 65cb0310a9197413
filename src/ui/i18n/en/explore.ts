/**
 * Defines no texts; Object.keys on it gives an empty list.
 */
export const explore = {};
