import { type RefObject, useCallback, useEffect, useId, useReducer, useRef, useState } from 'react';
import { OtherNetworkError } from '@/chains/wallet/errors';
import { isPriceOver, type RawData } from '@/chains/wallet/rawData';
import { createSigner } from '@/features/sign/createSigner';
import { isOnlySigned } from '@/features/sign/isOnlySigned';
import { RequestEndedError, RequestExpiredError } from '@/features/sign/requestEndedError';
import {
  SendTransactionContainer,
  type SendTransactionContainerProps,
} from '@/features/sign/SendTransactionContainer';
import { mayHaveArrived, SendTxError } from '@/features/sign/sending/sendTxError';
import { noteSentCall } from '@/features/sign/sentCall';
import { showAgain } from '@/services/wallets/showAgain';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useIsMountedRef, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import {
  type Asker,
  DappRequestRejectedError,
  type ForeignRequest,
  isStillAllowed,
  otherNetwork,
  requestEnded,
  requireAccount,
  SignFlowType,
} from './foreignRequest';
import { type OpenRequest, RequestLine } from './requestLine';

/** Additional information about a request, shown while signing. */
export interface RequestNotes
  extends Pick<SendTransactionContainerProps, 'topContentElement' | 'sentHint'>,
    Pick<RawData, 'position'> {}

interface Options {
  /** The screen says itself when a request has ended. */
  isEndTold?: boolean;
  /** The user has closed the result of a successful request. */
  onCompleted?: () => void;
  describe?: (rawData: RawData) => RequestNotes | undefined;
}

/**
 * Shows requests from apps one by one. `element` must be rendered on the screen that accepts them.
 *
 *     const { ask, withdraw, element } = useForeignRequests({ origin, accounts: [selected], trackingData });
 *     ask({ id, origin: senderOf(message), rawData, signFlowType }).then(reply, refuse);
 *
 * `ask` can have something prepared once a request was checked, before it is shown.
 *
 * Every request is answered or refused exactly once. It must match `asker` for as long as it waits: if page,
 * account or network change, or nobody is asking any more, it is refused, unless it is being signed already.
 */
export function useForeignRequests(asker: Asker | undefined, options: Options = {}) {
  // The line and its requests are mutable, so each render must read them again.
  'use no memo';
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [line] = useState(() => new RequestLine(redraw));
  const latest = useLatestRef(asker);
  const isMounted = useIsMountedRef();
  /** The page can have other signing flows beside this one, which need different keys. */
  const place = useId();

  const ask = useCallback(
    async (request: ForeignRequest, prepare?: (rawData: RawData) => Promise<void>): Promise<string> => {
      // Something else may have been waited for before, and the page was left meanwhile.
      if (!isMounted.current) throw requestEnded();
      const account = requireAccount(request, latest.current);
      const rawData = { ...request.rawData, index: account.index };
      if (findObstacle(rawData) instanceof OtherNetworkError) throw otherNetwork();
      if (prepare && !line.findRefusal(request)) {
        await prepare(rawData).catch(error => {
          line.noteRejection();
          throw error;
        });
        if (!isMounted.current) throw requestEnded();
      }
      // It may expire while another one is open. Later, nobody could tell it from one that the network has never known.
      if (line.first && !line.findRefusal(request))
        createSigner(rawData.coinType, rawData)
          .findExpiry(rawData)
          .catch(() => {});
      return line.ask({ ...request, rawData }, account.trackingData);
    },
    [line, latest, isMounted],
  );
  /** The app has cancelled the request. */
  const withdraw = useCallback((id: ForeignRequest['id']) => line.end(request => request.id === id), [line]);

  useEffect(() => line.end(request => !isStillAllowed(request, asker)));
  // Requests that are being signed or sent still get their response.
  useUnmountEffect(() => line.end(request => !request.isSigning));

  const request = line.first;
  return {
    ask,
    withdraw,
    element: request && (
      <RequestRun
        key={place + request.number}
        request={request}
        isForsaken={request.isForsaken}
        line={line}
        isPlaceOpen={isMounted}
        {...options}
      />
    ),
  };
}

