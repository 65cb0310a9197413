/** Typed data (EIP-712) from dApps. */
import { SDKError } from 'card-sdk/error';
import { keccak256 } from 'ethers/crypto';
import { id, TypedDataEncoder, type TypedDataField } from 'ethers/hash';
import { concat, dataSlice, getBigInt } from 'ethers/utils';

type Types = Record<string, TypedDataField[]>;

export interface TypedData {
  types: Types;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
}

/** The subset of JSON Schema that typed data need. */
interface Schema {
  type?: 'object' | 'array' | 'string';
  required?: readonly string[];
  properties?: Readonly<Record<string, Schema>>;
  /** Of the members that `properties` does not name. */
  additionalProperties?: Schema;
  items?: Schema;
}

export const EIP712Schema: Schema = {
  type: 'object',
  required: ['types', 'primaryType', 'domain', 'message'],
  properties: {
    types: {
      type: 'object',
      required: ['EIP712Domain'],
      properties: { EIP712Domain: { type: 'array' } },
      additionalProperties: {
        type: 'array',
        items: {
          type: 'object',
          required: ['name', 'type'],
          properties: { name: { type: 'string' }, type: { type: 'string' } },
        },
      },
    },
    primaryType: { type: 'string' },
    domain: { type: 'object' },
    message: { type: 'object' },
  },
};

const typeOf = (value: unknown): string =>
  Array.isArray(value) ? 'array' : value === null ? 'null' : typeof value;

/** All schema violations of a value, with their paths. */
function findViolations(schema: Schema, value: unknown, place: string): string[] {
  const { type, required = [], properties = {}, additionalProperties = {}, items = {} } = schema;
  if (type && typeOf(value) !== type) return [`${place} must be ${type}`];
  if (Array.isArray(value)) {
    return value.flatMap((item, index) => findViolations(items, item, `${place}/${index}`));
  }
  if (typeOf(value) !== 'object') return [];
  const members = value as Record<string, unknown>;
  const missing = required.filter(name => !Object.hasOwn(members, name));
  return [
    ...missing.map(name => `${place} must have required property '${name}'`),
    ...Object.entries(members).flatMap(([name, member]) =>
      findViolations(properties[name] ?? additionalProperties, member, `${place}/${name}`),
    ),
  ];
}

export function requireTypedData(typedData: unknown, functionName: string): asserts typedData is TypedData {
  const violations = findViolations(EIP712Schema, typedData, 'data');
  if (violations.length) throw new SDKError(functionName, violations.join(', '));
}

