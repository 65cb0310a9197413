import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/** What the card is told comes first. */
const CARD_TITLES: Partial<Record<CardDisplayType, TextKey>> = {
  [CardDisplayType.Reveal]: 'xtzReveal_title_revealRequest',
  [CardDisplayType.Message]: 'ma_1_title_signatureRequest',
  [CardDisplayType.SignIn]: 'ma_1_title_signatureRequest',
  [CardDisplayType.TypedData]: 'ma_1_title_signatureRequest',
};

const UI_TITLES: Partial<Record<UiDisplayType, TextKey>> = {
  [UiDisplayType.Approve]: 'ma_2_title_approvalRequest',
  [UiDisplayType.Stake]: 'tx_title_stake',
  [UiDisplayType.FreezeV2]: 'tx_title_stake',
  [UiDisplayType.Withdraw]: 'tx_title_claimReward',
  [UiDisplayType.ClaimReward]: 'tx_title_claimReward',
  [UiDisplayType.Unstake]: 'tx_title_unstake',
  [UiDisplayType.Unfreeze]: 'tx_title_unstake',
  [UiDisplayType.UnfreezeV2]: 'tx_title_TrxUnfreeze',
  [UiDisplayType.Vote]: 'tx_title_validator',
  [UiDisplayType.GauntletDeposit]: 'sk_gauntlet_title_depositConfirm',
  [UiDisplayType.GauntletWithdraw]: 'sk_title_unstake',
  [UiDisplayType.GauntletReclaim]: 'sk_gauntlet_con_btn_reclaim',
  [UiDisplayType.EthUnstake]: 'tx_title_unstakeConfirm',
  [UiDisplayType.EthWithdraw]: 'tx_title_withdrawConfirm',
  [UiDisplayType.Bond]: 'tx_title_dotBondConfirm',
  [UiDisplayType.BondExtra]: 'tx_title_dotBondExtraConfirm',
  [UiDisplayType.Nominate]: 'tx_title_dotNominateConfirm',
  [UiDisplayType.Chill]: 'tx_title_dotChillConfirm',
  [UiDisplayType.Unbond]: 'tx_title_dotUnbondConfirm',
  [UiDisplayType.DotWithdraw]: 'tx_title_dotWithdrawConfirm',
  [UiDisplayType.Abstain]: 'tx_title_governance',
};

/** The title of the sheet. */
export const useHeaderItems = (card: CardDisplayType, ui: UiDisplayType): string =>
  i18n.t(CARD_TITLES[card] ?? UI_TITLES[ui] ?? 'cmm_confirm_transaction');
