import path from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { pageTextPlugin } from './tools/bundle/pageText.mjs';
import { compiledComponents } from './tools/testing/compiledComponents.mjs';

const at = (folder: string) => path.join(import.meta.dirname, folder);

/** SQLite as built for Node.js, which reads its engine from a file. */
const database = [
  { find: /^sql\.js$/, replacement: 'sql.js/dist/sql-wasm.js' },
  {
    find: /^sql\.js\/dist\/sql-wasm-browser\.wasm$/,
    replacement: at('tools/testing/databaseEngine.ts'),
  },
];

/** Imports name a room from the top; the same names stand in tsconfig.json and metro.config.cjs. */
const rooms = [
  { find: /^@\//, replacement: `${at('src')}/` },
  { find: /^card-sdk$/, replacement: at('card-sdk/index.ts') },
  ...['card', 'card-sdk', 'coin-packages', 'qdm-sdk', 'simulators'].map(room => ({
    find: new RegExp(`^${room}/`),
    replacement: `${at(room)}/`,
  })),
  { find: /^maker-data\//, replacement: `${at('maker-data/simulated')}/` },
];

const PURE_ROOMS = ['card-sdk', 'coin-packages', 'qdm-sdk', 'src/coins', 'src/utils'];

const webFirst = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.jsx', '.json', '.mjs'];

/** See `e2e/support/poorNetwork.ts`. */
const isNetworkPoor = !!(process.env.LATE || process.env.REFUSE);

/**
 * Larger files begin first, as nobody knows yet how long each one takes. These are small, but wait for much: at the end, all
 * others would wait for them.
 */
class LongRoadsFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const isLong = ({ moduleId }: TestSpecification) =>
      /lateAnswers|refusedAnswers|restoredMoney|twoPhones/.test(moduleId);
    const sorted = await super.sort(files);
    return [...sorted.filter(isLong), ...sorted.filter(file => !isLong(file))];
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: LongRoadsFirst },
    silent: 'passed-only',
    // What a file wrote or loaded when its tests had already passed: it failed the whole run.
    onUnhandledError: ({ name }) => name !== 'EnvironmentTeardownError',
    // The second run in the same folder takes what the first one has translated.
    experimental: { fsModuleCache: true },
    projects: [
      {
        resolve: { alias: rooms, extensions: webFirst },
        define: { __DEV__: 'false' },
        test: {
          // Functions without a state of their own: the files share what one of them has loaded.
          name: 'pure',
          environment: 'node',
          isolate: false,
          // For a busy machine.
          testTimeout: 60_000,
          include: PURE_ROOMS.map(room => `${room}/**/*.test.ts`),
        },
      },
      {
        plugins: [pageTextPlugin],
        resolve: { alias: [...database, ...rooms], extensions: webFirst },
        define: { __DEV__: 'false' },
        test: {
          name: 'logic',
          environment: 'node',
          include: ['{src,card,simulators,tools}/**/*.test.ts'],
          exclude: PURE_ROOMS.map(room => `${room}/**`),
          // For a busy machine: real nodes answer some of them.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 20_000 } },
        },
      },
      {
        plugins: [pageTextPlugin, compiledComponents],
        resolve: {
          alias: [
            { find: /^react-native$/, replacement: 'react-native-web' },
            // Its sources: what it is built to asks for the phone's React Native.
            { find: /^@shopify\/flash-list$/, replacement: '@shopify/flash-list/src/index.ts' },
            { find: /^\.\/webUtils$/, replacement: at('tools/testing/animatedStyles.mjs') },
            { find: /^expo-image$/, replacement: at('tools/testing/noPictures.ts') },
            ...database,
            ...rooms,
          ],
          extensions: webFirst,
          mainFields: ['browser', 'module', 'main'],
        },
        define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
        test: {
          name: 'components',
          environment: 'jsdom',
          include: ['{src,card}/**/*.test.tsx'],
          setupFiles: ['tools/testing/components.setup.ts'],
          // For a busy machine: some wait for code that is loaded late.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 20_000 } },
          server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/, /flash-list/] } },
        },
      },
      {
        resolve: { alias: rooms },
        test: {
          name: 'roads',
          environment: 'node',
          include: ['e2e/**/*.test.ts'],
          globalSetup: ['e2e/support/setup.ts'],
          // From that cache, each `new GraphQLError` of the simulated services fails, and refuses without a word.
          experimental: { fsModuleCache: false },
          testTimeout: isNetworkPoor ? 600_000 : 240_000,
          hookTimeout: isNetworkPoor ? 600_000 : 180_000,
          expect: { poll: { timeout: isNetworkPoor ? 60_000 : 20_000 } },
          // The roads share what one of them has loaded.
          isolate: false,
        },
      },
    ],
  },
});
