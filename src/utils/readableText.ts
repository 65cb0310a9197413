const KEYCAP = /[\0-\x7f]\ufe0f\u20e3/g;
const UNSEEN =
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  // biome-ignore lint/suspicious/noMisleadingCharacterClass: each is looked for alone
  /[\0-\x08\v\f\x0e-\x1f\x7f-\x9f\xad\u034f\u061c\u115f\u1160\u17b4\u17b5\u180b-\u180f\u200b-\u200f\u2028-\u202e\u2060-\u206f\u3164\ufe00-\ufe0d\ufeff\uffa0\ufff0-\ufffb\u{1bca0}-\u{1bca3}\u{1d173}-\u{1d17a}\u{e0000}-\u{e0fff}]/u;

const RESTYLED = /[\0-\x7f][\ufe0e\ufe0f]/;

/** Whether a text has no control or invisible characters. */
export const isReadableText = (text: string): boolean =>
  !UNSEEN.test(text) && !RESTYLED.test(text.replace(KEYCAP, '')) && !!text.trim();
