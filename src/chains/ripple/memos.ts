import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isReadableText } from '@/utils/readableText';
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

/** Contracts on other networks may take 32 bytes that are no text for an order of the payer. */
export const isOrderMemo = ({ memoData = '' }: XrplMemo): boolean =>
  memoData.length === 64 && toDisplayMemoField(memoData) === memoData;
