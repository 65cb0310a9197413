import { type ReactNode, useMemo, useRef, useState } from 'react';
import { type HoldingsBefore, readHoldings, refreshAfterPayment } from '@/chains/refreshHoldings';
import { useWallet } from '@/chains/useWallet';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { forgetSent } from '@/services/staking/sentMoney';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { TransactionInfoContextProvider } from './confirmation/changes/transactionInfo';
import { useMevProtectionUseCase } from './confirmation/mev/useMevProtectionUseCase';
import { isOnlySigned } from './isOnlySigned';
import { renewRequest } from './renewRequest';
import { SignContainer } from './SignContainer';
import { getSendFailureAlertContent, mayHaveArrived, type SendTxError } from './sending/sendTxError';
import { TxSendContainer } from './sending/TxSendContainer';
import { TxMethod, type TxTrackingData } from './txTrackingData';
import { useMainOrTokenTxFlow } from './useMainOrTokenTxFlow';
import { useTokenDetailsUseCase } from './useTokenDetailsUseCase';

export interface SendTransactionContainerProps {
  coinType: CoinType;
  /** The request. Another one needs a container of its own. */
  defaultRawData: RawData;
  defaultTrackingData: TxTrackingData;
  /** The request is already signed, and only needs to be sent. */
  signedBefore?: string;
  /** The press that closed the previous result may still arrive, so presses are ignored at first. */
  followsAnother?: boolean;
  canModifyTxFee?: boolean;
  shouldCheckBalance?: boolean;
  /** False if its fee isn't taken from what is there now: the money comes before it is sent, or it never is. */
  shouldCheckFee?: boolean;
  /** True when the key starts to sign, false when the request returns to its confirmation. */
  onSigningChange?: (isSigning: boolean) => void;
  onDataSigned?: (signedData: string) => void;
  /** The user has refused, or the request has ended. */
  onDataSignCanceled?: (error: Error) => void;
  onDataSigningError?: (error: Error) => void;
  onTxSent?: (txId: string) => void;
  /** What the user is told: also that nobody knows yet, while the broadcast goes on. */
  onTxSentError?: (error: SendTxError) => void;
  /** The broadcast has ended without success. Like `onTxSent`, it may come after the user has left. */
  onTxUnsent?: (error: SendTxError) => void;
  /** The container is to be removed. True only if the user closed the result of a sent transaction. */
  onFlowEnd?: (completed: boolean) => void;
  completeCTA?: string;
  /** Shown at the top of the confirmation. */
  topContentElement?: ReactNode;
  /** A hint that is shown after the transaction was sent. */
  sentHint?: string;
  /** While true, the signed transaction isn't sent. */
  isBlockSendTx?: boolean;
  sentTxDelayInMils?: number;
  /** When the price or order runs out, in milliseconds since 1970. What is being signed goes on. */
  validUntil?: number;
  /** The coin, if the request changes what is staked of it. */
  stakedCoinType?: CoinType;
}

interface Signed {
  /** The request as the user confirmed it. */
  rawData: RawData & { txRpcUrl?: string };
  signedData: string;
}

