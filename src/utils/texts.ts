/** For addresses, coin types and IDs, which some sources write in another case. */
export const isSameText = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

/** What comes whole isn't still being typed. */
export const isKeystroke = (before: string, text: string): boolean =>
  Math.abs(text.length - before.length) <= 1;

/** The message of anything that was thrown. */
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** Makes an error of anything that was thrown. */
export const errorOf = (error: unknown): Error => (error instanceof Error ? error : new Error(String(error)));
