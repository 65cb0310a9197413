/** Typed data (EIP-712), as applications send it. */
import { SDKError } from 'card-sdk/error';
import { keccak256 } from 'ethers/crypto';
import { TypedDataEncoder, type TypedDataField } from 'ethers/hash';
import { concat, getBigInt } from 'ethers/utils';

type Types = Record<string, TypedDataField[]>;

export interface TypedData {
  types: Types;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
}

/** As much of JSON Schema as is needed to say what typed data must be. */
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

/** All that is wrong with a value, each with its place. */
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

/** The type and all that it is made of. Applications send types that nothing uses; the encoder refuses those. */
function pick(types: Types, name: string, picked: Types = {}): Types {
  const fields = types[name];
  if (!fields || Object.hasOwn(picked, name)) return picked;
  picked[name] = fields;
  for (const { type } of fields) pick(types, type.replace(/\[.*$/, ''), picked);
  return picked;
}

/** A text that is not empty would count as true, "false" too. */
function readBool(value: unknown): boolean {
  if (value === true || value === 'true') return true;
  if (value === false || value === 'false') return false;
  throw new SDKError('readBool', `a bool must be true or false, not ${JSON.stringify(value)}`);
}

function encodeStruct(types: Types, name: string, value: Record<string, unknown>): string {
  const encoder = TypedDataEncoder.from(pick(types, name));
  const exact = encoder.visit(value, (type, member) => (type === 'bool' ? readBool(member) : member));
  return encoder.encodeData(name, exact);
}

/** What the signature covers, and nothing else: applications may put more beside it. Numbers are decimal texts. */
export function pickSigned({ types, primaryType, domain, message }: TypedData): TypedData {
  const read = (name: string, value: Record<string, unknown>) =>
    TypedDataEncoder.from(pick(types, name)).visit(value, (type, member) =>
      /^u?int/.test(type) ? String(getBigInt(member)) : member,
    );
  return {
    types: { ...pick(types, 'EIP712Domain'), ...pick(types, primaryType) },
    primaryType,
    domain: read('EIP712Domain', domain),
    message: read(primaryType, message),
  };
}

export interface EncodedTypedData {
  /** What the message is for: an application, a chain, a contract. 32 bytes in hex. */
  domainSeparator: string;
  /** The hash of its type, then its fields. */
  message: string;
}

export const encodeTypedData = ({ types, primaryType, domain, message }: TypedData): EncodedTypedData => ({
  domainSeparator: keccak256(encodeStruct(types, 'EIP712Domain', domain)),
  message: encodeStruct(types, primaryType, message),
});

/** What is hashed and signed of typed data, in hex. */
export function getEIP712TypedDataRawHex(typedData: TypedData): string {
  const { domainSeparator, message } = encodeTypedData(typedData);
  return concat(['0x1901', domainSeparator, keccak256(message)]);
}
