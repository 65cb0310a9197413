/** How requests on Tezos are presented. */
import { TableDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { CardDisplayType, UiDisplayType } from '../wallet/kinds';
import type { Kinds } from '../wallet/presentation';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { XtzDataType, type XtzRawData } from './xtzRawData';

/**
 * Staking requests carry their amount in `stakeAmount`, since the operation itself moves nothing.
 * A missing or empty one throws, while '0' is a valid string and passes.
 */
function requireStake({ stakeAmount }: XtzRawData): string {
  if (!stakeAmount) throw new Error('TezosDisplayAdapter.getDisplayAmount stakeAmount is undefined.');
  return stakeAmount;
}

/**
 * A reveal borrows the look of a transfer in the application but has its own kind on the card.
 * Both delegation kinds take their amount from `requireStake`.
 */
const KINDS: Kinds<XtzDataType, XtzRawData> = {
  [XtzDataType.transfer]: TRANSFER,
  [XtzDataType.reveal]: {
    ui: UiDisplayType.Transfer,
    card: CardDisplayType.Reveal,
    note: 'tx_des_xtzRevealNote',
  },
  [XtzDataType.delegate]: {
    ui: UiDisplayType.Stake,
    card: CardDisplayType.Delegate,
    amount: requireStake,
    // The baker is stored as the recipient of the operation.
    validators: ({ toAddress }) => [toAddress],
    note: 'tx_des_xtzStakeNote',
  },
  [XtzDataType.undelegate]: {
    ui: UiDisplayType.Unstake,
    card: CardDisplayType.Undelegate,
    amount: requireStake,
    note: 'tx_des_xtzUnstakeNote',
  },
};

/**
 * Asset changes are ruled out by naming the two delegation kinds, so a reveal still has them, as
 * would any data type added later.
 */
export class TezosDisplayAdapter extends TableDisplayAdapter<XtzRawData> {
  protected override readonly name = 'TezosDisplayAdapter';

  constructor() {
    super(KINDS);
  }

  /** Delegated coins don't move. */
  override shouldGenAssetChanges = ({ dataType }: XtzRawData): boolean =>
    dataType !== XtzDataType.delegate && dataType !== XtzDataType.undelegate;
}

/**
 * Only staking and undelegating are mapped to service actions; the reveal that may precede a stake
 * has no entry.
 */
export class TezosEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'TezosEventAdapter';
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
  };
}
