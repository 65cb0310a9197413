import { useCallback, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { delay } from '@/utils/delay';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { ObjectUtils } from '@/utils/objects';
import { SendTxError } from './sendTxError';

/** The chain and the backend catch up with a new transaction before anybody asks them for it. */
const CATCH_UP_MS = 1300;
const LOOK_UP_MS = 10_000;

interface Options {
  onSent: (txId: string) => void;
  onError: (error: SendTxError) => void;
}

/** Broadcasts signed data. `onSent` hears of it at once; `data` comes when it may be shown. */
export function useSendTxUseCase(
  wallet: Wallet | undefined,
  rawData: RawData | undefined,
  options: Options,
  delayInMils = CATCH_UP_MS,
) {
  const [state, setState] = useState<{ loading: boolean; data?: string; error?: SendTxError }>({
    loading: true,
  });
  const latest = useLatestRef({ wallet, rawData, options, delayInMils });

  const fetch = useCallback(
    async (signedData: string) => {
      const current = latest.current;
      const sender = ObjectUtils.checkNotNil(current.wallet, 'useSendTxUseCase.fetch >>> wallet is invalid.');
      const request = ObjectUtils.checkNotNil(
        current.rawData,
        'useSendTxUseCase.fetch >>> raw data is invalid.',
      );
      setState({ loading: true });
      let txId: string;
      try {
        txId = await sender.sendSignedTransaction(request, signedData);
      } catch (failure) {
        // This try or an earlier one may have landed although its answer got lost: then the chain knows the transaction.
        const known = await findKnownTransaction(sender, signedData);
        if (!known) {
          const error = new SendTxError((failure as Error).message);
          setState({ loading: false, error });
          latest.current.options.onError(error);
          return;
        }
        txId = known;
      }
      latest.current.options.onSent(txId);
      await delay(latest.current.delayInMils);
      setState({ loading: false, data: txId });
    },
    [latest],
  );

  const reset = useCallback(() => setState(old => ({ ...old, data: undefined })), []);
  return { ...state, fetch, reset };
}

/** Nothing when the chain doesn't know it, or doesn't tell in time. */
const findKnownTransaction = (wallet: Wallet, signedData: string): Promise<string | undefined> =>
  Promise.race([
    wallet.findSentTransaction(signedData).catch(() => undefined),
    delay(LOOK_UP_MS).then(() => undefined),
  ]);
