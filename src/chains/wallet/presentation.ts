/** How the confirmation and the card present each kind of request. */
import type { TextKey } from '@/ui/i18n/translations';
import { AssetChangeType } from './assetChange';
import { type CardDisplayType, UiDisplayType } from './kinds';
import type { RawData } from './rawData';

/** One kind of a chain's requests. */
export interface Kind<Data extends RawData = RawData> {
  ui: UiDisplayType;
  card: CardDisplayType;
  /** The amount that moves, in coin units. Undefined if nothing moves or the amount is unknown. */
  amount?(rawData: Data): string | number | undefined;
  /** The direction, if it differs from the presentation's default. */
  change?: AssetChangeType;
  /** The validators that get the stake or the vote. */
  validators?(rawData: Data): readonly string[];
  note?: TextKey;
}

/** One entry for each of a chain's kinds. A missing one is a compiler error. */
export type Kinds<DataType extends string, Data extends RawData> = Readonly<Record<DataType, Kind<Data>>>;

interface Presentation {
  /** The title of the confirmation. */
  title: TextKey;
  /** How the amount moves. Absent for approvals and signatures. */
  change?: AssetChangeType;
}

export const PRESENTATIONS: Readonly<Record<UiDisplayType, Presentation>> = {
  [UiDisplayType.Transfer]: { title: 'cmm_confirm_transaction', change: AssetChangeType.Send },
  [UiDisplayType.Approve]: { title: 'ma_2_title_approvalRequest' },
  [UiDisplayType.ApproveSingleNFT]: { title: 'cmm_confirm_transaction' },
  [UiDisplayType.RevokeSingleNFT]: { title: 'cmm_confirm_transaction' },
  [UiDisplayType.ApproveAllNFT]: { title: 'cmm_confirm_transaction' },
  [UiDisplayType.RevokeAllNFT]: { title: 'cmm_confirm_transaction' },
  [UiDisplayType.Message]: { title: 'ma_1_title_signatureRequest' },
  [UiDisplayType.TypedData]: { title: 'ma_1_title_signatureRequest' },
  [UiDisplayType.Stake]: { title: 'tx_title_stake', change: AssetChangeType.Stake },
  [UiDisplayType.Withdraw]: { title: 'tx_title_claimReward', change: AssetChangeType.Withdraw },
  [UiDisplayType.TrxWithdraw]: { title: 'cmm_confirm_transaction', change: AssetChangeType.TrxWithdraw },
  [UiDisplayType.Unstake]: { title: 'tx_title_unstake', change: AssetChangeType.Unstake },
  [UiDisplayType.ClaimReward]: { title: 'tx_title_claimReward', change: AssetChangeType.ClaimReward },
  [UiDisplayType.FreezeV2]: { title: 'tx_title_stake', change: AssetChangeType.FreezeV2 },
  [UiDisplayType.Unfreeze]: { title: 'tx_title_unstake', change: AssetChangeType.Unfreeze },
  [UiDisplayType.UnfreezeV2]: { title: 'tx_title_TrxUnfreeze', change: AssetChangeType.UnfreezeV2 },
  [UiDisplayType.Vote]: { title: 'tx_title_validator', change: AssetChangeType.Vote },
  [UiDisplayType.Bond]: { title: 'tx_title_dotBondConfirm', change: AssetChangeType.Bond },
  [UiDisplayType.BondExtra]: { title: 'tx_title_dotBondExtraConfirm', change: AssetChangeType.BondExtra },
  [UiDisplayType.Nominate]: { title: 'tx_title_dotNominateConfirm', change: AssetChangeType.Nominate },
  [UiDisplayType.Chill]: { title: 'tx_title_dotChillConfirm', change: AssetChangeType.Chill },
  [UiDisplayType.Unbond]: { title: 'tx_title_dotUnbondConfirm', change: AssetChangeType.Unbond },
  [UiDisplayType.DotWithdraw]: { title: 'tx_title_dotWithdrawConfirm', change: AssetChangeType.DotWithdraw },
  [UiDisplayType.EthUnstake]: { title: 'tx_title_unstakeConfirm', change: AssetChangeType.Unstake },
  [UiDisplayType.EthWithdraw]: { title: 'tx_title_withdrawConfirm', change: AssetChangeType.Withdraw },
  [UiDisplayType.Abstain]: { title: 'tx_title_governance', change: AssetChangeType.Abstain },
  [UiDisplayType.GauntletDeposit]: {
    title: 'sk_gauntlet_title_depositConfirm',
    change: AssetChangeType.GauntletDeposit,
  },
  [UiDisplayType.GauntletWithdraw]: { title: 'sk_title_unstake', change: AssetChangeType.GauntletWithdraw },
  [UiDisplayType.GauntletReclaim]: {
    title: 'sk_gauntlet_con_btn_reclaim',
    change: AssetChangeType.GauntletReclaim,
  },
  [UiDisplayType.GauntletCancelWithdrawal]: {
    title: 'sk_gauntlet_btn_cancelWithdraw',
    change: AssetChangeType.GauntletCancelWithdrawal,
  },
};
