/**
 * The door for what comes from outside: answers of services and nodes, messages of pages, stored copies of either. A
 * schema reads it where it comes in, and the type that the application works with is the schema's: `Read<typeof …>`.
 *
 * Here are the words that schemas share; `import * as v from 'valibot'` gives the rest. What they read they also leave
 * as it is when they read it again, so that a copy that was stored passes the same door.
 */
import * as v from 'valibot';
import { readForeignAmount, readForeignNumber } from './amounts';
import { foreignMessage, foreignText } from './foreignText';

type Schema = v.GenericSchema;

export type Read<S extends Schema> = v.InferOutput<S>;

/** The response has another shape than expected. Callers treat it like no response. */
class UnreadableAnswerError extends Error {
  override readonly name = 'UnreadableAnswerError';
}

/** Where a schema stumbled first, without the value: it may be private. */
function describe([issue]: [v.BaseIssue<unknown>, ...v.BaseIssue<unknown>[]]): string {
  return `${v.getDotPath(issue) ?? 'it'}: ${issue.expected ?? 'another value'} expected, not ${typeof issue.input}`;
}

/** Throws when the answer as a whole can't be read. `name` tells whose it is. */
export function readAnswer<S extends Schema>(schema: S, answer: unknown, name: string): Read<S> {
  const result = v.safeParse(schema, answer);
  if (result.success) return result.output;
  throw new UnreadableAnswerError(`${name} can't be read: ${describe(result.issues)}`);
}

/** A list whose entries stand for themselves: one that can't be read is left out and logged, and loses no other. */
export const listOf = <S extends Schema>(name: string, entry: S) =>
  v.pipe(
    v.array(v.unknown()),
    v.transform(entries => {
      const results = entries.map(one => v.safeParse(entry, one));
      const failed = results.filter(result => !result.success);
      if (failed[0]) {
        const why = describe(failed[0].issues);
        console.warn(`${name}: ${failed.length} of ${entries.length} entries can't be read; ${why}`);
      }
      return results.filter(result => result.success).map(({ output }) => output as Read<S>);
    }),
  );

/** A list whose places count, one for each thing that was asked: null, or an entry that can't be read, keeps its place. */
export const placesOf = <S extends Schema>(entry: S) => v.array(v.fallback(v.nullable(entry), null));

/** The same for records by key, such as prices by coin type. */
export const recordOf = <S extends Schema>(name: string, entry: S) => {
  const entries = listOf(name, v.tuple([v.string(), entry]));
  return v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform(
      record => Object.fromEntries(v.parse(entries, Object.entries(record))) as Record<string, Read<S>>,
    ),
  );
};

/** An object whose fields others name in their own way: `rename` gives them our names, then the schema reads them. */
export const renamed = <S extends Schema>(rename: (answer: Record<string, unknown>) => unknown, schema: S) =>
  v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform(rename),
    schema as unknown as v.GenericSchema<unknown, Read<S>>,
  );

/** What a reader can do without: null, or something that can't be read, is the same as nothing. */
export const maybe = <S extends Schema>(schema: S) => v.optional(v.fallback(schema, undefined as Read<S>));

/** What may be missing, but never wrong: where money depends on it. */
export const orNothing = <S extends Schema>(schema: S) =>
  v.pipe(
    v.nullish(schema),
    v.transform(value => value ?? undefined),
  );

/** Services write IDs, versions and figures as texts or as numbers, and change their minds. */
export const id = v.pipe(
  v.union([v.string(), v.number()]),
  v.transform(String),
  v.nonEmpty(),
  v.maxLength(500),
);

/** The hash of a transaction. Capitals mean nothing in it, and some write them. */
export const hexId = v.pipe(id, v.toLowerCase());

/** What a stranger calls something: one line, cut, its hidden marks shown. */
export const name = v.pipe(
  v.string(),
  v.transform(text => foreignText(text)),
  v.nonEmpty(),
);

/** A stranger's text of several lines, at most so many characters. */
export const message = (maxLength = 10_000) =>
  v.pipe(
    v.string(),
    v.transform(text => foreignMessage(text.length > maxLength ? `${text.slice(0, maxLength - 1)}…` : text)),
  );

const number = (read: typeof readForeignNumber, expected: string) =>
  v.pipe(
    v.union([v.string(), v.number(), v.bigint()]),
    v.rawTransform<string | number | bigint, string>(({ dataset, addIssue, NEVER }) => {
      const text = read(dataset.value);
      if (text !== undefined) return text;
      addIssue({ expected });
      return NEVER;
    }),
  );

/** A plain decimal text, of at most 78 digits. */
export const decimal = number(readForeignNumber, 'a decimal');

/** The same for what can't be less than nothing: balances, prices, rates, fees. */
export const amount = number(readForeignAmount, 'an amount');

/** A finite number, for places and points in time: never for money. */
export const figure = v.pipe(decimal, v.transform(Number));

/** Which coin or token: the registry knows whether there is one. */
export const coinType = v.pipe(v.string(), v.nonEmpty(), v.maxLength(300));

/** The workbench serves its own pages without a certificate. */
const WEB = /^(https:\/\/[^/]|http:\/\/(([\w-]+\.)*localhost|127\.0\.0\.1)[:/])/i;
const PICTURE = /^data:image\//i;

/** An address of the web that a person may be led to. */
export const webLink = v.pipe(
  v.string(),
  v.maxLength(4000),
  v.check(text => WEB.test(text), 'an https: link'),
);

/** Where a picture comes from, or the picture itself. */
export const picture = v.pipe(
  v.string(),
  v.maxLength(200_000),
  v.check(text => WEB.test(text) || PICTURE.test(text), 'a picture'),
);
