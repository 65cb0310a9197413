/**
 * Validates untrusted data: responses of services and nodes, messages of web pages, and stored copies of them. Each is
 * read by a schema when it arrives, and its type is derived from that schema: `Read<typeof …>`. This file has the
 * schemas that others share; everything else comes from `import * as v from 'valibot'`. Reading a result again doesn't
 * change it, so stored copies can use the same schema.
 */
import * as v from 'valibot';
import { readForeignAmount, readForeignNumber } from './amounts';
import { foreignMessage, foreignText } from './foreignText';

type Schema = v.GenericSchema;

export type Read<S extends Schema> = v.InferOutput<S>;

/** The response doesn't match its schema. Callers treat it like a missing one. */
export class UnreadableAnswerError extends Error {
  override readonly name = 'UnreadableAnswerError';
}

/** Where the schema failed first. Without the value, because it may be private. */
function describe([issue]: [v.BaseIssue<unknown>, ...v.BaseIssue<unknown>[]]): string {
  return `${v.getDotPath(issue) ?? 'it'}: ${issue.expected ?? 'another value'} expected, not ${typeof issue.input}`;
}

/** Throws if the data don't match the schema. `name` says where they came from. */
export function readAnswer<S extends Schema>(schema: S, answer: unknown, name: string): Read<S> {
  const result = v.safeParse(schema, answer);
  if (result.success) return result.output;
  throw new UnreadableAnswerError(`${name} can't be read: ${describe(result.issues)}`);
}

/** A list that leaves out unreadable entries and logs their number. */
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

/** Like `listOf`, but not a single readable entry isn't an empty list. For lists of what people own or have paid. */
export const filledListOf = <S extends Schema>(name: string, entry: S) =>
  v.pipe(
    v.array(v.unknown()),
    v.check(
      entries => !entries.length || entries.some(one => v.safeParse(entry, one).success),
      `readable ${name}`,
    ),
    listOf(name, entry),
  );

/** A list with one entry for each requested thing. Unreadable entries become null, so that the positions stay. */
export const placesOf = <S extends Schema>(entry: S) => v.array(v.fallback(v.nullable(entry), null));

/** Like `listOf`, for values by key, such as prices by coin type. */
export const recordOf = <S extends Schema>(name: string, entry: S) => {
  const entries = listOf(name, v.tuple([v.string(), entry]));
  return v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform(
      record => Object.fromEntries(v.parse(entries, Object.entries(record))) as Record<string, Read<S>>,
    ),
  );
};

/** Renames the fields of an object before the schema reads it. */
export const renamed = <S extends Schema>(rename: (answer: Record<string, unknown>) => unknown, schema: S) =>
  v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform(rename),
    schema as unknown as v.GenericSchema<unknown, Read<S>>,
  );

/** An optional value. If it's null or unreadable, it is undefined. */
export const maybe = <S extends Schema>(schema: S) => v.optional(v.fallback(schema, undefined as Read<S>));

/** An optional value that must be readable if it's there. For values that money depends on. */
export const orNothing = <S extends Schema>(schema: S) =>
  v.pipe(
    v.nullish(schema),
    v.transform(value => value ?? undefined),
  );

/** Some services switch between texts and numbers for IDs and versions. */
export const id = v.pipe(
  v.union([v.string(), v.number()]),
  v.transform(String),
  v.nonEmpty(),
  v.maxLength(500),
);

/** A transaction hash. Some services write it in capitals. */
export const hexId = v.pipe(id, v.toLowerCase());

/** A name from an untrusted source, as a single line. */
export const name = v.pipe(
  v.string(),
  v.transform(text => foreignText(text)),
  v.nonEmpty(),
);

/** A text of several lines from an untrusted source, shortened to a maximum length. */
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

/** The same for values that can't be negative: balances, prices, rates and fees. */
export const amount = number(readForeignAmount, 'an amount');

/** A finite number, for positions and times. Never for money. */
export const figure = v.pipe(decimal, v.transform(Number));

/** Only checks the form: the coin may be unknown. */
export const coinType = v.pipe(v.string(), v.nonEmpty(), v.maxLength(300));

/** https only, except for pages on this machine, which the simulators serve without a certificate. */
const WEB = /^(https:\/\/[^/]|http:\/\/(([\w-]+\.)*localhost|127\.0\.0\.1)[:/])/i;
const PICTURE = /^data:image\//i;

/** A web address that users can be sent to. */
export const webLink = v.pipe(
  v.string(),
  v.maxLength(4000),
  v.check(text => WEB.test(text), 'an https: link'),
);

/** The URL of an image, or the image itself. */
export const picture = v.pipe(
  v.string(),
  v.maxLength(200_000),
  v.check(text => WEB.test(text) || PICTURE.test(text), 'a picture'),
);
