/** Transactions of Polkadot and Kusama ("extrinsics", version 4). */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { handleHex } from 'card-sdk/utils/hex';
import { bytesField } from '../engine/argument';
import { decodeAddress } from './address';
import { formatSCALECodec, formatVersion, getMortalEra } from './scale';

type Integer = number | bigint | string;

/** Where rewards go. */
export const payeeType = { staked: '00', stash: '01', controller: '02' } as const;

/** The first byte of a `MultiAddress`: 32 bytes of account follow. */
export const TX_ADDRESS_PRE = '00';

export interface DotMethod {
  destAddress?: string;
  /** In the smallest unit, as `maxAdditional`. */
  value?: Integer;
  payee?: string;
  maxAdditional?: Integer;
  targetAddresses?: readonly string[];
  numSlashingSpans?: Integer;
}

export interface DotTransaction {
  fromAddress: string;
  /** Pallet and call, in hex. */
  callIndex: string;
  method?: DotMethod;
  blockHash: string;
  genesisHash: string;
  blockNumber: Integer;
  /** How many blocks it stays valid. */
  era: Integer;
  nonce: Integer;
  tip: Integer;
  specVersion: Integer;
  transactionVersion: Integer;
  mode?: number;
  metadataHash?: string;
  assetId?: Integer;
}

function required<T>(value: T | undefined, name: string): T {
  if (value === undefined) throw new Error(`The call lacks ${name}`);
  return value;
}

const toTarget = (address: string) => TX_ADDRESS_PRE + decodeAddress(address).accountId;

/** The arguments that follow each call's index. */
export const CALLS = {
  Transfer: ({ destAddress, value }) =>
    toTarget(required(destAddress, 'destAddress')) + formatSCALECodec(required(value, 'value')),
  Bond: ({ value, payee }) => formatSCALECodec(required(value, 'value')) + required(payee, 'payee'),
  BondExtra: ({ maxAdditional }) => formatSCALECodec(required(maxAdditional, 'maxAdditional')),
  Unbond: ({ value }) => formatSCALECodec(required(value, 'value')),
  Nominate: ({ targetAddresses = [] }) =>
    formatSCALECodec(targetAddresses.length) + targetAddresses.map(toTarget).join(''),
  WithdrawUnbonded: ({ numSlashingSpans = 0 }) => formatVersion(numSlashingSpans),
  Chill: () => '',
} satisfies Record<string, (method: DotMethod) => string>;
export type CallName = keyof typeof CALLS;

export const getMethodString = (call: CallName, { callIndex, method = {} }: DotTransaction): string =>
  handleHex(callIndex).toLowerCase() + CALLS[call](method);

const byte = (value: number) => value.toString(16).padStart(2, '0');

export function getFormatTxData(transaction: DotTransaction) {
  const { mode, assetId, metadataHash } = transaction;
  if (mode !== undefined && (mode > 255 || mode < 0)) throw new Error('getFormatTxData >>> invalid mode.');
  return {
    mortalEra: getMortalEra(transaction.blockNumber, transaction.era),
    encodeNonce: formatSCALECodec(transaction.nonce),
    encodeTip: formatSCALECodec(transaction.tip),
    specVer: formatVersion(transaction.specVersion),
    txVer: formatVersion(transaction.transactionVersion),
    blockHash: bytesField(transaction.blockHash, 32, 'block'),
    genesisHash: bytesField(transaction.genesisHash, 32, 'first block'),
    encodeAssetId: assetId === undefined ? '00' : `01${formatSCALECodec(assetId)}`,
    mode: typeof mode === 'number' ? byte(mode) : '00',
    metadataHash: metadataHash ? `01${handleHex(metadataHash)}` : '00',
  };
}

type Formatted = ReturnType<typeof getFormatTxData>;

const extraOf = ({ mortalEra, encodeNonce, encodeTip, encodeAssetId, mode }: Formatted) =>
  mortalEra + encodeNonce + encodeTip + encodeAssetId + mode;

/** The call, its extensions, and the chain data that both sides know. */
const getPayload = (methodString: string, data: Formatted): string =>
  methodString +
  extraOf(data) +
  data.specVer +
  data.txVer +
  data.genesisHash +
  data.blockHash +
  data.metadataHash;

const hash = (hex: string): string => bytesToHex(blake2b(hexToBytes(hex), { dkLen: 32 }));

/** Longer payloads are hashed before they are signed; signing then hashes once more. */
const LONG_PAYLOAD_BYTES = 256;
export const isLong = (payload: string): boolean => payload.length > 2 * LONG_PAYLOAD_BYTES;
const digestOf = (payload: string): string => hash(isLong(payload) ? hash(payload) : payload);

const VERSION_4_SIGNED = '84';
const ECDSA = '02';

/** `signature`: r, s and which of the two keys it is, 65 bytes. */
function getSubmitTransaction(
  fromAddress: string,
  data: Formatted,
  methodString: string,
  signature: string,
): string {
  const signer = toTarget(fromAddress) + ECDSA + signature;
  const content = VERSION_4_SIGNED + signer + extraOf(data) + methodString;
  return formatSCALECodec(content.length / 2) + content;
}

/** The bytes to be signed, the same for every card model, and how to attach the signature. */
export function toSignable(call: CallName, transaction: DotTransaction) {
  const methodString = getMethodString(call, transaction);
  const data = getFormatTxData(transaction);
  const payload = getPayload(methodString, data);
  return {
    payload,
    digest: `0x${digestOf(payload)}`,
    /** The signed extrinsic in hex. */
    toSigned({ r, s, yParity }: { r: string; s: string; yParity: number }): string {
      const signature = handleHex(r) + handleHex(s) + String(yParity).padStart(2, '0');
      return getSubmitTransaction(transaction.fromAddress, data, methodString, signature);
    },
  };
}

/** The ID in block explorers: the hash of the signed extrinsic. */
export const txIdOf = (signed: string): string => `0x${hash(handleHex(signed))}`;
