/** Installs missing packages, starts the simulated services, and serves the application for the browser. */
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import { ensurePackages, ROOT } from './install.mjs';

const port = process.env.PORT ?? '8081';
const servicesPort = process.env.SIMULATORS_PORT ?? '9526';

function isTaken(asked) {
  const call = connect(Number(asked), 'localhost');
  const answer = new Promise(resolve => {
    call.on('connect', () => resolve(true)).on('error', () => resolve(false));
  });
  return answer.finally(() => call.destroy());
}
for (const asked of [port, servicesPort]) {
  if (!(await isTaken(asked))) continue;
  const others = `PORT=${Number(port) + 1} SIMULATORS_PORT=${Number(servicesPort) + 1}`;
  console.error(`\n  Port ${asked} is taken by another program. With others: ${others} npm start\n`);
  process.exit(1);
}

ensurePackages();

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
    env: {
      ...options.env,
      BROWSER: 'none',
      // The code is for an application that can't open this one.
      EXPO_NO_QR_CODE: '1',
      // All pages at once: otherwise, each first press waits for the next page to be built.
      EXPO_NO_METRO_LAZY: '1',
    },
  }),
];

let isStopped = false;
const stop = () => {
  isStopped = true;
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

/** Asks until somebody answers, or all this is stopped. */
async function load(address) {
  while (!isStopped) {
    try {
      return await (await fetch(address)).text();
    } catch {
      await new Promise(resolve => setTimeout(resolve, 300));
    }
  }
}

/** The first request builds the page's script, so the address is printed once the page really opens. */
async function announce() {
  const address = `http://localhost:${port}`;
  const page = await load(address);
  if (isStopped) return;
  console.log('\n  Building all pages. The first time, this takes about a minute …\n');
  const [, script] = /<script src="([^"]+)"/.exec(page) ?? [];
  if (script) await load(new URL(script, address));
  if (!isStopped) console.log(`\n  The application is at ${address}\n`);
}
await announce();
