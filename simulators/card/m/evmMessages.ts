import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { keccak256 } from 'ethers/crypto';
import { signMessage } from '../scripts/ethereum';
import type { Signing } from '../scripts/program';

/** Version 0x45 of EIP-191: a personal message. */
const HEAD = '\x19Ethereum Signed Message:\n';

/** Header, length in decimal digits, and the message. Only one number of digits matches the total length. */
export function readMessage(path: Uint8Array, payload: Uint8Array, whole?: Uint8Array): Signing {
  const text = new TextDecoder('latin1').decode(payload);
  const rest = text.slice(HEAD.length);
  const digits = [1, 2, 3, 4].find(count => rest.slice(0, count) === String(rest.length - count));
  if (!text.startsWith(HEAD) || !digits) throw new Error('No message');
  const message = payload.subarray(HEAD.length + digits);
  const signing = signMessage(path, message);
  // A hash says nothing to the user. If the card has received its text before, it displays that.
  const isWhole = whole && keccak256(whole) === `0x${bytesToHex(message)}`;
  return isWhole ? { ...signing, screen: signMessage(path, whole).screen } : signing;
}

/** EIP-712: 19, 01, hash of the domain, hash of the message. */
export function readTypedData(path: Uint8Array, payload: Uint8Array): Signing {
  if (payload.length !== 66 || payload[0] !== 0x19 || payload[1] !== 1) throw new Error('No typed data');
  const domain = `0x${bytesToHex(payload.subarray(2, 34))}`;
  const digest = hexToBytes(keccak256(payload).slice(2));
  return { path, curve: SignCurve.SECP256K1, data: digest, screen: ['Sign data', domain] };
}