const findObstacle = (rawData: RawData): Error | undefined =>
  createSigner(rawData.coinType, rawData).findObstacle(rawData);

interface RunProps extends Options {
  request: OpenRequest;
  isForsaken: boolean;
  line: RequestLine;
  isPlaceOpen: RefObject<boolean>;
}

/** One request, from its confirmation to its result. */
function RequestRun({ request, isForsaken, line, isPlaceOpen, isEndTold, onCompleted, describe }: RunProps) {
  const { rawData, signFlowType, trackingData } = request;
  const { t } = useTranslation();
  const showToast = useShowToast();
  const [wallet] = useState(() => createSigner(rawData.coinType, rawData));
  const isSent = signFlowType === SignFlowType.SignAndSend;
  // The signed transaction is returned to the app instead of being sent.
  const isHeldBack = !isSent && !isOnlySigned(wallet, rawData);
  const notes = describe?.(rawData);
  const isMounted = useIsMountedRef();
  const [ended] = useState(requestEnded);
  /**
   * What the app is told if this closes now. Nothing while the network may have the payment: the app is told what becomes of
   * it, and not that nobody knows yet.
   */
  const lastWord = useRef<Error | undefined>(ended);

  /** While somebody was waiting for it. */
  const [isAnswered, setIsAnswered] = useState(false);
  const answer = (txId: string) => {
    request.answer(txId);
    if (!request.isForsaken) setIsAnswered(true);
  };
  const refuse = (failure: Error | undefined) => {
    // The network may have the payment. After a refusal, the app might have it made again.
    if (failure instanceof SendTxError && failure.txId && mayHaveArrived(failure))
      request.answer(failure.txId);
    else if (failure) request.refuse(failure);
  };
  useUnmountEffect(() => {
    refuse(lastWord.current);
    const hasExpired = lastWord.current instanceof RequestExpiredError;
    const hasEnded = !request.isSigning && (request.isForsaken || lastWord.current === ended);
    if ((hasEnded || hasExpired) && !isEndTold && isPlaceOpen.current) showToast(t('tx_toast_requestEnded'));
  });
  const leave = (completed: boolean) => {
    refuse(lastWord.current);
    line.leave(request);
    if (lastWord.current instanceof DappRequestRejectedError) line.noteRejection();
    if (completed) onCompleted?.();
  };

  return (
    <SendTransactionContainer
      coinType={rawData.coinType}
      defaultRawData={notes?.position ? { ...rawData, position: notes.position } : rawData}
      defaultTrackingData={trackingData}
      validUntil={request.validUntil}
      isBlockSendTx={isHeldBack}
      topContentElement={notes?.topContentElement}
      sentHint={isForsaken && !isAnswered ? t('tx_des_askerNotTold') : notes?.sentHint}
      onSigningChange={isSigning => line.setSigning(request, isSigning)}
      onDataSigned={signedData => {
        line.noteConfirmation();
        lastWord.current = undefined;
        // Once its price is over, it is never sent.
        if (isSent && request.onSigned && !isPriceOver(rawData))
          wallet
            .getTransactionId(rawData, signedData)
            .then(txId => txId && request.onSigned?.(txId, signedData));
        if (!isSent) request.answer(signedData);
        // A refused request may have left its coin hidden. What becomes of this one may stay unknown.
        showAgain(wallet.cardId, [rawData.coinType]);
      }}
      onTxTaken={isSent ? answer : undefined}
      onTxSent={txId => {
        if (!isSent) return;
        noteSentCall(rawData, txId);
        answer(txId);
      }}
      onTxUnsent={failure => {
        lastWord.current = failure;
        if (!isMounted.current) refuse(failure);
      }}
      onDataSignCanceled={error => {
        const hasEnded = error instanceof RequestEndedError && ended;
        const hasExpired = error instanceof RequestExpiredError && error;
        lastWord.current = hasExpired || hasEnded || new DappRequestRejectedError(error.message);
      }}
      onDataSigningError={failure => {
        lastWord.current = failure;
      }}
      onFlowEnd={leave}
    />
  );
}
