import { useEffect, useRef } from 'react';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useFindContactAddress } from '@/features/addressBook/contactCoins';
import { useNavigateToAddressBookPageFromSend } from '@/features/addressBook/navigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { CoinUtils } from '@/services/coins/coinUtils';
import { Alert } from '@/ui/alert/Alert';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';
import { RouteName } from '@/utils/routeName.table';
import type { UiDetailItem } from '../confirmation/detailItems';
import { useTransactionInfo } from '../confirmation/transactionInfo';
import { usePrepDetailItems } from '../confirmation/usePrepDetailItems';
import { useTrackTxFailedViewedEventEffect, useTrackTxSentViewedEventEffect } from '../tracking/useTxEvents';
import type { TxTrackingData } from '../txTrackingData';
import { getSendFailureAlertContent } from './sendTxError';
import { TxSendView } from './TxSendView';
import { useSendTxUseCase } from './useSendTxUseCase';
import { useTxAmountItem } from './useTxAmountItem';

interface Props {
  wallet: Wallet;
  coinType: CoinType;
  /** As it was confirmed and signed. */
  rawData: RawData & { txRpcUrl?: string };
  signedData: string;
  trackingData: TxTrackingData;
  completeCTA?: string;
  sentTxDelayInMils?: number;
  /** Holds the signed transaction back. */
  isBlockSendTx?: boolean;
  onTxSent: (txId: string) => void;
  onTxSentError: (error: Error) => void;
  onTxSentCanceled: () => void;
  onTxCompleted: () => void;
}

/** Broadcasts what was signed, once, and shows how that went. */
export function TxSendContainer(props: Props) {
  const { wallet, coinType, rawData, signedData, trackingData, isBlockSendTx = false } = props;
  const { t } = useTranslation();
  const mainCoinType = getMainCoin(coinType);
  const { setLoading } = useRootLoadingView();
  const { uiAssetChangeItems } = useTransactionInfo();
  const details = usePrepDetailItems({ coinType, wallet, defaultRawData: rawData });
  const recipient = wallet.getTokenTransferToAddress(rawData) || rawData.toAddress;
  const contact = useFindContactAddress(mainCoinType, recipient);
  const canBecomeContact = !contact && wallet.getUiDisplayType(rawData) === UiDisplayType.Transfer;
  const openContactPage = useNavigateToAddressBookPageFromSend();
  const amount = useTxAmountItem(rawData, coinType, wallet);
  const { loading, data, error, fetch } = useSendTxUseCase(
    wallet,
    rawData,
    {
      onSent: props.onTxSent,
      onError(failure) {
        SentryWrapper.reportError(failure, {
          domain: SentryDomain.Transaction,
          caller: 'TxSendContainer',
          tags: { coinType },
        });
        props.onTxSentError(failure);
      },
    },
    props.sentTxDelayInMils,
  );

  const isSent = useRef(false);
  useEffect(() => {
    if (isBlockSendTx || isSent.current) return;
    isSent.current = true;
    fetch(signedData);
  }, [isBlockSendTx, signedData, fetch]);

  useEffect(() => setLoading(loading, t('tx_loading_sending')), [loading, setLoading, t]);

  const isShown = data !== undefined;
  useTrackTxFailedViewedEventEffect({
    fromRouteName: RouteName.CONFIRM_CARD,
    currentRouteName: RouteName.SENT_COMPLETE,
    trackingData,
    txRpcUrl: rawData.txRpcUrl,
    error,
  });
  useTrackTxSentViewedEventEffect({
    isFocused: isShown,
    signedData,
    txId: data,
    rawData,
    trackingData,
    cardDisplayType: wallet.getCardDisplayType(rawData),
    uiAssetChangeItems,
    sentCoinType: coinType,
    sentAmount: amount.displayAmount,
    sentSymbol: amount.symbol,
    tokenTransferToAddress: wallet.getTokenTransferToAddress(rawData) || undefined,
  });

  const failure = error && getSendFailureAlertContent(error, coinType);
  // An allowance without a limit is said in a word.
  const amountText = readDecimal(amount.displayAmount)
    ? stringToLocalForDisplay(amount.displayAmount)
    : amount.displayAmount;
  const subtitle = [amountText, amount.symbol].filter(Boolean).join(' ');
  return (
    <>
      <TxSendView
        visible={isShown}
        titleText={t(data ? 'tx_title_sent' : 'tx_title_signed')}
        subtitleText={amount.displayAmount && subtitle}
        buttonText={props.completeCTA ?? t('cmm_done')}
        detailItems={[
          ...details.map(item => (item.content === recipient ? { ...item, label: contact?.label } : item)),
          ...(data ? [txIdItem(mainCoinType, data)] : []),
        ]}
        onPressAddNewContact={
          canBecomeContact
            ? () => {
                props.onTxCompleted();
                openContactPage({ coinType: mainCoinType, address: recipient });
              }
            : undefined
        }
        onPressReturn={props.onTxCompleted}
      />
      <Alert
        isVisible={!!failure}
        title={failure && t(failure.title)}
        message={failure && t(failure.message)}
        leftButtonText={failure && t(failure.leftButtonText)}
        onLeftButtonClicked={props.onTxSentCanceled}
        rightButtonText={failure && t(failure.rightButtonText)}
        onRightButtonClicked={() => fetch(signedData)}
      />
    </>
  );
}

function txIdItem(coinType: CoinType, txId: string): UiDetailItem {
  const url = CoinUtils.getTxExploreUrlByCoinType(coinType, txId);
  return { title: i18n.t('tx_detail_id'), content: txId, url: url || undefined };
}
