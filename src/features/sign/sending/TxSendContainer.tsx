/*
 * Draws the page of one payment and tracks what its user gets to see. The payment's state comes in
 * through useSendTxUseCase and is first sorted into an error, a silent network or a result. A
 * failure then gets a page of its own with a way to retry, sign again or close, and everything
 * else shares one view that goes from sending to sent or signed. The page leaves only through
 * onEnd and onSignAgain, so what follows is up to its parent.
 */
import type { RefusalReason } from '@/chains/wallet/errors';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useExchangeRate } from '@/features/feeEditor/useExchangeRate';
import { useNavigateToAddressBookPageFromSend } from '@/features/recipient/addressBookNavigation';
import { useAddressName } from '@/features/recipient/contactCoins';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { height } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { useTransactionInfo } from '../confirmation/changes/transactionInfo';
import { findRecipient } from '../confirmation/request/findRecipient';
import type { Payment } from '../payment';
import { useTrackTxFailedViewedEventEffect, useTrackTxSentViewedEventEffect } from '../tracking/useTxEvents';
import { ServiceType, type TxTrackingData } from '../txTrackingData';
import { describeResult } from './resultText';
import { getSendFailureAlertContent, SendTxError } from './sendTxError';
import { ReturnButton, TxSendView } from './TxSendView';
import { txIdItem, useDetailItems } from './useDetailItems';
import { useSendTxUseCase } from './useSendTxUseCase';
import type { AmountItem } from './useTxAmountItem';

/** Their recipients belong to an order or a partner's vault, so they aren't offered as contacts. */
const ORDERS: ReadonlySet<ServiceType> = new Set([
  ServiceType.CryptoExchange,
  ServiceType.Bridge,
  ServiceType.Tronify,
  ServiceType.Earn,
  ServiceType.Doppler,
]);

/** One for all payments: a new one would be tracked whenever the page is drawn. */
const FAILED_IN_BLOCK = new Error('The transaction has failed in its block');

export interface TxSendContainerProps {
  /**
   * Wallet, raw data and signed bytes are read from its request, so the page keeps to the wallet
   * that signed, whichever is selected now.
   */
  payment: Payment;
  /** The coin that is shown and tracked. */
  coinType: CoinType;
  /** The request's own. */
  amount: AmountItem;
  /**
   * Its service type also affects the page itself: it helps to choose the result's text and rules
   * out saving the recipients of orders.
   */
  trackingData: TxTrackingData;
  completeCTA?: string;
  /** A hint that is shown after the transaction was sent. */
  sentHint?: string;
  /** The signed transaction has expired and needs a new signature. */
  onSignAgain: (refusal?: RefusalReason) => void;
  /** The user has closed the page. True if they have seen the result, and didn't leave before the next step. */
  onEnd: (completed: boolean) => void;
}

/** Shows what is known of a payment, from its broadcast to its result. */
export function TxSendContainer(props: TxSendContainerProps) {
  const { payment, coinType, amount, trackingData } = props;
  const { wallet, rawData, signedData } = payment.request;
  const { t } = useTranslation();
  const mainCoinType = getMainCoin(coinType);
  const { uiAssetChangeItems } = useTransactionInfo();
  // May find nobody. Then there is no contact to offer, just as when the address already has a
  // name.
  const recipient = findRecipient(wallet, rawData);
  const name = useAddressName(coinType, recipient, rawData.memoOrTag);
  const canSaveRecipient = !!recipient && !name && !ORDERS.has(trackingData.serviceType);
  const openContactPage = useNavigateToAddressBookPageFromSend();
  const result = describeResult(
    wallet.getUiDisplayType(rawData),
    uiAssetChangeItems,
    { amount: amount.displayAmount, symbol: amount.symbol },
    trackingData.serviceType,
    trackingData.action,
    rawData,
  );
  const { data, signedTxId, loading, isAwaited, hasFailed, isMissing, ...sending } =
    useSendTxUseCase(payment);
  // While the answer is awaited, nothing has failed.
  const error = loading ? undefined : sending.error;
  // The answer is overdue but may still come. The page stays in its sending state and only gains a
  // hint and a way to close it.
  const isSilent = loading && !!sending.error;

  // Compared with undefined because an empty ID is a result too: that of something only signed.
  const isShown = data !== undefined;
  // A failure in the block goes before any error of the broadcast.
  useTrackTxFailedViewedEventEffect({
    fromRouteName: RouteName.CONFIRM_CARD,
    currentRouteName: RouteName.SENT_COMPLETE,
    trackingData,
    txRpcUrl: rawData.txRpcUrl,
    error: hasFailed ? FAILED_IN_BLOCK : error,
  });
  // A payment that fails before its result is shown never counts as seen to be sent. If it fails
  // later, both views are tracked.
  useTrackTxSentViewedEventEffect({
    isFocused: isShown && !hasFailed,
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

  // The ID from the signed bytes fills the row until the result brings one, so the details don't
  // grow when the answer comes.
  const details = useDetailItems({ wallet, mainCoinType, coinType, rawData, txId: data ?? signedTxId });
  // Doesn't look at loading, so a failure in the block is shown even while the result is still
  // held back.
  const cause = hasFailed ? new SendTxError('', 'failed', data) : error;
  const failure = cause && getSendFailureAlertContent(cause, coinType, rawData, isMissing);
  // Every hook has to stay above this return, or their order would change once a payment fails. A
  // failure with a right button can be tried again from here. Otherwise the single button asks for
  // a new signature if signsAgain is set, and closes the page if not.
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
            onRightButtonClicked={sending.fetch}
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

  // Undefined data gives the sending title, an ID such as 0x1 the result's own, and an empty
  // string the title for something signed.
  const title = !isShown ? 'tx_loading_sending' : data ? result.title : 'tx_title_signed';
  // Sending and done share this one view, so the answer changes its texts and buttons in place. A
  // hint of the caller goes before the one about waiting for a block, but only once the result is
  // shown.
  return (
    <TxSendView
      status={isShown ? 'done' : 'sending'}
      titleText={t(title)}
      subtitleText={result.amounts}
      recipientText={name && t('history_to', { who: name })}
      hintText={
        (isShown && props.sentHint) ||
        (isSilent ? t('tx_des_silent') : isAwaited ? t('tx_des_untilMined') : '')
      }
      detailItems={details}
      onPressAddNewContact={
        canSaveRecipient
          ? () => {
              // A tag can be a number, and 0 is a valid one, so only undefined counts as none.
              const memo = rawData.memoOrTag === undefined ? undefined : String(rawData.memoOrTag);
              // Ends the payment first, since its parent may navigate on that. The contact page
              // opens in a later task, so it isn't covered or replaced.
              props.onEnd(true);
              // Above the page to which the payment leads.
              setTimeout(() => openContactPage({ coinType: mainCoinType, address: recipient, memo }));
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
