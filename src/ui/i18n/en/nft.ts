/**
 * Provides an object without entries, so merging it overrides no other text.
 */
export const nft = {};
