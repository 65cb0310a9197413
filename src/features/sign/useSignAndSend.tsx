import { useCallback, useId, useRef, useState } from 'react';
import { findEarlierApproval, waitForEarlierApproval } from '@/chains/ethereum/earlierApproval';
import type { RawData } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { getMainCoin } from '@/coins/coinType';
import { requireCurrentCardId, selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useIsMountedRef, useUnmountEffect } from '@/utils/hooks/lifecycle';
import type { AbortHandle } from '@/utils/polling';
import { SECOND } from '@/utils/time';
import {
  SendTransactionContainer,
  type SendTransactionContainerProps,
  type SignedAndSent,
} from './SendTransactionContainer';

export type SignAndSendOptions = Omit<SendTransactionContainerProps, 'defaultRawData' | 'onFlowEnd'>;

export interface PreparedRequest {
  rawData: RawData;
  /** Options that depend on the request. */
  options?: Partial<SignAndSendOptions>;
}

/**
 * Resolves to the request, or to undefined if there is nothing to sign. What else is to be shown is returned as a function:
 * it isn't called if the user has left meanwhile.
 *
 * @param isAgain it was called before, and has asked for an approval. An earlier one is in a block since.
 */
export type PrepareRequest = (isAgain: boolean) => Promise<PreparedRequest | (() => void) | undefined>;

export type SignAndSend = (
  request: RawData | PrepareRequest,
  options?: Partial<SignAndSendOptions>,
) => Promise<SignedAndSent | undefined>;

interface Run {
  number: number;
  settle: (result?: SignedAndSent) => void;
  /** Undefined while it is being prepared. */
  request?: PreparedRequest;
  /** An earlier approval is in no block yet. */
  isWaiting?: boolean;
}

/**
 * An earlier approval may be in no block yet: a second one beside it would cost its fee, and USDT would refuse it. What is
 * still needed afterwards is asked anew.
 */
async function prepareAfterApproval(
  prepare: PrepareRequest,
  waiting: AbortHandle,
  isOpen: () => boolean,
  onWaiting: () => void,
): ReturnType<PrepareRequest> {
  const cardId = requireCurrentCardId(getStore().getState(), 'prepareAfterApproval');
  const prepared = await prepare(false);
  if (!prepared || typeof prepared === 'function') return prepared;
  const { rawData } = prepared;
  if (!isOpen() || !findEarlierApproval(rawData)) return prepared;
  const wallet = WalletFactory.createWallet(getMainCoin(rawData.coinType), cardId);
  // Most are in a block already.
  const timer = setTimeout(onWaiting, SECOND);
  await waitForEarlierApproval(wallet, rawData, waiting).finally(() => clearTimeout(timer));
  return prepare(true);
}

/**
 * Signs one or several requests in a row, with plain awaits. `element` must be rendered on the screen.
 *
 *     if (needsAllowance && !(await signAndSend(approval))) return; // the user has left
 *     await signAndSend(async () => ({ rawData: await fetchDeposit() }));
 *
 * While a request is being prepared, the page is covered. If that fails, the promise rejects. If it takes long, the user can
 * leave.
 *
 * Resolves when the user closes the result. Undefined if they refused or left, if it failed, if the screen
 * closes, or if another request is still open or being prepared. With `waitForTransactionConfirmed`, the user can
 * only continue once the transaction was mined. `onTxSent` is called as soon as the network has it, whatever
 * happens later.
 */
export function useSignAndSend(defaults: SignAndSendOptions) {
  const [run, setRun] = useState<Run>();
  const open = useRef<Run>(undefined);
  const count = useRef(0);
  /** Several of these elements can stand side by side, and need different keys. */
  const place = useId();
  const isMounted = useIsMountedRef();
  const { t } = useTranslation();
  useUnmountEffect(() => open.current?.settle());
  useRootLoadingDisplayingEffect(
    !!run && !run.request,
    () => open.current?.settle(),
    run?.isWaiting ? t('swap_btn_approving') : undefined,
  );

  const signAndSend = useCallback<SignAndSend>(
    (request, options) =>
      new Promise((resolve, reject) => {
        if (open.current || !isMounted.current) return resolve(undefined);
        const readCardId = () => selectMainCardId(getStore().getState());
        const cardId = readCardId();
        const waiting: AbortHandle = {};
        const next: Run = {
          number: ++count.current,
          settle(result) {
            if (open.current !== next) return;
            open.current = undefined;
            waiting.current?.abort();
            setRun(undefined);
            resolve(result);
          },
        };
        const show = (prepared: Awaited<ReturnType<PrepareRequest>>) => {
          if (open.current !== next) return;
          // It was prepared for the wallet that was open then.
          if (readCardId() !== cardId) return next.settle();
          if (!prepared || typeof prepared === 'function') {
            next.settle();
            return prepared?.();
          }
          setRun({ ...next, request: { ...prepared, options: { ...options, ...prepared.options } } });
        };
        open.current = next;
        if (typeof request !== 'function') return show({ rawData: request });
        setRun(next);
        const isOpen = () => open.current === next;
        const noteWaiting = () => setRun({ ...next, isWaiting: true });
        prepareAfterApproval(request, waiting, isOpen, noteWaiting).then(show, error => {
          // Nobody is told if the user has left: the promise is settled already.
          reject(error);
          next.settle();
        });
      }),
    [isMounted],
  );
  return {
    signAndSend,
    /** From the press until the result is closed. */
    isBusy: !!run,
    element: run?.request && (
      <SendTransactionContainer
        key={place + run.number}
        {...defaults}
        {...run.request.options}
        defaultRawData={run.request.rawData}
        onFlowEnd={(_, result) => run.settle(result)}
      />
    ),
  };
}
