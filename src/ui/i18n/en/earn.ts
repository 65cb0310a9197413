/**
 * Supplies an empty object, not undefined, so spreading or listing it works.
 */
export const earn = {};
