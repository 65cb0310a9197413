/** What somebody looks for, word by word. */
export const readWords = (text: string): string[] => text.toLowerCase().split(/\s+/).filter(Boolean);

/** Of a list that is searched with every letter: its items with all that can be found of them, in small letters. */
export const toSearched = <T>(list: readonly T[], textsOf: (item: T) => readonly string[]) =>
  list.map(item => ({ item, text: textsOf(item).join('\n').toLowerCase() }));

/** Those that hold every word, in any order: "usdt tron". What begins with the first word comes first. */
export function findWords<T>(searched: readonly { item: T; text: string }[], words: readonly string[]): T[] {
  const first = words[0] ?? '';
  const found = searched.filter(({ text }) => words.every(word => text.includes(word)));
  const isNear = ({ text }: { text: string }) => `\n${text}`.includes(`\n${first}`);
  return [...found.filter(isNear), ...found.filter(entry => !isNear(entry))].map(({ item }) => item);
}
