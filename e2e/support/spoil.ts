/**
 * Makes a response invalid, like a faulty service: changes one field in each entry. The field and the kind of error
 * depend on the round.
 */

const WRONG: [string, (value: unknown) => unknown][] = [
  ['null', () => null],
  ['left out', () => undefined],
  ['a number', () => 90],
  ['a list', value => [value]],
  ['a text', () => 'nonsense'],
  ['an object', () => ({ nonsense: 1 })],
];

type Json = Record<string, unknown>;
const isObject = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** The paths of a record's own fields, without those of entries in its lists. */
function pathsOf(record: Json, before: string[] = []): string[][] {
  return Object.entries(record).flatMap(([name, value]) => {
    const path = [...before, name];
    return isObject(value) && !Array.isArray(value) ? [path, ...pathsOf(value, path)] : [path];
  });
}

/** Returns a description of the changes, one per line. */
export function spoil(answer: unknown, round: number, place: string, told: string[]): void {
  if (Array.isArray(answer)) {
    answer.forEach((entry, index) => {
      spoil(entry, round + index, `${place}[${index}]`, told);
    });
    // Also removes one entry.
    if (answer.length > 1 && round % WRONG.length === 0) answer[0] = null;
    return;
  }
  if (!isObject(answer)) return;
  for (const [name, value] of Object.entries(answer)) {
    if (Array.isArray(value)) spoil(value, round, `${place}.${name}`, told);
    else if (isObject(value) && Object.values(value).some(Array.isArray))
      spoil(value, round, `${place}.${name}`, told);
  }
  const paths = pathsOf(answer);
  const path = paths[round % paths.length];
  const [how, lie] = WRONG[Math.floor(round / paths.length) % WRONG.length] ?? [];
  const field = path?.at(-1);
  if (!path || !field || !lie) return;
  const owner = path.slice(0, -1).reduce<unknown>((part, name) => (part as Json)?.[name], answer) as Json;
  owner[field] = lie(owner[field]);
  told.push(`${place}.${path.join('.')}: ${how}`);
}
