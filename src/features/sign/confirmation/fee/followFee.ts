import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import type { TxFee } from '@/chains/wallet/rawData';
import { satoshiToBtc } from '@/coins/dust';
import { BigNumber } from '@/utils/decimal';

/** What the outputs hold that a fee is for, on chains like Bitcoin. At a higher rate, some cost more than they bring. */
const findSpent = ({ selectedUtxos = [] }: Partial<BtcFee>) =>
  satoshiToBtc(BigNumber.sum(0, ...selectedUtxos.map(({ value }) => value)));

/**
 * "Max" is what the fee leaves of the balance, so another fee changes the amount. If nothing would be left, the
 * request stays as it is: the check of the balance then says why.
 */
export function followFee(rawData: EvmRawData, fee?: TxFee): EvmRawData {
  const { isMax, amount, fee: asked, displayInfo } = rawData;
  if (!isMax || !asked?.amount || !fee) return rawData;
  const kept = findSpent(asked).minus(findSpent(fee));
  const left = new BigNumber(amount).plus(asked.amount).minus(fee.amount).minus(kept);
  if (!left.gt(0) || left.eq(amount)) return rawData;
  return {
    ...rawData,
    amount: left.toFixed(),
    ...(displayInfo?.stakingAmount && { displayInfo: { ...displayInfo, stakingAmount: left.toFixed() } }),
  };
}
