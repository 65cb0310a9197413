/*
 * Checks which published versions `checkUpdate` offers.
 */
import { expect, test } from 'vitest';
import { checkUpdate } from './appUpdate';

// 1.10.0 beats 1.9.0 because the parts are compared as numbers; as text it would sort lower.
// `soon` is no version, so the comparison throws and `checkUpdate` answers false.
test.each([
  ['1.2.0', undefined, '1.3.0', true],
  ['1.2.0', '1.3.0', '1.3.0', false],
  ['1.2.0', '1.3.0', '1.4.0', true],
  ['1.9.0', '1.3.0', '1.10.0', true],
  ['1.3.0', '1.3.0', '1.3.0', false],
  ['1.3.0-beta.2', undefined, '1.3.0', true],
  ['1.3.0', undefined, '1.3.1-beta.1', true],
  ['1.3.0', undefined, 'soon', false],
])(
  'installed %s, offered before %s, published %s: offered now: %s',
  (installed, offered, published, isOffered) => {
    const info = { currentVersion: installed, userCheckedVersion: offered, latestVersion: published };
    expect(checkUpdate(info)).toBe(isOffered);
  },
);
