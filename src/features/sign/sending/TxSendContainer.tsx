import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { RefusalReason } from '@/chains/wallet/errors';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useExchangeRate } from '@/features/feeEditor/useExchangeRate';
import { useNavigateToAddressBookPageFromSend } from '@/features/recipient/addressBookNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { txDeeds } from '@/services/history/txDeeds';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { height } from '@/ui/theme/scale';
import type { AbortHandle } from '@/utils/polling';
import { RouteName } from '@/utils/routeName.table';
import { useTransactionInfo } from '../confirmation/changes/transactionInfo';
import { useRecipient } from '../confirmation/request/RecipientView';
import { useTrackTxFailedViewedEventEffect, useTrackTxSentViewedEventEffect } from '../tracking/useTxEvents';
import { ServiceType, type TxTrackingData } from '../txTrackingData';
import { describeResult } from './resultText';
import { getSendFailureAlertContent, SendTxError } from './sendTxError';
import { ReturnButton, TxSendView } from './TxSendView';
import { txIdItem, useDetailItems } from './useDetailItems';
import { useSendTxUseCase } from './useSendTxUseCase';
import { useTxAmountItem } from './useTxAmountItem';

/** Their recipients belong to an order or a partner's vault, so they aren't offered as contacts. */
const ORDERS: ReadonlySet<ServiceType> = new Set([
  ServiceType.CryptoExchange,
  ServiceType.Bridge,
  ServiceType.Tronify,
  ServiceType.Earn,
  ServiceType.Doppler,
]);

export interface TxSendContainerProps {
  wallet: Wallet;
  coinType: CoinType;
  /** The request as it was confirmed and signed. */
  rawData: RawData & { txRpcUrl?: string };
  signedData: string;
  trackingData: TxTrackingData;
  completeCTA?: string;
  /** A hint that is shown after the transaction was sent. */
  sentHint?: string;
  sentTxDelayInMils?: number;
  /** While true, the signed transaction isn't sent. */
  isBlockSendTx?: boolean;
  /** The transaction was mined, but failed. */
  hasFailed?: boolean;
  onTxSent: (txId: string) => void;
  /** What the user is told: also that nobody knows yet, while the broadcast goes on. */
  onTxSentError: (error: SendTxError) => void;
  /** The broadcast has ended without success. Like `onTxSent`, it may come after the user has left. */
  onTxUnsent: (error: SendTxError) => void;
  /** The signed transaction has expired and needs a new signature. */
  onSignAgain: (refusal?: RefusalReason) => void;
  /** The user has closed the page. True if they have seen the result, and didn't leave before the next step. */
  onEnd: (completed: boolean) => void;
}