/** One request, from its confirmation to its result. Pages use `useSignAndSend`. */
export function SendTransactionContainer(props: SendTransactionContainerProps) {
  // Whatever changes on the page meanwhile, the request stays what it was.
  const [{ coinType, defaultRawData, defaultTrackingData }] = useState(props);
  const [request, setRequest] = useState(defaultRawData);
  const wallet = useWallet(coinType);
  // The network may answer much later.
  const latest = useLatestRef(props);
  const end = (completed: boolean) => props.onFlowEnd?.(completed);
  const isMounted = useIsMountedRef();
  // Another wallet may be selected by the time of the result.
  const [cardId] = useState(() => selectCurrentCardId(getStore().getState()));
  const { t } = useTranslation();
  const showToast = useShowToast();
  const confirmed = useRef(request);
  const before = useRef<HoldingsBefore>(undefined);
  const [signed, setSigned] = useState<Signed | undefined>(
    props.signedBefore ? { rawData: request, signedData: props.signedBefore } : undefined,
  );
  const [hasFailed, setHasFailed] = useState(false);
  // MEV protection only matters for transactions that are broadcast.
  const isSent = !wallet || !isOnlySigned(wallet, request);
  const { mevBtnUiStatus, mevUrl } = useMevProtectionUseCase(isSent ? coinType : undefined);
  const { data: tokenDetails, isFinished } = useTokenDetailsUseCase(wallet, request);
  useRootLoadingDisplayingEffect(!isFinished);

  const rawData = useMemo(
    () => (isFinished ? { ...request, ...(tokenDetails && { tokenDetails }) } : undefined),
    [request, tokenDetails, isFinished],
  );
  const choice = useMainOrTokenTxFlow({ wallet, coinType, rawData, blindSigning: request.blindSigning });
  const trackingData = mapTxMethod(wallet, defaultTrackingData, request);
  if (!choice || !rawData) return null;

  const onTxSent = (txId: string) => {
    try {
      latest.current.onTxSent?.(txId);
    } catch (error) {
      // The transaction is sent. Errors from here on must not make it look failed.
      console.error('SendTransactionContainer >>> onTxSent:', error);
      SentryWrapper.reportError(error, { domain: SentryDomain.Transaction, caller: 'onTxSent' });
    }
    if (!isMounted.current) showToast(t('tx_toast_sent'));
    if (!txId) return;
    const outcome = choice.wallet.hasFailed(confirmed.current, txId);
    refresh({ txId, outcome });
    void tellIfItFails(txId, outcome);
  };

  const findChanged = () => {
    const { fromAddress, toAddress, position } = confirmed.current;
    const recipient = choice.wallet.getTokenTransferToAddress(confirmed.current) || toAddress;
    const stakedCoinType = props.stakedCoinType ?? position?.coinType;
    return { coinType, addresses: [fromAddress, recipient], stakedCoinType };
  };

  const refresh = (sent?: { txId: string; outcome: Promise<unknown> }) =>
    void refreshAfterPayment({ ...findChanged(), before: before.current, ...sent });

  const tellIfItFails = async (txId: string, outcome: Promise<boolean>) => {
    if (!(await outcome)) return;
    // Removes the pending stake or unstake that was recorded for the failed transaction.
    if (cardId) forgetSent(txId, cardId);
    if (isMounted.current) setHasFailed(true);
    else showToast(t('tx_des_failed'));
  };

  return (
    <TransactionInfoContextProvider>
      {signed ? (
        <TxSendContainer
          {...choice}
          {...signed}
          trackingData={trackingData}
          completeCTA={props.completeCTA}
          sentHint={props.sentHint}
          sentTxDelayInMils={props.sentTxDelayInMils}
          isBlockSendTx={props.isBlockSendTx}
          hasFailed={hasFailed}
          onTxSent={onTxSent}
          onTxSentError={error => {
            latest.current.onTxSentError?.(error);
            if (mayHaveArrived(error)) refresh();
            if (!isMounted.current) showToast(t(getSendFailureAlertContent(error, coinType).title));
          }}
          onTxUnsent={error => latest.current.onTxUnsent?.(error)}
          onSignAgain={refusal => {
            setRequest(renewRequest(confirmed.current, defaultRawData, props.canModifyTxFee, refusal));
            setSigned(undefined);
          }}
          onEnd={end}
        />
      ) : (
        <SignContainer
          {...choice}
          trackingData={trackingData}
          defaultRawData={rawData}
          canModifyTxFee={props.canModifyTxFee}
          shouldCheckBalance={props.shouldCheckBalance}
          shouldCheckFee={props.shouldCheckFee}
          mevBtnUiStatus={mevBtnUiStatus}
          topContentElement={props.topContentElement}
          followsAnother={props.followsAnother}
          validUntil={props.validUntil}
          onSigningChange={props.onSigningChange}
          onDataSigningConfirmed={data => {
            confirmed.current = data;
          }}
          onDataSigningCancel={error => {
            props.onDataSignCanceled?.(error);
            end(false);
          }}
          onDataSigningError={error => {
            props.onDataSigningError?.(error);
            end(false);
          }}
          onDataSigned={signedData => {
            before.current = readHoldings(findChanged());
            setSigned({
              signedData,
              rawData: mevUrl ? { ...confirmed.current, txRpcUrl: mevUrl } : confirmed.current,
            });
            props.onDataSigned?.(signedData);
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
