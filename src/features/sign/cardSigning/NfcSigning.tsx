import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Reaction,
} from 'card/errors/connectionErrorMapper';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { runAfterNfcModalDismissed } from 'card/nfc/runAfterNfcModalDismissed';
import { RoSigningUtxosInterruptedError } from '@/chains/wallet/ro/roResumableSigning';
import type { CoinType } from '@/coins/coinType.table';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import {
  RoSigningUtxosInterruptedAlertContainer,
  useRoSigningUtxosInterruptedAlertControllerRef,
} from './RoSigningUtxosInterruptedAlertContainer';
import type { HoldCard } from './useSignDataUseCase';

interface Props {
  coinType: CoinType;
  /** Ends well, or fails as the tap or the signing does. */
  sign: (holdCard: HoldCard) => Promise<void>;
  /** Something else than the card is wrong. */
  onFailed: (error: unknown) => void;
  /** Back to the confirmation. */
  onCancel: () => void;
}

/** Signs while a card of the wallet's set is held to the phone: any of them has its keys. */
export function NfcSigning({ coinType, sign, onFailed, onCancel }: Props) {
  const executeRef = useExecuteNfcCardCommandsRef();
  const interruptedAlert = useRoSigningUtxosInterruptedAlertControllerRef();

  const start = () =>
    sign(action => executeRef.current(action)).catch(error => {
      // Whatever else has happened was told, or is about to be.
      if (BleErrorUtils.isUserCancel(error)) onCancel();
    });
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
      <NfcCardScannerContainer executeRef={executeRef} onError={takeError} onErrorAlertConfirmed={onCancel} />
      <RoSigningUtxosInterruptedAlertContainer
        coinType={coinType}
        alertControllerRef={interruptedAlert}
        onResumeNfcSession={start}
      />
    </>
  );
}
