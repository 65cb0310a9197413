import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressEntity } from '@/coins/addressEntity';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { dispatcherOf, fieldsOf, readerOf } from './hooks';

/** Whether a Tezos address has published its public key, or whether a wallet exists at a TON address. */
export enum RevealedStatus {
  NOT_REVEAL = 'NotReveal',
  HAS_REVEALED = 'HasRevealed',
  WAS_REVEALED = 'WasRevealed',
}

interface AddressState {
  revealAddresses: Record<string, RevealedStatus>;
  /** The program of each SPL token, by the token's address. */
  splTokenProgramIds: Record<string, string>;
}

const initialState: AddressState = { revealAddresses: {}, splTokenProgramIds: {} };

const addressSlice = createSlice({
  name: 'address',
  initialState,
  reducers: {
    revealStatusChange(state, { payload }: PayloadAction<{ address: string; revealStatus: RevealedStatus }>) {
      state.revealAddresses[payload.address] = payload.revealStatus;
    },
    revealStatusesForgotten(state, { payload: addresses }: PayloadAction<readonly string[]>) {
      for (const address of addresses) delete state.revealAddresses[address];
    },
    splTokenProgramIdAdd(
      state,
      { payload }: PayloadAction<{ contractAddress: string; tokenProgramId: string }>,
    ) {
      state.splTokenProgramIds[payload.contractAddress] = payload.tokenProgramId;
    },
  },
});

export const addressActions = addressSlice.actions;
export const addressReducer = addressSlice.reducer;

const useRevealAddresses = readerOf(fieldsOf('address')('revealAddresses'));

/** Undefined if it's unknown. */
export function useRevealStatus(address: string): RevealedStatus | undefined {
  const known = useRevealAddresses()[address];
  return address ? known : RevealedStatus.NOT_REVEAL;
}

export const useDispatchRevealStatusChanged = dispatcherOf(addressActions.revealStatusChange);

export const isRevealed = (status: RevealedStatus | undefined): boolean | undefined =>
  status && status !== RevealedStatus.NOT_REVEAL;

/**
 * The amount that an address can spend. For Bitcoin, that is the sum of its outputs, with or without those that have
 * inscriptions.
 */
export function selectAddressBalance(
  coinType: CoinType,
  { balance, payload }: Pick<AddressEntity, 'balance' | 'payload'>,
  withoutInscription = false,
): string {
  if (!isBtcCoin(coinType) || !payload) return balance;
  const spendable = payload[withoutInscription ? 'utxoBalanceWithoutInscription' : 'utxoBalance'];
  return typeof spendable === 'string' ? spendable : balance;
}
