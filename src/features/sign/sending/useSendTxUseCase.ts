import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { ObjectUtils } from '@/utils/objects';
import { type SendTxError, toSendTxError } from './sendTxError';

/** Gives chain and backend time to index the new transaction before the history is fetched. */
const CATCH_UP_MS = 1300;

interface Options {
  onSent: (txId: string) => void;
  onError: (error: SendTxError) => void;
}

/** An error in a callback, such as a full disk, must not make a sent payment look failed. */
function tell<T>(listener: (news: T) => void, news: T): void {
  try {
    listener(news);
  } catch (error) {
    console.error('useSendTxUseCase >>> a listener has failed:', error);
  }
}

/**
 * Sends signed data. `onSent` and `onError` are called at once, even if the screen is closed. `data` is set a
 * little later, when the result should be shown.
 */
export function useSendTxUseCase(
  wallet: Wallet | undefined,
  rawData: RawData | undefined,
  options: Options,
  delayInMils = CATCH_UP_MS,
) {
  const { data, loading, error, fetch, setData } = useTask(
    async (signedData: string) => {
      const sender = ObjectUtils.checkNotNil(wallet, 'useSendTxUseCase.fetch >>> wallet is invalid.');
      const request = ObjectUtils.checkNotNil(rawData, 'useSendTxUseCase.fetch >>> raw data is invalid.');
      let txId: string;
      try {
        txId = await sender.sendSignedTransaction(request, signedData);
      } catch (cause) {
        const failure = toSendTxError(cause, await sender.getTransactionId(request, signedData));
        tell(options.onError, failure);
        throw failure;
      }
      signedPayments.note(txId, 'aboutToTell');
      tell(options.onSent, txId);
      // Messages aren't sent, so there is nothing to wait for.
      if (txId) await delay(delayInMils);
      signedPayments.note(txId, 'told');
      return txId;
    },
    { loading: true, whileRunning: 'ignore' },
  );
  return {
    data,
    loading,
    error: loading ? undefined : error,
    fetch,
    reset: () => setData(undefined as never),
  };
}
