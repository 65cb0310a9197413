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

/** Chats copy the whole message, and an exchange finds its customer only by the memo itself. */
export const removeLabel = (pasted: string): string => pasted.replace(LABEL, '');
