/*
 * Works out whether a coin can be picked for a wallet by running a list of small checks chosen by
 * the kind of wallet. The mapper settles selected coins first, then puts the coin, its chain's
 * config, the reset flag and the firmware into one question. Each check answers with a status or
 * undefined, and the first status ends the search. Nothing is kept between calls.
 */
import type { CardVersionSupport } from 'card/services/cardVersionSupport';
import type { CoinConfig, CoinConfigMap } from '@/coins/coinConfig';
import { getMainCoin, isToken, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';

/** Whether a coin can be added to the current wallet, and why not. */
export enum UiAddCoinWalletItemStatus {
  CanSelect_Selected = 'CanSelect_Selected',
  CanSelect_Unselected = 'CanSelect_Unselected',
  HaveAddedInWallet = 'HaveAddedInWallet',
  CannotSelect_NeedFirmwareUpdate = 'CannotSelect_NeedFirmwareUpdate',
  CannotSelect_NeedResetCard = 'CannotSelect_NeedResetCard',
  CannotSelect_UvoOnly = 'CannotSelect_UvoOnly',
}

const Status = UiAddCoinWalletItemStatus;

type Firmware = Pick<CardVersionSupport, 'isSupportXrpMemoTx' | 'isSeVersionAtLeast'>;

interface Question {
  coinType: CoinType;
  /**
   * Config of the main coin, so for a token this is its chain and not the token itself.
   */
  coin: CoinConfig;
  needsCardanoReset: boolean;
  /** Absent if the card is unknown. */
  firmware?: Firmware;
}

/**
 * Undefined means that this check has no objection, and the next one is asked.
 */
type Obstacle = (question: Question) => UiAddCoinWalletItemStatus | undefined;

/**
 * Makes a check for one of the config's minimum versions. A chain without a minimum passes, and so
 * does an unknown card. With a minimum of 108, firmware 107 is refused and 108 is enough.
 */
const isFirmwareOlderThan =
  (minimum: 'minSeVersionUvo' | 'minSeVersionRo' | 'minSeVersionM'): Obstacle =>
  ({ coin: { [minimum]: version }, firmware }) =>
    version && firmware && !firmware.isSeVersionAtLeast(version)
      ? Status.CannotSelect_NeedFirmwareUpdate
      : undefined;

/** XRP tokens need memos, which name their currency. */
const lacksXrpMemos: Obstacle = ({ coinType, firmware }) =>
  isXrpToken(coinType) && firmware && !firmware.isSupportXrpMemoTx()
    ? Status.CannotSelect_NeedFirmwareUpdate
    : undefined;

/**
 * Compares the chain, so a token on Cardano would be held back as well.
 */
const lacksCardanoSeed: Obstacle = ({ coin, needsCardanoReset }) =>
  coin.coinType === CoinType.ADA && needsCardanoReset ? Status.CannotSelect_NeedResetCard : undefined;

/** The M card can't sign for other tokens, so received ones would be stuck. */
const CHAINS_WITH_M_CARD_TOKENS: readonly CoinType[] = [CoinType.ETH, CoinType.BSC, CoinType.FLR];

/**
 * ETH_USDT passes because its chain is ETH, while XRP_RLUSD is refused whatever the firmware.
 * Coins that aren't tokens go by their own config flag.
 */
const isForUvoCardsOnly: Obstacle = ({ coinType, coin }) => {
  const isOnMCard = isToken(coinType)
    ? CHAINS_WITH_M_CARD_TOKENS.includes(coin.coinType)
    : coin.isSupportedMCard;
  return !isOnMCard && coin.isSupportedUvoCard ? Status.CannotSelect_UvoOnly : undefined;
};

/** The first obstacle is shown. */
const OBSTACLES: Readonly<Record<QDFlowType, readonly Obstacle[]>> = {
  [QDFlowType.QDUFlow]: [lacksXrpMemos, isFirmwareOlderThan('minSeVersionUvo'), lacksCardanoSeed],
  [QDFlowType.QDRFlow]: [lacksXrpMemos, isFirmwareOlderThan('minSeVersionRo')],
  [QDFlowType.QDMFlow]: [isForUvoCardsOnly, isFirmwareOlderThan('minSeVersionM')],
  [QDFlowType.SWFlow]: [],
};

export const UiCoinItemStatusMapper = {
  fromCoin(
    coinType: CoinType,
    selectedCoinTypes: readonly CoinType[],
    needsCardanoReset: boolean,
    flowType: QDFlowType,
    coinConfigMap: CoinConfigMap,
    cardVersionSupport?: Firmware,
  ): UiAddCoinWalletItemStatus {
    // Comes before the checks, so a selected coin stays selected even on firmware that is too old
    // for it.
    if (selectedCoinTypes.includes(coinType)) return Status.CanSelect_Selected;
    const obstacles = ObjectUtils.checkNotNil(
      OBSTACLES[flowType],
      `UiCoinItemStatusMapper not supported flowType=${flowType}`,
    );
    const coin = ObjectUtils.checkNotNil(
      coinConfigMap[getMainCoin(coinType)],
      `UiCoinItemStatusMapper.fromCoin >> coin not found by coinType=${coinType}`,
    );
    const question = { coinType, coin, needsCardanoReset, firmware: cardVersionSupport };
    // Order matters: DOGE on an M card with firmware 1 must get UvoOnly, as an update wouldn't
    // help.
    for (const obstacle of obstacles) {
      const status = obstacle(question);
      if (status) return status;
    }
    return Status.CanSelect_Unselected;
  },
};
