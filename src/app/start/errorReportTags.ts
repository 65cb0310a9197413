import type { Breadcrumb, ErrorEvent, Scope } from '@sentry/browser';
import { CoinMap } from '@/coins/coins.table';
import { getTokenTypePrefix } from '@/coins/coinType';
import { CUSTOM_EVM_COIN_TYPE_PREFIX } from '@/coins/coinType.table';
import { deviceFacts } from '@/platform/device';
import { maskUrls, maskUrlsDeep } from '@/utils/maskUrl';

/** Tags that all error reports have. */
export function setSentryEventCommonTags(scope: Scope): void {
  const { appVersion, buildNumber, platform } = deviceFacts;
  scope.setTags({ appVersion, buildNumber, platform });
}

/** Leaves out debug messages, of which there are too many. */
export function dropConsoleDebugBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  return breadcrumb.category === 'console' && breadcrumb.level === 'debug' ? null : breadcrumb;
}

/**
 * Leaves out presses, because their labels may be words of a recovery phrase. Also masks URLs of nodes, which may
 * contain an API key.
 */
export function dropSecretsOfBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  if (breadcrumb.category?.startsWith('ui.')) return null;
  return maskUrlsDeep(breadcrumb);
}

/** Logged texts stand in `message`, and a second time in `data.arguments`. Objects only stand there. */
export function dropTwiceLogged(breadcrumb: Breadcrumb): Breadcrumb {
  const { arguments: logged, ...data } = breadcrumb.data ?? {};
  const isTwice = Array.isArray(logged) && logged.every(value => typeof value === 'string');
  return isTwice ? { ...breadcrumb, data } : breadcrumb;
}

/** Addresses, hashes, keys and signed bytes are at least that long. */
const LONG_WORDS = /[A-Za-z\d]{28,}/g;

const shareOf = (letters: RegExp, word: string): number => (word.match(letters)?.length ?? 0) / word.length;

/** A function's name has at most one number, and a capital only where a word begins. */
const isName = (word: string): boolean =>
  /^[a-z]+(\d+[a-z]*)?$/i.test(word) && shareOf(/[A-Z]/g, word) <= 1 / 4;

const isBase64 = (word: string): boolean =>
  /[a-z]/.test(word) && /[A-Z]/.test(word) && shareOf(/[A-Z\d]/g, word) > 1 / 4;

const mask = () => '***';
const show = (text: string) => text;

/** The beginnings of tokens' coin types, such as "C2:". */
const TOKENS = [
  ...Object.keys(CoinMap)
    .map(getTokenTypePrefix)
    .filter(prefix => prefix.endsWith(':')),
  CUSTOM_EVM_COIN_TYPE_PREFIX,
];

/** What tells whose money a text is about, and what only looks like that. The first row that fits decides. */
const ROWS: readonly [pattern: RegExp, toShown: (found: string) => string][] = [
  // Which token has failed.
  [
    /(?<![\w:])(?:[A-Z\d_]{2,}|CustomEvm=\d+):(?![\d.]+(?!\w))[\w.:-]+/,
    found =>
      TOKENS.some(prefix => found.startsWith(prefix)) ? found : found.replace(/:.*/, rest => maskMoney(rest)),
  ],
  [/tokenId\W{1,6}[\w.:/-]+|[cC]hain_?[iI]d\W{1,6}\d+/, show],
  // UUIDs, and the IDs by which the backend finds a request.
  [/(?<!\w)(?:[\da-fA-F]{8}(?:-[\da-fA-F]{4}){3}-[\da-fA-F]{12}|[\da-f]{32})(?!\w)/, show],
  // Amounts without decimals, if a word says what they are.
  [
    /(?:[aA]mount|[bB]alance|[vV]alue\\?")\w*\W{1,6}[1-9]\d*(?![\d.A-Z])/,
    found => found.replace(/\d+$/, mask),
  ],
  // Versions, dates, places in a stack, and times in milliseconds.
  [/(?<![\w.])\d+(?:[.:-]\d+){2,}|:\d+:\d+|(?<![\w.])(?:1[7-9]|2\d)\d{11}(?![\w.])/, show],
  // Addresses, hashes, keys and signed bytes. TON's addresses are Base64, too.
  [
    /[A-Za-z\d+/]{40,}=*(?![\w-])|[\w-]{40,}|[A-Za-z\d]{28,}/,
    found =>
      !isName(found) && isBase64(found)
        ? '***'
        : found.replace(LONG_WORDS, word => (isName(word) ? word : '***')),
  ],
  // Zero is nobody's.
  [/(?<![\w.])\d+\.\d+/, found => (Number(found) ? '***' : found)],
  // Amounts in a coin's smallest unit.
  [/(?<!\w)(?:0x[\da-f]{10,}|\d{7,})/, mask],
];
const ANY_ROW = new RegExp(ROWS.map(([pattern]) => `(${pattern.source})`).join('|'), 'g');

/** Masks addresses, hashes and exact amounts, and the keys in URLs. */
function maskMoney(text: string): string {
  return maskUrls(text).replace(ANY_ROW, (found: string, ...parts: unknown[]) => {
    const [, toShown = mask] = ROWS[parts.findIndex(part => part !== undefined)] ?? [];
    return toShown(found);
  });
}

/** A value's name may tell that it is an amount. */
function maskNamed(value: unknown, name: string): unknown {
  if (Array.isArray(value)) return value.map(item => maskNamed(item, name));
  if (typeof value === 'object' && value) return maskDeep(value);
  if (typeof value !== 'string' && typeof value !== 'number') return value;
  const before = `${name}": `;
  const masked = maskMoney(before + value).slice(maskMoney(before).length);
  return masked === String(value) ? value : masked;
}

const maskDeep = <T extends object>(values: T): T =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [maskMoney(name), maskNamed(value, name)]),
  ) as T;

const maskLine = (line: Breadcrumb): Breadcrumb => ({
  ...line,
  ...(line.message && { message: maskMoney(line.message) }),
  ...(line.data && { data: maskDeep(line.data) }),
});

/**
 * Masks the texts and extra data of a report, with its log lines. The stack only contains the application's own files. Reports
 * of successes have no log lines.
 */
export function maskReport(event: ErrorEvent): ErrorEvent {
  const { message, exception, breadcrumbs, extra, tags, contexts, level } = event;
  return {
    ...event,
    message: message && maskMoney(message),
    extra: extra && maskDeep(extra),
    // Only these find the transaction that a report is about.
    tags: tags && { ...maskDeep(tags), tx_id: tags.tx_id },
    contexts: maskUrlsDeep(contexts),
    breadcrumbs: level === 'info' ? undefined : breadcrumbs?.map(maskLine),
    ...(exception && {
      exception: {
        ...exception,
        values: exception.values?.map(error => ({ ...error, value: error.value && maskMoney(error.value) })),
      },
    }),
  };
}
