/** What a start loads must not grow with every feature and chain. */
import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';
import { expect, test } from 'vitest';
import { buildWeb } from '../tools/webBuild';

/**
 * In bytes. Who comes over one moves code behind `import()`. Raising a number needs a reason, in the commit.
 *
 * - `entry` is read before anything shows.
 * - `__common` is what several screens share. The home waits for it: it has room for chains' adapters, for no library.
 * - `WalletMain` is the home itself.
 */
const BUDGETS = { entry: 1_500_000, __common: 4_300_000, WalletMain: 90_000 };

test.each(Object.entries(BUDGETS))('the start loads no more than its share of %s', (name, budget) => {
  const folder = path.join(buildWeb({ simulators: true }), '_expo/static/js/web');
  const scripts = readdirSync(folder).filter(file => file.startsWith(`${name}-`));
  expect(scripts).toHaveLength(1);
  expect(statSync(path.join(folder, String(scripts[0]))).size).toBeLessThan(budget);
});
