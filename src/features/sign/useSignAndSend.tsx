import { useCallback, useRef, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { useIsMountedRef, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { SendTransactionContainer, type SendTransactionContainerProps } from './SendTransactionContainer';
import type { TxTrackingData } from './txTrackingData';

export interface SignAndSendOptions
  extends Omit<SendTransactionContainerProps, 'defaultRawData' | 'onFlowEnd' | 'onTxCompleted'> {
  coinType: CoinType;
  defaultTrackingData: TxTrackingData;
  /** Only signs: resolves with the signature, and nothing is sent. */
  isBlockSendTx?: boolean;
}

export interface SignedAndSent {
  signedData: string;
  /** Empty if nothing was sent. */
  txId: string;
}

interface Run {
  number: number;
  rawData: RawData;
  options: Partial<SignAndSendOptions>;
  settle: (result?: SignedAndSent) => void;
}

/**
 * Signs one or several requests in a row, with plain awaits. `element` must be rendered on the screen.
 *
 *     if (needsAllowance && !(await signAndSend(approval))) return; // the user has left
 *     await signAndSend(deposit);
 *
 * Resolves when the user closes the result. Undefined if they refused or left, if it failed, if the screen
 * closes, or if another request is still open. With `waitForTransactionConfirmed`, the user can only continue
 * once the transaction was mined. `onTxSent` is called as soon as the network has it, whatever happens later.
 */
export function useSignAndSend(defaults: SignAndSendOptions) {
  const [run, setRun] = useState<Run>();
  const open = useRef<Run>(undefined);
  const count = useRef(0);
  const isMounted = useIsMountedRef();
  useUnmountEffect(() => open.current?.settle());

  const signAndSend = useCallback(
    (rawData: RawData, options: Partial<SignAndSendOptions> = {}) =>
      new Promise<SignedAndSent | undefined>(resolve => {
        if (open.current || !isMounted.current) return resolve(undefined);
        const next: Run = {
          number: ++count.current,
          rawData,
          options,
          settle(result) {
            if (open.current !== next) return;
            open.current = undefined;
            setRun(undefined);
            resolve(result);
          },
        };
        open.current = next;
        setRun(next);
      }),
    [isMounted],
  );
  /** Closes the open request as if the user had left. */
  const cancel = useCallback(() => open.current?.settle(), []);
  return {
    signAndSend,
    cancel,
    element: run && <SigningRun key={run.number} {...defaults} {...run.options} {...run} />,
  };
}

function SigningRun({ number, rawData, settle, ...options }: SignAndSendOptions & Omit<Run, 'options'>) {
  const result = useRef<SignedAndSent>({ signedData: options.signedBefore ?? '', txId: '' });
  return (
    <SendTransactionContainer
      {...options}
      defaultRawData={rawData}
      followsAnother={number > 1}
      onDataSigned={signedData => {
        result.current = { signedData, txId: '' };
        options.onDataSigned?.(signedData);
        if (options.isBlockSendTx) settle(result.current);
      }}
      onTxSent={txId => {
        result.current = { ...result.current, txId };
        options.onTxSent?.(txId);
      }}
      onFlowEnd={completed => settle(completed ? result.current : undefined)}
    />
  );
}
