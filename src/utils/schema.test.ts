/*
 * Reads sample values with the shared schemas and checks what comes out. Lists and records drop
 * bad entries with a warning, while a wrong container makes `readAnswer` throw. The two tables
 * then try single schemas: accepted values must survive a second reading unchanged, and refused
 * ones must fail `v.is`.
 */
import * as v from 'valibot';
import { expect, test, vi } from 'vitest';
import {
  amount,
  decimal,
  filledListOf,
  listOf,
  maybe,
  name,
  picture,
  readAnswer,
  recordOf,
  webLink,
} from './schema';

const coin = v.object({ name, price: maybe(amount) });

test('an unreadable entry is left out, and the others stay', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // Two entries fail: null, and the one whose name is a number. An unreadable price doesn't fail
  // its entry, because `maybe` turns it into undefined.
  const answer = [{ name: 'Ether', price: 2 }, null, { name: 7 }, { name: 'Bit\u202ecoin', price: { a: 1 } }];
  expect(readAnswer(listOf('coins', coin), answer, 'getCoins')).toEqual([
    { name: 'Ether', price: '2' },
    { name: 'Bit[U+202E]coin', price: undefined },
  ]);
  // Only the first failure is described, here null, whose `typeof` is "object". This is checked
  // before the record below logs a warning of its own.
  expect(warn.mock.calls).toEqual([["coins: 2 of 4 entries can't be read; it: Object expected, not object"]]);
  expect(readAnswer(recordOf('prices', amount), { ETH: 2, BTC: -1 }, 'getPrices')).toEqual({ ETH: '2' });
});

test('an unreadable answer is an error that names the field, and not the value', () => {
  expect(() =>
    readAnswer(v.object({ coins: listOf('coins', coin) }), { coins: 'secret' }, 'getCoins'),
  ).toThrow("getCoins can't be read: coins: Array expected, not string");
});

// Without a fourth column, the values must come back just as they were told.
test.each<[string, v.GenericSchema, unknown[], unknown[]?]>([
  ['an amount', amount, ['1e3', '0.50', 7n], ['1000', '0.5', '7']],
  ['a decimal', decimal, [-1.5], ['-1.5']],
  ['a link', webLink, ['https://a.example/b', 'http://localhost:8/x']],
  ['a picture', picture, ['data:image/png;base64,AA==']],
])('%s is read, and reading the result again gives the same', (_, schema, told, read = told) => {
  const first = told.map(value => readAnswer(schema, value, 'it'));
  expect(first).toEqual(read);
  expect(first.map(value => readAnswer(schema, value, 'it'))).toEqual(read);
});

// 79 digits are one too many for an amount. The filled lists have entries, but none that is
// readable.
test.each<[string, v.GenericSchema, unknown[]]>([
  ['an amount', amount, ['', '-1', 'NaN', '1e99', Number.POSITIVE_INFINITY, '9'.repeat(79), null, [1]]],
  ['a link', webLink, ['javascript:alert(1)', 'http://a.example', 'https:///', '//a.example', 7]],
  ['a name', name, ['', '   ', null]],
  ['a filled list', filledListOf('coins', coin), [[null], [{ name: 7 }, 8]]],
])('%s is refused', (_, schema, told) => {
  expect(told.filter(value => v.is(schema, value))).toEqual([]);
});
