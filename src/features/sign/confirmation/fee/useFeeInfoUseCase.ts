import { useCallback, useRef, useState } from 'react';
import { isOwnRequest, type RawData, type TxFee } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import {
  FeeNotAvailableError,
  MassTooLargeError,
  TransactionWouldFailError,
  UtxoPendingError,
} from '@/coins/transactionErrors';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { insist } from '@/services/http/unanswered';
import { delay } from '@/utils/delay';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';

const CALLER = 'useFeeInfoUseCase';

interface State {
  loading: boolean;
  /** The current fee: the estimate, or what the user has set since. */
  data?: TxFee;
  /** True once the user has changed it. */
  isTyped?: boolean;
  /** A new one takes the place of an old one, which stays in sight until then. */
  isRenewal?: boolean;
  error?: Error;
}

/** The confirmation has words for these. */
const TOLD = [FromCoinBalanceNotEnoughError, UtxoPendingError, MassTooLargeError, TransactionWouldFailError];

function toFeeError(error: unknown): Error {
  if (TOLD.some(kind => error instanceof kind)) return error as Error;
  return new FeeNotAvailableError(messageOf(error), { cause: error });
}

/** One of several nodes may be a block behind, and not know yet of an allowance, or of what a site has just paid out. */
const UNTIL_KNOWN_MS = 3 * SECOND;

/** A phone that was just taken up may have no network for a moment. */
const UNTIL_CONNECTED = { pauseMs: SECOND, mostRepeats: 15, longestMs: 15 * SECOND };

async function estimate(wallet: Wallet, rawData: RawData, isRenewal: boolean): Promise<TxFee> {
  const ask = () => insist(() => wallet.estimateTxFee(rawData), isRenewal ? UNTIL_CONNECTED : undefined);
  try {
    return await ask();
  } catch (error) {
    if (!(error instanceof TransactionWouldFailError)) throw error;
    if (error.isBalanceTooLow && isOwnRequest(rawData)) throw error;
    await delay(UNTIL_KNOWN_MS);
    return ask();
  }
}

/** Estimates the fee of a transaction. Only one estimate runs at a time. */
export function useFeeInfoUseCase(wallet: Wallet, isTyped?: boolean) {
  const [state, setState] = useState<State>({ loading: false, isTyped });
  const isRunning = useRef(false);
  const isTypedMeanwhile = useRef(false);

  const fetch = useCallback(
    async (rawData: RawData, isRenewal = false): Promise<void> => {
      if (isRunning.current) return;
      isRunning.current = true;
      isTypedMeanwhile.current = false;
      setState(last => ({ ...last, loading: true, isRenewal }));
      try {
        const data = await estimate(wallet, rawData, isRenewal);
        const isOver = isTypedMeanwhile.current;
        setState(last => ({ ...last, data: isOver ? last.data : data, loading: false }));
      } catch (cause) {
        const error = toFeeError(cause);
        console.log(CALLER, ' catch error = ', error.message);
        reportErrorToSentry(error, SentryDomain.Transaction, CALLER);
        setState(last => ({ ...last, error, loading: false }));
      } finally {
        isRunning.current = false;
      }
    },
    [wallet],
  );
  const setFeeInfo = useCallback((data: TxFee) => {
    isTypedMeanwhile.current = true;
    setState(last => ({ ...last, data, isTyped: true }));
  }, []);
  const reset = useCallback(() => setState(last => ({ ...last, error: undefined })), []);

  return { ...state, fetch, setFeeInfo, reset };
}
