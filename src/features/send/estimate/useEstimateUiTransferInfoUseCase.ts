import { useRef, useState } from 'react';
import { createRawDataForSending, type SendingInput } from '@/chains/createRawDataForSending';
import { AddressBlacklistedError, WalletAddressRequiredError } from '@/chains/wallet/errors';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError, FromTokenBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isToken } from '@/coins/coinType';
import {
  InvalidFeeError,
  MassTooLargeError,
  TransactionWouldFailError,
  UtxoPendingError,
} from '@/coins/transactionErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { insist, isUnanswered } from '@/services/http/unanswered';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { removeZeros } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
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
  /** What must remain besides, if the fee is paid in the same token. */
  keptForFee?: string;
  /** A transfer from this form is being signed or sent. */
  isSending?: boolean;
}

/** Errors that the user can do something about. All others only say that the fee is unknown. */
const TOLD_AS_THEY_ARE = [
  UtxoPendingError,
  MassTooLargeError,
  AddressBlacklistedError,
  WalletAddressRequiredError,
  FromCoinBalanceNotEnoughError,
  FromTokenBalanceNotEnoughError,
  TransactionWouldFailError,
];

export const toEstimateError = (error: unknown): Error =>
  TOLD_AS_THEY_ARE.some(kind => error instanceof kind)
    ? (error as Error)
    : new InvalidFeeError(`estimateTxFee >> ${messageOf(error)}`, { cause: error });

export const estimateTxFeeForMainCoin = (wallet: Wallet, request: SendingInput): Promise<TxFee> =>
  wallet.estimateTxFee(createRawDataForSending(request));

/** Everything that the form asks the chain: the fee, the maximum, and whether the transfer is possible. */
export function useEstimateUiTransferInfoUseCase(input: TransferInput) {
  const { request, fromBalance, keptForFee = '0' } = input;
  const { coinType, selectedAddress, toAddress } = request;
  const { decimals } = request.walletEntity;
  const [nextState, setNextState] = useState(LoadingType.IDLE);
  const [failedReason, setFailedReason] = useState<Error>();
  const [minCoinStandard, setMinCoinStandard] = useState('0');
  // A ref, since a second press can come before the next render.
  const isRunning = useRef(false);

  // Without a recipient, the fee of a transfer to the sender is the best estimate.
  const everything = {
    ...request,
    toAddress: toAddress || selectedAddress.address,
    amount: '0',
    isMax: true,
  };
  const amount = useAmountWish([input.amountText, input.setAmountText], {
    balance: fromBalance,
    decimals,
    request: [getFeeMapKey(everything), keptForFee],
    findMaximum,
    onError: setFailedReason,
    isResting: input.isSending || nextState === LoadingType.LOADING,
  });
  const { isMax, isWaiting } = amount;
  const feeKey = getFeeMapKey({ ...everything, amount: request.amount, isMax });
  const { estimatedFee, setEstimatedFee } = useEstimateFeeState(feeKey);

  async function estimateTxFee(asked: Omit<SendingInput, 'fee'>): Promise<TxFee> {
    const wallet = requireWallet(input.wallet, 'estimateTxFee');
    try {
      const fee = await insist(() => estimateTxFeeForMainCoin(wallet, asked));
      console.log(`${NAME}.estimateTxFee >>> fee = `, fee);
      return fee;
    } catch (error) {
      console.log(`${NAME}.estimateTxFee >>> error = `, error);
      const told = toEstimateError(error);
      if (told === error) throw told;
      const { toAddress: to_address, amount, memoOrTag } = asked;
      SentryWrapper.reportError(error, {
        domain: SentryDomain.Transaction,
        caller: NAME,
        tags: { coin_type: coinType, to_address, amount: String(amount), memoOrTag },
      });
      throw told;
    }
  }

  async function findMaximum(): Promise<string> {
    const wallet = requireWallet(input.wallet, 'findMaximum');
    // A token's fee is paid in the chain's main coin.
    const fee = isToken(coinType) ? undefined : await estimateTxFee(everything);
    const rawData = createRawDataForSending({ ...everything, fee });
    const all = await insist(() => wallet.estimateMaxAmount(rawData, { fromBalance }));
    const most = new BigNumber(all).minus(keptForFee);
    // Cuts decimals that the coin doesn't have, which the backend may return.
    const maximum = removeZeros(BigNumber.max(most, 0).toFixed(), decimals);
    // The payment must use the fee that was subtracted from its amount.
    if (fee) setEstimatedFee(getFeeMapKey({ ...everything, amount: maximum }), fee);
    return maximum;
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
    if (isRunning.current || isWaiting || input.isInscriptionFailed) return undefined;
    setFailedReason(undefined);
    const wallet = requireWallet(input.wallet, 'pressNextPromise');
    ObjectUtils.checkNotNil(toAddress || undefined, `${NAME}.pressNextPromise >>> toAddress is missing`);
    isRunning.current = true;
    setNextState(LoadingType.LOADING);
    try {
      setMinCoinStandard(wallet.getMinCoinStandard());
      let coinBalance = askForFeeFunds(wallet);
      const fee =
        (isMax && !isToken(coinType) && estimatedFee) || (await estimateTxFee({ ...request, isMax }));
      setEstimatedFee(feeKey, fee);
      const rawData = createRawDataForSending({ ...request, fee, isMax });
      await insist(() => {
        const funds = { fromBalance, coinBalance };
        // The next time, it is asked for anew.
        coinBalance = undefined;
        return wallet.validateTxInputs(rawData, funds);
      }).catch(error => {
        throw isUnanswered(error) ? toEstimateError(error) : error;
      });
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

  return {
    amount,
    estimatedFee,
    failedReason,
    clearFailedReason: () => setFailedReason(undefined),
    minCoinStandard,
    nextState,
    pressNextPromise,
    pressMaxButton() {
      if (input.isInscriptionFailed) return;
      setFailedReason(undefined);
      amount.take(1);
    },
  };
}

const requireWallet = (wallet: Wallet | undefined, caller: string): Wallet =>
  ObjectUtils.checkNotNil(wallet, `${NAME}.${caller} >>> wallet is missing`);
