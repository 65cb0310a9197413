/*
 * Checks language selection, value formatting and the translation tables against the real modules,
 * with only the document and navigator globals replaced. All languages are loaded first, because
 * loading is asynchronous while i18n.t and the table scans read the texts directly. The tests
 * share one i18n object and its current language, so each test that switches it returns to English
 * at its end. The scans of whole tables collect what is wrong and compare it with an empty list,
 * so one run shows every fault they find.
 */
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { toPercentText } from '@/ui/numbers/percentText';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { toDateTimeText } from './dateText';
import { i18n } from './i18n';
import { toListText } from './listText';
import { countForm, pluralForms } from './plural';
import { loadLanguage, type TextKey, translations } from './translations';
import { useText } from './useText';

/**
 * One object stands in for the document in all tests, so a test can read back the direction that
 * init has set on it.
 */
const page = { documentElement: { dir: '' } };

/**
 * 0 to 204 covers the last two digits twice, which decide the plural in many languages: in Arabic,
 * 3 and 103 are "few", 11 is "many" and 100 is "other".
 */
const numbers = Array.from({ length: 205 }, (_, number) => number);

beforeAll(() => Promise.all(Object.keys(translations).map(loadLanguage)));
// Stubbed again for each test, since the clean-up after each one removes all stubs, including the
// navigator of the first test.
beforeEach(() => void vi.stubGlobal('document', page));
afterEach(() => void vi.unstubAllGlobals());

// Each row has the phone's languages, the chosen text language, its direction and the code for
// services. Hebrew has no table here, so he-IL is passed over and fr-CA gives French, from left to
// right, while services still get "he". German alone falls through to English. Chinese is chosen
// by script: TW without a script means Hant, and a bare zh means Hans.
test.each([
  [['de-DE'], 'en', 'ltr', 'de'],
  [['ar-EG'], 'ar', 'rtl', 'ar'],
  [['he-IL', 'fr-CA'], 'fr', 'ltr', 'he'],
  [['zh-Hant-HK'], 'zh-Hant', 'ltr', 'zh-Hant'],
  [['zh-Hans-CN'], 'zh-Hans', 'ltr', 'zh-Hans'],
  [['zh-TW'], 'zh-Hant', 'ltr', 'zh-Hant'],
  [['zh'], 'zh-Hans', 'ltr', 'zh-Hans'],
])(
  'a phone set to %s uses the language %s, %s, and requests %s from services',
  async (preferred, tag, direction, code) => {
    vi.stubGlobal('navigator', { languages: preferred });
    // A fresh copy of the modules starts without a language, so no row sees the result of the one
    // before, and the i18n imported at the top isn't changed.
    vi.resetModules();
    const { i18n: started } = await import('./i18n');
    // Imported after the reset as well, so it reads the languages of this row.
    const { getLanguageCode } = await import('@/platform/locale/languageCode');
    await started.init();
    expect(started.locale).toBe(tag);
    expect(page.documentElement.dir).toBe(direction);
    // This code follows the phone's first language, even where the texts had to use another.
    expect(getLanguageCode()).toBe(code);
  },
);

test('a number in an Arabic text keeps its unit and its own direction', async () => {
  await i18n.switchLanguage('ar');
  // Runs even if an expectation fails; otherwise the following tests would start in Arabic.
  onTestFinished(() => i18n.switchLanguage('en'));
  // Amount and symbol are isolated as one part, so they can't be separated or reordered. The
  // letters of "ETH" select U+2068, which takes the direction from the content.
  expect(i18n.t('btcFee_des_dust', { amount: '0.25', symbol: 'ETH' })).toContain('\u20680.25 ETH\u2069');
  // Without a letter there is no direction to take from the content, so U+2066 sets left to right.
  expect(i18n.t('tx_con_feeRange', { expected: '$ 0.07', most: '$ 0.08' })).toContain('\u2066$ 0.07\u2069');
  // This text starts with a placeholder, so U+200F comes first to keep the whole line from right
  // to left although "QDR" is Latin.
  expect(i18n.t('changePrimaryCard_title_changed', { cardId: 'QDR0000002' })).toMatch(/^\u200f\u2068QDR/);
});

// The table has a space on both sides of the placeholder. They stay around "Face ID" and are
// dropped around 指紋, which begins and ends with a Chinese character.
test.each([
  ['Face ID', '用 Face ID 確認交易'],
  ['指紋', '用指紋確認交易'],
])('a Chinese text is spaced from %s as usual in Chinese', async (biometry, text) => {
  await i18n.switchLanguage('zh-Hant');
  onTestFinished(() => i18n.switchLanguage('en'));
  expect(i18n.t('setPassword_label_turnOnFaceId', { biometry })).toBe(text);
});

// Japanese, Korean and Chinese count in units of 100 million, so 1,200,000,000 is 12 of them
// rather than 1.2 billion. The Thai year is that of the Buddhist calendar, 2026 + 543 = 2569.
// Turkish puts the percent sign first, even before the plus.
test.each([
  ['en', '+1.5%', '1.2 B', 'A, B', '14 Mar 2026, 09:26'],
  ['fr', '+1.5\u202f%', '1.2 Md', 'A, B', '14 mars 2026, 09:26'],
  ['tr', '%+1.5', '1.2 Mr', 'A, B', '14 Mar 2026 09:26'],
  ['ja', '+1.5%', '12億', 'A、B', '2026年3月14日 09:26'],
  ['ko', '+1.5%', '12억', 'A, B', '2026년 3월 14일 09:26'],
  ['th', '+1.5%', '1.2 พันล้าน', 'A, B', '14 มี.ค. 2569 09:26'],
  ['zh-Hans', '+1.5%', '12 亿', 'A、B', '2026年3月14日 09:26'],
])(
  '%s has its own format for percentages, billions, lists and dates',
  async (tag, percent, billions, list, date) => {
    await i18n.switchLanguage(tag);
    onTestFinished(() => i18n.switchLanguage('en'));
    // Months count from 0, so 2 is March. The date is built from local time, which gives the same
    // text in any time zone.
    const shown = [
      toPercentText('1.5', '+'),
      toRowAmount('1200000000'),
      toListText(['A', 'B']),
      toDateTimeText(new Date(2026, 2, 14, 9, 26)),
    ];
    expect(shown).toEqual([percent, billions, list, date]);
  },
);

