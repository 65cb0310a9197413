/** Typed data (EIP-712), as applications send it. */
import { concat, keccak256, TypedDataEncoder, type TypedDataField } from 'ethers';

type Types = Record<string, TypedDataField[]>;

export interface TypedData {
  types: Types;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
}

const DOMAIN = 'EIP712Domain';

/** The type and all that it is made of. Applications send types that nothing uses; the encoder refuses those. */
function pick(types: Types, name: string, picked: Types = {}): Types {
  const fields = types[name];
  if (!fields || picked[name]) return picked;
  picked[name] = fields;
  for (const { type } of fields) pick(types, type.replace(/\[.*$/, ''), picked);
  return picked;
}

const hashStruct = (types: Types, name: string, value: Record<string, unknown>): string => {
  if (!types[name]) throw new Error(`hashTypedData >>> no type ${name}`);
  return TypedDataEncoder.hashStruct(name, pick(types, name), value);
};

/** What the key signs. */
export function hashTypedData(text: string): string {
  const { types, primaryType, domain, message }: TypedData = JSON.parse(text);
  const domainHash = types[DOMAIN] ? hashStruct(types, DOMAIN, domain) : TypedDataEncoder.hashDomain(domain);
  const parts = ['0x1901', domainHash];
  if (primaryType !== DOMAIN) parts.push(hashStruct(types, primaryType, message));
  return keccak256(concat(parts));
}
