import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import { SignState } from '@/features/security/signing/signState';

export interface SignMachine {
  state: SignState;
  /** The request. After the confirmation, as the user confirmed it. */
  rawData?: RawData;
  /** The error that ended the last signing. */
  error?: Error;
}

export type SignEvent =
  | { type: 'requested'; rawData: RawData }
  | { type: 'confirmed'; rawData: RawData }
  | { type: 'rejected' }
  | { type: 'authenticated'; transport?: ColdWalletTransportType }
  | { type: 'cardConnected' }
  | { type: 'userCanceled' }
  | { type: 'failed'; error: Error };

export const idleMachine: SignMachine = { state: SignState.IDLE };

const LATER_THAN_CONFIRMATION: readonly SignState[] = [
  SignState.AUTHENTICATING,
  SignState.CONNECTING_CARD,
  SignState.SIGNING_TX_DATA,
];

/** Without authentication, the confirmation stays open for a second, and can still be rejected. */
export const CAN_BE_REJECTED: readonly SignState[] = [SignState.CONFIRMING_TX_DATA, SignState.AUTHENTICATING];

/** The steps from a request to its signature. Events that don't fit the current state are ignored. */
export function transition(machine: SignMachine, event: SignEvent): SignMachine {
  const { state } = machine;
  const goTo = (next: SignState): SignMachine => ({ ...machine, state: next });
  switch (event.type) {
    case 'requested':
      return state === SignState.IDLE
        ? { state: SignState.CONFIRMING_TX_DATA, rawData: event.rawData }
        : machine;
    case 'confirmed':
      return state === SignState.CONFIRMING_TX_DATA
        ? { state: SignState.AUTHENTICATING, rawData: event.rawData }
        : machine;
    case 'rejected':
      return CAN_BE_REJECTED.includes(state) ? idleMachine : machine;
    case 'authenticated':
      if (state !== SignState.AUTHENTICATING) return machine;
      return goTo(
        event.transport === ColdWalletTransportType.Bluetooth
          ? SignState.CONNECTING_CARD
          : SignState.SIGNING_TX_DATA,
      );
    case 'cardConnected':
      return state === SignState.CONNECTING_CARD ? goTo(SignState.SIGNING_TX_DATA) : machine;
    case 'userCanceled':
      return LATER_THAN_CONFIRMATION.includes(state) ? goTo(SignState.CONFIRMING_TX_DATA) : machine;
    case 'failed':
      return { state: SignState.IDLE, error: event.error };
  }
}
