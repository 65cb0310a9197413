/** Control and format characters, invisible fillers, and unpaired surrogates. */
const UNSEEN =
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  // biome-ignore lint/suspicious/noMisleadingCharacterClass: each is looked for alone
  /[\u034f\u0000-\u001f\u007f-\u009f\u00ad\u061c\u115f\u1160\u17b4\u17b5\u180b-\u180f\u200b-\u200f\u2028-\u202e\u2060-\u206f\u2800\u3164\ufe00-\ufe0f\ufeff\uffa0\ufff0-\ufffb\ud800-\udfff\u{1d173}-\u{1d17a}\u{e0000}-\u{e0fff}]/gu;

/** Persian, Indic scripts and emojis need joiners. Between other characters, they are only used to hide something. */
const JOINERS = '\u200c\u200d\ufe0f';
const JOINED = /[\u0600-\u109f\u2190-\u2bff\u{1f000}-\u{1faff}]\ufe0f?$/u;

/** Everything that Unicode calls the end of a line (UAX #14). */
const LINE_END = /\r\n?|[\n\v\f\u0085\u2028\u2029]/g;

export const isOneLine = (text: string): boolean => text.search(LINE_END) < 0;

/** For texts that are copied. */
export const withoutUnseen = (text: string): string => text.replace(UNSEEN, '').trim();

const showUnseen = (text: string): string =>
  text.replace(UNSEEN, (mark: string, at: number) =>
    JOINERS.includes(mark) && JOINED.test(text.slice(Math.max(0, at - 3), at))
      ? mark
      : `[U+${(mark.codePointAt(0) ?? 0).toString(16).toUpperCase().padStart(4, '0')}]`,
  );

/**
 * A name from an untrusted source (an app, token, network or host), as a single line. Characters that are invisible or
 * change the text direction are shown as codes, such as "[U+202E]", so that the name can't change the text around it.
 */
export function foreignText(text: string, maxLength = 80): string {
  // Shortened first, because a name of a megabyte would freeze the screen.
  const characters = [
    ...showUnseen(
      text
        .slice(0, 4 * maxLength)
        .replace(/\s+/g, ' ')
        .trim(),
    ),
  ];
  return characters.length > maxLength
    ? `${characters.slice(0, maxLength - 1).join('')}…`
    : characters.join('');
}

/** What a contract or node gives as a reason. It stands in quotation marks, which it can't end itself. */
export const foreignReason = (text: string): string =>
  foreignText(text, 160).replace(/["\u201c-\u201f«»\u300c-\u300f\u301d-\u301f\uff02]/g, "'");

/**
 * Never shortened, because users must be able to read everything that they sign. Empty lines and wide gaps are reduced,
 * because they could push text out of sight.
 */
const showLines = (text: string): string =>
  text
    .split('\n')
    .map(line =>
      showUnseen(
        line
          .replace(/\t/g, '  ')
          .replace(/(\S)\s{8,}/g, '$1        ')
          // Typed data are indented, and each level has to be seen.
          .replace(/^\s{24,}/, ' '.repeat(24))
          .trimEnd(),
      ),
    )
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();

/**
 * Typed data as JSON. The only lines are those of the JSON: a value with its own could show fields that aren't signed. Nor
 * can it indent what wraps, which takes blanks that no line ends at.
 */
export const foreignJson = (text: string): string => showLines(text.replace(/\p{Zs}/gu, ' '));

/** A message from an untrusted source, with all of its lines. */
export const foreignMessage = (text: string): string => showLines(text.replace(LINE_END, '\n'));
