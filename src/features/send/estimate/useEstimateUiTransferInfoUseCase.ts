import { type RefObject, useRef, useState } from 'react';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { AddressBlacklistedError } from '@/chains/wallet/errors';
import { type TxFee, TxOrigin } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isToken } from '@/coins/coinType';
import { InvalidFeeError, UtxoPendingError } from '@/coins/transactionErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import type { BigNumber } from '@/utils/decimal';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { ObjectUtils } from '@/utils/objects';
import { messageOf } from '@/utils/texts';
import { estimateTxFeeForMainCoin } from './estimateTxFeeForMainCoin';
import { LoadingType } from './loadingType';
import { getFeeMapKey, useEstimateFeeState } from './useEstimateFeeState';

const NAME = 'useEstimateUiTransferInfoUseCase';

export interface TransferInput {
  /** Nothing while it is built. */
  wallet?: Wallet;
  walletEntity: WalletEntity;
  fromAddressEntity: AddressEntity;
  fromBalance: string;
  toAddress: string;
  amount: BigNumber;
  /** As it is typed. */
  amountText: string;
  setAmountText: (text: string) => void;
  memo?: string;
  excludeInscription?: boolean;
  isInscriptionFailed?: boolean;
  isRevealed?: boolean;
  overriddenGetMaxAmountRef: RefObject<((fromBalance: string) => string) | undefined>;
}

/** What the form asks the chain: the fee, the largest amount, and whether the transfer can go ahead. */
export function useEstimateUiTransferInfoUseCase(input: TransferInput) {
  const { walletEntity, fromAddressEntity, fromBalance, toAddress, excludeInscription, memo } = input;
  const latest = useLatestRef(input);
  const keyOf = (amountText: string) =>
    getFeeMapKey(fromAddressEntity.address, amountText, toAddress, excludeInscription);
  const { estimatedFee, setEstimatedFee } = useEstimateFeeState(keyOf(input.amountText));
  const [nextState, setNextState] = useState(LoadingType.IDLE);
  const [maxState, setMaxState] = useState(LoadingType.IDLE);
  const [failedReason, setFailedReason] = useState<Error>();
  const [minCoinStandard, setMinCoinStandard] = useState('0');
  const [isMax, setIsMax] = useState(false);
  // Presses come faster than draws.
  const isRunning = useRef(false);
  const isMaxRef = useRef(false);

  const markAsMax = (fromMax: boolean) => {
    isMaxRef.current = fromMax;
    setIsMax(fromMax);
  };

  async function estimateTxFee(to: string, amount: string): Promise<TxFee> {
    const wallet = requireWallet(input.wallet, 'estimateTxFee');
    try {
      const fee = await estimateTxFeeForMainCoin({
        wallet,
        walletEntity,
        fromAddressEntity,
        toAddress: to,
        amount,
        excludeInscription,
        memoOrTag: memo,
        isMax: isMaxRef.current,
      });
      console.log(`${NAME}.estimateTxFee >>> fee = `, fee);
      return fee;
    } catch (error) {
      console.log(`${NAME}.estimateTxFee >>> error = `, error);
      if (error instanceof UtxoPendingError || error instanceof AddressBlacklistedError) throw error;
      SentryWrapper.reportError(error, {
        domain: SentryDomain.Transaction,
        caller: NAME,
        tags: { coin_type: walletEntity.coinType, to_address: to, amount, memoOrTag: memo },
      });
      throw new InvalidFeeError(`estimateTxFee >> ${messageOf(error)}`);
    }
  }

  const toRawData = (fee: TxFee, to: string, amount: string) =>
    createRawDataForSending({
      coinType: walletEntity.coinType,
      amount,
      selectedAddress: fromAddressEntity,
      toAddress: to,
      walletEntity,
      memoOrTag: memo,
      fee,
      isRevealed: input.isRevealed,
      excludeInscription,
      txOrigin: TxOrigin.UserTransfer,
    });

  /** A token's fee is paid in the chain's coin. How much of that there is can be asked beside the fee. */
  function askForFeeFunds(wallet: Wallet): Promise<string> | undefined {
    if (!isToken(walletEntity.coinType)) return undefined;
    const balance = wallet.getBalance(getMainCoin(walletEntity.coinType), fromAddressEntity.address);
    // Whoever needs it hears of a failure.
    balance.catch(() => {});
    return balance;
  }

  /** Resolves to the fee of a transfer that can go ahead; to nothing when the press was ignored. */
  async function pressNextPromise(): Promise<TxFee | undefined> {
    if (isRunning.current || input.isInscriptionFailed) return undefined;
    setFailedReason(undefined);
    const wallet = requireWallet(input.wallet, 'pressNextPromise');
    ObjectUtils.checkNotNil(toAddress || undefined, `${NAME}.pressNextPromise >>> toAddress is missing`);
    ObjectUtils.checkNotNil(
      input.amount.isNaN() ? undefined : input.amount,
      `${NAME}.pressNextPromise >>> amount is missing`,
    );
    isRunning.current = true;
    setNextState(LoadingType.LOADING);
    try {
      setMinCoinStandard(wallet.getMinCoinStandard());
      const amount = input.amount.toFixed();
      const known = isMaxRef.current ? estimatedFee : undefined;
      const coinBalance = askForFeeFunds(wallet);
      const fee = known ?? (await estimateTxFee(toAddress, amount));
      setEstimatedFee(keyOf(input.amountText), fee);
      await wallet.validateTxInputs(toRawData(fee, toAddress, amount), { fromBalance, coinBalance });
      setNextState(LoadingType.COMPLETED);
      return fee;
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
    const override = input.overriddenGetMaxAmountRef.current;
    if (override) return input.setAmountText(override(fromBalance));
    // A token's fee is paid in the chain's coin. It also depends on the amount, so it is asked for when that is known.
    if (isToken(walletEntity.coinType)) return input.setAmountText(fromBalance);

    const wallet = requireWallet(input.wallet, 'pressMaxButton');
    isRunning.current = true;
    setMaxState(LoadingType.LOADING);
    try {
      const to = toAddress || fromAddressEntity.address;
      const fee = await estimateTxFee(to, '');
      const maximum = await wallet.estimateMaxAmount(toRawData(fee, to, '0'), { fromBalance });
      // Whoever has typed an amount in the meantime wants that one.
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
    /** The amount is the person's own from now on. */
    clearMax: () => markAsMax(false),
    pressNextPromise,
    pressMaxButton,
  };
}

const requireWallet = (wallet: Wallet | undefined, caller: string): Wallet =>
  ObjectUtils.checkNotNil(wallet, `${NAME}.${caller} >>> wallet is missing`);
