import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { SAMPLE_REQUESTS } from '../gallery/requests';
import { FEE } from '../gallery/sampleWallet';
import { useConfirmationFee } from './useConfirmationFee';

test.each([
  ['nothing', { gasLimit: undefined, maxFeePerGas: undefined, maxPriorityFeePerGas: undefined }],
  ['a price of its own', { maxFeePerGas: '0x1', maxPriorityFeePerGas: '0x1' }],
])('a gas price set by the user stays when the request changes, which came with %s', async (_name, own) => {
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => FEE);
  const wallet = { estimateTxFee } as unknown as Wallet;
  const rawData: EvmRawData = { ...SAMPLE_REQUESTS.Approval.rawData, fee: own };
  const { result, rerender } = renderHook(props => useConfirmationFee(wallet, props, true), {
    initialProps: rawData,
  });
  await waitFor(() => expect(result.current.data).toBe(FEE));
  const chosen = { maxFeePerGas: '0x77359400', maxPriorityFeePerGas: '0x3b9aca00' };
  act(() => result.current.setFeeInfo({ ...FEE, ...chosen, amount: '0.1' }));
  rerender({ ...rawData, data: '0x095ea7b3' });
  await waitFor(() => expect(estimateTxFee).toHaveBeenCalledTimes(2));
  const { fee } = estimateTxFee.mock.lastCall?.[0] ?? {};
  expect(fee).toMatchObject(chosen);
  // Gas limit and total must be estimated again for the changed request.
  expect([fee?.gasLimit, fee?.amount]).toEqual([undefined, undefined]);
});
