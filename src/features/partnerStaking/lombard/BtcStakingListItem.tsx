/*
 * Draws one Bitcoin position as a row that can be expanded. The status of the item picks a look
 * from a table: the tag, the names of the detail lines and the buttons. The component prepares the
 * content for all those names and leaves the frame, the toggling and the buttons to
 * StakingListItem. A pressed button comes back through onPressAction as the name of the action,
 * and the row itself carries none of them out.
 */
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { DepositRefusal } from '@/services/lombard/records';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { StatusLabelType } from '@/ui/status/StatusLabel';
import { LATE_LOOK } from '../shared/latePayment';
import {
  AddressItem,
  GeneralItem,
  InfoHint,
  type PositionLook,
  StakingListItem,
  TxIdItem,
} from '../shared/StakingListItem';
import { UiBtcStakingItemStatus as Status, type UiBtcStakingListItem } from './btcPositions';

/**
 * The list screen uses these names as keys to find the handler, so a new action needs a handler of
 * the same name there.
 */
export type BtcStakingAction = 'retry' | 'forget' | 'claim' | 'reauthorize' | 'unstake';

/**
 * A Record over the statuses, so a new status doesn't compile until it has a look. The names in
 * `lines` must be among the five that the component below fills. Both late statuses, of a stake
 * and of an unstake, share one look with the other partners' lists.
 */
const LOOKS: Readonly<
  Record<Status, PositionLook<'transaction' | 'owner' | 'wait' | 'receiver' | 'refusal', BtcStakingAction>>
> = {
  [Status.LocalPending]: { tag: [StatusLabelType.Info, 'sk_btc_label_sent'], lines: ['transaction'] },
  [Status.LocalExpired]: LATE_LOOK,
  [Status.Refused]: {
    tag: [StatusLabelType.Error, 'sk_btc_label_refused'],
    lines: ['transaction', 'refusal'],
  },
  [Status.Pending]: {
    tag: [StatusLabelType.Info, 'cmm_waitingToBeMint'],
    lines: ['transaction', 'owner', 'wait'],
  },
  [Status.ManualClaim]: {
    tag: [StatusLabelType.Success, 'sk_btc_label_ready'],
    lines: ['owner'],
    actions: [{ does: 'claim', title: 'cmm_mint', hint: 'sk_btc_des_claim', isMain: true }],
  },
  [Status.Reauthorized]: {
    tag: [StatusLabelType.Warning, 'sk_btc_label_signAgain'],
    lines: ['owner'],
    actions: [
      { does: 'reauthorize', title: 'sk_btn_reauthorize', hint: 'sk_btc_des_reauthorize', isMain: true },
    ],
  },
  [Status.Staked]: {
    tag: [StatusLabelType.Success, 'cmm_staked'],
    lines: ['owner'],
    actions: [{ does: 'unstake', title: 'sk_btc_btn_unstake' }],
  },
  [Status.UnstakeNotSeen]: LATE_LOOK,
  [Status.Unstake]: {
    tag: [StatusLabelType.Info, 'sk_btc_label_onItsWayBack'],
    lines: ['transaction', 'receiver'],
  },
};

/**
 * Has to cover each reason for a refusal, since the row looks up its text here without a fallback.
 */
const REFUSALS: Readonly<Record<DepositRefusal, TextKey>> = {
  [DepositRefusal.Sanctioned]: 'sk_btc_des_sanctioned',
  [DepositRefusal.TooSmall]: 'sk_btc_des_tooSmall',
  [DepositRefusal.Failed]: 'sk_btc_des_failed',
};

interface Props {
  item: UiBtcStakingListItem;
  isExpanded: boolean;
  onToggle: () => void;
  onPressAction: (action: BtcStakingAction) => void;
}

/** One position with the partner. */
export function BtcStakingListItem({ item, ...rest }: Props) {
  const { t } = useTranslation();
  const { btcAmount, expectedLBTCAmount, confirmationMinutes, refusal } = item;
  // May be missing. The line for the receiver then has an address without a name, and no name is
  // looked up.
  const receiver = item.unstakeBctReceivingAddressLabel;
  // The lines are all built whatever the status, and the look names those that belong to it. A
  // refused deposit shows no LBTC amount, even if one was expected. The `!!` before
  // confirmationMinutes turns 0 into false: React Native fails when a bare number is rendered
  // outside a text element.
  return (
    <StakingListItem
      look={LOOKS[item.status]}
      amount={`${stringToLocalForDisplay(btcAmount)} BTC`}
      subtitle={
        refusal || !expectedLBTCAmount ? undefined : `${stringToLocalForDisplay(expectedLBTCAmount)} LBTC`
      }
      lines={{
        transaction: <TxIdItem txId={item.txId} txUrl={item.txExplorerUrl} />,
        owner: (
          <AddressItem
            title={t('sk_btc_title_lbtcAddress')}
            label={CoinUtils.getAddressName(CoinType.ETH, item.evmAddressLabel)}
            address={item.evmAddress}
          />
        ),
        wait: !!confirmationMinutes && (
          <GeneralItem
            title={t('sk_btc_title_wait')}
            content={t('sk_btc_des_minutes', { minutes: confirmationMinutes })}
          />
        ),
        refusal: refusal && <InfoHint text={t(REFUSALS[refusal])} />,
        receiver: (
          <AddressItem
            title={t('sk_btc_title_btcAddress')}
            label={receiver && CoinUtils.getAddressName(CoinType.BTC86, receiver)}
            address={item.unstakeBctReceivingAddress}
          />
        ),
      }}
      testId="btc"
      {...rest}
    />
  );
}
