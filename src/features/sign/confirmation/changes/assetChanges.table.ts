import { AssetChangeType } from '@/chains/wallet/assetChange';
import type { TxDeed } from '@/services/history/txDeeds';
import type { TextKey } from '@/ui/i18n/translations';

interface AssetChangeRule {
  /** The title above changes of this type. */
  title: TextKey;
  /** The past tense of the title, for the result. For payments it depends on their purpose. */
  done?: { title: TextKey; deed: TxDeed };
  /** 1: the spendable balance grows. -1: it shrinks. 0: no change, as for votes and delayed unstaking. */
  direction: 1 | 0 | -1;
}

const rule = (
  title: TextKey,
  direction: AssetChangeRule['direction'],
  done?: AssetChangeRule['done'],
): AssetChangeRule => ({ title, direction, done });

const done = (title: TextKey, deed: TxDeed) => ({ title, deed });

const stake = rule('assetChange_stake', -1, done('tx_done_stake', 'stake'));
const unstake = rule('assetChange_unstake', 0, done('tx_done_unstake', 'unstake'));
const takeBack = rule('assetChange_takeBack', 1, done('tx_done_takeBack', 'withdraw'));
const vote = rule('assetChange_vote', 0, done('tx_done_vote', 'vote'));
const deposit = rule('assetChange_deposit', -1, done('tx_done_deposit', 'deposit'));

/** In the order in which the confirmation lists them. */
export const ASSET_CHANGES: Readonly<Record<AssetChangeType, AssetChangeRule>> = {
  [AssetChangeType.Send]: rule('assetChange_send', -1),
  [AssetChangeType.Receive]: rule('assetChange_receive', 1),
  [AssetChangeType.Approve]: rule('assetChange_approve', 0),
  [AssetChangeType.Stake]: stake,
  [AssetChangeType.Deposit]: deposit,
  [AssetChangeType.Withdraw]: takeBack,
  [AssetChangeType.Unstake]: unstake,
  [AssetChangeType.ClaimReward]: rule('assetChange_claimReward', 1, done('tx_done_claim', 'claim')),
  [AssetChangeType.TrxWithdraw]: takeBack,
  [AssetChangeType.Abstain]: vote,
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
  [AssetChangeType.GauntletWithdraw]: rule('assetChange_withdraw', 1, done('tx_done_withdraw', 'withdraw')),
  [AssetChangeType.GauntletReclaim]: takeBack,
  [AssetChangeType.GauntletCancelWithdrawal]: rule(
    'assetChange_getBack',
    1,
    done('tx_done_takeBack', 'withdraw'),
  ),
};
