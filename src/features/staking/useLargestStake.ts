import { useState } from 'react';
import { estimateLargestStake } from '@/chains/ethereum/staking';
import { useWallet } from '@/chains/useWallet';
import type { TxFee } from '@/chains/wallet/rawData';
import type { StakeOrder, StakingStep } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { getLargestAmount } from './amountRules';

/**
 * The maximum amount of Ether that can be staked after fees. Other coins keep a reserve instead, and so does
 * Ether while the fee is unknown.
 */
export function useLargestStake(coinType: CoinType) {
  const wallet = useWallet(coinType);
  /** The transaction must use the fee that was subtracted from the amount. */
  const [largest, setLargest] = useState<{ amount: string; fee: TxFee; pool?: string }>();

  const findLargest = async (order: Omit<StakeOrder, 'amount'>, balance: string): Promise<string> => {
    const usual = getLargestAmount(coinType, balance);
    if (!wallet || coinType !== CoinType.ETH) return usual;
    try {
      const found = await estimateLargestStake(wallet, { ...order, amount: usual }, balance);
      setLargest({ ...found, pool: order.validator.address[0] });
      return found.amount;
    } catch (error) {
      console.warn('useLargestStake >>> error=', error);
      return usual;
    }
  };
  const withItsFee = (step: StakingStep, amount: string): StakingStep => {
    // The gas limit was estimated for one pool's contract, and may be too low for another.
    if (amount !== largest?.amount || step.rawData.toAddress !== largest.pool) return step;
    // Another transaction may have used the nonce in the meantime.
    const fee = { ...largest.fee, nonce: undefined };
    return { ...step, rawData: { ...step.rawData, fee, isMax: true } };
  };
  return { findLargest, withItsFee };
}
