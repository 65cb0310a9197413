/** Which coins the features offer, by kind of wallet. Retired coins are left out by whoever shows a list. */
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { COIN_MAP, type CoinConfig } from './coinConfig';
import { getMainCoin, isBtcCoin } from './coinType';
import { CoinType } from './coinType.table';

/** The chains of the add-coin page as people look for them: the best known first. All kinds of Bitcoin are one. */
const NETWORK_CHIPS: readonly CoinType[] = [
  CoinType.BTC,
  CoinType.ETH,
  CoinType.XRP,
  CoinType.SOL,
  CoinType.TRX,
  CoinType.BSC,
  CoinType.ADA,
  CoinType.DOGE,
  CoinType.TON,
  CoinType.SUI,
  CoinType.BASE,
  CoinType.ARETH,
  CoinType.OETH,
  CoinType.MATIC,
  CoinType.AVAXC,
  CoinType.LTC,
  CoinType.BCH,
  CoinType.XLM,
  CoinType.DOT,
  CoinType.ATOM,
  CoinType.KAS,
  CoinType.ZEC,
  CoinType.APTOS,
  CoinType.ETC,
  CoinType.FLR,
  CoinType.SGB,
  CoinType.ZKS,
  CoinType.LINEA,
  CoinType.XTZ,
  CoinType.KSM,
  CoinType.CROORG,
  CoinType.LUNA,
  CoinType.LUNC,
  CoinType.KAU,
  CoinType.KAG,
  CoinType.ICX,
  CoinType.ZEN,
  CoinType.TT,
  CoinType.BNB,
];

/** The chip that a coin or token is found under. */
export function getNetworkChipCoinType(coinType: CoinType): CoinType {
  const mainCoin = getMainCoin(coinType);
  return isBtcCoin(mainCoin) ? CoinType.BTC : mainCoin;
}

function chipsOf(support: (coin: CoinConfig) => boolean): readonly CoinType[] {
  const supported = new Set(
    Object.values(COIN_MAP)
      .filter(support)
      .map(({ coinType }) => getNetworkChipCoinType(coinType)),
  );
  return NETWORK_CHIPS.filter(coinType => supported.has(coinType));
}

export const AddCoinPageNetworkChips = {
  M: chipsOf(coin => coin.isSupportedMCard),
  UVO: chipsOf(coin => coin.isSupportedUvoCard),
  RO: chipsOf(coin => coin.isSupportedRoCard),
  HOT: chipsOf(coin => coin.isSupportedHotWallet),
};

/** The same by how a wallet signs. */
const CHIPS: Readonly<Record<QDFlowType, readonly CoinType[]>> = {
  [QDFlowType.QDMFlow]: AddCoinPageNetworkChips.M,
  [QDFlowType.QDUFlow]: AddCoinPageNetworkChips.UVO,
  [QDFlowType.QDRFlow]: AddCoinPageNetworkChips.RO,
  [QDFlowType.SWFlow]: AddCoinPageNetworkChips.HOT,
};

export const getNetworkChips = (flowType: QDFlowType = QDFlowType.QDUFlow) => CHIPS[flowType];

/** Staked with a partner rather than with a validator. */
const PARTNER_STAKING: readonly CoinType[] = [
  CoinType.BTC86,
  CoinType.XRP,
  CoinType.XRP_RLUSD,
  CoinType.ETH_RLUSD,
  CoinType.ETH_USDC,
  CoinType.BASE_USDC,
  CoinType.ARETH_USDC,
  CoinType.OETH_USDC,
];

export const StakingSupport: Readonly<
  Record<'M' | 'UVO_OR_RO' | 'HOT' | 'TEST' | 'NEW_STAKE' | 'BALANCE_STAKING_OVERLAP', readonly CoinType[]>
> = {
  M: [CoinType.ETH],
  UVO_OR_RO: [
    ...PARTNER_STAKING,
    CoinType.ETH,
    CoinType.SOL,
    CoinType.ADA,
    CoinType.TRX,
    CoinType.DOT,
    CoinType.KSM,
    CoinType.XTZ,
  ],
  HOT: [...PARTNER_STAKING, CoinType.ETH, CoinType.SOL, CoinType.ADA, CoinType.TRX],
  /** Shown only while testing. */
  TEST: [],
  /** Offers and positions are told to tracking. */
  NEW_STAKE: PARTNER_STAKING,
  /** What is staked still counts in the balance of these: the coin itself, or the receipt for it. */
  BALANCE_STAKING_OVERLAP: [
    CoinType.ADA,
    CoinType.XTZ,
    CoinType.ETH_LBTC,
    CoinType.ETH_GTLPQD,
    CoinType.BASE_GTLPQD,
    CoinType.ARETH_GTLPQD,
    CoinType.OETH_GTLPQD,
  ],
};

/** The EVM chains whose contracts every wallet but the M card can call. */
const DAPP_CHAINS: readonly CoinType[] = [
  CoinType.ETH,
  CoinType.BSC,
  CoinType.BASE,
  CoinType.ARETH,
  CoinType.OETH,
  CoinType.MATIC,
  CoinType.AVAXC,
  CoinType.ZKS,
  CoinType.LINEA,
  CoinType.FLR,
  CoinType.SGB,
  CoinType.TT,
];

/** The M card signs contract calls on these alone. */
const M_CARD_DAPP_CHAINS: readonly CoinType[] = [CoinType.ETH, CoinType.BSC, CoinType.FLR];

interface DappSupport {
  M: readonly CoinType[];
  /** Also for the Ro card and the software wallet. */
  Uvo: readonly CoinType[];
  /** Announced for the Uvo card. */
  UvoDeveloping: readonly CoinType[];
}

export const Web3BrowserSupportedCoinTypes: DappSupport = {
  M: M_CARD_DAPP_CHAINS,
  Uvo: [...DAPP_CHAINS, CoinType.SOL],
  UvoDeveloping: [],
};

export const WalletConnectSupportedCoinTypes: DappSupport = {
  M: M_CARD_DAPP_CHAINS,
  Uvo: DAPP_CHAINS,
  UvoDeveloping: [],
};

/** The chains that share Ethereum's key: a watch-only wallet elsewhere sees them all through one address. */
export const MetaMaskSupportedCoinTypes = {
  uvo: DAPP_CHAINS.filter(coinType => coinType !== CoinType.FLR && coinType !== CoinType.SGB),
};

export const getSupportCoinTypesForMetaMask = (): readonly CoinType[] => MetaMaskSupportedCoinTypes.uvo;

/**
 * Chains whose paths are hardened to the end: only the seed makes another address, and never the stored account key.
 * The software wallet has the seed at hand.
 */
const FIXED_ADDRESSES: Readonly<Record<WalletMode, readonly CoinType[]>> = {
  [WalletMode.Hardware]: [
    CoinType.SOL,
    CoinType.TON,
    CoinType.SUI,
    CoinType.APTOS,
    CoinType.XTZ,
    CoinType.XLM,
    CoinType.KAU,
    CoinType.KAG,
  ],
  [WalletMode.Software]: [],
};

export const ReceivePage = {
  checkIsSupportedNewAddress: (walletMode: WalletMode, mainCoinType: CoinType): boolean =>
    !FIXED_ADDRESSES[walletMode].includes(mainCoinType),
};
