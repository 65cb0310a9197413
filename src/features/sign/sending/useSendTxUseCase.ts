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

interface Silent {
  /** The network has been silent for too long. */
  isSlow: boolean;
  /** What the page has said of it. */
  told?: SendTxError;
  end: () => void;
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
  /** What the page said when the network turned out not to have the payment. */
  const [missing, setMissing] = useState<Error>();

  /** Tells the user that nobody knows yet, once the network has been silent for too long. */
  const watch = (txId: string | undefined) => {
    const onSlow = () => {
      silent.isSlow = true;
      // Whoever pays again from here on is warned, as after a lost response.
      if (txId) signedPayments.leaveToNext(txId);
      if (!isMounted.current) return;
      silent.told = new SendTxError('no answer yet', undefined, txId);
      setSilence(silent.told);
      tell(options.onSlow, silent.told);
    };
    const timer = setTimeout(onSlow, LONGEST_COVER_MS);
    const silent: Silent = { isSlow: false, end: () => clearTimeout(timer) };
    return silent;
  };

  /** The error that stays on the page. */
  const tellFailure = (cause: unknown, txId: string | undefined, { told }: Silent): SendTxError => {
    const failure = toSendTxError(cause, txId);
    const isNews = !told || !(mayHaveArrived(failure) || (!isMounted.current && isReplaced(failure)));
    tell(options.onError, failure, isNews);
    const earlier = cause instanceof TransactionRefusedError && cause.earlierTxId;
    if (earlier && isMounted.current) signedPayments.note(earlier, 'told');
    return failure.refusal || !told ? failure : told;
  };

  const tellSuccess = async (txId: string, { isSlow }: Silent): Promise<void> => {
    setSilence(undefined);
    tell(options.onSent, txId);
    // The next payment may be open already, with the warning that nobody knows.
    if (isSlow && !isMounted.current) return;
    // Messages aren't sent, so there is nothing to wait for.
    if (txId) await delay(delayInMils);
    signedPayments.note(txId, 'told');
  };

  const { data, loading, error, fetch, setData } = useTask(
    async (signedData: string) => {
      setSilence(undefined);
      const sender = ObjectUtils.checkNotNil(wallet, 'useSendTxUseCase.fetch >>> wallet is invalid.');
      const request = ObjectUtils.checkNotNil(rawData, 'useSendTxUseCase.fetch >>> raw data is invalid.');
      const ownTxId = await sender.getTransactionId(request, signedData).catch(() => undefined);
      const silent = watch(ownTxId);
      const broadcast = () => sender.sendSignedTransaction(request, signedData);
      const tryAgain = (cause: unknown) => {
        // Whoever has read that nobody knows may have paid otherwise since.
        if (cause instanceof TransactionRefusedError || silent.isSlow) throw cause;
        return broadcast();
      };
      const txId = await broadcast()
        .catch(tryAgain)
        .finally(silent.end)
        .catch(cause => {
          throw tellFailure(cause, ownTxId, silent);
        });
      await tellSuccess(txId, silent);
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
    setMissing(is && !FOUND.includes(is) ? error : undefined);
    // Only what the network has: anything else would perhaps be paid now, when the user has already paid otherwise.
    if (is && FOUND.includes(is)) await send(latest.current);
  };
  // Once the price is over, there are no more tries: what the network says is all that is left to tell.
  const waitMs = rawData && isPriceOver(rawData) ? 0 : LONGEST_COVER_MS;
  useRepeatInSight(followUnclear, unclear, { waitMs, pauseMs: LONGEST_COVER_MS });

  const shown = loading ? silence : error;
  return {
    data,
    loading,
    error: shown,
    /** After an error that leaves it open: the network has answered, and doesn't have the payment. */
    isMissing: !!shown && shown === missing,
    fetch: send,
    reset: () => setData(undefined as never),
  };
}
