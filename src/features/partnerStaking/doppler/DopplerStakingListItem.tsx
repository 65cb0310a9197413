import { daysUntil, type UserStakingDelegation } from '@/features/staking/positions';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import {
  ActionButton,
  AddressItem,
  DetailView,
  GeneralItem,
  StakingListItem,
  TxIdItem,
} from '../shared/StakingListItem';
import { getAddressLabel } from '../shared/selectedAddress';
import { toUiStatus, UiDopplerStakingItemStatus } from './dopplerPositions';

const { Staked, Unstake, Claimable, DepositSent, WithdrawalSent } = UiDopplerStakingItemStatus;

const LOOKS: Readonly<
  Record<UiDopplerStakingItemStatus, { tag: [StatusLabelType, TextKey]; subtitle: TextKey; button?: TextKey }>
> = {
  [Staked]: {
    tag: [StatusLabelType.Success, 'cmm_staked'],
    subtitle: 'sk_doppler_subtitle_staked',
    button: 'sk_doppler_btn_withdraw',
  },
  [Unstake]: { tag: [StatusLabelType.Info, 'cmm_unstaked'], subtitle: 'sk_doppler_subtitle_unstaked' },
  [Claimable]: {
    tag: [StatusLabelType.Warning, 'cmm_claimable'],
    subtitle: 'sk_doppler_subtitle_claimable',
    button: 'sk_doppler_btn_claim',
  },
  [DepositSent]: {
    tag: [StatusLabelType.Info, 'sk_doppler_label_sent'],
    subtitle: 'sk_doppler_subtitle_depositSent',
  },
  [WithdrawalSent]: {
    tag: [StatusLabelType.Info, 'sk_doppler_label_sent'],
    subtitle: 'sk_doppler_subtitle_withdrawalSent',
  },
};

interface Props {
  position: UserStakingDelegation;
  isExpanded: boolean;
  onToggle: () => void;
  onPressUnstake: () => void;
  onPressClaim: () => void;
}

export function DopplerStakingListItem({
  position,
  isExpanded,
  onToggle,
  onPressUnstake,
  onPressClaim,
}: Props) {
  const { t } = useTranslation();
  const { coinType, amount, holder, expiration, extra } = position;
  const status = toUiStatus(position);
  const { tag, subtitle, button } = LOOKS[status];
  const isSent = status === DepositSent || status === WithdrawalSent;
  const txId = extra?.txId ?? '';
  return (
    <StakingListItem
      tag={<StatusLabel status={tag[0]} text={t(tag[1])} />}
      amount={`${toShownAmount(amount)} ${getSymbol(coinType)}`}
      subtitle={t(subtitle)}
      isExpanded={isExpanded}
      onToggle={onToggle}
    >
      <DetailView>
        <AddressItem
          title={t('sk_doppler_label_address')}
          label={CoinUtils.getAddressName(coinType, getAddressLabel(holder))}
          address={holder.address}
        />
        {status === Unstake && (
          <GeneralItem title={t('sk_doppler_label_daysLeft')} content={String(daysUntil(expiration))} />
        )}
        {isSent && <TxIdItem txId={txId} txUrl={CoinUtils.getTxExploreUrlByCoinType(coinType, txId)} />}
        {button && (
          <ActionButton
            title={t(button)}
            style={status === Claimable ? 'primary' : 'secondary'}
            testId={`doppler_${status}`}
            onPress={status === Claimable ? onPressClaim : onPressUnstake}
          />
        )}
      </DetailView>
    </StakingListItem>
  );
}
