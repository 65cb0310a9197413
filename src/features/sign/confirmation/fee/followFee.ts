import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import type { TxFee } from '@/chains/wallet/rawData';
import { BigNumber } from '@/utils/decimal';

/**
 * "Max" is what the fee leaves of the balance, so another fee changes the amount. If nothing would be left, the
 * request stays as it is: the check of the balance then says why.
 */
export function followFee(rawData: EvmRawData, fee?: TxFee): EvmRawData {
  const { isMax, amount, fee: asked, displayInfo } = rawData;
  if (!isMax || !asked?.amount || !fee || new BigNumber(fee.amount).eq(asked.amount)) return rawData;
  const left = new BigNumber(amount).plus(asked.amount).minus(fee.amount);
  if (!left.gt(0)) return rawData;
  return {
    ...rawData,
    amount: left.toFixed(),
    ...(displayInfo?.stakingAmount && { displayInfo: { ...displayInfo, stakingAmount: left.toFixed() } }),
  };
}
