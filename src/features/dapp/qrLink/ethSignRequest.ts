/** Reads and answers the QR codes of other wallets (EIP-4527 and the BC-UR registry). */

import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { Transaction, type TransactionLike } from 'ethers';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { findSaltNetwork } from '@/chains/ethereum/givingSignatures';
import { DataType, type TxData } from '@/chains/ethereum/qrRequests';
import { buildTransaction, toFields } from '@/chains/ethereum/transaction';
import { UnreadableRequestError } from '@/chains/wallet/errors';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { isOfAnotherWallet } from './accountFingerprint';
import { generateAddressByIndex } from './generateAddressByIndex';

/**
 * Errors with this text are plain `Error` objects, so the scanning page recognises them by
 * comparing the message.
 */
export enum DecodeErrorMessage {
  UNKNOWN_QR_CODE_FORMAT = 'Unknown QR code format.',
}

/**
 * Has its own class so that the scanning page can explain it in the user's language.
 */
export class ContractCreationError extends Error {
  override readonly name = 'ContractCreationError';
}

export class UnknownChainError extends Error {
  override readonly name = 'UnknownChainError';

  /**
   * A string, because the value in the request may be of any type or absent.
   */
  constructor(readonly chainId: string) {
    super(`Unsupported chain ${chainId}`);
  }
}

const unknownFormat = () => new Error(DecodeErrorMessage.UNKNOWN_QR_CODE_FORMAT);

/** Tags from the registry. */
const UUID = 37;
const KEYPATH = 304;

/**
 * The keys are the numbers in field 3 of a request. Any other number finds nothing here, and the
 * request is refused.
 */
const KINDS: Readonly<Record<number, DataType>> = {
  1: DataType.transaction,
  2: DataType.typedData,
  3: DataType.personalMessage,
  4: DataType.typedTransaction,
};

export interface EthSignRequest {
  /** The ID of the request. The response must contain it. */
  requestId?: Uint8Array;
  /**
   * The scanned bytes are kept beside the parsed `txData`, because the checks before and after
   * signing compare against them.
   */
  signData: Uint8Array;
  txData: TxData;
}

type Fields = Map<number, unknown>;

const isBytes = (value: unknown): value is Uint8Array => value instanceof Uint8Array;
/**
 * Tagged values arrive as objects with the content in `value`. A missing field gives undefined
 * instead of an error.
 */
const untag = (value: unknown): unknown => (value as { value?: unknown } | undefined)?.value;

/** Only allows the selected wallet's keys at m/44'/60'/0'/0/i. Others aren't used for requests from other wallets. */
function requireIndex(path: unknown): number {
  const keyPath = untag(path) as Fields | undefined;
  const components = keyPath?.get(1);
  // Each level takes two entries, the number and whether it is hardened. The path m/44'/60'/0'/0/3
  // is [44, true, 60, true, 0, true, 0, false, 3, false], so the part from position 8 is [3,
  // false].
  const [index, isHardened] = Array.isArray(components) ? components.slice(8) : [];
  const expected = [44, true, 60, true, 0, true, 0, false, index, false];
  if (!Array.isArray(components) || components.length !== 10) throw unknownFormat();
  if (!expected.every((part, at) => part === components[at]) || isHardened !== false) throw unknownFormat();
  // The comparison above matches the index with itself, so its type and range have to be checked
  // separately. Indexes from 0 to 65535 are accepted; a wildcard, which is an array, is refused.
  if (!Number.isInteger(index) || index < 0 || index > 0xffff) throw unknownFormat();
  if (isOfAnotherWallet(keyPath?.get(2))) throw unknownFormat();
  return index;
}

function requireCoinType(chainId: unknown): CoinType {
  const coinType = typeof chainId === 'number' ? getCoinTypeByChainId(chainId) : undefined;
  if (!coinType) throw new UnknownChainError(String(chainId));
  return coinType;
}

/**
 * Only null and undefined count as missing. Zero becomes '0x0', and 21000 becomes '0x5208'.
 */
const hex = (value?: bigint | number | null): string | undefined =>
  value === undefined || value === null ? undefined : `0x${value.toString(16)}`;