test('an unknown text key is shown as missing', () => {
  expect(i18n.t('no_such_key' as TextKey)).toContain('missing');
  // Every object inherits "constructor", so a plain lookup would return a function instead of the
  // note.
  expect(i18n.t('constructor' as TextKey)).toContain('missing');
  // Unlike i18n.t, useText returns an unknown key itself. A given text wins over the key, and with
  // neither the result is empty.
  expect(useText('', 'no_such_key')).toBe('no_such_key');
  expect(useText('Given', 'btn_next')).toBe('Given');
  expect(useText('', 'btn_next')).toBe('Next');
  expect(useText()).toBe('');
});

test('plural forms follow the Unicode CLDR for each language', () => {
  for (const tag of Object.keys(translations)) {
    const rules = new Intl.PluralRules(tag);
    // The forms in a text stand in this order, so the position of a group is the position of its
    // form.
    const order = ['zero', 'one', 'two', 'few', 'many', 'other'];
    // Keeps the groups that whole numbers up to 204 reach. French "many" starts at a million and
    // Russian "other" is for fractions, so neither needs a form.
    const groups = order.filter(group => numbers.some(number => rules.select(number) === group));
    const expected = groups.length > 1 ? groups : ['other'];
    if (tag === 'tr') continue; // Turkish doesn't change counted words.
    // A language with a single form may have no entry in pluralForms, hence the 1.
    expect(pluralForms[tag] ?? 1, tag).toBe(expected.length);
    for (const number of numbers) {
      const group = rules.select(number);
      // The group names are passed as the forms, so countForm returns the name of the one it
      // picked: 0 gives "other" in English but "one" in French.
      expect(countForm(tag, expected, number), `${tag} ${number}`).toBe(group);
    }
  }
});

test('a translation has the placeholders, marks, links and plural forms of its English text', () => {
  // Values are compared as a sorted set, since a translation may reorder or repeat them.
  const unique = (found: Iterable<string>) => [...new Set(found)].sort();
  const values = (text: string) => unique([...text.matchAll(/%\{(\w+)/g)].map(([, name = '']) => name));
  // Marks keep their duplicates, so their number counts but not their order. The address of a
  // Markdown link is part of its mark and must equal the English one.
  const marks = (text: string) =>
    [...text.matchAll(/^#+ |<\/?\w+>|\*\*|\]\([^)]*\)|\n\n|`/gm)].map(String).sort();
  // For %{days|# day|# days} the group holds "|# day|# days", which splits into three pieces, the
  // first of them empty: two forms.
  const forms = (text: string) =>
    [...text.matchAll(/%\{\w+((?:\|[^|}]*)+)\}/g)].map(([, all = '']) => all.split('|').length - 1);
  const faults: string[] = [];
  for (const [tag, table] of Object.entries(translations)) {
    // Without an entry the need is 0, so any list of forms in that language is a fault and only
    // plain placeholders pass.
    const needed = pluralForms[tag] ?? 0;
    for (const [key, text] of Object.entries(table)) {
      const english = translations.en[key as TextKey] ?? '';
      const fault = (what: string) => faults.push(`${tag} ${key}: ${what}: ${text}`);
      if (String(values(text)) !== String(values(english))) fault('other values');
      if (String(marks(text)) !== String(marks(english))) fault('other marks');
      if (forms(text).some(count => count !== needed)) fault(`${needed} forms needed`);
      if (needed && forms(english).length && !forms(text).length) fault('not counted');
      // Finds a placeholder that is never closed, as in "%{count", one without its opening brace,
      // "%count}", and one with a space, "% {count}".
      if (/[%$]\{[^}]*$|%\w*\}|% \{/.test(text)) fault('broken value');
    }
  }
  expect(faults).toEqual([]);
});

test('no language has an untranslated sentence', () => {
  const wordsOf = (text: string) => text.replace(/%\{[^}]*\}/g, '').match(/\S*\p{L}\S*/gu) ?? [];
  // Texts of one or two words may be the same in both languages, such as names. Placeholders don't
  // count as words, and a web address counts as one.
  const english = new Set(Object.values(translations.en).filter(text => wordsOf(text).length > 2));
  for (const [tag, table] of Object.entries(translations)) {
    if (tag !== 'en') expect(Object.entries(table).filter(([, text]) => english.has(text))).toEqual([]);
  }
});

test('no French line begins with a punctuation mark', () => {
  const texts = Object.values(translations.fr ?? {});
  // An ordinary space before these marks, or after «, is a place where the line may break. The
  // lookahead permits a space before a placeholder, whose percent sign isn't punctuation.
  expect(texts.filter(text => /[^\n] [;:?!%»](?!\{)|« /.test(text))).toEqual([]);
});

// i18n.t puts this word into its note for an unknown key. If a real text contained it, the two
// couldn't be told apart.
test('no text contains the mark of a missing text', () => {
  const texts = Object.values(translations).flatMap(table => Object.values(table));
  expect(texts.filter(text => text.includes('missing'))).toEqual([]);
});
