import type { RawData } from '@/chains/wallet/rawData';
import { signedPayments } from '@/chains/wallet/signedPayments';
import type { Wallet } from '@/chains/wallet/wallet';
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

/** A listener that fails, as on a full disk, must not make a sent payment look like one that wasn't. */
function tell<T>(listener: (news: T) => void, news: T): void {
  try {
    listener(news);
  } catch (error) {
    console.error('useSendTxUseCase >>> a listener has failed:', error);
  }
}

/**
 * Broadcasts signed data. `onSent` hears of it at once, and `onError` too, also when the screen is gone by then; `data`
 * comes when it may be shown.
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
      signedPayments.markUntold(txId);
      tell(options.onSent, txId);
      // A message goes nowhere.
      if (txId) await delay(delayInMils);
      signedPayments.markTold(txId);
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
