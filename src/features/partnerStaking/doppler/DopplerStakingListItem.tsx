/*
 * Shows one position as an item of the staking list. The position's status selects an entry of a
 * table, which names the label, subtitle, detail lines and buttons, while the component prepares
 * the content of every possible line. A pressed button is only reported to the parent as an
 * action, which decides what happens.
 */
import { daysUntil, type UserStakingDelegation } from '@/features/staking/positions';
import type { LateAction } from '@/features/staking/useLatePayments';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { isDeposit } from '@/services/staking/sentPositions';
import { useMinute } from '@/ui/hooks/useMinute';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { StatusLabelType } from '@/ui/status/StatusLabel';
import { LATE_LOOK } from '../shared/latePayment';
import {
  AddressItem,
  GeneralItem,
  type PositionLook,
  StakingListItem,
  TxIdItem,
} from '../shared/StakingListItem';
import { getAddressLabel } from '../shared/selectedAddress';
import { toUiStatus, UiDopplerStakingItemStatus } from './dopplerPositions';

const { Staked, Unstake, Claimable, DepositSent, WithdrawalSent, NotSeen } = UiDopplerStakingItemStatus;

/**
 * The late actions share one callback with the partner's own two, so the receiver has to tell them
 * apart.
 */
export type DopplerAction = 'unstake' | 'claim' | LateAction;

/**
 * The Record type requires an entry for every status, so a new one doesn't compile until its look
 * is defined. Statuses without `actions`, such as Unstake, define no button of their own.
 */
const LOOKS: Readonly<
  Record<UiDopplerStakingItemStatus, PositionLook<'address' | 'daysLeft' | 'transaction', DopplerAction>>
> = {
  [Staked]: {
    tag: [StatusLabelType.Success, 'cmm_staked'],
    subtitle: 'sk_doppler_subtitle_staked',
    lines: ['address'],
    actions: [{ does: 'unstake', title: 'sk_doppler_btn_withdraw' }],
  },
  [Unstake]: {
    tag: [StatusLabelType.Info, 'cmm_unstaked'],
    subtitle: 'sk_doppler_subtitle_unstaked',
    lines: ['address', 'daysLeft'],
  },
  [Claimable]: {
    tag: [StatusLabelType.Warning, 'cmm_claimable'],
    subtitle: 'sk_doppler_subtitle_claimable',
    lines: ['address'],
    actions: [{ does: 'claim', title: 'sk_doppler_btn_claim', isMain: true }],
  },
  [DepositSent]: {
    tag: [StatusLabelType.Info, 'sk_doppler_label_sent'],
    subtitle: 'sk_doppler_subtitle_depositSent',
    lines: ['address', 'transaction'],
  },
  [WithdrawalSent]: {
    tag: [StatusLabelType.Info, 'sk_doppler_label_sent'],
    subtitle: 'sk_doppler_subtitle_withdrawalSent',
    lines: ['address', 'transaction'],
  },
  [NotSeen]: LATE_LOOK,
};

interface Props {
  position: UserStakingDelegation;
  isExpanded: boolean;
  onToggle: () => void;
  onPressAction: (action: DopplerAction) => void;
}

export function DopplerStakingListItem({ position, ...rest }: Props) {
  const { t } = useTranslation();
  const now = useMinute();
  const { coinType, amount, holder, expiration, extra } = position;
  const txId = extra?.txId ?? '';
  const status = toUiStatus(position);
  // A payment that is NotSeen keeps the subtitle of what was sent. A late deposit, for example,
  // combines LATE_LOOK with 'sk_doppler_subtitle_depositSent', and a late withdrawal with
  // 'sk_doppler_subtitle_withdrawalSent'. Other statuses ignore this value and use their own
  // entry.
  const sentLook = LOOKS[isDeposit(position) ? DepositSent : WithdrawalSent];
  // All three lines are passed whatever the status, and the days left are false without an
  // expiration.
  return (
    <StakingListItem
      look={status === NotSeen ? { ...LATE_LOOK, subtitle: sentLook.subtitle } : LOOKS[status]}
      amount={`${toShownAmount(amount)} ${getSymbol(coinType)}`}
      lines={{
        address: (
          <AddressItem
            title={t('sk_doppler_label_address')}
            label={CoinUtils.getAddressName(coinType, getAddressLabel(holder))}
            address={holder.address}
          />
        ),
        daysLeft: !!expiration && (
          <GeneralItem title={t('sk_doppler_label_daysLeft')} content={String(daysUntil(expiration, now))} />
        ),
        transaction: <TxIdItem txId={txId} txUrl={CoinUtils.getTxExploreUrlByCoinType(coinType, txId)} />,
      }}
      testId="doppler"
      {...rest}
    />
  );
}
