/** Makes the browser build, once for each state of the sources. */
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const ROOT = path.resolve(import.meta.dirname, '..');

/** What the bundle is made of, as one text that changes whenever a source does. */
function fingerprint(): string {
  const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '-z'], {
    cwd: ROOT,
    encoding: 'utf8',
  });
  const hash = createHash('sha256');
  for (const file of files
    .split('\0')
    .filter(name => name && !/\.test\.|^e2e\/|^tools\//.test(name))
    .sort()) {
    const stat = statSync(path.join(ROOT, file), { throwIfNoEntry: false });
    if (stat) hash.update(`${file}:${stat.size}:${stat.mtimeMs}\n`);
  }
  return hash.digest('hex');
}

export interface WebBuildOptions {
  /** A build with the simulators is the one to try things in; one without them holds nothing of theirs. */
  simulators: boolean;
  folder?: string;
  /** In place of the application, one line of text. */
  bare?: boolean;
}

/** The folder of an up-to-date browser build. */
export function buildWeb({
  simulators,
  bare = false,
  folder = bare ? 'dist/web-bare' : simulators ? 'dist/web-simulated' : 'dist/web',
}: WebBuildOptions): string {
  const target = path.join(ROOT, folder);
  const stamp = path.join(target, '.fingerprint');
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return target;
  const { status, stdout, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '-p', 'web', '--output-dir', folder],
    {
      cwd: ROOT,
      encoding: 'utf8',
      env: {
        ...process.env,
        CI: '1',
        EXPO_NO_TELEMETRY: '1',
        WITH_SIMULATORS: simulators ? '1' : '0',
        BARE_PAGE: bare ? '1' : '0',
      },
    },
  );
  if (status !== 0) throw new Error(`The browser build failed:\n${stdout}\n${stderr}`);
  writeFileSync(stamp, wanted);
  return target;
}
