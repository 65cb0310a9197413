/** Addresses, coin types and identifiers come from several sources, which differ in case. */
export const isSameText = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

/** What has failed, whatever was thrown. */
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** The same as an error, for those who pass it on. */
export const errorOf = (error: unknown): Error => (error instanceof Error ? error : new Error(String(error)));
