/**
 * Walks a road in another language: with LANGUAGE=ar, the phone is an Arabic one, and what a road asks for by its English
 * text is found by what the wallet says in its place. English stays good too: pages of others speak it.
 */
import type { Frame, Locator, Page } from 'playwright-core';
import { languages, loadLanguage, translations } from '@/ui/i18n/translations';

const { LANGUAGE = '' } = process.env;

/** The language of the phones; absent when it is English. */
export const language = Object.hasOwn(languages, LANGUAGE) ? LANGUAGE : undefined;

/** Browsers name Chinese by country. */
const LOCALES: Readonly<Record<string, string>> = { 'zh-Hans': 'zh-CN', 'zh-Hant': 'zh-TW' };
export const locale = language && (LOCALES[language] ?? language);

/** One line that the wallet says, in English and in the language. */
interface Line {
  english: string;
  spoken: string;
}

const PLACEHOLDER = /%\{\w+(?:\|[^}]*)?\}/;

/** What stands on the screen of a text with marks. */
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

/** Direction marks stand around values, and Thai has marks where a line may end. */
const MARKS = '[\\u200b\\u200e\\u200f\\u2060\\u2066-\\u2069]*';

const toSource = (text: string) =>
  text
    .replace(/[$()*+./?[\\\]^{|}]/g, '\\$&')
    // A selector ends at them.
    .replace(/["'`>]/g, quote => `\\x${quote.charCodeAt(0).toString(16)}`)
    // Numbers are written otherwise.
    .replace(/(?<=\d)(?:\\\.|,)(?=\d)/g, '[.,\\s]')
    .replace(/[\s\u200b\u200e\u200f\u2060\u2066-\u2069]+/g, `${MARKS}\\s*${MARKS}`);

/** The end of a text, however long, or its beginning. */
const endOf = (text: string) => [...text].reduce((end, character) => `(?:${end}${toSource(character)})?`, '');
const beginningOf = (text: string) =>
  [...text].reduceRight((beginning, character) => `(?:${toSource(character)}${beginning})?`, '');

/** The values that a text was said with, when it was: wholly, or a piece of it that has a value in it. */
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
          // Counted words have their number in front.
          return placeholder.includes('|') ? /\d+/.exec(value ?? '')?.[0] : value;
        });
      }
      if (isExact) return undefined;
    }
  }
  return undefined;
}

/** A value may stand elsewhere in the sentence. */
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

let lines: Line[] = [];

/** Whether the wallet says it otherwise in the language. */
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
  // A name that screen readers put together: "Currency €".
  const [, title = '', value = ''] = /^(.*) (\S+)$/.exec(said) ?? [];
  for (const line of found.length ? [] : lines) {
    if (line.english === title) found.push(`${toSource(line.spoken)}\\s*${toSource(value)}`);
  }
  if (!found.length && !/\d/.test(said)) return said;
  const choice = [...new Set([toSource(said), ...found])].join('|');
  return isExact
    ? new RegExp(`^${MARKS}\\s*(?:${choice})\\s*${MARKS}$`, 'u')
    : new RegExp(`(?<![\\p{L}\\p{M}])(?:${choice})(?![\\p{L}\\p{M}])`, 'iu');
}

/** "^(Got it|Try again)$" is two texts; of other expressions, the longest run of words is looked up. */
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

/** Has everything that is looked for on the wallet's pages looked for in the language, from now on. */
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
