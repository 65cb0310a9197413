import { useRef, useState } from 'react';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { mayHaveArrived } from '@/features/sign/sending/sendTxError';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { logTxSentInfo, readOrderOwner } from '@/services/swap/exchangeLogService';
import { ExchangeOrderInfoMapper } from '@/services/swap/swapOrder';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { showAgain } from '@/services/wallets/showAgain';
import { requireCurrentCardId } from '@/state/currentCard';
import { useDispatchOrderCompleted } from '@/state/exchangeOrder';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { type ExchangeDomainData, ORDER_LIFE_MS } from './exchangeDomainData';
import { OrderFigures } from './OrderFigures';
import { createRawDataFromExchange } from './rawDataMapper';
import { trackExchangeOrderCompletion, trackUserClickedEvent } from './swapEvents';

/** An order can only be paid once. Paying again is only allowed if the first payment certainly failed. */
export type PaymentState =
  | 'open'
  | 'paying'
  | 'unclear'
  | 'paid'
  /** It is in a block, but has failed there. */
  | 'failed';

/**
 * Pays an order, at most once.
 *
 * @param onExpired the provider's contract no longer takes the payment at this price
 */
export function useOrderPayment(order: ExchangeDomainData, onExpired: () => void) {
  const { coinType } = order.swapInfo.fromCurrency;
  const [state, setShownState] = useState<PaymentState>('open');
  // A second press can come before the next render.
  const current = useRef<PaymentState>('open');
  const isNoted = useRef(false);
  const [txId, setTxId] = useState('');
  // Another wallet may be selected when the network answers.
  const [owner] = useState(() =>
    readOrderOwner(requireCurrentCardId(getStore().getState(), 'useOrderPayment')),
  );
  const [error, setError] = useState<Error>();
  const [isCompleted, setIsCompleted] = useState(false);
  const dispatchOrderCompleted = useDispatchOrderCompleted();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: {
      serviceType: ServiceType.CryptoExchange,
      toAddressSource: order.toAddressSource,
    },
    canModifyTxFee: false,
    isOverIfItWouldFail: true,
    onDataSignCanceled: cause => cause instanceof TransactionWouldFailError && onExpired(),
    // It leads to the order's own success page.
    completeCTA: useTranslation().t('btn_next'),
  });
  const readState = (): PaymentState => current.current;
  const setState = (next: PaymentState) => {
    current.current = next;
    setShownState(next);
  };

  /** Lists the order among the user's swaps, and shows the coin that it brings them. */
  const note = (sentTxId: string) => {
    void logTxSentInfo(ExchangeOrderInfoMapper.fromExchangeDomainData(order), owner, sentTxId);
    if (isNoted.current) return;
    isNoted.current = true;
    const [{ cardId }, { coinType }] = [owner, order.swapInfo.toCurrency];
    const isOwn = getWalletRepository().findOneByFilter({ cardId, coinType, address: order.toAddress });
    if (isOwn) showAgain(cardId, [coinType]);
  };

  const onTxSent = (sentTxId: string) => {
    setState('paid');
    setTxId(sentTxId);
    note(sentTxId);
    trackExchangeOrderCompletion(order);
  };

  const pay = async (): Promise<void> => {
    if (readState() !== 'open') return;
    setState('paying');
    let isLeft = false;
    trackUserClickedEvent(ActionEventName.CRYPTO_EXCHANGE_ORDER_SUMMARY_CONFIRM, RouteName.EXCHANGE_PAYMENT);
    try {
      const rawData = {
        ...createRawDataFromExchange(order),
        priceEndsAt: order.orderedAt + ORDER_LIFE_MS,
      };
      const sent = await signAndSend(rawData, {
        topContentElement: <OrderFigures order={order} payment={rawData} />,
        // Once signed, it may be sent, whatever error follows.
        onDataSigned() {
          setState('unclear');
          // Resets the form behind this page, so that the same payment can't be made again there.
          dispatchOrderCompleted();
        },
        // A silent network may refuse it after the user has left.
        onTxSentError(failure) {
          const isUnclear = mayHaveArrived(failure);
          const isInBlock = failure.refusal === 'failed';
          setState(isUnclear ? 'unclear' : isInBlock ? 'failed' : isLeft ? 'open' : 'paying');
          if (isUnclear && failure.txId) note(failure.txId);
        },
        onTxSent,
        onTxFailed: () => setState('failed'),
      });
      setIsCompleted(!!sent);
    } catch (cause) {
      console.warn('ExchangeConfirmOrderScreen.useCreateRawData.createRawData >> error=', cause);
      setError(cause as Error);
    }
    isLeft = true;
    // Neither signed nor sent, so it can still be paid.
    if (readState() === 'paying') setState('open');
  };

  return {
    state,
    txId,
    // Many blocks take longer than the press on the result.
    isCompleted: isCompleted && state !== 'failed',
    pay,
    element,
    error,
    clearError: () => setError(undefined),
  };
}
