import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { i18n } from './i18n';
import { languages, loadLanguage, type TextKey, translations } from './translations';
import { useText } from './useText';

const page = { documentElement: { dir: '' } };

beforeAll(() => Promise.all(Object.keys(translations).map(loadLanguage)));
beforeEach(() => void vi.stubGlobal('document', page));
afterEach(() => void vi.unstubAllGlobals());

test('half a language is not chosen: Arabic people would confirm payments in two', async () => {
  vi.stubGlobal('navigator', { languages: ['ar-EG'] });
  await i18n.init();
  expect([i18n.locale, page.documentElement.dir]).toEqual(['en', 'ltr']);
});

test.each([
  [['de-DE'], 'en', 'ltr', 'de'],
  [['ar-EG'], 'ar', 'rtl', 'ar'],
  [['he-IL', 'fr-CA'], 'fr', 'ltr', 'he'],
  [['zh-Hant-HK'], 'zh-Hant', 'ltr', 'zh-Hant'],
  [['zh-Hans-CN'], 'zh-Hans', 'ltr', 'zh-Hans'],
  [['zh-TW'], 'zh-Hant', 'ltr', 'zh-Hant'],
  [['zh'], 'zh-Hans', 'ltr', 'zh-Hans'],
])(
  'once every language is complete, a phone that prefers %s speaks %s, %s, and asks services for %s',
  async (preferred, tag, direction, code) => {
    vi.stubGlobal('navigator', { languages: preferred });
    for (const name of Object.keys(translations)) {
      languages[name] ??= async () => translations.en as Record<TextKey, string>;
      onTestFinished(() => void delete languages[name]);
    }
    await i18n.init();
    expect(i18n.locale).toBe(tag);
    expect(page.documentElement.dir).toBe(direction);
    expect(getLanguageCode()).toBe(code);
  },
);

test('a language says in English what it lacks', async () => {
  await i18n.switchLanguage('ar');
  expect(i18n.t('btn_next')).toBe('التالي');
  expect(i18n.t('database_error', { code: 89203 })).toContain('(89203)');
  await i18n.switchLanguage('en');
});

test('what has no text shows its key, and no note of it', () => {
  expect(i18n.t('no_such_key' as TextKey)).toContain('missing');
  expect(i18n.t('constructor' as TextKey)).toContain('missing');
  expect(useText('', 'no_such_key')).toBe('no_such_key');
  expect(useText('Given', 'btn_next')).toBe('Given');
  expect(useText('', 'btn_next')).toBe('Next');
  expect(useText()).toBe('');
});

test('no text of another language has a placeholder that the English one lacks', () => {
  const placeholders = (text = '') => [...text.matchAll(/%\{\w+\}/g)].map(String).sort();
  for (const [tag, table] of Object.entries(translations)) {
    for (const [key, text] of Object.entries(table)) {
      expect(placeholders(text), `${tag} ${key}`).toEqual(placeholders(translations.en[key as 'oops']));
    }
  }
});

test('no text holds the word by which a text that is not there is known', () => {
  const texts = Object.values(translations).flatMap(table => Object.values(table));
  expect(texts.filter(text => text.includes('missing'))).toEqual([]);
});
