/** Installs missing packages, starts the simulated services, and serves the application for the browser. */
import { spawn } from 'node:child_process';
import { ensurePackages, ROOT } from './install.mjs';

ensurePackages();

const port = process.env.PORT ?? '8081';
const options = {
  cwd: ROOT,
  stdio: 'inherit',
  env: {
    ...process.env,
    WITH_SIMULATORS: '1',
    EXPO_NO_TELEMETRY: '1',
    // The page must ask where the services are.
    EXPO_PUBLIC_SIMULATORS_PORT: process.env.SIMULATORS_PORT ?? '',
  },
};
// Node itself runs both, without a shell between: a signal then ends them too.
const children = [
  spawn(process.execPath, ['--import', 'tsx', 'simulators/main.ts'], options),
  spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', port], {
    ...options,
    env: { ...options.env, BROWSER: 'none' },
  }),
];

const stop = () => {
  for (const child of children) child.kill();
};
for (const child of children) {
  child.on('exit', code => {
    stop();
    process.exitCode ??= code ?? 0;
  });
}
process.on('SIGINT', stop);
process.on('SIGTERM', stop);

/** The first request makes the bundle, so the address is printed once the page really opens. */
async function announce() {
  const address = `http://localhost:${port}`;
  for (;;) {
    const opened = await fetch(address).catch(() => undefined);
    if (opened?.ok) break;
    await new Promise(resolve => setTimeout(resolve, 300));
  }
  console.log(`\n  The application is at ${address}\n`);
}
await announce();
