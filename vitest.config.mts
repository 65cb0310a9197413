import path from 'node:path';
import { defineConfig } from 'vitest/config';

const at = (folder: string) => path.join(import.meta.dirname, folder);

/** Imports name a room from the top; the same names stand in tsconfig.json and metro.config.js. */
const rooms = [
  { find: /^@\//, replacement: `${at('src')}/` },
  { find: /^card-sdk$/, replacement: at('card-sdk/index.ts') },
  ...['card', 'card-sdk', 'coin-packages', 'qdm-sdk', 'simulators'].map(room => ({
    find: new RegExp(`^${room}/`),
    replacement: `${at(room)}/`,
  })),
];

const webFirst = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.jsx', '.json', '.mjs'];

export default defineConfig({
  test: {
    projects: [
      {
        resolve: { alias: rooms, extensions: webFirst },
        define: { __DEV__: 'false' },
        test: {
          name: 'logic',
          environment: 'node',
          include: ['{src,card,card-sdk,coin-packages,qdm-sdk,simulators,tools}/**/*.test.ts'],
        },
      },
      {
        resolve: {
          alias: [{ find: /^react-native$/, replacement: 'react-native-web' }, ...rooms],
          extensions: webFirst,
          mainFields: ['browser', 'module', 'main'],
        },
        define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
        test: {
          name: 'components',
          environment: 'jsdom',
          include: ['{src,card}/**/*.test.tsx'],
          setupFiles: ['tools/testing/components.setup.ts'],
          server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/] } },
        },
      },
      {
        resolve: { alias: rooms },
        test: {
          name: 'roads',
          environment: 'node',
          include: ['e2e/**/*.test.ts'],
          globalSetup: ['e2e/support/setup.ts'],
          testTimeout: 60_000,
          hookTimeout: 180_000,
          maxWorkers: 4,
        },
      },
    ],
  },
});
