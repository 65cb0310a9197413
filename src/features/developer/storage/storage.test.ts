import { expect, test } from 'vitest';
import { filterData } from './items';
import { parseValue } from './loaders';

test('finds keys and values, but no false, zero or nothing by its value', () => {
  const items = [
    { key: 'Fiat', value: 'EUR' },
    { key: 'lock', value: false },
    { key: 'count', value: 0 },
    { key: 'gone', value: undefined },
  ];
  const find = (text: string) => filterData(items, text).map(({ key }) => key);
  expect([find('eur'), find('FIAT'), find('false'), find('0'), find('undefined'), find('')]).toEqual([
    ['Fiat'],
    ['Fiat'],
    [],
    [],
    [],
    items.map(({ key }) => key),
  ]);
});

test('a text is stored as the type that is shown', () => {
  expect(parseValue('12ab', 'number')).toBe(12);
  expect(['TRUE', 'yes'].map(text => parseValue(text, 'boolean'))).toEqual([true, false]);
});
