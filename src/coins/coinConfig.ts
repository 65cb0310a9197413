/** The official main coins, and which wallets support them. */
import { QDFlowType } from '@/utils/cardId';
import { type Coin, CoinMap } from './coins.table';
import { getMainCoin } from './coinType';
import { CoinType } from './coinType.table';
import { EVM_COINTYPE_TO_CHAINID_MAP } from './evmChains.table';
import { MCard, UvoCard } from './firmware.table';

export interface CoinConfig {
  coinType: CoinType;
  symbol: string;
  name: string;
  decimals: number;
  explorerUrl: string;
  /** The transaction ID is appended. */
  explorerTxUrl: string;
  /** The address is appended. */
  explorerAddressUrl: string;
  /** The lowest firmware version that supports the coin. */
  minSeVersionUvo?: number;
  minSeVersionM?: number;
  minSeVersionRo?: number;
  isSupportedMCard: boolean;
  isSupportedUvoCard: boolean;
  isSupportedHotWallet: boolean;
  isSupportedRoCard: boolean;
  /** Distinguishes tokens with the same name on different chains. */
  uiChainLabel: string;
  isTestnet: boolean;
}

const SUPPORT = {
  [QDFlowType.QDMFlow]: 'isSupportedMCard',
  [QDFlowType.QDUFlow]: 'isSupportedUvoCard',
  [QDFlowType.QDRFlow]: 'isSupportedRoCard',
  [QDFlowType.SWFlow]: 'isSupportedHotWallet',
} as const satisfies Record<QDFlowType, keyof CoinConfig>;

/** Whether a kind of wallet knows a chain. Ask `findHoldObstacle` whether it can hold a coin. */
export const isChainOf = (flowType: QDFlowType, chain: CoinConfig): boolean => chain[SUPPORT[flowType]];

export type CoinConfigMap = Readonly<Record<CoinType, CoinConfig>>;

/** The coins that the M card supports, with the firmware version if it isn't the first. */
const M_CARD: Readonly<Record<CoinType, MCard | undefined>> = {
  [CoinType.BTC]: undefined,
  [CoinType.ETH]: undefined,
  [CoinType.LTC]: undefined,
  [CoinType.XRP]: undefined,
  [CoinType.BCH]: MCard.SeVersion63,
  [CoinType.ICX]: MCard.SeVersion86,
  [CoinType.XLM]: MCard.SeVersion99,
  [CoinType.KAU]: MCard.SeVersion99,
  [CoinType.KAG]: MCard.SeVersion99,
  [CoinType.BSC]: MCard.SeVersion108,
  [CoinType.FLR]: MCard.SeVersion111,
  [CoinType.SGB]: MCard.SeVersion111,
};

/** The software wallet holds all others. */
const CARDS_ONLY: readonly CoinType[] = [
  CoinType.BTC,
  CoinType.BTC84,
  CoinType.LTC,
  CoinType.ZEN,
  CoinType.ZEC,
  CoinType.BNB,
  CoinType.XLM,
  CoinType.KAU,
  CoinType.KAG,
  CoinType.DOT,
  CoinType.KSM,
  CoinType.XTZ,
  CoinType.APTOS,
  CoinType.ATOM,
  CoinType.CROORG,
  CoinType.LUNA,
  CoinType.LUNC,
  CoinType.ICX,
];

/**
 * The EVM chains that cards support since their first firmware. All others are signed like networks that the user has
 * added.
 */
const FIRST_EVM_CHAINS: readonly CoinType[] = [CoinType.ETH, CoinType.ETC];

function findFirmwareOfUvo(coinType: CoinType): UvoCard | undefined {
  if (coinType === CoinType.ZEC) return UvoCard.SeVersion348;
  const isNewEvmChain = coinType in EVM_COINTYPE_TO_CHAINID_MAP && !FIRST_EVM_CHAINS.includes(coinType);
  return isNewEvmChain ? UvoCard.SeVersion311 : undefined;
}

function toCoinConfig(coinType: CoinType, coin: Coin): CoinConfig {
  return {
    coinType,
    symbol: coin.symbol,
    name: coin.title ?? coin.name,
    decimals: coin.decimals,
    explorerUrl: coin.explorer.url,
    explorerTxUrl: coin.explorer.tx,
    explorerAddressUrl: coin.explorer.address,
    minSeVersionUvo: findFirmwareOfUvo(coinType),
    minSeVersionM: M_CARD[coinType],
    isSupportedMCard: coinType in M_CARD,
    isSupportedUvoCard: true,
    isSupportedHotWallet: !CARDS_ONLY.includes(coinType),
    isSupportedRoCard: true,
    uiChainLabel: coin.name,
    isTestnet: !!coin.isTestnet,
  };
}

export const COIN_MAP: CoinConfigMap = Object.fromEntries(
  Object.entries<Coin>(CoinMap).map(([coinType, coin]) => [coinType, toCoinConfig(coinType, coin)]),
);

export const isTestnet = (coinType: CoinType): boolean => !!COIN_MAP[getMainCoin(coinType)]?.isTestnet;