function readTransaction(bytes: Uint8Array): Partial<TxData> {
  const { to, value, data, nonce, gasLimit, gasPrice, maxFeePerGas, maxPriorityFeePerGas }: TransactionLike =
    Transaction.from(`0x${bytesToHex(bytes)}`);
  // A transaction without a recipient creates a contract.
  if (!to) throw new ContractCreationError('A contract can’t be created here');
  // A transaction has either a gas price or a fee cap with a tip. The fields of the other kind
  // stay undefined, so that the mapping doesn't see two kinds of fees.
  return {
    toAddress: to,
    value: hex(BigInt(value ?? 0)),
    data: data ?? '0x',
    nonce: hex(nonce),
    gasLimit: hex(BigInt(gasLimit ?? 0)),
    gasPrice: maxFeePerGas ? undefined : hex(BigInt(gasPrice ?? 0)),
    gasFeeCap: hex(maxFeePerGas as bigint | null),
    gasTipCap: hex(maxPriorityFeePerGas as bigint | null),
  };
}

function readData(dataType: DataType, bytes: Uint8Array): Partial<TxData> {
  // The message stays in hex, so bytes that aren't valid text survive unchanged.
  if (dataType === DataType.personalMessage) return { data: `0x${bytesToHex(bytes)}` };
  // With `fatal`, invalid UTF-8 throws. Otherwise the decoder would put in replacement characters,
  // and the card would sign something other than what was sent.
  if (dataType === DataType.typedData)
    return { data: JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(bytes)) as object };
  return readTransaction(bytes);
}

/** Requests for typed data often name their chain in the data alone. */
function findChainId({ data }: Partial<TxData>): number | undefined {
  const domain = (data as { domain?: { chainId?: string | number } } | undefined)?.domain;
  // Accepts a number, decimal text or hex text: 137, '137' and '0x89' all give 137.
  return domain?.chainId === undefined ? undefined : Number(domain.chainId);
}

/**
 * Checks a request and turns it into what the signing flow needs. It throws for an unknown
 * structure, kind, chain or path, and for an address that isn't the selected card's own at that
 * index.
 */
export async function decodeEthSignRequest(cbor: Uint8Array): Promise<EthSignRequest> {
  const { decode, Tagged } = await import('./library');
  // The fields have numbers as keys, so they are read as a `Map`. The two tags are preserved
  // because `untag` looks for their `value`.
  const fields = decode(cbor, { useMaps: true, tags: Tagged.preserve(UUID, KEYPATH) }) as Fields;
  if (!(fields instanceof Map)) throw unknownFormat();
  const requestId = untag(fields.get(1));
  const signData = fields.get(2);
  const dataType = KINDS[Number(fields.get(3))];
  // Some wallets write an empty address in place of none.
  const address = (fields.get(6) as Partial<Uint8Array> | undefined)?.length ? fields.get(6) : undefined;
  if (!isBytes(signData) || !dataType) throw unknownFormat();
  const data = readData(dataType, signData);
  const index = requireIndex(fields.get(5));
  // The sender is derived from the card's own key and never copied from the request, whose address
  // only serves as a check.
  const fromAddress = generateAddressByIndex(index);
  // The request may be for another card.
  if (
    address !== undefined &&
    !(isBytes(address) && fromAddress.toLowerCase() === `0x${bytesToHex(address)}`)
  )
    throw unknownFormat();
  // The network comes from the first source that has one: the salt of typed data, field 4, the
  // domain's chain ID, and finally chain 1. For a transaction, `requireSameBytes` later compares
  // the result with the chain in the signed bytes.
  return {
    requestId: isBytes(requestId) ? requestId : undefined,
    signData,
    txData: {
      dataType,
      coinType:
        findSaltNetwork(JSON.stringify(data.data)) ??
        requireCoinType(fields.get(4) ?? findChainId(data) ?? 1),
      fromAddress,
      fromAddressIndex: index,
      ...data,
    },
  };
}

const isTransaction = ({ dataType }: TxData) =>
  dataType === DataType.transaction || dataType === DataType.typedTransaction;

/**
 * The other wallet adds the signature to the exact bytes that it has shown. Throws if our encoding is
 * different, for example because of an access list.
 */
