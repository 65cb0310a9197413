/** How requests on Tron are decoded, presented and tracked. */
import { isToken } from '@/coins/coinType';
import { TableDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { CardDisplayType, TxFlow, UiDisplayType } from '../wallet/kinds';
import type { Kind, Kinds } from '../wallet/presentation';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { TronDataType, type TronRawData } from './tronRawData';

const NAME = 'TronRawDataParser';

/**
 * Decides between coin and token by the coin type, not by the data type. A missing coin type is an
 * error in both methods, as neither answer could be trusted to fit.
 */
export class TronRawDataParser extends DefaultRawDataParser {
  override getTxFlow({ coinType }: TronRawData): TxFlow {
    if (!coinType) throw new Error(`${NAME}.getTxFlow >>> tronRawData.coinType is undefined`);
    return isToken(coinType) ? TxFlow.Token : TxFlow.Coin;
  }

  /**
   * An empty string means that there is no separate recipient, as for TRX itself. For a token a
   * missing recipient throws, because toAddress would show the contract instead.
   */
  override getTokenTransferToAddress({ coinType, tokenTransferToAddress }: TronRawData): string {
    const caller = `${NAME}.getTokenTransferToAddress >>> tronRawData`;
    if (!coinType) throw new Error(`${caller}.coinType is undefined`);
    if (!isToken(coinType)) return '';
    if (!tokenTransferToAddress) throw new Error(`${caller}.tokenTransferToAddress is undefined`);
    return tokenTransferToAddress;
  }
}

/**
 * Shared by both freeze types, so they look the same in the app and on the card.
 */
const freeze: Kind<TronRawData> = {
  ui: UiDisplayType.FreezeV2,
  card: CardDisplayType.Freeze,
  amount: ({ amount }) => amount,
};

/**
 * Maps each data type to its labels and to the field that holds its amount. The amount getters
 * differ because the raw data has a field of its own for unfreezing, voting and withdrawing.
 * Cancelling an unfreeze borrows the labels of a freeze but has no amount getter.
 */
const KINDS: Kinds<TronDataType, TronRawData> = {
  [TronDataType.transfer]: TRANSFER,
  [TronDataType.trc20Transfer]: TRANSFER,
  [TronDataType.freeze]: freeze,
  [TronDataType.freezeV2]: freeze,
  [TronDataType.cancelUnfreeze]: { ui: UiDisplayType.FreezeV2, card: CardDisplayType.Freeze },
  [TronDataType.unfreeze]: {
    ui: UiDisplayType.Unfreeze,
    card: CardDisplayType.Unfreeze,
    amount: ({ unfreezeAmount }) => unfreezeAmount,
  },
  [TronDataType.unfreezeV2]: {
    ui: UiDisplayType.UnfreezeV2,
    card: CardDisplayType.Unfreeze,
    amount: ({ unfreezeAmount }) => unfreezeAmount,
  },
  [TronDataType.vote]: {
    ui: UiDisplayType.Vote,
    card: CardDisplayType.Vote,
    amount: ({ voteAmount }) => voteAmount,
    // A request votes for one address, so the list has a single entry.
    validators: ({ toAddress }) => [toAddress],
  },
  [TronDataType.reward]: {
    ui: UiDisplayType.ClaimReward,
    card: CardDisplayType.Reward,
    amount: ({ withdrawAmount }) => withdrawAmount,
  },
  [TronDataType.withdraw]: {
    ui: UiDisplayType.TrxWithdraw,
    card: CardDisplayType.Withdraw,
    amount: ({ withdrawAmount }) => withdrawAmount,
  },
};

export class TronDisplayAdapter extends TableDisplayAdapter<TronRawData> {
  constructor() {
    super(KINDS);
  }
}

export class TronEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'TronEventAdapter';
  /**
   * Groups the stake actions in two: staking, freezing and voting count as new staking, while
   * undelegating and withdrawing count as unstaking.
   */
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Frozen]: ServiceAction.NEW_STAKING,
    [StakeAction.Voting]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.UNSTAKING,
  };
}
