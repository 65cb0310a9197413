import { useMemo, useRef, useState } from 'react';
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
import { SignContainer, type SignContainerProps } from './SignContainer';
import { getSendFailureAlertContent, mayHaveArrived } from './sending/sendTxError';
import { TxSendContainer, type TxSendContainerProps } from './sending/TxSendContainer';
import { TxMethod, type TxTrackingData } from './txTrackingData';
import { useMainOrTokenTxFlow } from './useMainOrTokenTxFlow';
import { useTokenDetailsUseCase } from './useTokenDetailsUseCase';

/** What the two steps get from this container, and not from the page. */
type Own =
  | 'wallet'
  | 'trackingData'
  | 'mevBtnUiStatus'
  | 'figmaModalHeight'
  | 'onDataSigningConfirmed'
  | 'onDataSigningCancel'
  | 'rawData'
  | 'signedData'
  | 'hasFailed'
  | 'onSignAgain'
  | 'onEnd';

export interface SendTransactionContainerProps
  extends Partial<Omit<SignContainerProps & TxSendContainerProps, Own>> {
  coinType: CoinType;
  /** The request. Another one needs a container of its own. */
  defaultRawData: RawData;
  defaultTrackingData: TxTrackingData;
  /** The request is already signed, and only needs to be sent. */
  signedBefore?: string;
  onDataSignCanceled?: SignContainerProps['onDataSigningCancel'];
  /** It is in a block, but has failed there. Like `onTxSent`, it may come after the user has left. */
  onTxFailed?: () => void;
  /** The container is to be removed. True only if the user closed the result of a sent transaction. */
  onFlowEnd?: (completed: boolean) => void;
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
    void refreshAfterPayment(choice.wallet.cardId, { ...findChanged(), before: before.current, ...sent });

  const tellIfItFails = async (txId: string, outcome: Promise<boolean>) => {
    if (!(await outcome)) return;
    // Removes the pending stake or unstake that was recorded for the failed transaction.
    if (cardId) forgetSent(txId, cardId);
    latest.current.onTxFailed?.();
    if (isMounted.current) setHasFailed(true);
    else showToast(t('tx_des_failed'));
  };

  return (
    <TransactionInfoContextProvider>
      {signed ? (
        <TxSendContainer
          {...props}
          {...choice}
          {...signed}
          trackingData={trackingData}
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
          {...props}
          {...choice}
          trackingData={trackingData}
          defaultRawData={rawData}
          mevBtnUiStatus={mevBtnUiStatus}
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
            before.current = readHoldings(choice.wallet.cardId, findChanged());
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
