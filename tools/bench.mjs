/**
 * Measures, side by side in one run, and prints ratios: npm run bench [name …]
 *
 * Every file in tools/bench/ that prints figures is one bench. It is bundled as for the browser, with the packages
 * left outside, and run by Node.js. One that ends in .browser.ts drives a real browser, and runs as it is. `phone` is
 * measured in the phones' own script engine, where one is at hand (PHONE_ENGINE).
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { ensureBrowser, ensurePackages, ROOT } from './install.mjs';
import { findPhoneEngine } from './phone/engine.mjs';

ensurePackages();
const { build } = await import('esbuild');

const FOLDER = path.join(ROOT, 'tools/bench');
const OUTPUT = path.join(ROOT, 'dist/bench');
const HELPERS = ['fullPhone', 'measure', 'records', 'trace'];
const asked = process.argv.slice(2);
const names = readdirSync(FOLDER)
  .filter(file => file.endsWith('.ts'))
  .map(file => file.slice(0, -3))
  .filter(name => !HELPERS.includes(name) && (!asked.length || asked.includes(name.split('.')[0])));

const rooms = ['card', 'card-sdk', 'coin-packages', 'qdm-sdk', 'simulators'];
const engine = path.join(ROOT, 'tools/testing/databaseEngine.ts');
const run = (...args) => {
  const { status } = spawnSync(process.execPath, ['--no-warnings', ...args], { cwd: ROOT, stdio: 'inherit' });
  if (status !== 0) process.exitCode = 1;
};

mkdirSync(OUTPUT, { recursive: true });

/** Bundled tools still need their original folder, from which they find the project. */
const ownFolders = {
  name: 'own folders',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\/tools\/[^/]+\.(ts|mjs)$/ }, ({ path: file }) => ({
      loader: 'ts',
      contents: readFileSync(file, 'utf8').replaceAll(
        'import.meta.dirname',
        JSON.stringify(path.dirname(file)),
      ),
    })),
};

for (const name of names) {
  if (name.endsWith('.browser')) {
    ensureBrowser();
    run('--import', 'tsx', path.join(FOLDER, `${name}.ts`));
    continue;
  }
  const outfile = path.join(OUTPUT, `${name}.mjs`);
  await build({
    entryPoints: [path.join(FOLDER, `${name}.ts`)],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    logLevel: 'warning',
    plugins: [ownFolders],
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
    define: { __DEV__: 'false' },
    alias: {
      '@': path.join(ROOT, 'src'),
      'react-native': 'react-native-web',
      'sql.js/dist/sql-wasm-browser.wasm': engine,
      ...Object.fromEntries(rooms.map(room => [room, path.join(ROOT, room)])),
    },
  });
  run(outfile);
}

if (!asked.length || asked.includes('phone')) {
  if (findPhoneEngine()) run('tools/phone/run.mjs', 'speed');
  else console.log('\nphone: no script engine here');
}
