import { act, renderHook } from '@testing-library/react';
import * as Clipboard from 'expo-clipboard';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { useMemoUseCase } from './useMemoUseCase';

test.each([
  [CoinType.XRP, '4021', true],
  [CoinType.XRP, 'four', false],
  // This chain has no rule for memos, which must not crash the form.
  [CoinType.BNB, 'x', true],
])('%s: a memo of "%s" is valid: %s', (coinType, memo, isValid) => {
  const { result } = renderHook(() => useMemoUseCase(coinType));
  act(() => result.current.onChangeMemo(memo));
  expect(result.current.isMemoValid).toBe(isValid);
});

test.each(['4021\n', ' 4021\u200b', '\ufeff4021', '٤٠٢١'])(
  'a double tap pastes a memo once, and the exchange gets it without invisible characters, in plain digits: %j',
  async text => {
    vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
    const { result } = renderHook(() => useMemoUseCase(CoinType.XRP));
    await act(async () => {
      result.current.onPasteMemo();
      result.current.onPasteMemo();
    });
    expect(result.current.memo).toBe('4021');
    act(() => result.current.onChangeMemo(text));
    expect(result.current).toMatchObject({ memo: text, trimmedMemo: '4021', isMemoValid: true });
  },
);
