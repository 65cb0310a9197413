/** Brings a fresh machine to the point where the project runs. Plain JavaScript: it runs before anything is installed. */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

export const ROOT = path.resolve(import.meta.dirname, '..');

/** Installs the packages if any is missing or differs from the version in the lock file, and applies `patches/`. */
export function ensurePackages() {
  if (arePackagesInstalled() && applyPatches()) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: ROOT,
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
  if (applyPatches()) return;
  console.error('patches/ doesn’t fit the installed packages: run npx patch-package');
  process.exit(1);
}

/** What has been applied already stays as it is. False if a package has an older patch, or none of them fits. */
function applyPatches() {
  const args = ['node_modules/patch-package/index.js', '--error-on-fail'];
  return spawnSync(process.execPath, args, { cwd: ROOT }).status === 0;
}

function arePackagesInstalled() {
  // npm's own list of installed packages.
  const account = path.join(ROOT, 'node_modules/.package-lock.json');
  if (!existsSync(account)) return false;
  const read = file => JSON.parse(readFileSync(file, 'utf8')).packages;
  const installed = read(account);
  return Object.entries(read(path.join(ROOT, 'package-lock.json'))).every(
    ([name, { version, optional, devOptional }]) =>
      name === '' || installed[name]?.version === version || (!installed[name] && (optional || devOptional)),
  );
}

/** The first one has no window, and needs less time. */
const BROWSERS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
];

/** The browser that the tests drive: CHROMIUM, or the first one on PATH. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const macos = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
  const found = BROWSERS.flatMap(name => folders.map(folder => path.join(folder, name))).find(existsSync);
  return found ?? (existsSync(macos) ? macos : undefined);
}

/** Finds a browser, or installs Debian's when this machine lets us. */
export function ensureBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    const options = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    execFileSync('apt-get', ['update', '-qq'], options);
    const install = name =>
      spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', name], options).status === 0;
    // Not every system has the first one.
    void (install('chromium-headless-shell') || install('chromium'));
  }
  const installed = findBrowser();
  if (!installed) {
    console.error('The browser tests need Chromium: install it, or name its path in CHROMIUM.');
    process.exit(1);
  }
  return installed;
}
