/** Script type and path of each UTXO coin. */
import {
  BITCOIN,
  BITCOIN_CASH,
  DOGECOIN,
  LITECOIN,
  ScriptType,
  type UtxoChain,
} from 'coin-packages/bitcoin/chains';
import { CoinType } from '@/coins/coinType.table';

export interface UtxoCoin {
  chain: UtxoChain;
  scriptType: ScriptType;
  /** The first level of the path. */
  purpose: number;
}

const { P2SH_P2WPKH, P2WPKH, P2TR, P2PKH } = ScriptType;

const COINS: Readonly<Record<CoinType, UtxoCoin>> = {
  [CoinType.BTC]: { chain: BITCOIN, scriptType: P2SH_P2WPKH, purpose: 44 },
  [CoinType.BTC49]: { chain: BITCOIN, scriptType: P2SH_P2WPKH, purpose: 49 },
  [CoinType.BTC84]: { chain: BITCOIN, scriptType: P2WPKH, purpose: 84 },
  [CoinType.BTC86]: { chain: BITCOIN, scriptType: P2TR, purpose: 86 },
  [CoinType.LTC]: { chain: LITECOIN, scriptType: P2SH_P2WPKH, purpose: 44 },
  [CoinType.DOGE]: { chain: DOGECOIN, scriptType: P2PKH, purpose: 44 },
  [CoinType.BCH]: { chain: BITCOIN_CASH, scriptType: P2PKH, purpose: 44 },
};

export function requireUtxoCoin(coinType: CoinType): UtxoCoin {
  const coin = COINS[coinType];
  if (!coin) throw new Error(`requireUtxoCoin >>> not support coinType=${coinType}`);
  return coin;
}

export const isUtxoCoin = (coinType: CoinType): boolean => coinType in COINS;
