/** The backend's names for chains and tokens. The simulated backend uses the same table. */
import { named } from '@/utils/names';
import { CoinType, type MainCoinType } from './coinType.table';

/** If several coin types share a symbol, the first one is used for that symbol. */
export const COIN_TYPE_VS_API_COIN_SYMBOL_MAP = {
  [CoinType.BTC]: 'BTC',
  [CoinType.BTC49]: 'BTC',
  [CoinType.BTC84]: 'BTC',
  [CoinType.BTC86]: 'BTC',
  [CoinType.LTC]: 'LTC',
  [CoinType.BCH]: 'BCH',
  [CoinType.ZEN]: 'ZEN',
  [CoinType.DOGE]: 'DOGE',
  [CoinType.KAS]: 'KAS',
  [CoinType.ZEC]: 'ZEC',
  [CoinType.ETH]: 'ETH',
  [CoinType.ETC]: 'ETC',
  [CoinType.BSC]: 'BSC',
  [CoinType.MATIC]: 'MATIC',
  [CoinType.AVAXC]: 'AVAXC',
  [CoinType.ARETH]: 'ARETH',
  [CoinType.ARETH_SEPOLIA]: 'ARETH_SEPOLIA',
  [CoinType.OETH]: 'OETH',
  [CoinType.BASE]: 'BASE',
  [CoinType.ZKS]: 'ZKS',
  [CoinType.LINEA]: 'LINEA',
  [CoinType.FLR]: 'FLR',
  [CoinType.SGB]: 'SGB',
  [CoinType.TT]: 'TT',
  [CoinType.BNB]: 'BNB',
  [CoinType.ADA]: 'ADA',
  [CoinType.SOL]: 'SOL',
  [CoinType.TRX]: 'TRX',
  [CoinType.XRP]: 'XRP',
  [CoinType.XLM]: 'XLM',
  [CoinType.KAU]: 'KAU',
  [CoinType.KAG]: 'KAG',
  [CoinType.DOT]: 'DOT',
  [CoinType.KSM]: 'KSM',
  [CoinType.XTZ]: 'XTZ',
  [CoinType.TON]: 'TON',
  [CoinType.SUI]: 'SUI',
  [CoinType.APTOS]: 'APTOS',
  [CoinType.ATOM]: 'ATOM',
  [CoinType.CROORG]: 'CRO_ORG',
  // "TERRA" is the older chain, which is now called Terra Classic.
  [CoinType.LUNA]: 'TERRA_2',
  [CoinType.LUNC]: 'TERRA',
  [CoinType.ICX]: 'ICX',
} as const satisfies Record<MainCoinType, string>;

/** The field names for the transaction parameters of tokens, if they differ from the chain's own. */
export const COIN_TYPE_VS_API_TOKEN_SYMBOL_MAP: Readonly<Record<CoinType, string>> = {
  [CoinType.SOL]: 'SPL_SOLANA',
};

/** The chains on which the backend can look up tokens by contract. The names are those of the coin types. */
export const TokenInfoNetwork = named([
  'ETH',
  'BSC',
  'MATIC',
  'AVAXC',
  'ARETH',
  'OETH',
  'BASE',
  'ZKS',
  'LINEA',
  'FLR',
  'TRX',
  'SOL',
  'ADA',
  'SUI',
  'TON',
  'XRP',
]);

export type TokenInfoNetwork = keyof typeof TokenInfoNetwork;

export const TokenInfoNetworkVsCoinType = Object.fromEntries(
  Object.values(TokenInfoNetwork).map(network => [network, CoinType[network]]),
) as Readonly<Record<TokenInfoNetwork, CoinType>>;
