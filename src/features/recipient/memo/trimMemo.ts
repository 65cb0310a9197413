/** White space and invisible characters, which often come with copied text. Exchanges need an exact match. */
const UNSEEN = '[\\s\\u00ad\\u034f\\u061c\\u180e\\u200b-\\u200f\\u202a-\\u202e\\u2060-\\u206f]+';
const UNSEEN_ENDS = new RegExp(`^${UNSEEN}|${UNSEEN}$`, 'g');

export const trimMemo = (memo: string): string => memo.replace(UNSEEN_ENDS, '');
