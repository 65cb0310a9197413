/** Kaspa's addresses and their output scripts. The checksum is the one of Bitcoin Cash. */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { SDKError } from 'card-sdk/error';
import { ALPHABET, polymod } from '../bitcoin/cashAddress';

/** Cards read these numbers: don't change them. */
export enum ScriptType {
  P2PK_SCHNORR = 0,
  P2PK_ECDSA = 1,
  P2SH = 2,
}

/** The first byte of an address's content. */
export enum AddressVersion {
  PUBKEY = 0,
  PUBKEY_ECDSA = 1,
  SCRIPT_HASH = 8,
}

export interface KaspaAddress {
  /** A key, or the hash of a script. */
  payload: Uint8Array;
  prefix: string;
  type: 'pubkey' | 'scripthash';
  addressVersion: AddressVersion;
}

const PREFIX = 'kaspa';
const CHECKSUM_WORDS = 8;
/**
 * Bytes of payload for each version. It is also the list of supported versions: a number without
 * an entry is refused when encoding and decoding.
 */
const PAYLOAD_BYTES: Readonly<Record<number, number>> = {
  [AddressVersion.PUBKEY]: 32,
  [AddressVersion.PUBKEY_ECDSA]: 33,
  [AddressVersion.SCRIPT_HASH]: 32,
};

export function validate(condition: boolean, message: string): asserts condition {
  if (!condition) throw new Error(message);
}

/** Regroups bits. Leftover bits are padded with zeros; in strict mode they must be zero. */
export function convert(
  data: ArrayLike<number>,
  fromBits: number,
  toBits: number,
  strict = false,
): Uint8Array {
  const bits = data.length * fromBits;
  // Strict mode rounds down because leftover bits are only checked there, not stored; otherwise
  // the last, padded group needs a place of its own.
  const result = new Uint8Array(strict ? Math.floor(bits / toBits) : Math.ceil(bits / toBits));
  const mask = 2 ** toBits - 1;
  let accumulator = 0;
  let pending = 0;
  let length = 0;
  for (const value of Array.from(data)) {
    validate(value >= 0 && value < 2 ** fromBits, `Invalid value: ${value}.`);
    // Fewer than toBits bits are still pending here, so the mask drops only bits that were already
    // written. It also keeps the accumulator small enough for 32-bit operators, however long the
    // input is.
    accumulator = ((accumulator & mask) << fromBits) | value;
    pending += fromBits;
    while (pending >= toBits) {
      pending -= toBits;
      result[length++] = (accumulator >> pending) & mask;
    }
  }
  // Moves the leftover bits to the top of a last group. Two bytes of 0xff give three groups of 31
  // and leave one bit, which becomes 10000, or 16. With nothing pending this is 0.
  const rest = (accumulator << (toBits - pending)) & mask;
  if (strict) {
    const message = `Input cannot be converted to ${toBits} bits without padding, but strict mode was used.`;
    // Leftovers as long as a whole input group mean that there is a group too many, even if it is
    // zero. A version and 32 bytes take 53 words, or 265 bits, of which one bit is padding.
    validate(pending < fromBits && rest === 0, message);
  } else if (pending) result[length] = rest;
  return result;
}

export function encode(values: ArrayLike<number>): string {
  return Array.from(values, value => {
    validate(value >= 0 && value < ALPHABET.length, `Invalid value: ${value}.`);
    return ALPHABET[value];
  }).join('');
}

export function decode(text: string): Uint8Array {
  return Uint8Array.from(text, character => {
    // The lookup depends on case, so callers that want to accept upper case must lower the text
    // first.
    const value = ALPHABET.indexOf(character);
    validate(value >= 0, `Invalid value: ${character}.`);
    return value;
  });
}

/**
 * The checksum covers the low five bits of each prefix character, then a zero as separator, then
 * the words. For "k", 107 & 31 is 11.
 */
const withPrefix = (prefix: string, words: ArrayLike<number>): number[] => [
  ...Array.from(prefix, character => character.charCodeAt(0) & 31),
  0,
  ...Array.from(words),
];

/** The data ends with its checksum. */
export const validChecksum = (prefix: string, data: ArrayLike<number>): boolean =>
  polymod(withPrefix(prefix, data)) === 0n;

