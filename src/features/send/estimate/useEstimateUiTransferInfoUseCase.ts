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

/** A transfer as it stands in the form: one record for its fee, its checks and its confirmation. */
export type TransferRequest = Omit<SendingInput, 'fee' | 'isMax'>;

export interface TransferInput {
  /** Nothing while it is built. */
  wallet?: Wallet;
  request: TransferRequest;
  fromBalance: string;
  /** As it is typed. */
  amountText: string;
  setAmountText: (text: string) => void;
  isInscriptionFailed?: boolean;
  overriddenGetMaxAmountRef: RefObject<((fromBalance: string) => string) | undefined>;
}

/** Reasons that a person can do something about; all others only say that the cost is unknown. */
const TOLD_AS_THEY_ARE = [
  UtxoPendingError,
  MassTooLargeError,
  AddressBlacklistedError,
  WalletAddressRequiredError,
  FromTokenBalanceNotEnoughError,
];

/** What the chain asks for a transfer. */
export const estimateTxFeeForMainCoin = (wallet: Wallet, request: SendingInput): Promise<TxFee> =>
  wallet.estimateTxFee(createRawDataForSending(request));

/** What the form asks the chain: the fee, the largest amount, and whether the transfer can go ahead. */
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

  /** A token's fee is paid in the chain's coin. How much of that there is can be asked beside the fee. */
  function askForFeeFunds(wallet: Wallet): Promise<string> | undefined {
    if (!isToken(coinType)) return undefined;
    const balance = wallet.getBalance(getMainCoin(coinType), selectedAddress.address);
    // Avoids an unhandled rejection: whoever awaits the promise handles the error.
    balance.catch(() => {});
    return balance;
  }

  /** Resolves to a transfer that can go ahead, with its fee; to nothing when the press was ignored. */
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
    // A token's fee is paid in the chain's coin. It also depends on the amount, so it is asked for when that is known.
    if (isToken(coinType)) return input.setAmountText(toWhole(fromBalance));

    const wallet = requireWallet(input.wallet, 'pressMaxButton');
    isRunning.current = true;
    setMaxState(LoadingType.LOADING);
    try {
      const everything = { ...request, toAddress: toAddress || selectedAddress.address, amount: '0' };
      const fee = await estimateTxFee(everything);
      const rawData = createRawDataForSending({ ...everything, fee });
      const maximum = toWhole(await wallet.estimateMaxAmount(rawData, { fromBalance }));
      // Keeps an amount that was typed while the maximum was being calculated.
      if (isMaxRef.current) {
        latest.current.setAmountText(maximum);
        setEstimatedFee(keyOf(maximum), fee);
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
    /** The amount was edited by hand. */
    clearMax: () => markAsMax(false),
    pressNextPromise,
    pressMaxButton,
  };
}

const requireWallet = (wallet: Wallet | undefined, caller: string): Wallet =>
  ObjectUtils.checkNotNil(wallet, `${NAME}.${caller} >>> wallet is missing`);
