/**
 * Runs tests in another language. With LANGUAGE=ar, the phone uses Arabic, and English texts in selectors are replaced
 * by the wallet's translations. English texts are still found too, because other websites use them.
 */
import type { Frame, Locator, Page } from 'playwright-core';
import { languages, loadLanguage, translations } from '@/ui/i18n/translations';

const { LANGUAGE = '' } = process.env;

/** The phones' language; absent for English. */
export const language = Object.hasOwn(languages, LANGUAGE) ? LANGUAGE : undefined;

/** Browsers name Chinese by country. */
const LOCALES: Readonly<Record<string, string>> = { 'zh-Hans': 'zh-CN', 'zh-Hant': 'zh-TW' };
export const locale = language && (LOCALES[language] ?? language);

/** A text of the wallet, in English and in the other language. */
interface Line {
  english: string;
  spoken: string;
}

const PLACEHOLDER = /%\{\w+(?:\|[^}]*)?\}/;

/** The visible text, without formatting marks. */
const withoutMarks = (text: string) =>
  text
    .replace(/\[([^\]]*)\]\([^)]*\)/g, '$1')
    .replace(/<\/?\w+>|\*\*|~~/g, '')
    .replace(/^(#+|-) /, '');

function toLines(english: string, spoken: string): Line[] {
  const lines = [english, spoken].map(text => text.split('\n').map(withoutMarks));
  const [ours = [], theirs = []] = lines;
  if (ours.length !== theirs.length) return [{ english: ours.join(' '), spoken: theirs.join(' ') }];
  return ours.flatMap((line, index) => (line ? [{ english: line, spoken: theirs[index] ?? '' }] : []));
}

/** Values are surrounded by direction marks, and Thai texts contain marks where a line may break. */
const MARKS = '[\\u200b\\u200e\\u200f\\u2060\\u2066-\\u2069]*';

const toSource = (text: string) =>
  text
    .replace(/[$()*+./?[\\\]^{|}]/g, '\\$&')
    // These characters would end a selector.
    .replace(/["'`>]/g, quote => `\\x${quote.charCodeAt(0).toString(16)}`)
    // Numbers are formatted differently.
    .replace(/(?<=\d)(?:\\\.|,)(?=\d)/g, '[.,\\s]')
    .replace(/[\s\u200b\u200e\u200f\u2060\u2066-\u2069]+/g, `${MARKS}\\s*${MARKS}`);

/** The end of a text, of any length, or its beginning. */
const endOf = (text: string) => [...text].reduce((end, character) => `(?:${end}${toSource(character)})?`, '');
const beginningOf = (text: string) =>
  [...text].reduceRight((beginning, character) => `(?:${toSource(character)}${beginning})?`, '');

/** Finds the values that were inserted into a text. The text can be complete, or a part of it with a value. */
function readValues({ english }: Line, said: string, isExact: boolean): (string | undefined)[] | undefined {
  const parts = english.split(PLACEHOLDER);
  const placeholders = english.match(new RegExp(PLACEHOLDER, 'g')) ?? [];
  for (let first = 0; first < placeholders.length; first += 1) {
    for (let last = placeholders.length; last > first; last -= 1) {
      const [start = '', ...others] = parts.slice(first, last + 1);
      const end = others.pop() ?? '';
      const around = isExact ? [toSource(start), toSource(end)] : [endOf(start), beginningOf(end)];
      const source = [around[0], ...others.map(toSource), around[1]].join('(.+?)');
      const values = new RegExp(`^${source}$`, isExact ? 'u' : 'iu').exec(said)?.slice(1);
      const words = values?.reduce((left, value) => left.replace(value, ''), said);
      if (values && /\p{L}{3}/u.test(words ?? '') && (words?.match(/\p{L}/gu)?.length ?? 0) > 4) {
        return placeholders.map((placeholder, index) => {
          const value = values[index - first];
          // Texts with plural forms start with the number.
          return placeholder.includes('|') ? /\d+/.exec(value ?? '')?.[0] : value;
        });
      }
      if (isExact) return undefined;
    }
  }
  return undefined;
}

/** The order of the values may differ. */
function fill({ english, spoken }: Line, values?: readonly (string | undefined)[]): string {
  const names = english.match(new RegExp(PLACEHOLDER, 'g')) ?? [];
  const nameOf = (placeholder: string) => /\w+/.exec(placeholder)?.[0];
  const parts = spoken.split(new RegExp(`(${PLACEHOLDER.source})`));
  return parts
    .map((part, index) => {
      if (index % 2 === 0) return toSource(part);
      const value = values?.[names.findIndex(name => nameOf(name) === nameOf(part))];
      return value === undefined ? '.*?' : `${MARKS}.*?${toSource(value)}.*?${MARKS}`;
    })
    .join('');
}

/** Not those of languages that write without spaces: there, the next sentence follows at once. */
const LETTER = '[\\p{Cased_Letter}\\p{Script=Arabic}\\p{Script=Hangul}]';

let lines: Line[] = [];

/** Whether the text has a translation in the other language. */
export const isEnglish = (text: string): boolean =>
  lines.some(({ english }) => english === text) && !lines.some(({ spoken }) => spoken === text);

const known = new Map<string, string | RegExp>();

function translate(said: string, isExact: boolean): string | RegExp {
  const name = `${isExact} ${said}`;
  const spoken = known.get(name) ?? findSpoken(said, isExact);
  known.set(name, spoken);
  return spoken;
}

function findSpoken(said: string, isExact: boolean): string | RegExp {
  const wanted = said.toLowerCase();
  const found = lines.flatMap(line => {
    const { english } = line;
    const isSame = isExact
      ? english === said
      : english.split(PLACEHOLDER).some(part => part.toLowerCase().includes(wanted));
    if (isSame) return [fill(line)];
    const values = readValues(line, said, isExact);
    return values ? [fill(line, values)] : [];
  });
  // A label for screen readers, made of two parts: "Currency €".
  const [, title = '', value = ''] = /^(.*) (\S+)$/.exec(said) ?? [];
  for (const line of found.length ? [] : lines) {
    if (line.english === title) found.push(`${toSource(line.spoken)}\\s*${toSource(value)}`);
  }
  if (!found.length && !/\d/.test(said)) return said;
  const choice = [...new Set([toSource(said), ...found])].join('|');
  return isExact
    ? new RegExp(`^${MARKS}\\s*(?:${choice})\\s*${MARKS}$`, 'u')
    : new RegExp(`(?<!${LETTER})(?:${choice})(?!${LETTER})`, 'iu');
}

/** "^(Got it|Try again)$" means two texts. For other expressions, the longest sequence of words is translated. */
function translateExpression(expression: RegExp): string | RegExp {
  const { source } = expression;
  const choice = /^\^\(([^()]*)\)\$$/.exec(source)?.[1]?.split('|');
  const words = source.match(/\p{L}+(?:[ ’,]+\p{L}+)+/gu)?.sort((a, b) => b.length - a.length)[0];
  const texts = choice ?? (words ? [words] : []);
  const sources = texts
    .map(text => translate(text, !!choice))
    .flatMap(found => (typeof found === 'string' ? [] : [found.source]));
  return sources.length ? new RegExp([source, ...sources].join('|'), 'iu') : expression;
}

const toSpoken = <Text extends string | RegExp | undefined>(text: Text, isExact = false) =>
  typeof text === 'string'
    ? translate(text, isExact)
    : text instanceof RegExp
      ? translateExpression(text)
      : text;

interface Asked {
  name?: string | RegExp;
  hasText?: string | RegExp;
  exact?: boolean;
}

type Asking = (text: unknown, options?: Asked) => unknown;
const ASKED_BY_TEXT = ['getByText', 'getByLabel', 'getByPlaceholder'] as const;

/** From now on, selectors for the wallet's pages are translated. */
export async function speak(page: Page): Promise<void> {
  if (!language || lines.length) return;
  await loadLanguage(language);
  const spoken = translations[language] ?? {};
  lines = Object.entries(translations.en).flatMap(([key, english]) =>
    toLines(english, spoken[key as keyof typeof spoken] ?? english),
  );
  const askers: (Frame | Locator)[] = [page.mainFrame(), page.locator('body')];
  for (const asker of askers) {
    const methods: Record<string, Asking> = Object.getPrototypeOf(asker);
    for (const name of ASKED_BY_TEXT) {
      const ask = methods[name] as Asking;
      methods[name] = function (text, options) {
        return ask.call(this, toSpoken(text as string | RegExp, options?.exact), options);
      };
    }
    const askRole = methods.getByRole as Asking;
    methods.getByRole = function (role, options) {
      return askRole.call(this, role, { ...options, name: toSpoken(options?.name, options?.exact) });
    };
    const { filter } = methods;
    if (!filter) continue;
    methods.filter = function (options) {
      const asked = options as Asked;
      return filter.call(this, { ...asked, hasText: toSpoken(asked.hasText) });
    };
  }
}
