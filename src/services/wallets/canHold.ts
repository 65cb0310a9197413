/** Whether a wallet can hold and send a coin, and why not. Whatever offers or adds a coin asks here. */
import type { CardVersionSupport } from 'card/services/cardVersionSupport';
import { useCallback } from 'react';
import { type CoinConfig, type CoinConfigMap, isChainOf } from '@/coins/coinConfig';
import { getMainCoin, isCustomEvm, isToken, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { RoCard, UvoCard } from '@/coins/firmware.table';
import { isTerraStableCoin } from '@/coins/tokenMap';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { useQDFlowType } from '@/state/currentCard';
import { getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';

/** Whether a coin can be added to the current wallet, and why not. */
export enum UiAddCoinWalletItemStatus {
  CanSelect_Selected = 'CanSelect_Selected',
  CanSelect_Unselected = 'CanSelect_Unselected',
  HaveAddedInWallet = 'HaveAddedInWallet',
  CannotSelect_NeedFirmwareUpdate = 'CannotSelect_NeedFirmwareUpdate',
  /** The card's wallet is older than its support for Cardano, and has no keys for it. */
  CannotSelect_NeedResetCard = 'CannotSelect_NeedResetCard',
  /** The M card can't hold it, newer cards can. */
  CannotSelect_UvoOnly = 'CannotSelect_UvoOnly',
  /** The software wallet can't hold it, cards can. */
  CannotSelect_CardOnly = 'CannotSelect_CardOnly',
  CannotSelect_Retired = 'CannotSelect_Retired',
  /** The user has deleted its network. */
  CannotSelect_NetworkGone = 'CannotSelect_NetworkGone',
  /** Newer than this release. */
  CannotSelect_Unknown = 'CannotSelect_Unknown',
}

const Status = UiAddCoinWalletItemStatus;

/** Why a wallet can't hold a coin. */
export type HoldObstacle = Exclude<
  UiAddCoinWalletItemStatus,
  | UiAddCoinWalletItemStatus.CanSelect_Selected
  | UiAddCoinWalletItemStatus.CanSelect_Unselected
  | UiAddCoinWalletItemStatus.HaveAddedInWallet
>;

/** What the user can do something about, with the card in hand. Such coins are still offered. */
export type CardObstacle =
  | UiAddCoinWalletItemStatus.CannotSelect_NeedFirmwareUpdate
  | UiAddCoinWalletItemStatus.CannotSelect_NeedResetCard;

export const isCardObstacle = (status: UiAddCoinWalletItemStatus | undefined): status is CardObstacle =>
  status === Status.CannotSelect_NeedFirmwareUpdate || status === Status.CannotSelect_NeedResetCard;

export interface AskedWallet {
  /** Undefined for guests who haven't chosen a kind of wallet yet. */
  flowType: QDFlowType | undefined;
  /** What the card last reported. An unknown version is no obstacle. */
  seVersion?: number | undefined;
  needsCardanoReset?: boolean;
}

/** The M card can't sign for other tokens, so received ones would be stuck. */
const CHAINS_WITH_M_CARD_TOKENS: readonly CoinType[] = [CoinType.ETH, CoinType.BSC, CoinType.FLR];

function isSupported(coinType: CoinType, chain: CoinConfig, flowType: QDFlowType): boolean {
  if (flowType === QDFlowType.QDMFlow && isToken(coinType))
    return CHAINS_WITH_M_CARD_TOKENS.includes(chain.coinType);
  return isChainOf(flowType, chain);
}

/** The lowest firmware version that signs for a coin. */
export function findMinSeVersion(coinType: CoinType, chain: CoinConfig, flowType: QDFlowType): number {
  const { minSeVersionUvo = 0, minSeVersionRo = 0, minSeVersionM = 0 } = chain;
  const isMemoNeeded = isXrpToken(coinType);
  switch (flowType) {
    case QDFlowType.QDUFlow:
      return isMemoNeeded ? UvoCard.SeVersion345 : minSeVersionUvo;
    case QDFlowType.QDRFlow:
      return isMemoNeeded ? RoCard.SeVersion16 : minSeVersionRo;
    case QDFlowType.QDMFlow:
      return minSeVersionM;
    default:
      return 0;
  }
}

/** Undefined if the wallet can hold the coin. Of several obstacles, the one that can't be removed. */
export function findHoldObstacle(
  coinType: CoinType,
  { flowType, seVersion, needsCardanoReset }: AskedWallet,
  coinMap: CoinConfigMap = getCoinConfigRepo().getCoinMap(),
): HoldObstacle | undefined {
  const chain = coinMap[getMainCoin(coinType)];
  if (!chain) return isCustomEvm(coinType) ? Status.CannotSelect_NetworkGone : Status.CannotSelect_Unknown;
  if (isDeprecatedCoin(coinType)) return Status.CannotSelect_Retired;
  if (!flowType) return undefined;
  if (!isSupported(coinType, chain, flowType))
    return flowType === QDFlowType.SWFlow ? Status.CannotSelect_CardOnly : Status.CannotSelect_UvoOnly;
  if (seVersion && seVersion < findMinSeVersion(coinType, chain, flowType))
    return Status.CannotSelect_NeedFirmwareUpdate;
  if (needsCardanoReset && flowType === QDFlowType.QDUFlow && chain.coinType === CoinType.ADA)
    return Status.CannotSelect_NeedResetCard;
  return undefined;
}

/** The same for a card, as it was last read, or for the phone's wallet. */
export function findObstacleOfCard(coinType: CoinType, cardId: string): HoldObstacle | undefined {
  const { seVersion, hasCardanoSeed } = getCardRepository().findOneById(cardId) ?? {};
  const hasCardano =
    hasCardanoSeed || !!getWalletRepository().findOneByFilter({ cardId, coinType: CoinType.ADA });
  return findHoldObstacle(coinType, {
    flowType: getQDFlowTypeByCardId(cardId),
    seVersion,
    needsCardanoReset: !hasCardano,
  });
}

/** Whether a kind of wallet can hold a coin, perhaps after an update of the card. Only then is it offered. */
export const canHold = (
  coinType: CoinType,
  flowType: QDFlowType | undefined,
  coinMap?: CoinConfigMap,
): boolean => !findHoldObstacle(coinType, { flowType }, coinMap);

/** Whether payments of a coin can be signed. If not, the wallet can only receive it. */
export const canSend = (
  coinType: CoinType,
  flowType: QDFlowType | undefined,
  coinMap?: CoinConfigMap,
): boolean =>
  !!flowType &&
  canHold(coinType, flowType, coinMap) &&
  !(flowType === QDFlowType.QDRFlow && isTerraStableCoin(coinType));

/** Asks for the current wallet. Changes with it, and with the user's networks. */
function useQuestion(ask: typeof canHold): (coinType: CoinType) => boolean {
  const flowType = useQDFlowType();
  const coinMap = useCoinConfigMap();
  return useCallback(coinType => ask(coinType, flowType, coinMap), [ask, flowType, coinMap]);
}

export const useCanHold = () => useQuestion(canHold);
export const useCanSend = () => useQuestion(canSend);

export const UiCoinItemStatusMapper = {
  fromCoin(
    coinType: CoinType,
    selectedCoinTypes: readonly CoinType[],
    needsCardanoReset: boolean,
    flowType: QDFlowType,
    coinConfigMap: CoinConfigMap,
    cardVersionSupport?: Pick<CardVersionSupport, 'cardSeVersion'>,
  ): UiAddCoinWalletItemStatus {
    if (selectedCoinTypes.includes(coinType)) return Status.CanSelect_Selected;
    if (!Object.values(QDFlowType).includes(flowType))
      throw new Error(`UiCoinItemStatusMapper not supported flowType=${flowType}`);
    const wallet = { flowType, needsCardanoReset, seVersion: cardVersionSupport?.cardSeVersion };
    return findHoldObstacle(coinType, wallet, coinConfigMap) ?? Status.CanSelect_Unselected;
  },
};
