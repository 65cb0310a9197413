import { useEffect, useMemo, useRef, useState } from 'react';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { useWallet } from '@/chains/wallet/useWallet';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { TransactionInfoContextProvider } from './confirmation/transactionInfo';
import { useMevProtectionUseCase } from './confirmation/useMevProtectionUseCase';
import { insertHistoryIfNeeded } from './insertHistory';
import { SignContainer } from './SignContainer';
import { TxSendContainer } from './sending/TxSendContainer';
import { TxMethod, type TxTrackingData } from './txTrackingData';
import { useMainOrTokenTxFlow } from './useMainOrTokenTxFlow';
import { useTokenDetailsUseCase } from './useTokenDetailsUseCase';

export interface SendTransactionContainerProps {
  coinType?: CoinType;
  /** The request. Every new record starts a flow; the same one again starts nothing. */
  defaultRawData?: RawData;
  defaultTrackingData?: TxTrackingData;
  canModifyTxFee?: boolean;
  shouldCheckBalance?: boolean;
  onDataSigned?: (signedData: string) => void;
  onDataSignCanceled?: (error: Error) => void;
  onDataSigningError?: (error: Error) => void;
  onTxSent?: (txId: string) => void;
  onTxSentError?: (error: Error) => void;
  onTxSentCanceled?: () => void;
  onTxCompleted?: () => void;
  /** True only when the sent result was closed. */
  onFlowEnd?: (completed: boolean) => void;
  completeCTA?: string;
  /** While it is set, a signed transaction is held back. */
  isBlockSendTx?: boolean;
  sentTxDelayInMils?: number;
}

/**
 * Where every feature has something signed and sent: mount it, then hand it a request. Each request runs in a
 * component of its own, with its own record and callbacks, so that nothing of one ever reaches the next.
 */
export function SendTransactionContainer(props: SendTransactionContainerProps) {
  const { defaultRawData, coinType, defaultTrackingData } = props;
  const number = useRef(0);
  const [run, setRun] = useState<{ number: number; rawData: RawData }>();

  useEffect(() => {
    if (!defaultRawData) return;
    number.current += 1;
    setRun({ number: number.current, rawData: defaultRawData });
  }, [defaultRawData]);

  if (!run || !coinType || !defaultTrackingData) return null;
  return (
    <TransactionRun
      {...props}
      key={run.number}
      coinType={coinType}
      trackingData={defaultTrackingData}
      request={run.rawData}
      onEnd={completed => {
        setRun(current => (current?.number === run.number ? undefined : current));
        props.onFlowEnd?.(completed);
      }}
    />
  );
}

interface RunProps extends SendTransactionContainerProps {
  coinType: CoinType;
  trackingData: TxTrackingData;
  request: RawData;
  onEnd: (completed: boolean) => void;
}

interface Signed {
  /** As it was confirmed. */
  rawData: RawData & { txRpcUrl?: string };
  signedData: string;
}

function TransactionRun(props: RunProps) {
  const { coinType, request } = props;
  const wallet = useWallet(coinType);
  // A run that another request has replaced keeps what it had last.
  const own = useLatestRef(props);
  const isMounted = useIsMountedRef();
  const { t } = useTranslation();
  const showToast = useShowToast();
  const confirmed = useRef(request);
  const [signed, setSigned] = useState<Signed>();
  const { mevBtnUiStatus, mevUrl } = useMevProtectionUseCase(coinType);
  const { data: tokenDetails, isFinished } = useTokenDetailsUseCase(wallet, request);
  useRootLoadingDisplayingEffect(!isFinished);

  const rawData = useMemo(
    () => (isFinished ? { ...request, ...(tokenDetails && { tokenDetails }) } : undefined),
    [request, tokenDetails, isFinished],
  );
  const choice = useMainOrTokenTxFlow({ wallet, coinType, rawData, blindSigning: request.blindSigning });
  const trackingData = mapTxMethod(wallet, props.trackingData, request);
  if (!choice || !rawData) return null;

  const onTxSent = (txId: string) => {
    // The transaction is out: whatever goes wrong now, nobody may hear that it failed.
    try {
      insertHistoryIfNeeded(confirmed.current, txId);
    } catch (error) {
      console.error('SendTransactionContainer >>> history:', error);
      SentryWrapper.reportError(error, {
        domain: SentryDomain.Transaction,
        caller: 'insertHistoryIfNeeded',
      });
    }
    own.current.onTxSent?.(txId);
    if (!isMounted.current) showToast(t('tx_toast_sent'));
  };

  return (
    <TransactionInfoContextProvider>
      {signed ? (
        <TxSendContainer
          {...choice}
          {...signed}
          trackingData={trackingData}
          completeCTA={props.completeCTA}
          sentTxDelayInMils={props.sentTxDelayInMils}
          isBlockSendTx={props.isBlockSendTx}
          onTxSent={onTxSent}
          onTxSentError={error => {
            own.current.onTxSentError?.(error);
            if (!isMounted.current) showToast(t('ana_X_con_title_sendingFailed'));
          }}
          onTxSentCanceled={() => {
            own.current.onTxSentCanceled?.();
            own.current.onEnd(false);
          }}
          onTxCompleted={() => {
            own.current.onTxCompleted?.();
            own.current.onEnd(true);
          }}
        />
      ) : (
        <SignContainer
          {...choice}
          trackingData={trackingData}
          defaultRawData={rawData}
          canModifyTxFee={props.canModifyTxFee}
          shouldCheckBalance={props.shouldCheckBalance}
          mevBtnUiStatus={mevBtnUiStatus}
          onDataSigningConfirmed={data => {
            confirmed.current = data;
          }}
          onDataSigningCancel={error => {
            own.current.onDataSignCanceled?.(error);
            own.current.onEnd(false);
          }}
          onDataSigningError={error => {
            own.current.onDataSigningError?.(error);
            own.current.onEnd(false);
          }}
          onDataSigned={signedData => {
            setSigned({
              signedData,
              rawData: mevUrl ? { ...confirmed.current, txRpcUrl: mevUrl } : confirmed.current,
            });
            own.current.onDataSigned?.(signedData);
          }}
        />
      )}
    </TransactionInfoContextProvider>
  );
}

function mapTxMethod(wallet: Wallet | undefined, data: TxTrackingData, rawData: RawData): TxTrackingData {
  const isApproval = wallet?.getUiDisplayType(rawData) === UiDisplayType.Approve;
  return isApproval ? { ...data, txMethod: TxMethod.APPROVE } : data;
}
