import type { Plugin } from 'vite';

/** The script of that file, with all that it imports, as one text. */
export function pageText(file: string): string;
export const pageTextPlugin: Plugin;
