/**
 * Walks the application in the phones' own script engine, with nothing behind the glass:
 *
 *   npm run phone [road …]    create, finger, screens, send, chains and languages, when none is named;
 *                             speed: what signatures take (`npm run bench phone`);
 *                             anywhere: presses at random for SECONDS_OF_WORK, by SEED
 *   PLATFORM=ios npm run phone …
 *   npm run phone -- --if-possible    where there is no engine, nothing is walked, and nothing wrong
 *
 * Prints a line for each thing that was tried, and ends with 1 when one of them fails. The time of work counts, not that
 * of the clock: a busy machine is no slower phone. What this can't tell: the native modules themselves, layout,
 * gestures, and how fast a real phone is.
 */
import { execFileSync, spawn, spawnSync } from 'node:child_process';
import { pbkdf2Sync } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { ensurePackages, ROOT } from '../install.mjs';
import { ensureLibraries, findPhoneEngine } from './engine.mjs';

const asked = process.argv.slice(2);
const found = findPhoneEngine();
if (!found && asked.includes('--if-possible')) {
  console.log('phone: no script engine here, so nothing was walked; tools/phone/engine.sh makes it');
  process.exit();
}
if (!found) {
  console.error('phone: no script engine here; tools/phone/engine.sh makes it');
  process.exit(1);
}
const { engine, compiler } = found;
const platform = process.env.PLATFORM ?? 'android';
const named = asked.filter(it => !it.startsWith('--'));
const roads = named.length ? named : ['create', 'finger', 'screens', 'send', 'chains', 'languages'];
const output = path.join(ROOT, 'dist/phone', platform);
const system = path.join(import.meta.dirname, 'system');

ensurePackages();
ensureLibraries(engine);
mkdirSync(output, { recursive: true });

function run(command, args, env = {}) {
  const options = { cwd: ROOT, encoding: 'utf8', env: { ...process.env, ...env }, maxBuffer: 1e9 };
  const { status, stdout, stderr } = spawnSync(command, args, options);
  if (status === 0) return;
  console.error(`${stdout}\n${stderr}`.slice(-4000));
  process.exit(1);
}

/** Optimised like a release only when speed is measured, because that takes six times as long to compile. */
const level = roads.includes('speed') ? '-O' : '-Og';
const compile = (source, target) => run(compiler, ['-w', level, '-emit-binary', '-out', target, source]);

/** The application as phones get it, with the simulators, and with the roads as its first line. */
function makeApplication() {
  const folder = path.join(output, 'bundle');
  run(
    process.execPath,
    [
      'node_modules/expo/bin/cli',
      ...['export', '-p', platform, '--no-bytecode', '--no-minify', '--output-dir', folder],
    ],
    {
      CI: '1',
      ENTRY: 'tools/phone/walk/entry.ts',
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
      WITH_SIMULATORS: '1',
    },
  );
  const scripts = path.join(folder, '_expo/static/js', platform);
  const application = path.join(output, 'application.hbc');
  compile(path.join(scripts, readdirSync(scripts)[0]), application);
  return application;
}

/** The native functions that a phone provides to the application. */
function makeSystem() {
  const read = name => readFileSync(path.join(system, `${name}.js`), 'utf8');
  const database = readFileSync(path.join(ROOT, 'node_modules/sql.js/dist/sql-asm.js'), 'utf8');
  const source = path.join(output, 'system.js');
  writeFileSync(
    source,
    [
      read('clock'),
      read('sql'),
      `phone.sqlBegins(function (TextDecoder, console) {\n${database}\nreturn initSqlJs; });`,
      read('native'),
      read('views'),
      read('expo'),
      platform === 'ios' ? read('ios') : '',
    ].join('\n'),
  );
  const target = path.join(output, 'system.hbc');
  compile(source, target);
  return target;
}

/** The screens of the root stack that open with nothing in hand. */
function listPlainScreens() {
  const files = execFileSync('git', ['ls-files', 'src/features/**/routes.ts'], {
    cwd: ROOT,
    encoding: 'utf8',
  });
  const names = files
    .split('\n')
    .filter(Boolean)
    .flatMap(file => [
      ...readFileSync(path.join(ROOT, file), 'utf8').matchAll(/^ {2}([A-Z][A-Z\d_]+): ([^;]*);/gm),
    ])
    .filter(([, , type]) => /(^|\|\s*)undefined\s*(\||$)/.test(type))
    .map(([, name]) => name);
  return [...new Set(names)].sort();
}

/** The simulated services, on a port that is free. */
function startServices() {
  const services = spawn(process.execPath, ['--import', 'tsx', 'simulators/main.ts'], {
    cwd: ROOT,
    env: { ...process.env, SIMULATORS_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  process.on('exit', () => services.kill());
  return new Promise((resolve, reject) => {
    services.on('exit', code => reject(new Error(`the simulated services ended with ${code}`)));
    createInterface({ input: services.stdout }).on('line', line => {
      const address = /http:\/\/\S+/.exec(line);
      if (address) resolve(address[0]);
    });
  });
}

const stretch = ({ password, salt, rounds, length }) => [
  ...pbkdf2Sync(Buffer.from(password), Buffer.from(salt), rounds, length, 'sha512'),
];

/**
 * The engine has neither a network nor native code. It prints a line to ask for something, and waits for a line with
 * the answer.
 */
async function ask({ stretch: given, method, url, headers, body }) {
  if (given) return stretch(given);
  try {
    const signal = AbortSignal.timeout(20_000);
    const answer = await fetch(url, { method, headers, body: body && Buffer.from(body, 'base64'), signal });
    const bytes = Buffer.from(await answer.arrayBuffer());
    return { status: answer.status, headers: [...answer.headers], body: bytes.toString('base64') };
  } catch {
    return {};
  }
}

const toAscii = text =>
  text.replace(/[^\x20-\x7e]/g, it => `\\u${it.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** Whether all of a road went well. Its lines come together: several are walked side by side. */
async function walk(road, script) {
  const source = path.join(output, `${road}.js`);
  writeFileSync(source, script);
  const phone = spawn(engine, ['-Xmicrotask-queue', source], { stdio: ['pipe', 'pipe', 'inherit'] });
  const ended = new Promise(resolve => phone.on('exit', (code, signal) => resolve(code ?? signal)));
  const lines = [];
  for await (const line of createInterface({ input: phone.stdout })) {
    if (line.startsWith('\u0001')) {
      phone.stdin.write(`${toAscii(JSON.stringify(await ask(JSON.parse(line.slice(1)))))}\n`);
    } else lines.push(line);
  }
  const code = await ended;
  if (code) lines.push(`FAULT ${road}: the engine ended with ${code}`);
  console.log(lines.join('\n'));
  return !code && lines.some(line => line.startsWith(`fine  ${road}`));
}

const application = makeApplication();
const phoneSystem = makeSystem();
const services = await startServices();
const plainScreens = listPlainScreens();
const results = await Promise.all(
  roads.map(road => {
    const given = {
      road,
      plainScreens,
      seed: Number(process.env.SEED ?? 1),
      seconds: Number(process.env.SECONDS_OF_WORK ?? 60),
    };
    return walk(
      road,
      `runBytecode(${JSON.stringify(phoneSystem)});
phone.isOnline = true;
phone.loud = ${Number(process.env.LOUD ?? 9)};
globalThis.simulatedServices = ${JSON.stringify(services)};
runBytecode(${JSON.stringify(application)});
walk(${JSON.stringify(given)});
`,
    );
  }),
);
process.exit(results.every(Boolean) ? 0 : 1);
