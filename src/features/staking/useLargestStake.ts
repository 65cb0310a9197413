import { useState } from 'react';
import { getStakingRoad } from '@/chains/stakingRoads';
import { useWallet } from '@/chains/useWallet';
import type { RawData } from '@/chains/wallet/rawData';
import type { StakeOrder, StakingStep } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { getLargestAmount } from './amountRules';

interface Largest {
  amount: string;
  /** The fee that the amount leaves room for: the transaction has to use the same one. */
  fee: RawData['fee'];
}

const unprepared = async () => {
  throw new Error('useLargestStake >>> Ether needs no prepared call');
};

/**
 * The most Ether that can be staked and still be paid for. Other coins keep a share back, as does Ether while nobody tells
 * the fee.
 */
export function useLargestStake(coinType: CoinType) {
  const wallet = useWallet(coinType);
  const [largest, setLargest] = useState<Largest>();

  const findLargest = async (order: Omit<StakeOrder, 'amount'>, balance: string): Promise<string> => {
    const usual = getLargestAmount(coinType, balance);
    if (!wallet || coinType !== CoinType.ETH) return usual;
    try {
      const { rawData } = await getStakingRoad(coinType).stake({ ...order, amount: usual }, unprepared);
      const fee = await wallet.estimateTxFee(rawData);
      const amount = await wallet.estimateMaxAmount({ ...rawData, fee }, { fromBalance: balance });
      setLargest({ amount, fee });
      return amount;
    } catch (error) {
      console.warn('useLargestStake >>> error=', error);
      return usual;
    }
  };
  const withItsFee = (step: StakingStep, amount: string): StakingStep => {
    if (amount !== largest?.amount) return step;
    // The nonce may have been used by another transaction since.
    const fee = { ...largest.fee, nonce: undefined };
    return { ...step, rawData: { ...step.rawData, fee } };
  };
  return { findLargest, withItsFee };
}
