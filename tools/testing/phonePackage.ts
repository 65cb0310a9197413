/**
 * Loads a package's own scripts as phones run them, with native modules of the test behind them. So a test sends what the
 * package's native source sends, and the package itself translates that.
 */
import Module, { createRequire } from 'node:module';

type Load = (name: string, ...rest: unknown[]) => unknown;

export function loadPhonePackage(name: string, reactNative: object): Record<string, unknown> {
  const require = createRequire(import.meta.url);
  const loader = Module as unknown as { _load: Load };
  const load = loader._load;
  loader._load = (wanted, ...rest) =>
    wanted === 'react-native' ? reactNative : load.call(loader, wanted, ...rest);
  // Packages choose their platform while they are loaded.
  for (const file of Object.keys(require.cache)) {
    if (file.includes(`/node_modules/${name.split('/')[0]}/`)) delete require.cache[file];
  }
  try {
    return require(name);
  } finally {
    loader._load = load;
  }
}
