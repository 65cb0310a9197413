import { useState } from 'react';
import { type BtcRawData, BtcRawDataMapper } from '@/chains/bitcoin/btcRawData';
import { useWallet } from '@/chains/useWallet';
import { type TxFee, TxOrigin } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { useRefreshBtcUtxoBalancesUseCase } from '@/features/send/chains/bitcoin';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { selectAddressBalance } from '@/state/address';
import { toToldError } from '@/ui/errors/toldError';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { BigNumber } from '@/utils/decimal';
import { useAnswer } from '@/utils/hooks/useTask';
import type { LombardStake } from '../routes';
import { StakeAmountError, StakeAmountUtil } from '../shared/stakeAmount';
import type { useLombardAddStakeInfoUseCase } from './useLombardAddStakeInfoUseCase';

interface Options {
  btcAddressEntity: LombardStake['btcAddressEntity'];
  data: ReturnType<typeof useLombardAddStakeInfoUseCase>['data'];
  onError: (error: Error) => void;
}

/** The amount of a Bitcoin stake, with its limits and its fee. */
export function useBtcStakeAmount({ btcAddressEntity, data, onError }: Options) {
  const [amount, setAmount] = useState('');
  const [maximum, setMaximum] = useState<{ amount: string; fee: TxFee; excludeInscription: boolean }>();
  const [excludeInscription, setExcludeInscription] = useState(true);
  const wallet = useWallet(CoinType.BTC86);
  const { address } = btcAddressEntity;
  const holder = useOneAddressByFilter({ coinType: CoinType.BTC86, address });
  const outputs = useRefreshBtcUtxoBalancesUseCase(CoinType.BTC86, address);
  const balance = holder && selectAddressBalance(CoinType.BTC86, holder, excludeInscription);
  // If the amount were lower than the partner's fee, nothing would be returned.
  const minStakeAmount = BigNumber.max(
    getLombardClient().getMinStakeAmount(),
    data?.mintingFee ?? 0,
  ).toFixed();
  const stakeAmountError = StakeAmountUtil.getStakeAmountError({
    minStakeAmount,
    stakeAmount: amount,
    addressBalance: balance,
    inscriptionError: excludeInscription && outputs.error,
  });
  // The outputs that were selected for the maximum may carry inscriptions.
  const isMax = maximum?.amount === amount && maximum.excludeInscription === excludeInscription;
  const toRawData = (btcAmount: string): BtcRawData => ({
    ...BtcRawDataMapper.mapRawDataFromSendData({
      coinType: CoinType.BTC86,
      amount: btcAmount,
      selectedAddress: btcAddressEntity,
      // For estimates: the partner's address has the same size, but is unknown before the first signature.
      toAddress: data?.depositBtcAddress ?? address,
      excludeInscription,
      txOrigin: TxOrigin.Order,
      isMax,
    }),
    ...(isMax && { fee: maximum.fee }),
  });
  const isPayable =
    !isInputAmountEqualZero(amount) &&
    stakeAmountError !== StakeAmountError.BalanceNotEnough &&
    stakeAmountError !== StakeAmountError.LowerThanMinStakeAmount;
  const fee = useAnswer(
    () => wallet?.estimateTxFee(toRawData(isPayable ? amount : minStakeAmount)),
    [wallet, amount, isPayable, isMax, excludeInscription, data?.depositBtcAddress],
    { waitMs: 500, keepsData: true },
  ).data?.amount;

  /** Spending everything uses all outputs, and each one adds to the fee. */
  const calculateMaxAmount = async () => {
    if (!wallet || !balance) return undefined;
    try {
      const everything = { ...toRawData('0'), fee: undefined, isMax: true };
      const maxFee = await wallet.estimateTxFee(everything);
      const most = await wallet.estimateMaxAmount({ ...everything, fee: maxFee }, { fromBalance: balance });
      setMaximum({ amount: most, fee: maxFee, excludeInscription });
      return most;
    } catch (cause) {
      onError(toToldError(cause));
      return undefined;
    }
  };

  return {
    amount,
    setAmount,
    excludeInscription,
    setExcludeInscription,
    balance,
    calculateMaxAmount,
    limits: { stakeAmountError, minStakeAmount },
    isPayable,
    /** In BTC. */
    fee,
    toRawData,
  };
}
