/*
 * Checks currency names where `Intl` has no `DisplayNames`, so that they are cut out of a
 * formatted amount.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { makeCurrencyNames } from './currencyNames';

afterEach(() => void vi.unstubAllGlobals());

test('phones name currencies in the user’s language, too', () => {
  // As in the script engine of phones
  vi.stubGlobal('Intl', { NumberFormat: Intl.NumberFormat });
  const name = (language: string, code: string) => makeCurrencyNames(language)(code);
  expect(name('fr', 'USD')).toBe('dollar des États-Unis');
  expect(name('ja', 'EUR')).toBe('ユーロ');
  expect(name('ru', 'PLN')).toBe('польский злотый');
  expect(name('ar', 'JPY')).toBe('ين ياباني');
  // A code of four letters makes `Intl.NumberFormat` throw, and the table of names has none for it
  // either.
  expect(name('en', 'SATS')).toBe('');
});
