import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isRippleTag } from './chain';
import type { XrplMemo } from './xrplRawData';

export class XrpInvalidMemoError extends Error {
  override readonly name = 'XrpInvalidMemoError';
}

export class XrpInvalidDestinationTagError extends Error {
  override readonly name = 'XrpInvalidDestinationTagError';
}

export const isHexBytes = (text: string): boolean => /^([\da-f]{2})*$/i.test(text);

/** The error describes the memo's format, but never quotes it: it may hold anything. */
export function assertHexMemos(memos: XrplMemo[] | undefined, caller: string): void {
  for (const { memoData, memoType, memoFormat } of memos ?? []) {
    for (const field of [memoData, memoType, memoFormat] as unknown[]) {
      if (field === undefined || (typeof field === 'string' && isHexBytes(field))) continue;
      const shape = typeof field === 'string' ? `string, length=${field.length}` : typeof field;
      throw new XrpInvalidMemoError(`${caller} >>> memo field is not hex bytes (type=${shape})`);
    }
  }
}

export function toDestinationTag(tag: string | number | undefined, caller: string): number | undefined {
  const text = String(tag ?? '');
  if (!text) return undefined;
  if (isRippleTag(text)) return Number(text);
  throw new XrpInvalidDestinationTagError(`${caller} >>> invalid destination tag (length=${text.length})`);
}

const KEYCAP = /[\0-\x7f]\ufe0f\u20e3/g;
const UNSEEN =
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  // biome-ignore lint/suspicious/noMisleadingCharacterClass: each is looked for alone
  /[\0-\x08\v\f\x0e-\x1f\x7f-\x9f\xad\u034f\u061c\u115f\u1160\u17b4\u17b5\u180b-\u180f\u200b-\u200f\u2028-\u202e\u2060-\u206f\u3164\ufe00-\ufe0d\ufeff\uffa0\ufff0-\ufffb\u{1bca0}-\u{1bca3}\u{1d173}-\u{1d17a}\u{e0000}-\u{e0fff}]/u;

const RESTYLED = /[\0-\x7f][\ufe0e\ufe0f]/;

/** Whether a text has no control or invisible characters. */
export const isReadableText = (text: string): boolean =>
  !UNSEEN.test(text) && !RESTYLED.test(text.replace(KEYCAP, '')) && !!text.trim();

/** Decodes a memo field to text if possible, else returns it unchanged. Never throws. */
export function toDisplayMemoField(field: unknown): string {
  if (typeof field !== 'string') {
    try {
      return JSON.stringify(field) ?? String(field);
    } catch {
      return String(field);
    }
  }
  if (!isHexBytes(field)) return field;
  const text = new TextDecoder('utf-8', { ignoreBOM: true }).decode(hexToBytes(field));
  return bytesToHex(utf8ToBytes(text)) === field.toLowerCase() && isReadableText(text) ? text : field;
}
