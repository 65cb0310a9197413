import { arabicCharacterToNumberString } from '@/utils/amounts';

/** White space and invisible characters, which often come with copied text. Exchanges need an exact match. */
const UNSEEN = '[\\s\\u00ad\\u034f\\u061c\\u180e\\u200b-\\u200f\\u202a-\\u202e\\u2060-\\u206f]+';
const UNSEEN_ENDS = new RegExp(`^${UNSEEN}|${UNSEEN}$`, 'g');

/** A number gets plain digits, whatever the keyboard has written. */
export function trimMemo(memo: string): string {
  const seen = memo.replace(UNSEEN_ENDS, '');
  return /^\p{Nd}+$/u.test(seen) ? arabicCharacterToNumberString(seen) : seen;
}
