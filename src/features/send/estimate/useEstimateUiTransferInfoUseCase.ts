import { type RefObject, useRef, useState } from 'react';
import { createRawDataForSending, type SendingInput } from '@/chains/createRawDataForSending';
import { AddressBlacklistedError, WalletAddressRequiredError } from '@/chains/wallet/errors';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { FromTokenBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isToken } from '@/coins/coinType';
import { InvalidFeeError, MassTooLargeError, UtxoPendingError } from '@/coins/transactionErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { removeZeros } from '@/utils/amounts';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { ObjectUtils } from '@/utils/objects';
import { messageOf } from '@/utils/texts';
import { LoadingType } from './loadingType';
import { getFeeMapKey, useEstimateFeeState } from './useEstimateFeeState';

const NAME = 'useEstimateUiTransferInfoUseCase';

/** The current content of the form, used for the fee, the validation and the confirmation. */
export type TransferRequest = Omit<SendingInput, 'fee' | 'isMax'>;

export interface TransferInput {
  /** Undefined while it is being created. */
  wallet?: Wallet;
  request: TransferRequest;
  fromBalance: string;
  /** The amount as typed. */
  amountText: string;
  setAmountText: (text: string) => void;
  isInscriptionFailed?: boolean;
  overriddenGetMaxAmountRef: RefObject<((fromBalance: string) => string) | undefined>;
}

/** Errors that the user can do something about. All others only say that the fee is unknown. */
const TOLD_AS_THEY_ARE = [
  UtxoPendingError,
  MassTooLargeError,
  AddressBlacklistedError,
  WalletAddressRequiredError,
  FromTokenBalanceNotEnoughError,
];

export const estimateTxFeeForMainCoin = (wallet: Wallet, request: SendingInput): Promise<TxFee> =>
  wallet.estimateTxFee(createRawDataForSending(request));

/** Everything that the form asks the chain: the fee, the maximum, and whether the transfer is possible. */
export function useEstimateUiTransferInfoUseCase(input: TransferInput) {
  const { request, fromBalance } = input;
  const { coinType, selectedAddress, toAddress, excludeInscription } = request;
  const latest = useLatestRef(input);
  const keyOf = (amountText: string) =>
    getFeeMapKey(selectedAddress.address, amountText, toAddress, excludeInscription);
  const { estimatedFee, setEstimatedFee } = useEstimateFeeState(keyOf(input.amountText));
  const [nextState, setNextState] = useState(LoadingType.IDLE);
  const [maxState, setMaxState] = useState(LoadingType.IDLE);
  const [failedReason, setFailedReason] = useState<Error>();
  const [minCoinStandard, setMinCoinStandard] = useState('0');
  const [isMax, setIsMax] = useState(false);
  // A ref, since a second press can come before the next render.
  const isRunning = useRef(false);
  const isMaxRef = useRef(false);

  const markAsMax = (fromMax: boolean) => {
    isMaxRef.current = fromMax;
    setIsMax(fromMax);
  };

  async function estimateTxFee(asked: TransferRequest): Promise<TxFee> {
    const wallet = requireWallet(input.wallet, 'estimateTxFee');
    try {
      const fee = await estimateTxFeeForMainCoin(wallet, { ...asked, isMax: isMaxRef.current });
      console.log(`${NAME}.estimateTxFee >>> fee = `, fee);
      return fee;
    } catch (error) {
      console.log(`${NAME}.estimateTxFee >>> error = `, error);
      if (TOLD_AS_THEY_ARE.some(kind => error instanceof kind)) throw error;
      const { toAddress: to_address, amount, memoOrTag } = asked;
      SentryWrapper.reportError(error, {
        domain: SentryDomain.Transaction,
        caller: NAME,
        tags: { coin_type: coinType, to_address, amount: String(amount), memoOrTag },
      });
      throw new InvalidFeeError(`estimateTxFee >> ${messageOf(error)}`);
    }
  }

  /** A token's fee is paid in the chain's main coin. Its balance is fetched in parallel with the fee. */
  function askForFeeFunds(wallet: Wallet): Promise<string> | undefined {
    if (!isToken(coinType)) return undefined;
    const balance = wallet.getBalance(getMainCoin(coinType), selectedAddress.address);
    // Avoids an unhandled rejection: whoever awaits the promise handles the error.
    balance.catch(() => {});
    return balance;
  }

  /** Resolves to a valid transfer with its fee. Undefined if the press was ignored. */
  async function pressNextPromise(): Promise<RawData | undefined> {
    if (isRunning.current || input.isInscriptionFailed) return undefined;
    setFailedReason(undefined);
    const wallet = requireWallet(input.wallet, 'pressNextPromise');
    ObjectUtils.checkNotNil(toAddress || undefined, `${NAME}.pressNextPromise >>> toAddress is missing`);
    isRunning.current = true;
    setNextState(LoadingType.LOADING);
    try {
      setMinCoinStandard(wallet.getMinCoinStandard());
      const known = isMaxRef.current ? estimatedFee : undefined;
      const coinBalance = askForFeeFunds(wallet);
      const fee = known ?? (await estimateTxFee(request));
      setEstimatedFee(keyOf(input.amountText), fee);
      const rawData = createRawDataForSending({ ...request, fee, isMax: isMaxRef.current });
      await wallet.validateTxInputs(rawData, { fromBalance, coinBalance });
      setNextState(LoadingType.COMPLETED);
      return rawData;
    } catch (error) {
      setFailedReason(error as Error);
      setNextState(LoadingType.IDLE);
      throw error;
    } finally {
      isRunning.current = false;
    }
  }

  async function pressMaxButton(): Promise<void> {
    if (isRunning.current || input.isInscriptionFailed) return;
    setFailedReason(undefined);
    markAsMax(true);
    // Cuts decimals that the coin doesn't have, which the backend may return.
    const toWhole = (amount: string) => removeZeros(amount, request.walletEntity.decimals);
    const override = input.overriddenGetMaxAmountRef.current;
    if (override) return input.setAmountText(toWhole(override(fromBalance)));
    const wallet = requireWallet(input.wallet, 'pressMaxButton');
    isRunning.current = true;
    setMaxState(LoadingType.LOADING);
    try {
      const everything = { ...request, toAddress: toAddress || selectedAddress.address, amount: '0' };
      // A token's fee is paid in the chain's main coin.
      const fee = isToken(coinType) ? undefined : await estimateTxFee(everything);
      const rawData = createRawDataForSending({ ...everything, fee });
      const maximum = toWhole(await wallet.estimateMaxAmount(rawData, { fromBalance }));
      // Keeps an amount that was typed while the maximum was being calculated.
      if (isMaxRef.current) {
        latest.current.setAmountText(maximum);
        if (fee) setEstimatedFee(keyOf(maximum), fee);
      }
      setMaxState(LoadingType.COMPLETED);
    } catch (error) {
      setFailedReason(error as Error);
      setMaxState(LoadingType.IDLE);
    } finally {
      isRunning.current = false;
    }
  }

  return {
    estimatedFee,
    failedReason,
    clearFailedReason: () => setFailedReason(undefined),
    minCoinStandard,
    nextState,
    maxState,
    isMax,
    /** Called when the user edits the amount. */
    clearMax: () => markAsMax(false),
    pressNextPromise,
    pressMaxButton,
  };
}

const requireWallet = (wallet: Wallet | undefined, caller: string): Wallet =>
  ObjectUtils.checkNotNil(wallet, `${NAME}.${caller} >>> wallet is missing`);
