import { useMemo, useState } from 'react';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { WalletFactory } from '@/chains/walletFactory';
import type { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useGoneEffect, useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { TransactionInfoContextProvider, useTransactionInfo } from './confirmation/changes/transactionInfo';
import { useMevProtectionUseCase } from './confirmation/mev/useMevProtectionUseCase';
import { createSigner } from './createSigner';
import { isOnlySigned } from './isOnlySigned';
import { Payment, type PaymentOwner } from './payment';
import { renewRequest } from './renewRequest';
import { SignContainer, type SignContainerProps } from './SignContainer';
import { describeResult, findDeed } from './sending/resultText';
import { TxSendContainer, type TxSendContainerProps } from './sending/TxSendContainer';
import { useTxAmountItem } from './sending/useTxAmountItem';
import { tryBeside } from './tryBeside';
import { TxMethod, type TxTrackingData } from './txTrackingData';
import { useMainOrTokenTxFlow } from './useMainOrTokenTxFlow';
import { useTokenDetailsUseCase } from './useTokenDetailsUseCase';

export interface SignedAndSent {
  signedData: string;
  /** Empty if nothing was sent. */
  txId: string;
}

type SigningOptions = Pick<
  SignContainerProps,
  | 'canModifyTxFee'
  | 'shouldCheckBalance'
  | 'shouldCheckFee'
  | 'isOverIfItWouldFail'
  | 'warning'
  | 'topContentElement'
  | 'validUntil'
  | 'onSigningChange'
  | 'onDataSigningError'
>;

export interface SendTransactionContainerProps
  extends SigningOptions,
    Pick<TxSendContainerProps, 'completeCTA' | 'sentHint'>,
    Omit<PaymentOwner, 'showToast'> {
  coinType: CoinType;
  /** The request. Another one needs a container of its own. */
  defaultRawData: RawData;
  defaultTrackingData: TxTrackingData;
  /** Whose wallet signs. By default, the one that has the request's address. */
  cardId?: string;
  /** The request is already signed, and only needs to be sent. */
  signedBefore?: string;
  /** Only signs: nothing is sent, and the flow ends with the signature. */
  isBlockSendTx?: boolean;
  /** How long the result waits for the chain and the backend. */
  sentTxDelayInMils?: number;
  /** The coin, if the request changes what is staked of it. */
  stakedCoinType?: CoinType;
  /** Before anything is sent. */
  onDataSigned?: (signedData: string) => void;
  onDataSignCanceled?: SignContainerProps['onDataSigningCancel'];
  /** The container is to be removed. True only if the request was signed, and the user has closed its result, if it has one. */
  onFlowEnd?: (completed: boolean, result?: SignedAndSent) => void;
}

/** One request, from its confirmation to its result. Pages use `useSignAndSend`. */
export const SendTransactionContainer = (props: SendTransactionContainerProps) => (
  <TransactionInfoContextProvider>
    <RequestRoad {...props} />
  </TransactionInfoContextProvider>
);

/** First its `Signing`, then its `Payment`. */
function RequestRoad(props: SendTransactionContainerProps) {
  // Whatever changes on the page meanwhile, the request stays what it was.
  const [{ coinType, defaultRawData, defaultTrackingData }] = useState(props);
  const [wallet] = useState(() =>
    props.cardId
      ? WalletFactory.createWallet(coinType, props.cardId)
      : createSigner(coinType, defaultRawData),
  );
  const [request, setRequest] = useState(defaultRawData);
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { uiAssetChangeItems } = useTransactionInfo();
  // MEV protection only matters for transactions that are broadcast.
  const isSent = !isOnlySigned(wallet, request);
  const { mevBtnUiStatus, mevUrl } = useMevProtectionUseCase(isSent ? coinType : undefined);
  const { data: tokenDetails, isFinished } = useTokenDetailsUseCase(wallet, request);
  useRootLoadingDisplayingEffect(!isFinished);

  const rawData = useMemo(
    () => (isFinished ? { ...request, ...(tokenDetails && { tokenDetails }) } : undefined),
    [request, tokenDetails, isFinished],
  );
  const choice = useMainOrTokenTxFlow({ wallet, coinType, rawData, blindSigning: request.blindSigning });
  const trackingData = mapTxMethod(wallet, defaultTrackingData, request);

  /** With its amount: the next payment's page may be open below it. */
  const showNews = (textKey: TextKey) => {
    const signed = payment?.request.rawData ?? request;
    const own = { amount: amount.displayAmount, symbol: amount.symbol };
    const { serviceType, action } = defaultTrackingData;
    const ui = wallet.getUiDisplayType(signed);
    const { sums } = describeResult(ui, uiAssetChangeItems, own, serviceType, action, signed);
    showToast([sums, t(textKey)].filter(Boolean).join('\n'));
  };
  const owner = useLatestRef<PaymentOwner>({ ...props, showToast: showNews });
  const toPayment = (signedData: string, confirmed: RawData) =>
    new Payment(
      {
        wallet,
        coinType,
        rawData: { ...confirmed, txRpcUrl: mevUrl },
        signedData,
        deed: tryBeside('findDeed', () =>
          findDeed(wallet, confirmed, uiAssetChangeItems, defaultTrackingData),
        ),
        stakedCoinType: props.stakedCoinType,
        catchUpMs: props.sentTxDelayInMils,
      },
      owner,
    );
  const [payment, setPayment] = useState(() =>
    props.signedBefore ? toPayment(props.signedBefore, defaultRawData) : undefined,
  );
  const amount = useTxAmountItem(payment?.request.rawData, choice?.coinType ?? coinType, wallet);
  useMountEffect(() => void payment?.begin());
  useGoneEffect(() => payment?.leave());

  const end = (result?: SignedAndSent) =>
    result ? props.onFlowEnd?.(true, result) : props.onFlowEnd?.(false);

  if (!choice || !rawData) return null;
  if (payment)
    return (
      <TxSendContainer
        {...choice}
        payment={payment}
        amount={amount}
        trackingData={trackingData}
        completeCTA={props.completeCTA}
        sentHint={props.sentHint}
        onSignAgain={refusal => {
          payment.leave();
          setRequest(renewRequest(payment.request.rawData, defaultRawData, props.canModifyTxFee, refusal));
          setPayment(undefined);
        }}
        onEnd={completed =>
          end(
            completed
              ? { signedData: payment.request.signedData, txId: payment.read().txId ?? '' }
              : undefined,
          )
        }
      />
    );
  return (
    <SignContainer
      {...props}
      {...choice}
      trackingData={trackingData}
      defaultRawData={rawData}
      mevBtnUiStatus={mevBtnUiStatus}
      onDataSigningCancel={error => {
        tryBeside('onDataSignCanceled', () => props.onDataSignCanceled?.(error));
        end();
      }}
      onDataSigningError={error => {
        tryBeside('onDataSigningError', () => props.onDataSigningError?.(error));
        end();
      }}
      onDataSigned={(signedData, confirmed) => {
        tryBeside('onDataSigned', () => props.onDataSigned?.(signedData));
        if (props.isBlockSendTx) return end({ signedData, txId: '' });
        const next = toPayment(signedData, confirmed);
        setPayment(next);
        void next.begin();
      }}
    />
  );
}

function mapTxMethod(wallet: Wallet, data: TxTrackingData, rawData: RawData): TxTrackingData {
  const isApproval = wallet.getUiDisplayType(rawData) === UiDisplayType.Approve;
  return isApproval ? { ...data, txMethod: TxMethod.APPROVE } : data;
}
