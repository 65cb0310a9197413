import { AssetChangeType } from '@/chains/wallet/assetChange';
import type { TextKey } from '@/ui/i18n/translations';

interface AssetChangeRule {
  /** Above the changes of this kind. */
  title: TextKey;
  /** The same once it has happened. Whether a payment went to somebody or for something is not said by its changes. */
  done: TextKey;
  /** 1: more to spend. -1: less. 0: what is spent stays the same, such as for a vote or what is freed only later. */
  direction: 1 | 0 | -1;
}

const rule = (
  title: TextKey,
  direction: AssetChangeRule['direction'],
  done: TextKey = 'tx_done_other',
): AssetChangeRule => ({ title, direction, done });

/** In the order in which the confirmation lists them. */
export const ASSET_CHANGES: Readonly<Record<AssetChangeType, AssetChangeRule>> = {
  [AssetChangeType.Send]: rule('assetChange_send', -1),
  [AssetChangeType.Receive]: rule('assetChange_receive', 1),
  [AssetChangeType.Approve]: rule('assetChange_approve', 0, 'tx_done_allow'),
  [AssetChangeType.Stake]: rule('assetChange_stake', -1, 'tx_done_stake'),
  [AssetChangeType.Deposit]: rule('assetChange_deposit', -1, 'tx_done_deposit'),
  [AssetChangeType.Withdraw]: rule('assetChange_takeBack', 1, 'tx_done_takeBack'),
  [AssetChangeType.Unstake]: rule('assetChange_unstake', 0, 'tx_done_unstake'),
  [AssetChangeType.ClaimReward]: rule('assetChange_claimReward', 1, 'tx_done_claim'),
  [AssetChangeType.TrxWithdraw]: rule('assetChange_takeBack', 1, 'tx_done_takeBack'),
  [AssetChangeType.Abstain]: rule('assetChange_vote', 0, 'tx_done_vote'),
  [AssetChangeType.FreezeV2]: rule('assetChange_stake', -1, 'tx_done_stake'),
  [AssetChangeType.Unfreeze]: rule('assetChange_unstake', 0, 'tx_done_unstake'),
  [AssetChangeType.UnfreezeV2]: rule('assetChange_unstake', 0, 'tx_done_unstake'),
  [AssetChangeType.Vote]: rule('assetChange_vote', 0, 'tx_done_vote'),
  [AssetChangeType.Bond]: rule('assetChange_stake', -1, 'tx_done_stake'),
  [AssetChangeType.BondExtra]: rule('assetChange_stake', -1, 'tx_done_stake'),
  [AssetChangeType.Nominate]: rule('assetChange_vote', 0, 'tx_done_vote'),
  [AssetChangeType.Chill]: rule('assetChange_unstake', 0, 'tx_done_unstake'),
  [AssetChangeType.Unbond]: rule('assetChange_unstake', 0, 'tx_done_unstake'),
  [AssetChangeType.DotWithdraw]: rule('assetChange_takeBack', 1, 'tx_done_takeBack'),
  [AssetChangeType.GauntletDeposit]: rule('assetChange_deposit', -1, 'tx_done_deposit'),
  [AssetChangeType.GauntletWithdraw]: rule('assetChange_withdraw', 1, 'tx_done_withdraw'),
  [AssetChangeType.GauntletReclaim]: rule('assetChange_takeBack', 1, 'tx_done_takeBack'),
};
