/*
 * Renders one signing request as a set of sheets, chosen by the signState that useSignStateHooks
 * returns. The sheets don't call each other: they report to the shared signing object, and its
 * next state decides what is seen. The confirmation stays mounted in all states but IDLE, so a
 * cancelled attempt can return to it with its input intact. The signing sheet exists in
 * SIGNING_TX_DATA alone and starts afresh each time.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { CardConnectionErrorMapper } from 'card/errors/connectionErrorMapper';
import { useState } from 'react';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import { AuthenticatingContainer } from '@/features/security/signing/AuthenticatingContainer';
import { SignState } from '@/features/security/signing/signState';
import { CardSigningContainer } from './cardSigning/CardSigningContainer';
import { SignConfirmContainer, type SignConfirmContainerProps } from './confirmation/SignConfirmContainer';
import { type SignStateOptions, useSignStateHooks } from './useSignStateHooks';

/**
 * The four omitted props are set by the container itself, from the signing state, so callers can't
 * pass them.
 */
export interface SignContainerProps
  extends Omit<
      SignConfirmContainerProps,
      'isConfirmed' | 'onDangersChange' | 'onDataConfirmed' | 'onDataRejected'
    >,
    SignStateOptions {}

/** The sheets of a `Signing`: confirm, authenticate the user, connect the card, sign. */
export function SignContainer(props: SignContainerProps) {
  const { coinType } = props;
  // Shared by the hook and the Bluetooth container below, so that the signing logic can run card
  // commands through a mounted component.
  const executeRef = useExecuteBleCardCommandsRef();
  const { signing, signState, rawData } = useSignStateHooks(props, executeRef);
  const { wallet } = signing;
  // Kept here because the confirmation finds the dangers and the signing sheet shows them, even if
  // they arrive after the user has confirmed.
  const [dangers, setDangers] = useState('');
  if (signState === SignState.IDLE) return null;
  return (
    <>
      <SignConfirmContainer
        {...props}
        isConfirmed={signState !== SignState.CONFIRMING_TX_DATA}
        onDangersChange={setDangers}
        onDataConfirmed={signing.onDataConfirmed}
        onDataRejected={signing.onDataRejected}
      />
      <AuthenticatingContainer
        cardId={wallet.cardId}
        isModalVisible={signState === SignState.AUTHENTICATING}
        onUserAuthenticated={signing.onUserAuthenticated}
        onUserCanceled={signing.onUserCanceled}
      />
      {wallet.getColdWalletTransportType() === ColdWalletTransportType.Bluetooth && (
        <BleCardConnectionContainer
          executeRef={executeRef}
          onErrorAlertConfirmed={error =>
            // Only a card that can't be used ends the request. One that wasn't reached can be brought closer.
            CardConnectionErrorMapper.toCardStateAction(error)
              ? signing.onErrorCanceled(error as Error)
              : signing.onUserCanceled()
          }
        />
      )}
      {signState === SignState.SIGNING_TX_DATA && (
        <CardSigningContainer coinType={coinType} signing={signing} rawData={rawData} dangers={dangers} />
      )}
    </>
  );
}
