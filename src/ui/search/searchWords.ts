export const readWords = (text: string): string[] => text.toLowerCase().split(/\s+/).filter(Boolean);

/** Prepares a list that is searched at every letter: each item with all its texts in lower case. */
export const toSearched = <T>(list: readonly T[], textsOf: (item: T) => readonly string[]) =>
  list.map(item => ({ item, text: textsOf(item).join('\n').toLowerCase() }));

/** Finds items with all words in any order: "usdt tron". Those that start with the first come first. */
export function findWords<T>(searched: readonly { item: T; text: string }[], words: readonly string[]): T[] {
  const first = words[0] ?? '';
  const found = searched.filter(({ text }) => words.every(word => text.includes(word)));
  const isNear = ({ text }: { text: string }) => `\n${text}`.includes(`\n${first}`);
  return [...found.filter(isNear), ...found.filter(entry => !isNear(entry))].map(({ item }) => item);
}