/** A type and all types that it uses. dApps may send unused types, which the encoder would reject. */
function pick(types: Types, name: string, picked: Types = {}): Types {
  const fields = types[name];
  if (!fields || Object.hasOwn(picked, name)) return picked;
  picked[name] = fields;
  for (const { type } of fields) pick(types, type.replace(/\[.*$/, ''), picked);
  return picked;
}

type ReadMember = (type: string, value: unknown) => unknown;

/** The library's own reads all types anew for each struct. A page could stop the application with that. */
function visit(types: Types, type: string, value: unknown, read: ReadMember): unknown {
  const [, items, count] = /^(.+)\[(\d*)\]$/.exec(type) ?? [];
  if (items) {
    const list = value as unknown[];
    if (count && list.length !== Number(count))
      throw new SDKError('visit', `${type} has ${list.length} members`);
    return list.map(item => visit(types, items, item, read));
  }
  const visitField = ({ name, type: fieldType }: TypedDataField) =>
    visit(types, fieldType, (value as Record<string, unknown>)[name], read);
  const fields = types[type];
  return fields
    ? Object.fromEntries(fields.map(field => [field.name, visitField(field)]))
    : read(type, value);
}

/**
 * The hash of a type covers all types that it uses, so a page could stop the application with a long chain of them.
 * Honest ones stay far below this.
 */
const MOST_HASHED = 1_000_000;

/** Refuses what can't be encoded, such as a type that contains itself. */
function visitStruct(types: Types, name: string, value: unknown, read: ReadMember) {
  const used = pick(types, name);
  if (Object.keys(used).length * JSON.stringify(used).length > MOST_HASHED)
    throw new SDKError('visitStruct', 'the types are too long');
  TypedDataEncoder.from(used);
  return visit(used, name, value, read) as Record<string, unknown>;
}

/** Strict, because the text "false" would count as true. */
function readBool(value: unknown): boolean {
  if (value === true || value === 'true') return true;
  if (value === false || value === 'false') return false;
  throw new SDKError('readBool', `a bool must be true or false, not ${JSON.stringify(value)}`);
}

/**
 * Some dApps write addresses with a wrong checksum. The hash doesn't depend on upper and lower case. The library would
 * also take bank codes for addresses, which the user couldn't compare.
 */
function readAddress(value: unknown): string {
  if (typeof value === 'string' && /^0x[\da-f]{40}$/i.test(value)) return value.toLowerCase();
  throw new SDKError('readAddress', `${JSON.stringify(value)} is no address`);
}

/** Some dApps write large amounts as numbers, such as 1e18. The library would refuse them. */
const readInteger = (value: unknown): bigint =>
  getBigInt(Number.isInteger(value) ? BigInt(value as number) : (value as string));

function readMember(type: string, value: unknown): unknown {
  if (type === 'bool') return readBool(value);
  if (type === 'address') return readAddress(value);
  return /^u?int/.test(type) ? readInteger(value) : value;
}

/** "encodeType" of the standard: the type as the dApp wrote it, then the types that it uses, in alphabetical order. */
function describeType(types: Types, name: string): string {
  const { [name]: own = [], ...others } = pick(types, name);
  const describe = ([type, fields]: [string, TypedDataField[]]) =>
    `${type}(${fields.map(field => `${field.type} ${field.name}`).join(',')})`;
  return [
    [name, own] as [string, TypedDataField[]],
    ...Object.entries(others).sort(([a], [b]) => (a < b ? -1 : 1)),
  ]
    .map(describe)
    .join('');
}

/** One for each type that isn't a struct. */
const encoders = new Map<string, TypedDataEncoder>();

function encodeMember(types: Types, type: string, value: unknown): string {
  const items = /^(.+)\[\d*\]$/.exec(type)?.[1];
  if (items) return keccak256(concat((value as unknown[]).map(item => encodeMember(types, items, item))));
  if (types[type]) return keccak256(encodeFields(types, type, value as Record<string, unknown>));
  const encoder = encoders.get(type) ?? TypedDataEncoder.from({ Alone: [{ name: 'value', type }] });
  encoders.set(type, encoder);
  return dataSlice(encoder.encodeData('Alone', { value }), 32);
}

const typeHashes = new WeakMap<Types, Map<string, string>>();

/** Kept, because a page could have the same long type hashed for each of thousands of values. */
function hashType(types: Types, name: string): string {
  const known = typeHashes.get(types) ?? new Map<string, string>();
  const hash = known.get(name) ?? id(describeType(types, name));
  typeHashes.set(types, known.set(name, hash));
  return hash;
}

/** "encodeData" of the standard. The library's own would hash "uint" as "uint256", which is another type. */
const encodeFields = (types: Types, name: string, value: Record<string, unknown>): string =>
  concat([
    hashType(types, name),
    ...(types[name] ?? []).map(field => encodeMember(types, field.type, value[field.name])),
  ]);

/**
 * With a bracket or comma, a name could contain other fields. The type would have the hash of another one, for
 * example of an order, while the user sees only a number in place of what is sold. `__proto__` would not be shown.
 */
function requireNames(types: Types): void {
  const names = Object.entries(types).flatMap(([type, fields]) => [type, ...fields.map(field => field.name)]);
  const wrong = names.find(name => /[(),]/.test(name) || name === '__proto__');
  if (wrong !== undefined) throw new SDKError('requireNames', `"${wrong}" is no name of a type or field`);
}

function encodeStruct(types: Types, name: string, value: Record<string, unknown>): string {
  requireNames(pick(types, name));
  return encodeFields(types, name, visitStruct(types, name, value, readMember));
}

/** Removes everything that the signature doesn't cover. Numbers become decimal texts. */
export function pickSigned({ types, primaryType, domain, message }: TypedData): TypedData {
  const read = (name: string, value: Record<string, unknown>) =>
    visitStruct(types, name, value, (type, member) =>
      /^u?int/.test(type) ? String(readInteger(member)) : member,
    );
  return {
    types: { ...pick(types, 'EIP712Domain'), ...pick(types, primaryType) },
    primaryType,
    domain: read('EIP712Domain', domain),
    message: read(primaryType, message),
  };
}

/** All signed values of one type, for example all `bytes`. */
export function findSigned({ types, primaryType, message }: TypedData, wanted: string): unknown[] {
  const found: unknown[] = [];
  visitStruct(types, primaryType, message, (type, value) => {
    if (type === wanted) found.push(value);
    return value;
  });
  return found;
}

export interface EncodedTypedData {
  /** The hash of the domain (dApp, chain, contract): 32 bytes in hex. */
  domainSeparator: string;
  /** The type hash, then the fields. */
  message: string;
}

export const encodeTypedData = ({ types, primaryType, domain, message }: TypedData): EncodedTypedData => ({
  domainSeparator: keccak256(encodeStruct(types, 'EIP712Domain', domain)),
  message: encodeStruct(types, primaryType, message),
});

/** The data that are hashed and signed for typed data, in hex. */
export function getEIP712TypedDataRawHex(typedData: TypedData): string {
  const { domainSeparator, message } = encodeTypedData(typedData);
  return concat(['0x1901', domainSeparator, keccak256(message)]);
}
