/** How an M card names keys: coin (1 byte), account (1), change (1), address (2). */
import { concatBytes } from '@noble/hashes/utils.js';
import { PathType } from 'card-sdk/commands.table';
import { HARDENED } from '../keys/path';

/** Coins by the card's code, with their numbers of SLIP-44. */
const COINS: Record<number, { symbol: string; index: number }> = {
  0: { symbol: 'BTC', index: 0 },
  2: { symbol: 'LTC', index: 2 },
  // Flare, and its canary network.
  42: { symbol: 'FLR', index: 554 },
  60: { symbol: 'ETH', index: 60 },
  74: { symbol: 'ICX', index: 74 },
  144: { symbol: 'XRP', index: 144 },
  145: { symbol: 'BCH', index: 145 },
  148: { symbol: 'XLM', index: 148 },
  // BNB Smart Chain: Ethereum's keys.
  156: { symbol: 'BNB', index: 60 },
  // Omni: Bitcoin's.
  200: { symbol: 'USDT', index: 0 },
};

/**
 * A key ID without a first byte arrives here as the default -1, which is no key of the table, so
 * it is refused like an unknown coin.
 */
function coinOf(code = -1) {
  const coin = COINS[code];
  if (!coin) throw new Error(`A coin that this card doesn't know: ${code}`);
  return coin;
}

/**
 * One byte for the type, read as hex, then four bytes for each level with the high byte first, so
 * five levels make 21 bytes.
 */
const path = (type: PathType, levels: number[]): Uint8Array => {
  const bytes = new DataView(new ArrayBuffer(levels.length * 4));
  for (const [at, level] of levels.entries()) bytes.setUint32(at * 4, level);
  return concatBytes(Uint8Array.of(Number.parseInt(type, 16)), new Uint8Array(bytes.buffer));
};

const accountLevels = (coin: number, account: number) =>
  [44, coinOf(coin).index, account].map(level => level + HARDENED);

export const accountPath = (coin: number, account: number, type = PathType.BIP32): Uint8Array =>
  path(type, accountLevels(coin, account));

/**
 * Change and address stay unhardened behind the three account levels. The address has its high
 * byte first: 01 02 gives 1 * 256 + 2 = 258.
 */
export function keyPath(keyId: Uint8Array): Uint8Array {
  const [coin = -1, account = 0, change = 0, high = 0, low = 0] = keyId;
  if (keyId.length !== 5) throw new Error('No key ID');
  return path(PathType.BIP32, [...accountLevels(coin, account), change, high * 256 + low]);
}

/**
 * Reads the first byte alone and checks no length. Code 156 gives BNB here, though its keys lie
 * under index 60.
 */
export const symbolOf = (keyId: Uint8Array): string => coinOf(keyId[0]).symbol;
