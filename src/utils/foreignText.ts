/** Control and format characters, fillers without a shape, and halves of characters. */
const UNSEEN =
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  // biome-ignore lint/suspicious/noMisleadingCharacterClass: each is looked for alone
  /[\u034f\u0000-\u001f\u007f-\u009f\u00ad\u061c\u115f\u1160\u17b4\u17b5\u180b-\u180f\u200b-\u200f\u2028-\u202e\u2060-\u206f\u2800\u3164\ufe00-\ufe0f\ufeff\uffa0\ufff0-\ufffb\ud800-\udfff\u{1d173}-\u{1d17a}\u{e0000}-\u{e0fff}]/gu;

/** Persian, the scripts of India and emojis are written with joiners; between other letters they only hide. */
const JOINERS = '\u200c\u200d\ufe0f';
const JOINED = /[\u0600-\u109f\u2190-\u2bff\u{1f000}-\u{1faff}]\ufe0f?$/u;

const showUnseen = (text: string): string =>
  text.replace(UNSEEN, (mark: string, at: number) =>
    JOINERS.includes(mark) && JOINED.test(text.slice(Math.max(0, at - 3), at))
      ? mark
      : `[U+${(mark.codePointAt(0) ?? 0).toString(16).toUpperCase().padStart(4, '0')}]`,
  );

/**
 * What a stranger calls something (an application, a token, a network, a host), for one line. It can't change what
 * stands around it: marks that are invisible or turn the reading direction show as their codes, "[U+202E]".
 */
export function foreignText(text: string, maxLength = 80): string {
  // Nobody reads more, and a name of a megabyte would hold up the screen.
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

/**
 * A stranger's message of several lines, whole: what is signed has to be read to its end. Empty lines and wide gaps,
 * which push the rest out of sight, are folded.
 */
export const foreignMessage = (text: string): string =>
  text
    .replace(/\r\n?|[\u2028\u2029\v\f\u0085]/g, '\n')
    .split('\n')
    .map(line =>
      showUnseen(
        line
          .replace(/\t/g, '  ')
          .replace(/\s{8,}/g, '        ')
          .trimEnd(),
      ),
    )
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
