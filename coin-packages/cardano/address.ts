import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { base58, bech32 } from '@scure/base';

/** An address from before the Shelley upgrade, written in Base58 (CIP-19, "Byron addresses"). */
export const BYRON = 0;
const SHELLEY = 1;

const MAINNET = 1;
/** The longest address has 57 bytes. */
const MOST_CHARACTERS = 120;

/** The kind of address (`BYRON` or not), and its bytes in hex. */
export function decodeAddress(address: string, isTestnet = false): { type: number; hex: string } {
  const decoded = bech32.decodeUnsafe(address, MOST_CHARACTERS);
  if (!decoded) return { type: BYRON, hex: bytesToHex(base58.decode(address)) };
  if (decoded.prefix !== (isTestnet ? 'addr_test' : 'addr'))
    throw new Error(`"${address}" is of another network`);
  return { type: SHELLEY, hex: bytesToHex(bech32.fromWords(decoded.words)) };
}

/** The hash of a key (28 bytes in hex), as used in addresses and certificates. */
export const hashKey = (publicKey: string): string =>
  bytesToHex(blake2b(hexToBytes(publicKey), { dkLen: 28 }));

/** Who can spend, and who earns the rewards (CIP-19, type 0). */
export function toBaseAddress(paymentKey: string, stakeKey: string, network = MAINNET): string {
  const isMainnet = network === MAINNET;
  const hashes = hexToBytes(hashKey(paymentKey) + hashKey(stakeKey));
  const bytes = concatBytes(Uint8Array.of(isMainnet ? 1 : 0), hashes);
  return bech32.encode(isMainnet ? 'addr' : 'addr_test', bech32.toWords(bytes), MOST_CHARACTERS);
}
