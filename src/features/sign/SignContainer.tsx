import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { CardConnectionErrorMapper } from 'card/errors/connectionErrorMapper';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import { AuthenticatingContainer } from '@/features/security/signing/AuthenticatingContainer';
import { SignState } from '@/features/security/signing/signState';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { CardSigningContainer } from './cardSigning/CardSigningContainer';
import { findSignFailure } from './cardSigning/signFailures.table';
import { SignConfirmContainer, type SignConfirmContainerProps } from './confirmation/SignConfirmContainer';
import { type SignStateOptions, useSignStateHooks } from './useSignStateHooks';

export interface SignContainerProps
  extends Omit<
      SignConfirmContainerProps,
      'isConfirmed' | 'onDangersChange' | 'onDataConfirmed' | 'onDataRejected'
    >,
    SignStateOptions {
  /** True when the key starts to sign, false when the request returns to its confirmation. */
  onSigningChange?: (isSigning: boolean) => void;
  onDataSigned: (signedData: string) => void;
}

/** From a request to its signature: confirm, authenticate the user, connect the card, sign. */
export function SignContainer(props: SignContainerProps) {
  const { coinType, wallet, onSigningChange, onDataSigned } = props;
  const sign = useSignStateHooks(props);
  const { signState, rawData } = sign;
  const isSigning = signState === SignState.SIGNING_TX_DATA;
  const [dangers, setDangers] = useState('');
  const letCardGo = useRef(() => {});
  const tellSigning = useLatestRef(onSigningChange);
  useLayoutEffect(() => tellSigning.current?.(isSigning), [isSigning, tellSigning]);
  if (signState === SignState.IDLE) return null;
  return (
    <>
      <SignConfirmContainer
        {...props}
        isConfirmed={signState !== SignState.CONFIRMING_TX_DATA}
        onDangersChange={setDangers}
        onDataConfirmed={sign.onDataConfirmed}
        onDataRejected={sign.onDataRejected}
      />
      <AuthenticatingContainer
        isModalVisible={signState === SignState.AUTHENTICATING}
        onUserAuthenticated={sign.onUserAuthenticated}
        onUserCanceled={sign.onUserCanceled}
      />
      {wallet.getColdWalletTransportType() === ColdWalletTransportType.Bluetooth && (
        <CardReach
          isWanted={signState === SignState.CONNECTING_CARD || isSigning}
          letGoRef={letCardGo}
          onConnected={sign.onCardConnected}
          onCanceled={sign.onUserCanceled}
          onFailed={sign.onErrorCanceled}
        />
      )}
      {isSigning && (
        <CardSigningContainer
          coinType={coinType}
          wallet={wallet}
          rawData={rawData}
          dangers={dangers}
          onDataSigned={onDataSigned}
          onCardDone={() => letCardGo.current()}
          onDataSignError={error =>
            findSignFailure(error)?.canTryAgain ? sign.onUserCanceled() : sign.onErrorCanceled(error)
          }
          onAuthenticatingCancel={sign.onUserCanceled}
        />
      )}
    </>
  );
}

interface CardReachProps {
  isWanted: boolean;
  /** Set to what lets others use the card. */
  letGoRef: RefObject<() => void>;
  onConnected: () => void;
  onCanceled: () => void;
  onFailed: (error: Error) => void;
}

/** Connects the card when it is needed. Nobody else can use it until the signing has ended, whatever the result. */
function CardReach({ isWanted, letGoRef, onFailed, ...callbacks }: CardReachProps) {
  const executeRef = useExecuteBleCardCommandsRef();
  const latest = useLatestRef(callbacks);
  useEffect(() => {
    if (!isWanted) return;
    let isLeft = false;
    const signed = new Promise<void>(resolve => {
      letGoRef.current = resolve;
    });
    const hold = async () => {
      latest.current.onConnected();
      await signed;
    };
    executeRef.current(hold, { disconnectBleCardWhenDone: true }).catch(error => {
      // The container shows all other errors, and calls back when the user has closed them.
      if (BleErrorUtils.isUserCancel(error) && !isLeft) latest.current.onCanceled();
    });
    return () => {
      isLeft = true;
      letGoRef.current();
    };
  }, [isWanted, letGoRef, executeRef, latest]);
  return (
    <BleCardConnectionContainer
      executeRef={executeRef}
      onErrorAlertConfirmed={error =>
        // Only a card that can't be used ends the request. One that wasn't reached can be brought closer.
        CardConnectionErrorMapper.toCardStateAction(error) ? onFailed(error as Error) : callbacks.onCanceled()
      }
    />
  );
}