/** Sends the signed transaction once, and shows the progress and the result. */
export function TxSendContainer(props: TxSendContainerProps) {
  const { wallet, coinType, rawData, signedData, trackingData, isBlockSendTx = false } = props;
  const { t } = useTranslation();
  const mainCoinType = getMainCoin(coinType);
  const { uiAssetChangeItems } = useTransactionInfo();
  const recipient = useRecipient(wallet, rawData);
  const canSaveRecipient = !!recipient && !recipient.name && !ORDERS.has(trackingData.serviceType);
  const openContactPage = useNavigateToAddressBookPageFromSend();
  const amount = useTxAmountItem(rawData, coinType, wallet);
  const result = describeResult(
    wallet.getUiDisplayType(rawData),
    uiAssetChangeItems,
    { amount: amount.displayAmount, symbol: amount.symbol },
    trackingData.serviceType,
    trackingData.action,
    rawData.txOrigin,
  );
  const sending = useSendTxUseCase(
    wallet,
    rawData,
    {
      onSent: props.onTxSent,
      onSlow: props.onTxSentError,
      onError(failure, isNews) {
        SentryWrapper.reportError(failure, {
          domain: SentryDomain.Transaction,
          caller: 'TxSendContainer',
          tags: { coinType },
        });
        if (isNews) props.onTxSentError(failure);
        props.onTxUnsent(failure);
      },
    },
    props.sentTxDelayInMils,
  );

  const { data, loading, fetch } = sending;
  // While the answer is awaited, nothing has failed.
  const error = loading ? undefined : sending.error;
  const isSilent = loading && !!sending.error;

  /** Before the answer: the application may end meanwhile. */
  const noteDeed = async () => {
    const { note } = result;
    const txId = note && (await wallet.getTransactionId(rawData, signedData));
    if (txId) txDeeds.note({ txId, ...note });
  };

  const isSent = useRef(false);
  useEffect(() => {
    if (isBlockSendTx || isSent.current) return;
    isSent.current = true;
    void noteDeed().catch(error => console.warn('TxSendContainer.noteDeed >>> error=', error));
    fetch(signedData);
  });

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
    sentAmount: wallet.getTxSentAmount(rawData, amount.displayAmount),
    sentSymbol: amount.symbol,
    sentUsdRate: useExchangeRate(coinType),
    tokenTransferToAddress: wallet.getTokenTransferToAddress(rawData) || undefined,
  });

  const isAwaited = useIsAwaited(wallet, rawData, data);
  const details = useDetailItems({ wallet, mainCoinType, coinType, rawData, txId: data });
  const cause = props.hasFailed ? new SendTxError('', 'failed', data) : error;
  const failure = cause && getSendFailureAlertContent(cause, coinType, rawData, sending.isMissing);
  if (failure)
    return (
      <TxSendView
        status={failure.title === 'tx_title_unclear' || failure.signsAgain ? 'unclear' : 'refused'}
        titleText={t(failure.title)}
        hintText={t(failure.message, { reason: failure.reason })}
        detailItems={failure.txId ? [txIdItem(mainCoinType, failure.txId)] : []}
      >
        {failure.rightButtonText ? (
          <TwoHorizontalButtons
            style={{ paddingHorizontal: 0 }}
            height={height.button}
            leftButtonText={t(failure.leftButtonText)}
            onLeftButtonClicked={() => props.onEnd(false)}
            rightButtonText={t(failure.rightButtonText)}
            onRightButtonClicked={() => fetch(signedData)}
          />
        ) : (
          <ContainedButton
            textKey={failure.leftButtonText}
            onClicked={() =>
              failure.signsAgain ? props.onSignAgain(failure.signsAgain) : props.onEnd(false)
            }
          />
        )}
      </TxSendView>
    );

  const title = !isShown ? 'tx_loading_sending' : data ? result.title : 'tx_title_signed';
  return (
    <TxSendView
      status={isShown ? 'done' : 'sending'}
      titleText={t(title)}
      subtitleText={result.amounts}
      hintText={
        (isShown && props.sentHint) ||
        (isSilent ? t('tx_des_silent') : isAwaited ? t('tx_des_untilMined') : '')
      }
      detailItems={details}
      onPressAddNewContact={
        isShown && canSaveRecipient
          ? () => {
              const memo = rawData.memoOrTag === undefined ? undefined : String(rawData.memoOrTag);
              props.onEnd(true);
              // Above the page to which the payment leads.
              setTimeout(() => openContactPage({ coinType: mainCoinType, address: recipient.address, memo }));
            }
          : undefined
      }
    >
      <ReturnButton
        text={props.completeCTA ?? t('cmm_done')}
        disabled={!isShown}
        loading={isAwaited}
        onPress={() => props.onEnd(true)}
      />
      {(isSilent || isAwaited) && <TextButton textKey="cmm_close" onClicked={() => props.onEnd(false)} />}
    </TxSendView>
  );
}

/**
 * Whether the next step must wait until this transaction is mined. dApps check that themselves.
 */
function useIsAwaited(wallet: Wallet, rawData: RawData, txId?: string): boolean {
  const [isAwaited, setIsAwaited] = useState(false);
  useLayoutEffect(() => {
    if (!txId || (rawData.dappInfo && !rawData.waitForTransactionConfirmed)) return;
    const poll: AbortHandle = {};
    const mined = wallet.waitUntilMined(rawData, txId, poll);
    if (!mined) return;
    setIsAwaited(true);
    mined.then(
      () => setIsAwaited(false),
      () => {},
    );
    return () => poll.current?.abort();
  }, [wallet, rawData, txId]);
  return isAwaited;
}
