import { AssetChangeType } from '@/chains/wallet/assetChange';
import type { TxDeed } from '@/services/history/txDeeds';
import type { TextKey } from '@/ui/i18n/translations';

/** What a request has done, once it was sent. */
export interface Done {
  /** The title of the result. */
  title: TextKey;
  deed?: TxDeed;
  /** The same in the button that leads there, as on the page before. "Confirm" if no such button says it. */
  press?: TextKey;
  /** That text needs no amount: "Claim reward". */
  isWhole?: boolean;
}

interface AssetChangeRule {
  /** The title above changes of this type. */
  title: TextKey;
  /** For payments, it depends on their purpose. */
  done?: Done;
  /** 1: the spendable balance grows. -1: it shrinks. 0: no change, as for votes and delayed unstaking. */
  direction: 1 | 0 | -1;
}

const rule = (title: TextKey, direction: AssetChangeRule['direction'], done?: Done): AssetChangeRule => ({
  title,
  direction,
  done,
});

const done = (title: TextKey, deed: TxDeed, press?: TextKey, isWhole?: boolean): Done => ({
  title,
  deed,
  press,
  isWhole,
});

const stake = rule('assetChange_stake', -1, done('tx_done_stake', 'stake', 'staking_btn_stake'));
const unstake = rule('assetChange_unstake', 0, done('tx_done_unstake', 'unstake', 'staking_btn_unstake'));
const takeBack = rule(
  'assetChange_takeBack',
  1,
  done('tx_done_takeBack', 'withdraw', 'staking_btn_takeBack'),
);
const voteBy = (press: TextKey) => rule('assetChange_vote', 0, done('tx_done_vote', 'vote', press, true));
const vote = voteBy('staking_btn_vote');
const deposit = rule('assetChange_deposit', -1, done('tx_done_deposit', 'deposit', 'sk_1_title_addStake'));

/** In the order in which the confirmation lists them. */
export const ASSET_CHANGES: Readonly<Record<AssetChangeType, AssetChangeRule>> = {
  [AssetChangeType.Send]: rule('assetChange_send', -1),
  [AssetChangeType.Receive]: rule('assetChange_receive', 1),
  [AssetChangeType.Approve]: rule('assetChange_approve', 0),
  [AssetChangeType.Stake]: stake,
  [AssetChangeType.Deposit]: deposit,
  [AssetChangeType.Withdraw]: takeBack,
  [AssetChangeType.Unstake]: unstake,
  [AssetChangeType.ClaimReward]: rule(
    'assetChange_claimReward',
    1,
    done('tx_done_claim', 'claim', 'staking_btn_claim', true),
  ),
  [AssetChangeType.TrxWithdraw]: takeBack,
  [AssetChangeType.Abstain]: voteBy('staking_alert_adaVote_btn'),
  [AssetChangeType.FreezeV2]: stake,
  [AssetChangeType.Unfreeze]: unstake,
  [AssetChangeType.UnfreezeV2]: unstake,
  [AssetChangeType.Vote]: vote,
  [AssetChangeType.Bond]: stake,
  [AssetChangeType.BondExtra]: stake,
  [AssetChangeType.Nominate]: vote,
  // Only the first of two steps: nothing is unstaked yet.
  [AssetChangeType.Chill]: rule('assetChange_unstake', 0, done('tx_done_other', 'unstake')),
  [AssetChangeType.Unbond]: unstake,
  [AssetChangeType.DotWithdraw]: takeBack,
  [AssetChangeType.GauntletDeposit]: deposit,
  [AssetChangeType.GauntletWithdraw]: rule(
    'assetChange_withdraw',
    1,
    done('tx_done_withdraw', 'withdraw', 'sk_gauntlet_con_btn_withdraw'),
  ),
  [AssetChangeType.GauntletReclaim]: takeBack,
  [AssetChangeType.GauntletCancelWithdrawal]: rule(
    'assetChange_getBack',
    1,
    done('tx_done_takeBack', 'withdraw', 'sk_gauntlet_btn_cancelWithdraw', true),
  ),
};
