/** Makes the browser build, once for each state of the sources. */
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';

const ROOT = path.resolve(import.meta.dirname, '..');

/** A hash of all source files of the bundle. */
function fingerprint(): string {
  const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '-z'], {
    cwd: ROOT,
    encoding: 'utf8',
  });
  const hash = createHash('sha256');
  for (const file of files
    .split('\0')
    .filter(name => name && !/\.test\.|^e2e\/|^tools\/(?!bundle\/|bench\/bare\/)/.test(name))
    .sort()) {
    const stat = statSync(path.join(ROOT, file), { throwIfNoEntry: false });
    if (stat) hash.update(`${file}:${stat.size}:${stat.mtimeMs}\n`);
  }
  return hash.digest('hex');
}

export interface WebBuildOptions {
  /** A build with the simulators is the one to try things in; one without them holds nothing of theirs. */
  simulators: boolean;
  /** In place of the application, one line of text. */
  bare?: boolean;
  /** Keeps the original names in the code, for profiles. */
  isReadable?: boolean;
}

/** The number of older builds to keep, because a running test may still use them. */
const KEPT = 3;

/**
 * The folder of an up-to-date browser build. Every state of the sources has a folder of its own, which appears whole
 * or not at all: several runs side by side never see each other's half-made files.
 */
export function buildWeb({ simulators, bare = false, isReadable = false }: WebBuildOptions): string {
  const kind = `web${bare ? '-bare' : simulators ? '-simulated' : ''}${isReadable ? '-readable' : ''}`;
  const builds = path.join(ROOT, 'dist', kind);
  const target = path.join(builds, fingerprint().slice(0, 16));
  if (existsSync(target)) return target;
  const making = `${target}.${process.pid}`;
  const { status, stdout, stderr } = spawnSync(
    'npx',
    [
      ...['expo', 'export', '-p', 'web', '--output-dir', path.relative(ROOT, making)],
      ...(isReadable ? ['--no-minify'] : []),
    ],
    {
      cwd: ROOT,
      encoding: 'utf8',
      env: {
        ...process.env,
        CI: '1',
        EXPO_NO_TELEMETRY: '1',
        WITH_SIMULATORS: simulators ? '1' : '0',
        ENTRY: bare ? 'tools/bench/bare/page.tsx' : '',
      },
    },
  );
  if (status !== 0) throw new Error(`The browser build failed:\n${stdout}\n${stderr}`);
  if (existsSync(target)) rmSync(making, { recursive: true });
  else renameSync(making, target);
  const newestFirst = readdirSync(builds)
    .map(name => path.join(builds, name))
    .sort((a, b) => statSync(b).mtimeMs - statSync(a).mtimeMs);
  for (const old of newestFirst.slice(KEPT)) rmSync(old, { recursive: true, force: true });
  return target;
}
