/*
 * Follows one request through a change of its amount, with a simulation that answers only when the
 * test says so. This makes the states between question and answer visible: amounts belong to one
 * request object, while risk flags outlive it.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { WithStore } from '@/state/testing';
import { questions } from '@/utils/testing';
import { useTrial } from './useTrial';

test('another fee changes what is sent: the forecast of the old amount goes at once, and its warnings stay', async () => {
  const { asked, ask } = questions();
  const simulateTx = async ({ amount }: { amount: string }) => ({
    assetChanges: [await ask(amount)],
    riskInfo: { hasMaliciousAddress: true },
  });
  const wallet = { simulateTx } as unknown as Wallet;
  const everything = { coinType: CoinType.ETH, fromAddress: '0x1', toAddress: '0x2', amount: '9.99' };
  const { result, rerender } = renderHook(rawData => useTrial({ coinType: CoinType.ETH, wallet, rawData }), {
    initialProps: everything,
    wrapper: WithStore,
  });
  const read = () => [
    result.current.trial?.assetChanges,
    result.current.trial?.riskInfo?.hasMaliciousAddress,
  ];
  await act(async () => asked['9.99']?.answer('9.99 ETH'));
  expect(read()).toEqual([['9.99 ETH'], true]);
  rerender({ ...everything, amount: '9.9' });
  // The new simulation is still open here, so the flag comes from the answer for 9.99.
  expect(read()).toEqual([undefined, true]);
  // A failed simulation must neither bring back the old amounts nor clear the old warning.
  await act(async () => asked['9.9']?.fail(new Error('503')));
  expect(read()).toEqual([undefined, true]);
});