export function requireSameBytes({ txData, signData }: EthSignRequest, rawData: EvmRawData): void {
  // Messages and typed data aren't encoded again as transactions, so there is nothing to compare.
  if (!isTransaction(txData)) return;
  const scanned = `0x${bytesToHex(signData)}`;
  const { chainId } = Transaction.from(scanned);
  // The chain in the bytes is what gets signed, while `coinType` decides which network the user
  // sees. A request that names chain 1 beside a transaction for chain 137 stops here.
  if (getCoinTypeByChainId(Number(chainId)) !== txData.coinType) throw unknownFormat();
  if (buildTransaction(Number(chainId), toFields(rawData)).unsignedSerialized !== scanned)
    throw new UnreadableRequestError('This kind of transaction can’t be signed here');
}

/** Returns r, s and v. In legacy transactions, v contains the chain ID and may have several bytes. */
function toSignature({ txData, signData }: EthSignRequest, signed: string): Uint8Array {
  // For messages and typed data, `signed` already is the signature in hex, with or without `0x`.
  // For transactions it is the whole signed transaction, from which the signature has to be taken.
  if (!isTransaction(txData)) return hexToBytes(signed.replace(/^0x/, ''));
  const { signature, unsignedSerialized } = Transaction.from(signed);
  // Guards against changes during signing, such as another nonce or fee. The other wallet would
  // attach the signature to its own bytes, where it would be invalid.
  if (!signature || unsignedSerialized !== `0x${bytesToHex(signData)}`)
    throw new Error('The transaction was changed, and its signature fits no other');
  const { r, s, networkV, yParity } = signature;
  // Newer kinds use the parity, 0 or 1. An older transaction on chain 137 has 309 or 310, and one
  // without a chain ID has 27 or 28.
  const v = (
    txData.dataType === DataType.typedTransaction ? BigInt(yParity) : (networkV ?? BigInt(signature.v))
  ).toString(16);
  // Hex needs whole bytes, so an odd number of digits gets a leading zero: 309 is '135' and
  // becomes the two bytes 01 35, and parity 0 becomes 00.
  return concatBytes(
    ...[r, s, `0x${v.padStart(v.length + (v.length % 2), '0')}`].map(part => hexToBytes(part.slice(2))),
  );
}

/** QR codes are smaller with capital letters only. */
async function toQrText(type: string, content: Map<number, unknown>): Promise<string> {
  const { encode, UR, UREncoder } = await import('./library');
  // Everything goes into one part, so the answer is a single still code, however long the content
  // is.
  return UREncoder.encodeSinglePart(new UR(Buffer.from(encode(content)), type)).toUpperCase();
}

/**
 * Throws if the signed transaction isn't the scanned one. A request without an ID gets an answer
 * without field 1.
 */
export async function encodeEthSignature(request: EthSignRequest, signed: string): Promise<string> {
  const { Tagged } = await import('./library');
  const { requestId } = request;
  return toQrText(
    'eth-signature',
    new Map<number, unknown>([
      ...(requestId ? [[1, new Tagged(UUID, requestId)] as const] : []),
      [2, toSignature(request, signed)],
      [3, 'Quendalion'],
    ]),
  );
}

/** Encodes the public key at m/44'/60'/0', so that others can watch all addresses below it. */
export async function encodeAccount({
  publicKey,
  chainCode,
  fingerprint,
}: {
  /**
   * Hex without `0x`, because `hexToBytes` doesn't accept the prefix.
   */
  publicKey: string;
  chainCode: string;
  fingerprint: number;
}): Promise<string> {
  const { Tagged } = await import('./library');
  const COIN_INFO = 305;
  const ETHEREUM = 60;
  // Fields 3 and 4 are what is needed to derive public keys, and field 6 says where the key comes
  // from, at a depth of 3 levels. In field 7 the empty array stands for the wildcard, so the other
  // wallet derives 0/0, 0/1 and so on, the same addresses that `requireIndex` accepts.
  return toQrText(
    'crypto-hdkey',
    new Map<number, unknown>([
      [3, hexToBytes(publicKey)],
      [4, hexToBytes(chainCode)],
      [5, new Tagged(COIN_INFO, new Map([[1, ETHEREUM]]))],
      [
        6,
        new Tagged(
          KEYPATH,
          new Map<number, unknown>([
            [1, [44, true, ETHEREUM, true, 0, true]],
            [2, fingerprint],
            [3, 3],
          ]),
        ),
      ],
      // 0/*
      [7, new Tagged(KEYPATH, new Map([[1, [0, false, [], false]]]))],
      [9, 'Quendalion'],
    ]),
  );
}
