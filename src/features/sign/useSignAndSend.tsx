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
  /** Only signs: the answer comes with the signature, and nothing is sent. */
  isBlockSendTx?: boolean;
}

export interface SignedAndSent {
  signedData: string;
  /** Empty where nothing was sent. */
  txId: string;
}

interface Run {
  number: number;
  rawData: RawData;
  options: Partial<SignAndSendOptions>;
  settle: (result?: SignedAndSent) => void;
}

/**
 * One signature, or several in a row, as plain awaits; `element` belongs somewhere on the screen.
 *
 *     if (needsAllowance && !(await signAndSend(approval))) return; // the person has left
 *     await signAndSend(deposit);
 *
 * The answer comes when the person closes the sent result. It is nothing when they refused or left, when it failed, when
 * the screen closes, and when another request is still open. A request with `waitForTransactionConfirmed` can only be
 * followed by the next once it was mined; `onTxSent` hears of it as soon as the network has it, whatever comes after.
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
  /** Closes the request that is open, as if the person had left. */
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
