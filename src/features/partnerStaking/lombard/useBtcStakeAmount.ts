/*
 * Holds the typed amount of a Bitcoin stake and derives its balance, limits, fee and transaction
 * request. The fields in `request` are shared by the estimates and the final payment, so that both
 * describe the same transfer. A wish for the maximum stores its fee under the key of the resulting
 * amount, where the next render looks it up and `toRawData` passes it on.
 */
import { useState } from 'react';
import { useRefreshBtcUtxoBalancesUseCase } from '@/chains/bitcoin/useRefreshBtcUtxoBalancesUseCase';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { useWallet } from '@/chains/useWallet';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { getFeeMapKey, useEstimateFeeState } from '@/features/send/estimate/useEstimateFeeState';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { selectAddressBalance } from '@/state/address';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { toToldError } from '@/ui/errors/toldError';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import type { LombardStake } from '../routes';
import { StakeAmountError, StakeAmountUtil } from '../shared/stakeAmount';
import { getLombardMinStakeAmount } from './lombardInfo';
import type { useLombardAddStakeInfoUseCase } from './useLombardAddStakeInfoUseCase';

interface Options {
  btcAddressEntity: LombardStake['btcAddressEntity'];
  partner: Pick<ReturnType<typeof useLombardAddStakeInfoUseCase>, 'data' | 'exchangeRatio'>;
  /**
   * Receives failures from the search for the maximum, already converted for display.
   */
  onError: (error: Error) => void;
  isBusy: boolean;
}

/** The amount of a Bitcoin stake, with its limits and its fee. */
export function useBtcStakeAmount({ btcAddressEntity, partner, onError, isBusy }: Options) {
  const { data, exchangeRatio } = partner;
  // Kept as text. Empty means that nothing was entered, and `isPayable` is checked before it is
  // used for an estimate.
  const [amount, setAmount] = useState('');
  const [excludeInscription, setExcludeInscription] = useState(true);
  const wallet = useWallet(CoinType.BTC86);
  const { address } = btcAddressEntity;
  const holder = useOneAddressByFilter({ coinType: CoinType.BTC86, address });
  useShownCoins(CoinType.BTC86);
  const outputs = useRefreshBtcUtxoBalancesUseCase(CoinType.BTC86, address);
  // Undefined while the address isn't found, and then no maximum is searched.
  const balance = holder && selectAddressBalance(CoinType.BTC86, holder, excludeInscription);
  const minStakeAmount = getLombardMinStakeAmount(data, exchangeRatio);
  // A failed refresh of the outputs matters only while inscriptions are excluded. Otherwise it
  // isn't passed on as an error.
  const stakeAmountError = StakeAmountUtil.getStakeAmountError({
    minStakeAmount,
    stakeAmount: amount,
    addressBalance: balance,
    inscriptionError: excludeInscription && outputs.error,
  });
  const request = {
    coinType: CoinType.BTC86,
    walletEntity: { symbol: 'BTC', decimals: SATOSHI_DECIMALS },
    selectedAddress: btcAddressEntity,
    // For estimates: the partner's address has the same size, but is unknown before the first signature.
    toAddress: data?.depositBtcAddress ?? address,
    excludeInscription,
    txOrigin: TxOrigin.Order,
  };
  /** Spending everything uses all outputs, and each one adds to the fee. */
  const everything = { ...request, amount: '0', isMax: true };
  const wish = useAmountWish([amount, setAmount], {
    balance,
    decimals: SATOSHI_DECIMALS,
    request: getFeeMapKey(everything),
    // Works in two steps, as the maximum depends on the fee: first the fee for spending
    // everything, then what the balance leaves after it. With a balance of 1 and a fee of 0.0001,
    // that would be about 0.9999.
    async findMaximum() {
      if (!wallet || !balance) return undefined;
      const rawData = createRawDataForSending(everything);
      const maxFee = await wallet.estimateTxFee(rawData);
      const most = await wallet.estimateMaxAmount({ ...rawData, fee: maxFee }, { fromBalance: balance });
      // The key must contain the final amount, not the '0' of `everything`, or the lookup below
      // wouldn't find this fee. The setter is declared further down, but after the awaits the hook
      // has long finished its run.
      setEstimatedFee(getFeeMapKey({ ...everything, amount: most }), maxFee);
      return most;
    },
    onError: error => onError(toToldError(error)),
    isResting: isBusy,
  });
  const { isMax } = wish;
  const { estimatedFee, setEstimatedFee } = useEstimateFeeState(getFeeMapKey({ ...request, amount, isMax }));
  // The stored fee belongs to the current amount only. If '0.5' is entered and the minimum is
  // estimated instead, the fee stays undefined.
  const toRawData = (btcAmount: string): RawData =>
    createRawDataForSending({
      ...request,
      amount: btcAmount,
      isMax,
      fee: btcAmount === amount ? estimatedFee : undefined,
    });
  // Only these two limits block a payment. Another value of `stakeAmountError` is passed on in
  // `limits` but leaves the amount payable.
  const isPayable =
    !isInputAmountEqualZero(amount) &&
    stakeAmountError !== StakeAmountError.BalanceNotEnough &&
    stakeAmountError !== StakeAmountError.LowerThanMinStakeAmount;
  // Falls back to the minimum stake, so that a fee can be shown before a payable amount is
  // entered. Without a wallet there is no estimate.
  const fee = useAnswer(
    () => wallet?.estimateTxFee(toRawData(isPayable ? amount : minStakeAmount)),
    [wallet, amount, isPayable, isMax, excludeInscription, data?.depositBtcAddress],
    { waitMs: 500, keepsData: true },
  ).data?.amount;

  return {
    amount,
    wish: { ...wish, field: { ...wish.field, isPart: isMax && estimatedFee?.isPart } },
    excludeInscription,
    setExcludeInscription,
    balance,
    limits: { stakeAmountError, minStakeAmount },
    isPayable,
    /** In BTC. */
    fee,
    toRawData,
  };
}
