import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { CommonTestIds, SetupInputTestIds } from '@/ui/testIds.table';
import { i18n } from './i18n';
import { translations } from './translations';
import { useText } from './useText';

const page = { documentElement: { dir: '' } };

beforeEach(() => void vi.stubGlobal('document', page));
afterEach(() => void vi.unstubAllGlobals());

test('half a language is not chosen: Arabic people would confirm payments in two', () => {
  vi.stubGlobal('navigator', { languages: ['ar-EG'] });
  i18n.init();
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
  (languages, tag, direction, code) => {
    vi.stubGlobal('navigator', { languages });
    for (const table of new Set(Object.values(translations))) {
      const original = { ...table };
      Object.assign(table, { ...translations.en, ...original });
      onTestFinished(() => {
        for (const key of Object.keys(table))
          if (!(key in original)) delete (table as Record<string, string>)[key];
      });
    }
    i18n.init();
    expect(i18n.locale).toBe(tag);
    expect(page.documentElement.dir).toBe(direction);
    expect(getLanguageCode()).toBe(code);
  },
);

test('a language says in English what it lacks', () => {
  i18n.switchLanguage('ar');
  expect(i18n.t('btn_next')).toBe('التالي');
  expect(i18n.t('database_error', { code: 89203 })).toContain('(89203)');
  i18n.switchLanguage('en');
});

test('what has no text shows its key, and no note of it', () => {
  expect(i18n.t('no_such_key')).toContain('missing');
  expect(i18n.t('constructor')).toContain('missing');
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

const ROOT = path.resolve(import.meta.dirname, '../../..');
const TEST_IDS = new Set<string>([...Object.values(CommonTestIds), ...Object.values(SetupInputTestIds)]);

const ROOMS = ['src/ui', 'src/chains', 'src/features', 'src/app', 'card'];

/** The sources of the screens, without their comments. */
function readSources(): { file: string; source: string }[] {
  return ROOMS.filter(room => existsSync(path.join(ROOT, room)))
    .flatMap(room =>
      readdirSync(path.join(ROOT, room), { recursive: true }).map(name => path.join(room, String(name))),
    )
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.|\/i18n\/|\/gallery\//.test(file))
    .map(file => {
      const text = readFileSync(path.join(ROOT, file), 'utf8');
      return { file, source: text.replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm, '') };
    });
}

/** What a source asks for: in `t(…)`, in props and fields named "…Key", and whatever is built like a key. */
const ASKING = [
  /\bt\(\s*'([^']+)'/g,
  /\bt\([^'()]*\? '([^']+)'/g,
  /\bt\([^()]*\? '[^']+' : '([^']+)'/g,
  /\b(?:text|title|subtitle|label|message|desc|titleI18n|descI18n)Key(?:=|: | = )["']([^"']+)["']/g,
  /'(\w+_(?:title|des|con|btn|error|label|dialog|alert|faq)_\w+)'/g,
];

test('every key in use has an English text', () => {
  const missing = readSources().flatMap(({ file, source }) =>
    ASKING.flatMap(pattern => [...source.matchAll(pattern)].map(match => match[1] as string))
      .filter(key => !(key in translations.en) && !TEST_IDS.has(key))
      .map(key => `${key} in ${file}`),
  );
  expect(missing).toEqual([]);
});
