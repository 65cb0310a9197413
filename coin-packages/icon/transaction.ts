/** Transfers of version 3, as ICON's nodes take them ("ICON JSON-RPC API v3", transaction signature). */

import { sha3_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { secp256k1 } from '@/utils/curves/secp256k1';

/** Every value is a text, quantities as "0x" and hex. */
export interface IcxTransfer {
  to: string;
  from: string;
  stepLimit: string;
  nid: string;
  version: string;
  timestamp: string;
  value: string;
  signature?: string;
}

/** "hx" marks an account, "cx" a contract. The key is hex, compressed or not. */
export function pubKeyToAddress(publicKey: string): string {
  const point = secp256k1.Point.fromBytes(hexToBytes(publicKey)).toBytes(false);
  return `hx${bytesToHex(sha3_256(point.subarray(1)).subarray(-20))}`;
}

function serialize(value: unknown, isTop = false): string {
  if (value === null) return '\\0';
  if (typeof value === 'string') return value.replace(/[\\.{}[\]]/g, '\\$&');
  if (Array.isArray(value)) return `[${value.map(item => serialize(item)).join('.')}]`;
  if (typeof value !== 'object') return '';
  const record = value as Record<string, unknown>;
  const fields = Object.keys(record)
    .sort()
    .map(name => `${name}.${serialize(record[name])}`)
    .join('.');
  return isTop ? fields : `{${fields}}`;
}

/** The text that is hashed (SHA3-256) and signed. The hash is also the transaction's ID. */
export function generateHashKey({ signature: _signature, ...transfer }: IcxTransfer): string {
  return `icx_sendTransaction.${serialize(transfer, true)}`;
}

export const digestOf = (transfer: IcxTransfer): string =>
  `0x${bytesToHex(sha3_256(utf8ToBytes(generateHashKey(transfer))))}`;

/** r, s and the recovery value: 65 bytes. */
export const attachSignature = (
  transfer: IcxTransfer,
  { r, s, recovery }: { r: string; s: string; recovery: number },
): IcxTransfer => ({
  ...transfer,
  signature: base64.encode(
    hexToBytes(`${r.padStart(64, '0')}${s.padStart(64, '0')}${String(recovery).padStart(2, '0')}`),
  ),
});
