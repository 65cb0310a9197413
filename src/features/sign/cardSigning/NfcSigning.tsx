import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Reaction,
} from 'card/errors/connectionErrorMapper';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { runAfterNfcModalDismissed } from 'card/nfc/runAfterNfcModalDismissed';
import { useState } from 'react';
import { RoSigningUtxosInterruptedError } from '@/chains/wallet/ro/roResumableSigning';
import type { HoldCard } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import {
  RoSigningUtxosInterruptedAlertContainer,
  useRoSigningUtxosInterruptedAlertControllerRef,
} from './RoSigningUtxosInterruptedAlertContainer';

interface Props {
  coinType: CoinType;
  /** Whose wallet signs. Any card of the set has its keys. */
  cardId: string;
  /** What speaks against the request, if anything does. */
  dangers?: string;
  /** Rejects if the tap or the signing fails. */
  sign: (holdCard: HoldCard) => Promise<void>;
  /** For errors that aren't caused by the card. */
  onFailed: (error: unknown) => void;
  /** Returns to the confirmation. */
  onCancel: () => void;
}

/** Signs while a card is held to the phone. */
export function NfcSigning({ coinType, cardId, dangers, sign, onFailed, onCancel }: Props) {
  const executeRef = useExecuteNfcCardCommandsRef();
  const interruptedAlert = useRoSigningUtxosInterruptedAlertControllerRef();

  /** Data from the network are fetched before the card is needed. */
  const [isAsking, setIsAsking] = useState(true);

  const start = async () => {
    let isTold = false;
    setIsAsking(true);
    try {
      await sign(async action => {
        const tap = executeRef.current(action, { cardId });
        setIsAsking(false);
        try {
          return await tap;
        } catch (error) {
          // The card's own sheet already shows this error.
          isTold = true;
          throw error;
        }
      });
    } catch (error) {
      setIsAsking(false);
      if (BleErrorUtils.isUserCancel(error)) onCancel();
      else if (!isTold) onFailed(error);
    }
  };
  useMountEffect(start);

  const takeError = (error: unknown, transportError?: unknown): boolean => {
    if (error instanceof RoSigningUtxosInterruptedError) {
      interruptedAlert.current?.show(error);
      return true;
    }
    const isOfCard =
      !!transportError || CardConnectionErrorMapper.toNfcAction(error).type !== Reaction.Unhandled;
    if (!isOfCard) runAfterNfcModalDismissed(() => onFailed(error));
    return !isOfCard;
  };

  return (
    <>
      <NfcCardScannerContainer
        executeRef={executeRef}
        warning={dangers}
        onError={takeError}
        onErrorAlertConfirmed={onCancel}
        onPreparationCanceled={isAsking ? onCancel : undefined}
      />
      <RoSigningUtxosInterruptedAlertContainer
        coinType={coinType}
        alertControllerRef={interruptedAlert}
        onResumeNfcSession={start}
      />
    </>
  );
}