export function getAddressByPublicKeyOrScriptHash(
  keyOrHash: string,
  version: number = AddressVersion.PUBKEY,
  prefix = PREFIX,
): string {
  // The length is checked in hex digits, before anything is encoded: 64 for a Schnorr key or a
  // script hash, 66 for an ECDSA key.
  const bytes = PAYLOAD_BYTES[version];
  if (!bytes) throw new SDKError('getAddressByPublicKeyOrScriptHash', `Unsupported version: ${version}`);
  validate(keyOrHash.length === bytes * 2, `Invalid pubkey hex length: ${keyOrHash.length}`);
  const words = convert([version, ...hexToBytes(keyOrHash)], 8, 5);
  // Eight zero words hold the place of the checksum, so that polymod runs over as many words as it
  // will in validChecksum.
  const checksum = polymod(withPrefix(prefix, [...words, ...Array<number>(CHECKSUM_WORDS).fill(0)]));
  // Splits the checksum into words of five bits, highest first: the shifts go from 35 down to 0.
  // Another order would not pass validChecksum.
  const checksumWords = Array.from({ length: CHECKSUM_WORDS }, (_, index) =>
    Number((checksum >> BigInt(5 * (CHECKSUM_WORDS - 1 - index))) & 31n),
  );
  return `${prefix}:${encode([...words, ...checksumWords])}`;
}

/** The address of a Schnorr key, in hex. */
export const encodeAddress = (xOnlyPublicKey: string): string =>
  getAddressByPublicKeyOrScriptHash(xOnlyPublicKey);

/**
 * Drops the checksum words and regroups the rest into bytes: first the version, then the payload.
 * Strict mode refuses padding that isn't zero.
 */
const bytesOf = (words: Uint8Array) => convert(words.subarray(0, -CHECKSUM_WORDS), 5, 8, true);

/**
 * Takes an address all in lower or all in upper case and checks form, prefix and checksum. The
 * version comes back as it stands, without a look at whether it is supported or fits the payload's
 * length; decodeAddress does that.
 */
export function decodeAddressVersion(address: string): number {
  const text = address.toLowerCase();
  validate(address === text || address === address.toUpperCase(), 'Mixed case');
  const parts = text.split(':');
  const [prefix, body = ''] = parts;
  validate(parts.length === 2, `Invalid format: ${address}`);
  validate(prefix === PREFIX, `Invalid prefix: ${address}`);
  const words = decode(body);
  validate(words.length > CHECKSUM_WORDS && validChecksum(PREFIX, words), `Invalid checksum: ${address}`);
  return bytesOf(words)[0] ?? -1;
}

/** Accepts lower case only. */
export function decodeAddress(address: string): KaspaAddress {
  // This call comes first because it makes all checks of the text; the split below relies on there
  // being exactly one colon.
  const addressVersion = decodeAddressVersion(address);
  const payload = bytesOf(decode(address.split(':')[1] ?? '')).subarray(1);
  const bytes = PAYLOAD_BYTES[addressVersion];
  if (!bytes)
    throw new SDKError('decodeAddress', `Unsupported version: ${addressVersion} with address:${address}`);
  validate(
    payload.length === bytes,
    `Invalid hash or public key byteLength: ${payload.length}, version: ${addressVersion}`,
  );
  // Encoding the payload again must give the very same text, so an accepted address is the one
  // spelling that this module itself would produce.
  const again = getAddressByPublicKeyOrScriptHash(bytesToHex(payload), addressVersion);
  validate(again === address, `Wrong public key from address: ${address}`);
  const type = addressVersion === AddressVersion.SCRIPT_HASH ? 'scripthash' : 'pubkey';
  return { payload, prefix: PREFIX, type, addressVersion };
}

export function isAddress(address: string): boolean {
  try {
    return !!decodeAddress(address);
  } catch {
    return false;
  }
}

const OP_HASH256 = 0xaa;
const OP_EQUAL = 0x87;
const OP_CHECKSIG = 0xac;
const OP_CHECKSIG_ECDSA = 0xab;

/**
 * The payload's length doubles as the opcode that pushes it, which works for up to 75 bytes. A
 * Schnorr key thus gives 20, the key, ac, in 34 bytes; the other two kinds take 35.
 */
