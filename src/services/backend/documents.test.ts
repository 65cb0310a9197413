/*
 * Checks the GraphQL documents in the source tree against the backends' schemas. Plain documents
 * are cut out of the source text, while those with placeholders come from the code that builds
 * them. The schemas are read from the files named in BACKEND_SCHEMAS, or else taken from the
 * simulators. The same documents also compare findFirstField with a real parser.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { buildClientSchema, buildSchema, type GraphQLSchema, isEnumType, parse, validate } from 'graphql';
import { coinSchema } from 'simulators/services/coin/routes';
import { swapSchema } from 'simulators/services/swap/routes';
import { expect, test } from 'vitest';
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { QUERY_HISTORY } from '../history/historyQuery';
import { ONE_ORDER, ORDER_LIST } from '../swap/orders';
import { findFirstField } from './gql';
import * as transactions from './transactionParameters';
import { TxType } from './txType.table';
import { TRANSACTIONS } from './walletQueries';

const SRC = path.resolve(import.meta.dirname, '../..');
/** The maker's schemas: files in GraphQL's own language, or answers to an introspection query. */
const files: string[] = process.env.BACKEND_SCHEMAS?.split(path.delimiter) ?? [];
const given = files.map(file => readFileSync(file, 'utf8'));
const readSchema = (text: string): GraphQLSchema => {
  // GraphQL's schema language can't begin with a brace, so one at the start means JSON.
  if (!text.trimStart().startsWith('{')) return buildSchema(text);
  const answer = JSON.parse(text);
  // An introspection answer may be the whole reply or only the content of its data.
  return buildClientSchema(answer.data ?? answer);
};
const schemas = (given.length ? given : [coinSchema, swapSchema]).map(readSchema);

/**
 * This works on text without running it: a document must be a gql template literal and ends at the
 * next backtick.
 */
const written = readdirSync(SRC, { recursive: true, encoding: 'utf8' })
  .filter(name => /\.tsx?$/.test(name) && !name.includes('.test.'))
  .flatMap(name =>
    [...readFileSync(path.join(SRC, name), 'utf8').matchAll(/\bgql(?:<[^`]*>)?`([^`]*)`/g)].map(
      ([, text = '']): [string, string] => [name, text],
    ),
  );
/**
 * In the source, a placeholder isn't filled in yet, so such a text can't be parsed as GraphQL.
 */
const isComposed = ([, text]: [string, string]) => text.includes('${');

/** Documents that are put together while running, as their makers give them. */
const composed: [string, string][] = [
  ['transactions', TRANSACTIONS],
  ['a history', QUERY_HISTORY],
  ['swap orders', ORDER_LIST],
  ['a swap order', ONE_ORDER],
  ['BTC', transactions.generateTxParamsQueryForBtc(false, 'BTC', '{ txid vout }')],
  ['ADA', transactions.generateTxParamsQueryForAda('ADA', '{ address }')],
  ['ETH', transactions.generateTxParamsQuery('ETH')],
  ['ETH', transactions.generateTxParamsQuery('ETH', '{ gas }')],
  ['LTC', transactions.utxoQuerySchema('LTC')],
  ['ETC', transactions.estimateGasQuerySchema('ETC')],
];

test.each([...written.filter(one => !isComposed(one)), ...composed])(
  'the backend’s schema accepts the document %s',
  (_, text) => {
    const document = parse(text);
    // A document is meant for one backend, so a single schema without complaints is enough. On
    // failure, the message lists the complaints of all schemas, including those of the other
    // backends.
    const complaints = schemas.map(schema => validate(schema, document));
    expect(
      complaints.some(list => !list.length),
      complaints.flat().join('\n'),
    ).toBe(true);
    // Error reports name a request by this field.
    const [operation] = document.definitions;
    // If the first definition isn't an operation, the field is undefined and the next check fails.
    const [field] = operation?.kind === 'OperationDefinition' ? operation.selectionSet.selections : [];
    expect(field).toMatchObject({ name: { value: findFirstField(text) } });
  },
);

const names: [type: string, string[]][] = [
  ['SupportCurrency', Object.values(COIN_TYPE_VS_API_COIN_SYMBOL_MAP)],
  ['TxType', Object.values(TxType)],
];

// The simulated backend takes its names from the same tables, so there is nothing to compare.
test.each(given.length ? names : [])('the backend has all our names in %s', (type, names) => {
  // A schema without this enum is skipped. If none has it, all our names are reported as missing.
  const kinds = schemas.map(schema => schema.getType(type)).filter(kind => isEnumType(kind));
  const known = kinds.flatMap(kind => kind.getValues().map(({ name }) => name));
  expect(names.filter(name => !known.includes(name))).toEqual([]);
});

test('every composed document has an example above', () => {
  // A new file with a composed document fails here until it is listed; its example belongs in the
  // composed list above.
  expect([...new Set(written.filter(isComposed).map(([name]) => name))].sort()).toEqual([
    'services/backend/transactionParameters.ts',
    'services/backend/walletQueries.ts',
    'services/history/historyQuery.ts',
    'services/swap/orders.ts',
  ]);
});

// Braces in comments, arguments and strings must not be taken for a selection, and an alias or a
// leading fragment must not supply the name.
test.each([
  ['no document at all', undefined],
  ['query broken', undefined],
  ['# a comment {\n{ first second }', 'first'],
  ['query Q($a: In = {b: 1}) @live(if: true) { alias: field(x: "}") { inner } }', 'field'],
  ['fragment F on T { x { y } } mutation { act }', 'act'],
])('the first field of %j is %s', (text, field) => {
  expect(findFirstField(text)).toBe(field);
});
