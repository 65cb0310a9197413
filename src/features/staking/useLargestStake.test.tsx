/*
 * Checks that the hook hands out the estimated fee only for a step that goes to the pool the
 * estimate was made for.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { StakingStep } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { useLargestStake } from './useLargestStake';

vi.mock('@/chains/useWallet', () => ({ useWallet: () => ({}) }));
vi.mock('@/chains/ethereum/staking', () => ({
  estimateLargestStake: async () => ({ amount: '9.9', fee: { amount: '0.1', symbol: 'ETH' } }),
}));

test('the largest stake is calculated with the fee of its own pool', async () => {
  const { result } = renderHook(() => useLargestStake(CoinType.ETH));
  const order = { coinType: CoinType.ETH, validator: { address: ['0xa'] } };
  // `act` applies the state set by `findLargest`, so that `result.current` below holds a
  // `withItsFee` that knows the estimate.
  const amount = await act(() => result.current.findLargest(order as never, '10'));
  // The amount matches in both calls, so the address alone decides the result.
  const feeFor = (toAddress: string) =>
    result.current.withItsFee({ rawData: { toAddress } } as StakingStep, amount).rawData.fee?.amount;
  expect([feeFor('0xa'), feeFor('0xb')]).toEqual(['0.1', undefined]);
});
