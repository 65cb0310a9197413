/** The coins that each feature supports, by kind of wallet. Lists must still leave out deprecated coins. */
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { COIN_MAP, isChainOf } from './coinConfig';
import { getMainCoin, isBtcCoin } from './coinType';
import { CoinType } from './coinType.table';

/** The chains on the add-coin page, most popular first. All types of Bitcoin are one entry. */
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

/** The chip under which a coin or token is listed. */
export function getNetworkChipCoinType(coinType: CoinType): CoinType {
  const mainCoin = getMainCoin(coinType);
  return isBtcCoin(mainCoin) ? CoinType.BTC : mainCoin;
}

function chipsOf(flowType: QDFlowType): readonly CoinType[] {
  const supported = new Set(
    Object.values(COIN_MAP)
      .filter(chain => isChainOf(flowType, chain))
      .map(({ coinType }) => getNetworkChipCoinType(coinType)),
  );
  return NETWORK_CHIPS.filter(coinType => supported.has(coinType));
}

export const AddCoinPageNetworkChips = {
  M: chipsOf(QDFlowType.QDMFlow),
  UVO: chipsOf(QDFlowType.QDUFlow),
  RO: chipsOf(QDFlowType.QDRFlow),
  HOT: chipsOf(QDFlowType.SWFlow),
};

/** The same, by flow type. */
const CHIPS: Readonly<Record<QDFlowType, readonly CoinType[]>> = {
  [QDFlowType.QDMFlow]: AddCoinPageNetworkChips.M,
  [QDFlowType.QDUFlow]: AddCoinPageNetworkChips.UVO,
  [QDFlowType.QDRFlow]: AddCoinPageNetworkChips.RO,
  [QDFlowType.SWFlow]: AddCoinPageNetworkChips.HOT,
};

export const getNetworkChips = (flowType: QDFlowType = QDFlowType.QDUFlow) => CHIPS[flowType];

/** Coins that are staked with a partner instead of a validator. */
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
  /** Only shown in tests. */
  TEST: [],
  /** Coins whose offers and positions are tracked. */
  NEW_STAKE: PARTNER_STAKING,
  /** Coins whose balance already includes what is staked, either as the coin itself or as a receipt token. */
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

/** The EVM chains whose contracts all wallets except the M card can call. */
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

/** The only chains on which the M card signs contract calls. */
const M_CARD_DAPP_CHAINS: readonly CoinType[] = [CoinType.ETH, CoinType.BSC, CoinType.FLR];

interface DappSupport {
  M: readonly CoinType[];
  /** Also used for the Ro card and the software wallet. */
  Uvo: readonly CoinType[];
  /** Announced for the Uvo card, but not supported yet. */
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

/** The chains on which perpetual contracts are traded. A wallet needs one of them. */
export const PERPETUAL_CONTRACT_CHAINS: readonly CoinType[] = [
  CoinType.OETH,
  CoinType.MATIC,
  CoinType.ARETH,
  CoinType.BASE,
];

/** The chains with the same addresses as Ethereum. A watch-only wallet needs just one address for all of them. */
export const MetaMaskSupportedCoinTypes = {
  uvo: DAPP_CHAINS.filter(coinType => coinType !== CoinType.FLR && coinType !== CoinType.SGB),
};

export const getSupportCoinTypesForMetaMask = (): readonly CoinType[] => MetaMaskSupportedCoinTypes.uvo;

/**
 * Chains with fully hardened paths. New addresses need the seed, which the software wallet has; the stored account key
 * isn't enough.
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
