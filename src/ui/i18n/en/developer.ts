/**
 * Exports an empty object, so spreading it adds no texts.
 */
export const developer = {};
