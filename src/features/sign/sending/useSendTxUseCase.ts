import { useCallback, useRef, useState } from 'react';
import { TransactionRefusedError } from '@/chains/wallet/errors';
import { isPriceOver, type RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { signedPayments } from '@/services/payments/signedPayments';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { delay } from '@/utils/delay';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { isReplaced, mayHaveArrived, SendTxError, toSendTxError } from './sendTxError';

/** Gives chain and backend time to index the new transaction before the history is fetched. */
const CATCH_UP_MS = 1300;

/** What the network says of a payment that it has: sending the same bytes again only brings their ID. */
const FOUND: readonly string[] = ['sent', 'mined', 'failed'];

interface Options {
  onSent: (txId: string) => void;
  /** The network is silent. The broadcast goes on, and its result follows, also if the user has left by then. */
  onSlow: (error: SendTxError) => void;
  /** @param isNews false if `onSlow` has said it already */
  onError: (error: SendTxError, isNews: boolean) => void;
}

/** An error in a callback, such as a full disk, must not make a sent payment look failed. */
function tell<News extends unknown[]>(listener: (...news: News) => void, ...news: News): void {
  try {
    listener(...news);
  } catch (error) {
    console.error('useSendTxUseCase >>> a listener has failed:', error);
  }
}

/**
 * Sends signed data, and once more if nobody has answered. `onSent` and `onError` are called at once, even if the screen is
 * closed. `data` is set a little later, when the result should be shown. While the network is silent, there is an error
 * beside `loading`. After an error that leaves it open, the result follows once the network has the payment.
 */
export function useSendTxUseCase(
  wallet: Wallet | undefined,
  rawData: RawData | undefined,
  options: Options,
  delayInMils = CATCH_UP_MS,
) {
  const isMounted = useIsMountedRef();
  const [silence, setSilence] = useState<SendTxError>();
  const [isMissing, setIsMissing] = useState(false);

  /**
   * Tells the user that nobody knows yet, once the network has been silent for too long. `end` ends the wait: `isSlow` if
   * it was too long, and `told` if there was still a page to say so.
   */
  const watch = (sender: Wallet, request: RawData, signedData: string) => {
    let isOver = false;
    let isSlow = false;
    let told: SendTxError | undefined;
    setSilence(undefined);
    const onSlow = async () => {
      const txId = await sender.getTransactionId(request, signedData).catch(() => undefined);
      if (isOver) return;
      isSlow = true;
      // Whoever pays again from here on is warned, as after a lost response.
      if (txId) signedPayments.leaveToNext(txId);
      if (!isMounted.current) return;
      told = new SendTxError('no answer yet', undefined, txId);
      setSilence(told);
      tell(options.onSlow, told);
    };
    const timer = setTimeout(onSlow, LONGEST_COVER_MS);
    return {
      isSlow: () => isSlow,
      end() {
        isOver = true;
        clearTimeout(timer);
        return { isSlow, told };
      },
    };
  };

  const { data, loading, error, fetch, setData } = useTask(
    async (signedData: string) => {
      const sender = ObjectUtils.checkNotNil(wallet, 'useSendTxUseCase.fetch >>> wallet is invalid.');
      const request = ObjectUtils.checkNotNil(rawData, 'useSendTxUseCase.fetch >>> raw data is invalid.');
      const silent = watch(sender, request, signedData);
      const broadcast = () => sender.sendSignedTransaction(request, signedData);
      let txId: string;
      try {
        txId = await broadcast().catch(cause => {
          // Whoever has read that nobody knows may have paid otherwise since.
          if (cause instanceof TransactionRefusedError || silent.isSlow()) throw cause;
          return broadcast();
        });
      } catch (cause) {
        const failure = toSendTxError(cause, await sender.getTransactionId(request, signedData));
        const { told } = silent.end();
        const isNews = !told || !(mayHaveArrived(failure) || (!isMounted.current && isReplaced(failure)));
        tell(options.onError, failure, isNews);
        const earlier = cause instanceof TransactionRefusedError && cause.earlierTxId;
        if (earlier && isMounted.current) signedPayments.note(earlier, 'told');
        throw failure.refusal || !told ? failure : told;
      }
      const { isSlow } = silent.end();
      setSilence(undefined);
      tell(options.onSent, txId);
      // The next payment may be open already, with the warning that nobody knows.
      if (isSlow && !isMounted.current) return txId;
      // Messages aren't sent, so there is nothing to wait for.
      if (txId) await delay(delayInMils);
      signedPayments.note(txId, 'told');
      return txId;
    },
    { loading: true, whileRunning: 'ignore' },
  );

  const latest = useRef('');
  const send = useCallback(
    (signedData: string) => {
      latest.current = signedData;
      return fetch(signedData);
    },
    [fetch],
  );
  const unclear =
    !loading && error instanceof SendTxError && mayHaveArrived(error) ? (error.txId ?? '') : undefined;
  const followUnclear = async () => {
    const payment = signedPayments.find(unclear ?? '');
    if (!payment) return;
    const is = await wallet?.findPayment(payment);
    setIsMissing(!!is && !FOUND.includes(is));
    // Only what the network has: anything else would perhaps be paid now, when the user has already paid otherwise.
    if (is && FOUND.includes(is)) await send(latest.current);
  };
  // Once the price is over, there are no more tries: what the network says is all that is left to tell.
  const waitMs = rawData && isPriceOver(rawData) ? 0 : LONGEST_COVER_MS;
  useRepeatInSight(followUnclear, unclear, { waitMs, pauseMs: LONGEST_COVER_MS });

  return {
    data,
    loading,
    error: loading ? silence : error,
    /** After an error that leaves it open: the network has answered, and doesn't have the payment. */
    isMissing,
    fetch: send,
    reset: () => setData(undefined as never),
  };
}
