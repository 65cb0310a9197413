/**
 * Types install.mjs, which stays plain JavaScript, for the TypeScript checker.
 */
export const ROOT: string;
export function ensurePackages(): void;
export function ensureBrowser(): string;
export function findBrowser(): string | undefined;
