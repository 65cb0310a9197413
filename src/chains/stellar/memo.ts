import { utf8ToBytes } from '@noble/hashes/utils.js';

export enum MemoType {
  None = 'none',
  Text = 'text',
  ID = 'id',
  Hash = 'hash',
  Return = 'return',
}

const MAX_TEXT_BYTES = 28;

export const isMemoText = (memo: string): boolean =>
  memo !== '' && utf8ToBytes(memo).length <= MAX_TEXT_BYTES;

/** An ID is a whole number of 64 bits. */
const isMemoID = (memo: string): boolean => /^\d+$/.test(memo) && BigInt(memo) < 2n ** 64n;

export const isStellarMemo = (memo: string): boolean => memo === '' || isMemoID(memo) || isMemoText(memo);

/** Text, also for memos that are all digits. */
export function getMemoType(memo?: string): MemoType {
  if (!memo) return MemoType.None;
  if (isMemoText(memo)) return MemoType.Text;
  throw new Error('Not support hash or return type.');
}
