/** Builds and checks what is shipped: the bundles for phones without the simulators, and the native projects. */
import { spawnSync } from 'node:child_process';
import { ensurePackages, ROOT } from './install.mjs';

ensurePackages();

function run(...args) {
  const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', WITH_SIMULATORS: '0' };
  const { status } = spawnSync(process.execPath, args, { cwd: ROOT, env, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

const expo = 'node_modules/expo/bin/cli';
run('--import', 'tsx', 'tools/bundleSettings.ts');
// A package from another Expo release doesn't compile on iOS and isn't linked on Android. The bundles alone wouldn't
// show that.
run(expo, 'install', '--check');
// No browser build here: it is only for development, and the browser tests make their own.
run(expo, 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'dist/phones');
run('--import', 'tsx', 'tools/bundleCheck.ts', 'dist/phones');
run('tools/bundle/testersCheck.cjs');
run(expo, 'prebuild', '--no-install', '--clean');
run('tools/native/projectsCheck.mjs');
