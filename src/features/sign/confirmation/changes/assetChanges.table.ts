import { AssetChangeType } from '@/chains/wallet/assetChange';
import type { TextKey } from '@/ui/i18n/translations';

interface AssetChangeRule {
  /** Above the changes of this kind. */
  title: TextKey;
  /** 1: more to spend. -1: less. 0: what is spent stays the same, such as for a vote or what is freed only later. */
  direction: 1 | 0 | -1;
}

const rule = (title: TextKey, direction: AssetChangeRule['direction']): AssetChangeRule => ({
  title,
  direction,
});

/** In the order in which the confirmation lists them. */
export const ASSET_CHANGES: Readonly<Record<AssetChangeType, AssetChangeRule>> = {
  [AssetChangeType.Send]: rule('assetChange_send', -1),
  [AssetChangeType.Receive]: rule('assetChange_receive', 1),
  [AssetChangeType.Approve]: rule('assetChange_approve', 0),
  [AssetChangeType.Stake]: rule('assetChange_stake', -1),
  [AssetChangeType.Deposit]: rule('assetChange_deposit', -1),
  [AssetChangeType.Withdraw]: rule('assetChange_takeBack', 1),
  [AssetChangeType.Unstake]: rule('assetChange_unstake', 0),
  [AssetChangeType.ClaimReward]: rule('assetChange_claimReward', 1),
  [AssetChangeType.TrxWithdraw]: rule('assetChange_takeBack', 1),
  [AssetChangeType.Abstain]: rule('assetChange_vote', 0),
  [AssetChangeType.FreezeV2]: rule('assetChange_stake', -1),
  [AssetChangeType.Unfreeze]: rule('assetChange_unstake', 0),
  [AssetChangeType.UnfreezeV2]: rule('assetChange_unstake', 0),
  [AssetChangeType.Vote]: rule('assetChange_vote', 0),
  [AssetChangeType.Bond]: rule('assetChange_stake', -1),
  [AssetChangeType.BondExtra]: rule('assetChange_stake', -1),
  [AssetChangeType.Nominate]: rule('assetChange_vote', 0),
  [AssetChangeType.Chill]: rule('assetChange_unstake', 0),
  [AssetChangeType.Unbond]: rule('assetChange_unstake', 0),
  [AssetChangeType.DotWithdraw]: rule('assetChange_takeBack', 1),
  [AssetChangeType.GauntletDeposit]: rule('assetChange_deposit', -1),
  [AssetChangeType.GauntletWithdraw]: rule('assetChange_withdraw', 1),
  [AssetChangeType.GauntletReclaim]: rule('assetChange_takeBack', 1),
};
