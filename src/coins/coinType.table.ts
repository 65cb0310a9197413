/**
 * The identifiers of coins. They are stored in wallets, prices, transactions and key IDs, so a value can never change.
 * Coins that the M card signs by key ID have the card's two-digit code, and no other value may start with such a code.
 * All others are named like their member.
 */
export const CoinType = {
  BTC: '00',
  BTC49: '00BIP49',
  BTC84: '00BIP84',
  BTC86: '00BIP86',
  LTC: '02',
  BCH: '91',
  ZEN: '79',
  DOGE: 'DOGE',
  KAS: 'KAS',
  ZEC: 'ZEC',

  ETH: '3C',
  ETC: '3D',
  BSC: '9C',
  MATIC: 'MATIC',
  AVAXC: 'AVAXC',
  ARETH: 'ARETH',
  ARETH_SEPOLIA: 'ARETH_SEPOLIA',
  OETH: 'OETH',
  BASE: 'BASE',
  ZKS: 'ZKS',
  LINEA: 'LINEA',
  FLR: '52',
  SGB: '53',
  TT: 'TT',

  /** The Beacon Chain. */
  BNB: 'CA',
  ADA: 'ADA',
  SOL: 'SOL',
  TRX: 'C3',
  XRP: '90',
  XLM: '94',
  KAU: 'KAU',
  KAG: 'KAG',
  DOT: 'DOT',
  KSM: 'KSM',
  XTZ: 'XTZ',
  TON: 'TON',
  SUI: 'SUI',
  APTOS: 'APTOS',
  ATOM: 'ATOM',
  CROORG: 'CROORG',
  LUNA: 'LUNA',
  LUNC: 'LUNC',
  ICX: '4A',

  ETH_USDT: 'C2:0xdac17f958d2ee523a2206206994597c13d831ec7',
  ETH_USDC: 'C2:0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48',
  ETH_DAI: 'C2:0x6b175474e89094c44da98b954eedeac495271d0f',
  ETH_RLUSD: 'C2:0x8292bb45bf1ee4d140127049757c2e0ff06317ed',
  ETH_LBTC: 'C2:0x8236a87084f8b84306f72007f36f2618a5634494',
  ETH_GTLPQD: 'C2:0x690a3c862bab58563618dbd94214272ab15a64a7',
  ARETH_USDC: 'ARETH:0xaf88d065e77c8cc2239327c5edb3a432268e5831',
  ARETH_GTLPQD: 'ARETH:0x640a0e5672ac376fd852132fbf00dfa97b215c87',
  OETH_USDC: 'OETH:0x0b2c639c533813f4aa9d7837caf62653d097ff85',
  OETH_GTLPQD: 'OETH:0x512e21714f68df79970d0ce3baa87227f3c1ffaa',
  BASE_USDC: 'BASE:0x833589fcd6edb6e08f4c7c32d4f71b54bda02913',
  BASE_GTLPQD: 'BASE:0x84768849e1d720a1f5e434016d65cbf00ea7f414',
  BEP20_USDT: '9C:0x55d398326f99059ff775485246999027b3197955',
  BEP20_USDC: '9C:0x8ac76a51cc950d9822d68b83fe1ad97b32cd580d',
  MATIC_USDT: 'MATIC:0xc2132d05d31c914a87c6611c10748aeb04b58e8f',
  TRX_USDT: 'C3:TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
  XRP_RLUSD: '90:524C555344000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
  /** USDT on the Omni layer, the only token of Bitcoin. */
  BTC_OMNI: 'C8',

  ETH_PREFIX: 'C2:',
  BEP2_PREFIX: 'CA:',
  TT_PREFIX: 'TT:',
  BTC_OMNI_PREFIX: 'C8',
} as const;

/** Not an enum: tokens and user-added networks have types of their own. */
export type CoinType = string;

/** The coins above that aren't tokens. Tables with a row for each of them only compile if none is missing. */
export type MainCoinType = Exclude<
  (typeof CoinType)[keyof typeof CoinType],
  typeof CoinType.BTC_OMNI | `${string}:${string}`
>;

/** The coin type of a user-added EVM network is this prefix and its decimal chain ID. */
export const CUSTOM_EVM_COIN_TYPE_PREFIX = 'CustomEvm=';

/** The Bitcoin coin types, one for each type of address. */
export const btcCoin: readonly CoinType[] = [CoinType.BTC, CoinType.BTC49, CoinType.BTC84, CoinType.BTC86];

/** Coins with unspent outputs, which are handled like Bitcoin. */
export const btcFamily: readonly CoinType[] = [
  ...btcCoin,
  CoinType.LTC,
  CoinType.BCH,
  CoinType.ZEN,
  CoinType.DOGE,
  CoinType.KAS,
];
