/*
 * Checks the search filter and the parsing of edited text as plain functions, without React or a
 * store.
 */
import { expect, test } from 'vitest';
import { filterData } from './items';
import { parseValue } from './loaders';

test('the search finds keys and values, but not false, null or 0', () => {
  const items = [
    { key: 'Fiat', value: 'EUR' },
    { key: 'lock', value: false },
    { key: 'count', value: 0 },
    { key: 'gone', value: undefined },
  ];
  const find = (text: string) => filterData(items, text).map(({ key }) => key);
  // 'false', '0' and 'undefined' would each find an entry if empty values were turned into text
  // before the search. An empty search keeps the whole list.
  expect([find('eur'), find('FIAT'), find('false'), find('0'), find('undefined'), find('')]).toEqual([
    ['Fiat'],
    ['Fiat'],
    [],
    [],
    [],
    items.map(({ key }) => key),
  ]);
});

test('an edited value is stored as its own type', () => {
  expect(parseValue('12ab', 'number')).toBe(12);
  expect(['TRUE', 'yes'].map(text => parseValue(text, 'boolean'))).toEqual([true, false]);
});
