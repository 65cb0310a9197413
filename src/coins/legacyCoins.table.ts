/** Names of coins for the M card's older signers, and for callers that still use them. Use `CoinType` in new code. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP as symbols } from './backendSymbols.table';
import { CoinType } from './coinType.table';
import { EvmChainId } from './evmChains.table';
import { BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE } from './minimums.table';

export const COIN_TYPE_ADA = CoinType.ADA;
export const COIN_TYPE_ATOM = CoinType.ATOM;
export const COIN_TYPE_BSC_BNB = CoinType.BSC;
export const COIN_TYPE_DOT = CoinType.DOT;
export const COIN_TYPE_ETH = CoinType.ETH;
export const COIN_TYPE_ETC = CoinType.ETC;
export const COIN_TYPE_OMNI_USDT = CoinType.BTC_OMNI;
export const COIN_TYPE_SOL = CoinType.SOL;
export const COIN_TYPE_TRX = CoinType.TRX;
export const COIN_TYPE_TERRA_CLASSIC = CoinType.LUNC;

export const COIN_SYMBOL_BTC = symbols[CoinType.BTC];
export const COIN_SYMBOL_LTC = symbols[CoinType.LTC];
export const COIN_SYMBOL_BCH = symbols[CoinType.BCH];
export const COIN_SYMBOL_ETC = symbols[CoinType.ETC];
export const COIN_SYMBOL_XRP = symbols[CoinType.XRP];
export const COIN_SYMBOL_DOT = symbols[CoinType.DOT];
export const COIN_SYMBOL_CRO_ORG = symbols[CoinType.CROORG];

/** The start of the key IDs of tokens on BNB Smart Chain. */
export const BEP20_PREFIX = `${CoinType.BSC}:`;

/** Further settings for the M card's signers. P2 is part of each of their prepare commands. */
export const LegacyCoinConfig = {
  BTC: { type: CoinType.BTC, isSegwit: true, P2: '00' },
  LTC: { type: CoinType.LTC, isSegwit: false, P2: '00' },
  BCH: { type: CoinType.BCH, P2: '00' },
  USDT: { type: CoinType.BTC_OMNI, dustAmount: BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE },
  /** Chain IDs in hex. */
  ETH: { type: CoinType.ETH, network: { production: { chainId: '01' }, development: { chainId: '03' } } },
  BSC_BNB: { type: CoinType.BSC, chainId: EvmChainId.BSC_MAINNET },
  FLR: { type: CoinType.FLR, chainId: EvmChainId.FLARE_MAINNET },
  SGB: { type: CoinType.SGB, chainId: EvmChainId.SONGBIRD_MAINNET },
  KAG: { type: CoinType.KAG },
} as const;

/** The network that the M card's signers use. Shared, and may change while the application runs. */
export const CoinEnvironments: Record<string, 'production' | 'development' | false> = {
  BTC: 'production',
  ETH: 'production',
  LTC: 'production',
  BCH: 'production',
  XRP: 'production',
  ZEN: 'production',
  BNB: 'production',
  ICX: 'production',
  USDT: 'production',
  TRX: 'production',
  ATOM: 'production',
  BSC_BNB: 'production',
  BLE_module: false,
};
