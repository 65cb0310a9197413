/*
 * Checks that a slow answer for an earlier request can't replace the allowance of the current one.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { SAMPLE_REQUESTS, SPENDER } from '../gallery/requests';
import { createSampleWallet } from '../gallery/sampleWallet';
import { useApproveInfoUseCase } from './useApproveInfoUseCase';

beforeAll(prepareDatabase);

test('the allowance shown is that of the latest request, also when an older one loads later', async () => {
  // Collects the resolver of each symbol lookup, so that the test decides which one finishes
  // first.
  const answers: ((symbol: string) => void)[] = [];
  const wallet = createSampleWallet();
  vi.spyOn(wallet, 'getSymbol').mockImplementation(() => new Promise(resolve => answers.push(resolve)));
  const { rawData } = SAMPLE_REQUESTS.Approval;
  const allow = (value: string): EvmRawData => ({
    ...rawData,
    data: ERC20EncodeUtils.encodeApprove(SPENDER, value),
  });
  // The wallet is created once outside the callback, so between renders only the raw data changes
  // and starts a new lookup.
  const { result, rerender } = renderHook(
    defaultRawData => useApproveInfoUseCase({ coinType: CoinType.ETH_USDC, wallet, defaultRawData }),
    { initialProps: allow('1000000') },
  );
  rerender(allow('2000000'));
  // Both lookups must be pending before either is answered, or there would be no race to test.
  await waitFor(() => expect(answers).toHaveLength(2));
  // The newer request is answered first, then the older one.
  await act(async () => answers[1]?.('USDC'));
  await act(async () => answers[0]?.('USDC'));
  // With 6 decimals, 2000000 is shown as 2. If the late answer had won, this would be 1.
  expect(result.current.approveInfo?.amount).toBe('2');
});
