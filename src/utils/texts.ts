/** Addresses, coin types and identifiers come from several sources, which differ in case. */
export const isSameText = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();
