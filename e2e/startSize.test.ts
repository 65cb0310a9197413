/** What a start loads must not grow with every feature and chain. Measured in what is shipped, without the simulators. */
import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';
import { expect, test } from 'vitest';
import { buildWeb } from '../tools/webBuild';

/**
 * In bytes. Who comes over one moves code behind `import()`. Raising a number needs a reason, in the commit.
 *
 * - `entry` is read before anything shows. Routes, icons, the store and the names of events lie in it; no screens, and no
 *   texts of features.
 * - `__common` is what the home shares with other screens, and waits for.
 * - `WalletMain` is the home itself.
 */
const BUDGETS = { entry: 1_485_000, __common: 1_580_000, WalletMain: 75_000 };

test.each(Object.entries(BUDGETS))('the start loads no more than its share of %s', (name, budget) => {
  const folder = path.join(buildWeb({ simulators: false }), '_expo/static/js/web');
  const scripts = readdirSync(folder).filter(file => file.startsWith(`${name}-`));
  expect(scripts).toHaveLength(1);
  expect(statSync(path.join(folder, String(scripts[0]))).size).toBeLessThan(budget);
});
