import type { Plugin } from 'vitest/config';

export const compiledComponents: Plugin;
