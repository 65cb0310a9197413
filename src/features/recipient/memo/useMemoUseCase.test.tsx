import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { useMemoUseCase } from './useMemoUseCase';

test.each([
  [CoinType.XRP, '4021', true],
  [CoinType.XRP, 'four', false],
  // Nobody has written a rule for it, and typing must not take the form down.
  [CoinType.BNB, 'x', true],
])('%s: a memo of "%s" is valid: %s', (coinType, memo, isValid) => {
  const { result } = renderHook(() => useMemoUseCase(coinType));
  act(() => result.current.onChangeMemo(memo));
  expect(result.current.isMemoValid).toBe(isValid);
});
