/** All that differs between the coins that work like Bitcoin: a row for each. */
import {
  BITCOIN,
  BITCOIN_CASH,
  DOGECOIN,
  LITECOIN,
  ScriptType,
  type UtxoChain,
} from 'coin-packages/bitcoin/chains';
import { getMainCoin } from '@/coins/coinType';
import { CoinType, type MainCoinType } from '@/coins/coinType.table';

/** What a transaction takes, in virtual bytes. */
export interface SizeModel {
  empty: number;
  input: number;
  output: number;
  /** Possible extra bytes: half of all signatures are one byte longer, and so are some recipients' scripts. */
  longer?: { input: number; recipient: number };
}

const SEGWIT: SizeModel = { empty: 10.5, input: 90.75, output: 32, longer: { input: 0.25, recipient: 11 } };
const NON_SEGWIT: SizeModel = { empty: 10, input: 147, output: 34, longer: { input: 1, recipient: 0 } };
const TAPROOT: SizeModel = { empty: 10.5, input: 57.5, output: 43, longer: { input: 0, recipient: 0 } };

export interface UtxoCoin {
  chain: UtxoChain;
  /** Of its own addresses. */
  scriptType: ScriptType;
  /** The first level of the path. */
  purpose: number;
  size: SizeModel;
  /** What the network takes at least for a virtual byte, in the smallest unit. 1 if absent. */
  leastFeeRate?: number;
  /** Nodes relay a transaction however many unconfirmed ones it hangs on. */
  hasNoChainLimit?: boolean;
}

const { P2SH_P2WPKH, P2WPKH, P2TR, P2PKH } = ScriptType;

/** Each kind of Bitcoin address is a coin with an account of its own, and can pay all others. */
const COINS = {
  // The cards' original account: BIP-49 addresses on a BIP-44 path.
  [CoinType.BTC]: { chain: BITCOIN, scriptType: P2SH_P2WPKH, purpose: 44, size: SEGWIT },
  [CoinType.BTC49]: { chain: BITCOIN, scriptType: P2SH_P2WPKH, purpose: 49, size: SEGWIT },
  [CoinType.BTC84]: { chain: BITCOIN, scriptType: P2WPKH, purpose: 84, size: SEGWIT },
  [CoinType.BTC86]: { chain: BITCOIN, scriptType: P2TR, purpose: 86, size: TAPROOT },
  [CoinType.LTC]: { chain: LITECOIN, scriptType: P2SH_P2WPKH, purpose: 44, size: NON_SEGWIT },
  [CoinType.DOGE]: {
    chain: DOGECOIN,
    scriptType: P2PKH,
    purpose: 44,
    size: NON_SEGWIT,
    // 0.01 DOGE for 1000 bytes. Nodes relay a tenth of it, but miners' default leaves that waiting for good.
    leastFeeRate: 1000,
  },
  [CoinType.BCH]: {
    chain: BITCOIN_CASH,
    scriptType: P2PKH,
    purpose: 44,
    size: NON_SEGWIT,
    hasNoChainLimit: true,
  },
} satisfies Partial<Record<MainCoinType, UtxoCoin>>;

/** Tables with a row for each of them only compile if none is missing. */
export type UtxoCoinType = keyof typeof COINS;

export const UTXO_COINS: Readonly<Record<CoinType, UtxoCoin>> = COINS;

export function requireUtxoCoin(coinType: CoinType): UtxoCoin {
  const coin = UTXO_COINS[coinType];
  if (!coin) throw new Error(`requireUtxoCoin >>> not support coinType=${coinType}`);
  return coin;
}

export const getLeastFeeRate = (coinType: CoinType): number =>
  UTXO_COINS[getMainCoin(coinType)]?.leastFeeRate ?? 1;

/** Nodes keep 25 transactions that hang together, with the new one. */
const MOST_WAITING = 24;

/** How many unconfirmed outputs a payment can spend. */
export function getMostWaiting(coinType: CoinType): number {
  const coin = UTXO_COINS[coinType];
  return coin && !coin.hasNoChainLimit ? MOST_WAITING : Number.POSITIVE_INFINITY;
}

export const isUtxoCoin = (coinType: CoinType): boolean => coinType in UTXO_COINS;
