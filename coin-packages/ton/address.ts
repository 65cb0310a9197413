import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { base64, base64url } from '@scure/base';
import { crc16 } from '@/utils/crc16';
import { bitsOf, uint } from './cells';

/**
 * Coins sent to a bounceable address come back if there is no contract to accept them. With the other kind, they stay
 * there.
 */
const BOUNCEABLE = 0x11;
const NOT_BOUNCEABLE = 0x51;

const RAW = /^(0|-1):([\da-f]{64})$/i;

export interface TonAddress {
  /** 0 for everybody's accounts, -1 for those of the network itself (the masterchain). */
  workchain: number;
  /** The account's 32 bytes. */
  hash: Uint8Array;
  /** False too for the raw form, which doesn't say. */
  isBounceable: boolean;
}

/**
 * Accepts the raw form, and the readable one (tag, workchain, account and checksum) in both alphabets of base 64.
 * Refuses addresses of test networks.
 */
export function parseAddress(text: string): TonAddress {
  const [, workchain, account] = RAW.exec(text) ?? [];
  if (account) return { workchain: Number(workchain), hash: hexToBytes(account), isBounceable: false };
  const bytes = (/[-_]/.test(text) ? base64url : base64).decode(text);
  const [tag = 0, chain] = bytes;
  const [high = 0, low = 0] = bytes.subarray(34);
  if (
    bytes.length !== 36 ||
    (tag !== BOUNCEABLE && tag !== NOT_BOUNCEABLE) ||
    crc16(bytes.subarray(0, 34)) !== (high << 8) + low
  )
    throw new Error(`No address of TON: ${text}`);
  return { workchain: chain ? -1 : 0, hash: bytes.subarray(2, 34), isBounceable: tag === BOUNCEABLE };
}

export function formatAddress({ workchain, hash, isBounceable }: TonAddress): string {
  const tag = isBounceable ? BOUNCEABLE : NOT_BOUNCEABLE;
  const bytes = concatBytes(Uint8Array.of(tag, workchain & 255), hash);
  const checksum = crc16(bytes);
  return base64url.encode(concatBytes(bytes, Uint8Array.of(checksum >> 8, checksum & 255)));
}

export const isSameAddress = (one: string, other: string): boolean => {
  const [a, b] = [parseAddress(one), parseAddress(other)];
  return a.workchain === b.workchain && bytesToHex(a.hash) === bytesToHex(b.hash);
};

/** An address inside a message, bit by bit (`addr_std` in the network's block.tlb). */
export const addressBits = ({ workchain, hash }: TonAddress): string =>
  `100${uint(workchain & 255, 8)}${bitsOf(hash)}`;
