import type { UserStakingDelegation } from '@/features/staking/positions';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { ActionButton, AddressItem, DetailView, StakingListItem, TxIdItem } from '../shared/StakingListItem';
import { toUiStatus, UiGauntletStakingItemStatus } from './gauntletPositions';

const { Staked, Processing, DepositExpired, Redeeming, RedeemExpired } = UiGauntletStakingItemStatus;

interface Look {
  tag: [StatusLabelType, TextKey];
  subtitle: TextKey;
  /** What the address is to the position. */
  address?: TextKey;
  hasTransaction?: boolean;
  /** Worth what the vault says on the day. */
  isEstimated?: boolean;
  action?: { textKey: TextKey; style: 'primary' | 'secondary' };
}

const LOOKS: Readonly<Record<UiGauntletStakingItemStatus, Look>> = {
  [Staked]: {
    tag: [StatusLabelType.Success, 'cmm_staked'],
    subtitle: 'sk_gauntlet_subtitle_staked',
    address: 'sk_gauntlet_con_label_depositAddress',
    action: { textKey: 'sk_gauntlet_con_btn_withdraw', style: 'secondary' },
  },
  [Processing]: {
    tag: [StatusLabelType.Warning, 'sk_gauntlet_con_des_processing'],
    subtitle: 'sk_gauntlet_subtitle_processing',
    hasTransaction: true,
  },
  [DepositExpired]: {
    tag: [StatusLabelType.Error, 'sk_gauntlet_con_des_depositExpired'],
    subtitle: 'sk_gauntlet_subtitle_depositExpired',
    action: { textKey: 'sk_gauntlet_btn_getBack', style: 'primary' },
  },
  [Redeeming]: {
    tag: [StatusLabelType.Info, 'sk_gauntlet_con_des_withdrawing'],
    subtitle: 'sk_gauntlet_subtitle_withdrawing',
    address: 'sk_gauntlet_con_label_withdrawAddress',
    hasTransaction: true,
    isEstimated: true,
  },
  [RedeemExpired]: {
    tag: [StatusLabelType.Error, 'sk_gauntlet_con_des_withdrawExpired'],
    subtitle: 'sk_gauntlet_subtitle_withdrawExpired',
    isEstimated: true,
    action: { textKey: 'sk_gauntlet_con_btn_cancelWithdraw', style: 'primary' },
  },
};

interface Props {
  position: UserStakingDelegation;
  symbol: string;
  isExpanded: boolean;
  disabled: boolean;
  onToggle: () => void;
  /** Withdraws it, or takes back what was paid for it. */
  onPressAction: (status: UiGauntletStakingItemStatus) => void;
}

export function GauntletStakingListItem({
  position,
  symbol,
  isExpanded,
  disabled,
  onToggle,
  onPressAction,
}: Props) {
  const { t } = useTranslation();
  const status = toUiStatus(position);
  const { tag, subtitle, address, hasTransaction, isEstimated, action } = LOOKS[status];
  const { coinType, amount, holder, extra } = position;
  const txId = extra?.txId ?? '';
  return (
    <StakingListItem
      tag={<StatusLabel status={tag[0]} text={t(tag[1])} />}
      amount={`${isEstimated ? '≈ ' : ''}${toShownAmount(amount)} ${symbol}`}
      subtitle={t(subtitle)}
      isExpanded={isExpanded}
      onToggle={onToggle}
    >
      <DetailView>
        {address && (
          <AddressItem
            title={t(address)}
            label={CoinUtils.getAddressName(coinType, holder.label)}
            address={holder.address}
          />
        )}
        {hasTransaction && (
          <TxIdItem txId={txId} txUrl={txId && CoinUtils.getTxExploreUrlByCoinType(coinType, txId)} />
        )}
        {action && (
          <ActionButton
            title={t(action.textKey)}
            style={action.style}
            disabled={disabled}
            testId={`gauntlet_${status}`}
            onPress={() => onPressAction(status)}
          />
        )}
      </DetailView>
    </StakingListItem>
  );
}
