/**
 * An empty group of texts: it contributes no keys or wording.
 */
export const swap = {};
