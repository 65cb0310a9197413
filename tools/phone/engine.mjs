/** Where the phones' own script engine is, on machines that have it. */
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from '../install.mjs';

/**
 * The folder with `engine` and `compiler`: PHONE_ENGINE, or the one that `engine.sh` makes, or `phone` in a folder beside this
 * project.
 */
export function findPhoneEngine() {
  const beside = path.dirname(ROOT);
  const folders = process.env.PHONE_ENGINE
    ? [path.resolve(process.env.PHONE_ENGINE)]
    : [
        path.join(ROOT, 'dist/phone/engine'),
        ...readdirSync(beside).map(name => path.join(beside, name, 'phone')),
      ];
  const folder = folders.find(
    it => existsSync(path.join(it, 'engine')) && existsSync(path.join(it, 'compiler')),
  );
  return folder && { engine: path.join(folder, 'engine'), compiler: path.join(folder, 'compiler') };
}

/** The engine's own libraries, which a machine with a browser has: Debian's, when this machine lets us. */
export function ensureLibraries(engine) {
  const isComplete = () => !execFileSync('ldd', [engine], { encoding: 'utf8' }).includes('not found');
  if (isComplete()) return;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    execFileSync('apt-get', ['install', '-y', '-qq', 'libicu72', 'libreadline8'], { stdio: 'inherit' });
  }
  if (!isComplete()) throw new Error('the script engine needs libicu72 and libreadline8');
}
