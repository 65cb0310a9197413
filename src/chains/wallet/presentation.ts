/** What the confirmation and the card say of a request: one row for each kind of it. */
import type { TextKey } from '@/ui/i18n/translations';
import { AssetChangeType } from './assetChange';
import { type CardDisplayType, UiDisplayType } from './kinds';
import type { RawData } from './rawData';

/** One kind of request, in a chain's own words. */
export interface Kind<Data extends RawData = RawData> {
  ui: UiDisplayType;
  card: CardDisplayType;
  /** What moves, in coin units. Where nothing does, or nobody can say how much, no amount is told. */
  amount?(rawData: Data): string | number | undefined;
  /** Which way it moves, where that isn't what the presentation says. */
  change?: AssetChangeType;
  /** Who gets the stake or the vote. */
  validators?(rawData: Data): readonly string[];
  note?: TextKey;
}

/** Of every kind that a chain knows: one without a row doesn't compile. */
export type Kinds<DataType extends string, Data extends RawData> = Readonly<Record<DataType, Kind<Data>>>;

interface Presentation {
  /** Of the sheet. */
  title: TextKey;
  /** What becomes of the amount; nothing for what only gives a permission or a signature. */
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
  [UiDisplayType.TrxWithdraw]: { title: 'tx_title_withdrawConfirm', change: AssetChangeType.TrxWithdraw },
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
};
