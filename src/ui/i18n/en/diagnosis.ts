/**
 * Contributes no texts: the object is empty and its type names no keys.
 */
export const diagnosis = {};
