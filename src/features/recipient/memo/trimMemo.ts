import { findChain } from '@/chains/chains';
import type { CoinType } from '@/coins/coinType.table';
import { arabicCharacterToNumberString } from '@/utils/amounts';

/** White space and invisible characters, which often come with copied text. Exchanges need an exact match. */
const UNSEEN = '[\\s\\u00ad\\u034f\\u061c\\u180e\\u200b-\\u200f\\u202a-\\u202e\\u2060-\\u206f]';
const UNSEEN_ENDS = new RegExp(`^${UNSEEN}+|${UNSEEN}+$`, 'g');

/** What exchanges, chats and this app call it. On TON, it's a comment. */
const NAME =
  '(?:(?:destination |رمز )?(?:m[eé]mo|tag)(?: id)?|comment|etiket|мемо|тег|комментарий|メモ|タグ|메모|태그|备注|标签|備註|標籤)';
/** "Memo:", "Memo / Destination Tag：", "备注（Memo）：". Without a colon, only before a long number: "Tag 15" may be a note. */
const LABEL = new RegExp(
  `^${UNSEEN}*${NAME}(?:\\s*[/(（][^:：\\p{Nd}]*|\\s*)` +
    `(?:[:：](?=.*\\p{Nd})${UNSEEN}*|(?<=${NAME}|[)）])\\s+(?=\\p{Nd}{3,}${UNSEEN}*$))`,
  'isu',
);

/** A number gets plain digits, whatever the keyboard has written. */
export function trimMemo(memo: string): string {
  const seen = memo.replace(UNSEEN_ENDS, '');
  return /^\p{Nd}+$/u.test(seen) ? arabicCharacterToNumberString(seen) : seen;
}

/** A word that is long enough for an address. What is a part of a link, or of an order to swap, can be the memo itself. */
const WORD = /(?<![\w+/-])[\w+/-]{26,120}(?![\w+/:?&=-])/g;

/** A number or another code in a line of its own. */
const CODE = /^(?=.*\d)[\w-]{3,}$/;

/** "TON memo:" and "Your memo:" are labels only beside an address: "price tag: 20" is a note. */
const BEFORE_NAME = new RegExp(`^[\\p{L} ]{1,30} (?=${NAME}(?:[\\s/(（:：]|$))`, 'iu');

/** "Memo: ABCDEF". Without an address beside it, it may be a note, too. */
const LETTERS = new RegExp(`^${NAME}(?:\\s*[/(（][^:：]*)?\\s*[:：]\\s*(?=\\S)`, 'iu');

const cutLabel = (text: string) => text.replace(LABEL, '');

/** The memo that was copied with its address: what has a label, stands below one, or is the only other code. */
function findBesideAddress(coinType: CoinType, pasted: string): string | undefined {
  const address = pasted.match(WORD)?.find(word => findChain(coinType)?.isAddress(word));
  if (!address) return undefined;
  const [before = '', ...behind] = pasted.split(address);
  // Some fields make a blank of a line break. Then "Address:" stands behind the memo.
  const lines = [before.replace(/(?<!\S)[^\p{Nd}\n]{0,99}$/u, ''), ...behind]
    .flatMap(part => part.split('\n'))
    .map(line => line.replace(/^[\s,;]+|[\s,;]+$/g, '').replace(/^[(（](.*)[)）]$/, '$1'))
    .map(line => trimMemo(line).replace(BEFORE_NAME, ''))
    .filter(Boolean);
  for (const [at, line] of lines.entries()) {
    const below = lines[at + 1];
    if (cutLabel(line) !== line) return cutLabel(line);
    if (below && cutLabel(`${line.replace(/[:：]$/, '')}:${below}`) === below) return below;
  }
  const [code, ...others] = lines.filter(line => CODE.test(line));
  if (others.length) return undefined;
  return code ?? lines.find(line => LETTERS.test(line))?.replace(LETTERS, '');
}

/** Chats copy the whole message, and an exchange finds its customer only by the memo itself. */
export const removeLabel = (coinType: CoinType, pasted: string): string =>
  findBesideAddress(coinType, pasted) ?? cutLabel(pasted);
