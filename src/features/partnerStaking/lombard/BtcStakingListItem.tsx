import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import {
  ActionButton,
  ActionButtonWithHint,
  AddressItem,
  DetailView,
  GeneralItem,
  StakingListItem,
  TxIdItem,
} from '../shared/StakingListItem';
import { UiBtcStakingItemStatus as Status, type UiBtcStakingListItem } from './btcPositions';

interface Props {
  item: UiBtcStakingListItem;
  isExpanded: boolean;
  onToggle: () => void;
  onPressCancel: () => void;
  onPressRetry: () => void;
  onPressClaim: () => void;
  onPressReauthorize: () => void;
  onPressUnstake: () => void;
}

const TAGS: Readonly<Record<Status, [StatusLabelType, TextKey]>> = {
  [Status.LocalPending]: [StatusLabelType.Info, 'sk_btc_label_sent'],
  [Status.LocalExpired]: [StatusLabelType.Error, 'sk_btc_label_notSeen'],
  [Status.Pending]: [StatusLabelType.Info, 'cmm_waitingToBeMint'],
  [Status.ManualClaim]: [StatusLabelType.Warning, 'sk_btc_label_ready'],
  [Status.Reauthorized]: [StatusLabelType.Warning, 'sk_btc_label_signAgain'],
  [Status.Staked]: [StatusLabelType.Success, 'cmm_staked'],
  [Status.Unstake]: [StatusLabelType.Info, 'sk_btc_label_onItsWayBack'],
};

/** One part of what the partner keeps. */
export function BtcStakingListItem({ item, isExpanded, onToggle, ...actions }: Props) {
  const { t } = useTranslation();
  const [type, labelKey] = TAGS[item.status];
  const { btcAmount, expectedLBTCAmount } = item;
  return (
    <StakingListItem
      tag={<StatusLabel status={type} text={t(labelKey)} />}
      amount={`${stringToLocalForDisplay(btcAmount)} BTC`}
      subtitle={expectedLBTCAmount && `${stringToLocalForDisplay(expectedLBTCAmount)} LBTC`}
      isExpanded={isExpanded}
      onToggle={onToggle}
    >
      <DetailView>
        <Details item={item} {...actions} />
      </DetailView>
    </StakingListItem>
  );
}

function Details({
  item,
  onPressCancel,
  onPressRetry,
  onPressClaim,
  onPressReauthorize,
  onPressUnstake,
}: Omit<Props, 'isExpanded' | 'onToggle'>) {
  const { t } = useTranslation();
  const { txId, txExplorerUrl, confirmationMinutes, evmAddress, evmAddressLabel } = item;
  const receiver = item.unstakeBctReceivingAddressLabel;
  const transaction = <TxIdItem txId={txId} txUrl={txExplorerUrl} />;
  const owner = (
    <AddressItem
      title={t('sk_btc_title_lbtcAddress')}
      label={CoinUtils.getAddressName(CoinType.ETH, evmAddressLabel)}
      address={evmAddress}
    />
  );
  switch (item.status) {
    case Status.LocalPending:
      return transaction;
    case Status.LocalExpired:
      return (
        <>
          {transaction}
          <ActionButtonWithHint
            title={t('sk_btc_btn_lookAgain')}
            hint={t('sk_btc_des_notSeen')}
            style="primary"
            testId="btc_retry"
            onPress={onPressRetry}
          />
          <ActionButton title={t('sk_btc_btn_forget')} onPress={onPressCancel} />
        </>
      );
    case Status.Pending:
      return (
        <>
          {transaction}
          {owner}
          {!!confirmationMinutes && (
            <GeneralItem
              title={t('sk_btc_title_wait')}
              content={t('sk_btc_des_minutes', { minutes: confirmationMinutes })}
            />
          )}
        </>
      );
    case Status.ManualClaim:
      return (
        <>
          {owner}
          <ActionButtonWithHint
            title={t('cmm_mint')}
            hint={t('sk_btc_des_claim')}
            style="primary"
            testId="btc_claim"
            onPress={onPressClaim}
          />
        </>
      );
    case Status.Reauthorized:
      return (
        <>
          {owner}
          <ActionButtonWithHint
            title={t('sk_btn_reauthorize')}
            hint={t('sk_btc_des_reauthorize')}
            style="primary"
            testId="btc_reauthorize"
            onPress={onPressReauthorize}
          />
        </>
      );
    case Status.Staked:
      return (
        <>
          {owner}
          <ActionButton title={t('sk_btc_btn_unstake')} testId="btc_unstake" onPress={onPressUnstake} />
        </>
      );
    default:
      return (
        <>
          {transaction}
          <AddressItem
            title={t('sk_btc_title_btcAddress')}
            label={receiver && CoinUtils.getAddressName(CoinType.BTC86, receiver)}
            address={item.unstakeBctReceivingAddress}
          />
        </>
      );
  }
}
