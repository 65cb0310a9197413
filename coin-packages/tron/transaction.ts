/** Tron's transactions, as its nodes read them (Tron protocol buffers, `Transaction.raw`). */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { protoBytes, protoNumber } from '@/utils/protobuf';

/** A whole number; amounts come as texts. */
export type Whole = number | string | bigint;

export const RESOURCE_CODE = { BANDWIDTH: 0, ENERGY: 1 } as const;

export type Resource = (typeof RESOURCE_CODE)[keyof typeof RESOURCE_CODE];

/** Addresses are in hex with the network's byte in front: 42 digits. Amounts are in the smallest unit. */
export interface TronTransaction<Contract> {
  refBlockBytes: string;
  refBlockHash: string;
  /** In milliseconds, as is `timestamp`. */
  expiration: number;
  timestamp: number;
  contract: Contract & { ownerAddress: string };
  feeLimit?: number | undefined;
  option?: { info?: { symbol?: string; decimals?: string | number } | undefined } | undefined;
}

/** A transaction's action: the contract's type number and name, and its message. */
export interface TronContract {
  type: number;
  name: string;
  message: Uint8Array[];
}

export const whole = (field: number, value: Whole) => protoNumber(field, BigInt(value));
export const account = (field: number, address: string) => protoBytes(field, hexToBytes(address));

/** The bytes that are hashed and signed. */
export function encodeRawData(transaction: TronTransaction<unknown>, contract: TronContract): Uint8Array {
  const parameter = concatBytes(
    protoBytes(1, `type.googleapis.com/protocol.${contract.name}`),
    protoBytes(2, concatBytes(...contract.message)),
  );
  return concatBytes(
    protoBytes(1, hexToBytes(transaction.refBlockBytes)),
    protoBytes(4, hexToBytes(transaction.refBlockHash)),
    protoNumber(8, transaction.expiration),
    protoBytes(11, concatBytes(protoNumber(1, contract.type), protoBytes(2, parameter))),
    protoNumber(14, transaction.timestamp),
    protoNumber(18, transaction.feeLimit ?? 0),
  );
}

/** The signed transaction in the form that nodes accept. */
export const composeSigned = (rawData: Uint8Array, signature: string): string =>
  bytesToHex(concatBytes(protoBytes(1, rawData), protoBytes(2, hexToBytes(signature))));
