/** Makes what is shipped: the bundles for browser and Android without the simulators, and the native projects. */
import { spawnSync } from 'node:child_process';
import { ensurePackages, ROOT } from './install.mjs';

ensurePackages();

function run(...args) {
  const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', WITH_SIMULATORS: '0' };
  const { status } = spawnSync(process.execPath, args, { cwd: ROOT, env, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

const expo = 'node_modules/expo/bin/cli';
run(expo, 'export', '-p', 'web', '--output-dir', 'dist/browser');
run(expo, 'export', '-p', 'android', '--output-dir', 'dist/android');
run('--import', 'tsx', 'tools/bundleCheck.ts', 'dist/browser', 'dist/android');
run(expo, 'prebuild', '--no-install', '--clean');