export function getScriptPublicKey(payload: Uint8Array, version: number): Uint8Array {
  const pushed = concatBytes(Uint8Array.of(payload.length), payload);
  switch (version) {
    case AddressVersion.PUBKEY:
      return concatBytes(pushed, Uint8Array.of(OP_CHECKSIG));
    case AddressVersion.PUBKEY_ECDSA:
      return concatBytes(pushed, Uint8Array.of(OP_CHECKSIG_ECDSA));
    case AddressVersion.SCRIPT_HASH:
      return concatBytes(Uint8Array.of(OP_HASH256), pushed, Uint8Array.of(OP_EQUAL));
    default:
      throw new Error(`Unsupport getEndingOpCode version: ${version}`);
  }
}

/**
 * The two numberings differ: a script hash is version 8 in an address but script type 2. Each type
 * occurs once, so the table can be read backwards too.
 */
const SCRIPT_TYPES: Readonly<Record<number, ScriptType>> = {
  [AddressVersion.PUBKEY]: ScriptType.P2PK_SCHNORR,
  [AddressVersion.PUBKEY_ECDSA]: ScriptType.P2PK_ECDSA,
  [AddressVersion.SCRIPT_HASH]: ScriptType.P2SH,
};

export function getScriptType(addressVersion: number): ScriptType {
  const scriptType = SCRIPT_TYPES[addressVersion];
  // Compared with undefined because P2PK_SCHNORR is 0, which a plain truth test would refuse.
  if (scriptType !== undefined) return scriptType;
  throw new SDKError('getScriptType', `Unsupported addressVersion: ${addressVersion}`);
}

export function getAddressVersion(scriptType: number): AddressVersion {
  // Object keys are strings, hence the conversion below: type 2 finds the entry "8" and gives 8.
  const found = Object.entries(SCRIPT_TYPES).find(([, type]) => type === scriptType);
  if (found) return Number(found[0]);
  throw new SDKError('getAddressVersion', `Unsupported scriptType: ${scriptType}`);
}

const toHex = (bytes: Uint8Array | string) => (typeof bytes === 'string' ? bytes : bytesToHex(bytes));

/** A Schnorr key has no first byte. */
export const toXOnly = (publicKey: Uint8Array | string): string => toHex(publicKey).slice(-64);

/** The payload of the key's address. */
export function getPubkeyOrScriptHash(scriptType: ScriptType, publicKey: Uint8Array | string) {
  // A public key alone doesn't tell the hash of a script, so there is no payload to return for
  // this type.
  if (scriptType === ScriptType.P2SH) {
    const message = `Unsupported scriptType: ${scriptType}, publicKey: ${toHex(publicKey)}`;
    throw new SDKError('getPubkeyOrScriptHash', message);
  }
  // Schnorr keeps the last 32 bytes, so keys of 33 and 32 bytes both work. ECDSA needs all 33, and
  // a shorter key fails at the length check of getAddressByPublicKeyOrScriptHash.
  const isSchnorr = scriptType === ScriptType.P2PK_SCHNORR;
  return {
    pubkeyOrScriptHash: isSchnorr ? toXOnly(publicKey) : toHex(publicKey),
    addressVersion: getAddressVersion(scriptType),
  };
}

/**
 * The address is made first, so a wrong length or version throws before a script is built.
 */
export const pubkeyOrScriptHashToPayment = (keyOrHash: string, version: number) => ({
  address: getAddressByPublicKeyOrScriptHash(keyOrHash, version),
  outScript: getScriptPublicKey(hexToBytes(keyOrHash), version),
});

/** The address that a key has by a type of script. */
export function pubkeyToAddress(publicKey: Uint8Array, scriptType: ScriptType): string {
  const { pubkeyOrScriptHash, addressVersion } = getPubkeyOrScriptHash(scriptType, publicKey);
  return pubkeyOrScriptHashToPayment(pubkeyOrScriptHash, addressVersion).address;
}

export interface PaidScript {
  scriptType: ScriptType;
  outScript: Uint8Array;
  outPubkeyOrHash: Uint8Array;
}

export function addressToOutScript(address: string): PaidScript {
  const { payload, addressVersion } = decodeAddress(address);
  const scriptType = getScriptType(addressVersion);
  return { scriptType, outScript: getScriptPublicKey(payload, addressVersion), outPubkeyOrHash: payload };
}

/** The output script for an address. */
export const payToAddrScript = (address: string): Uint8Array => addressToOutScript(address).outScript;
