/*
 * Draws one Gauntlet position in the list. A table maps each status to its label, subtitle, detail
 * lines and buttons, and the component adds the position's own amount, address and transaction. A
 * late payment is the exception: it takes the shared look, but the subtitle of the deposit or
 * withdrawal it was sent as. Button presses go to the parent as action names, so nothing is sent
 * from here.
 */
import type { UserStakingDelegation } from '@/features/staking/positions';
import type { LateAction } from '@/features/staking/useLatePayments';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { isDeposit } from '@/services/staking/sentPositions';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { StatusLabelType } from '@/ui/status/StatusLabel';
import { LATE_LOOK } from '../shared/latePayment';
import { AddressItem, type PositionLook, StakingListItem, TxIdItem } from '../shared/StakingListItem';
import { GAUNTLET_ESTIMATED_COMPLETION_HOURS } from './gauntletOffer';
import { UiGauntletStakingItemStatus } from './gauntletPositions';

const { Staked, Processing, DepositExpired, Redeeming, RedeemExpired, NotSeen } = UiGauntletStakingItemStatus;

/**
 * The names that the buttons report. The parent has to handle each of them, including those of the
 * shared look for late payments.
 */
export type GauntletAction = 'withdraw' | 'reclaimDeposit' | 'cancelWithdraw' | LateAction;

/**
 * The Record type demands an entry for every status, so a new one doesn't compile until it has a
 * look. The lines are keys into the elements that the component builds below, and their allowed
 * names are fixed by the first type argument.
 */
const LOOKS: Readonly<
  Record<
    UiGauntletStakingItemStatus,
    PositionLook<'depositAddress' | 'withdrawAddress' | 'transaction', GauntletAction>
  >
> = {
  [Staked]: {
    tag: [StatusLabelType.Success, 'cmm_staked'],
    subtitle: 'sk_gauntlet_subtitle_staked',
    lines: ['depositAddress'],
    actions: [{ does: 'withdraw', title: 'sk_gauntlet_con_btn_withdraw' }],
  },
  [Processing]: {
    tag: [StatusLabelType.Warning, 'sk_gauntlet_con_des_processing'],
    subtitle: 'sk_gauntlet_subtitle_processing',
    lines: ['transaction'],
  },
  [DepositExpired]: {
    tag: [StatusLabelType.Error, 'sk_gauntlet_con_des_depositExpired'],
    subtitle: 'sk_gauntlet_subtitle_depositExpired',
    lines: [],
    actions: [{ does: 'reclaimDeposit', title: 'sk_gauntlet_btn_getBack', isMain: true }],
  },
  [Redeeming]: {
    tag: [StatusLabelType.Info, 'sk_gauntlet_con_des_withdrawing'],
    subtitle: 'sk_gauntlet_subtitle_withdrawing',
    lines: ['withdrawAddress', 'transaction'],
  },
  [RedeemExpired]: {
    tag: [StatusLabelType.Error, 'sk_gauntlet_con_des_withdrawExpired'],
    subtitle: 'sk_gauntlet_subtitle_withdrawExpired',
    lines: [],
    actions: [{ does: 'cancelWithdraw', title: 'sk_gauntlet_con_btn_cancelWithdraw', isMain: true }],
  },
  [NotSeen]: LATE_LOOK,
};

/** The value of shares is only certain when the withdrawal is carried out. */
const ESTIMATED = [Redeeming, RedeemExpired];

interface Props {
  position: UserStakingDelegation;
  /**
   * Given separately because it is the state for the user interface, not the stored status inside
   * the position.
   */
  status: UiGauntletStakingItemStatus;
  isExpanded: boolean;
  onToggle: () => void;
  onPressAction: (action: GauntletAction) => void;
}

export function GauntletStakingListItem({ position, status, ...rest }: Props) {
  const { t } = useTranslation();
  const { coinType, amount, holder, extra } = position;
  // Stays empty when the position has no transaction. The link below is then empty too, instead of
  // being built from a missing hash.
  const txId = extra?.txId ?? '';
  // Worked out from the position, because NotSeen alone doesn't say which way the payment went. It
  // is only used for that status.
  const sentLook = LOOKS[isDeposit(position) ? Processing : Redeeming];
  // Both address lines show the holder's address, and only their titles differ.
  const addressLine = (title: TextKey) => (
    <AddressItem
      title={t(title)}
      label={CoinUtils.getAddressName(coinType, holder.label)}
      address={holder.address}
    />
  );
  // Copies the shared look before changing the subtitle, since other partners' lists may use the
  // same object.
  const look = status === NotSeen ? { ...LATE_LOOK, subtitle: sentLook.subtitle } : LOOKS[status];
  // All three lines are prepared whatever the status, and the look names the ones that belong to
  // it. The amount gets '≈ ' in front for withdrawals that are under way or have expired.
  return (
    <StakingListItem
      look={look}
      subtitle={look.subtitle && t(look.subtitle, { num: GAUNTLET_ESTIMATED_COMPLETION_HOURS })}
      amount={`${ESTIMATED.includes(status) ? '≈ ' : ''}${toShownAmount(amount)} ${getSymbol(coinType)}`}
      lines={{
        depositAddress: addressLine('sk_gauntlet_con_label_depositAddress'),
        withdrawAddress: addressLine('sk_gauntlet_con_label_withdrawAddress'),
        transaction: (
          <TxIdItem txId={txId} txUrl={txId && CoinUtils.getTxExploreUrlByCoinType(coinType, txId)} />
        ),
      }}
      testId="gauntlet"
      {...rest}
    />
  );
}
