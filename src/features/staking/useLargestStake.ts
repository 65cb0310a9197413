import { useState } from 'react';
import { estimateLargestStake } from '@/chains/ethereum/staking';
import { useWallet } from '@/chains/useWallet';
import type { TxFee } from '@/chains/wallet/rawData';
import type { StakeOrder, StakingStep } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { getLargestAmount } from './amountRules';

/**
 * The most Ether that can be staked and still be paid for. Other coins keep a share back, as does Ether while nobody tells
 * the fee.
 */
export function useLargestStake(coinType: CoinType) {
  const wallet = useWallet(coinType);
  /** The transaction has to use the fee that the amount leaves room for. */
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
    // The gas is that of one pool's contract: another one may run out of it.
    if (amount !== largest?.amount || step.rawData.toAddress !== largest.pool) return step;
    // The nonce may have been used by another transaction since.
    const fee = { ...largest.fee, nonce: undefined };
    return { ...step, rawData: { ...step.rawData, fee } };
  };
  return { findLargest, withItsFee };
}
