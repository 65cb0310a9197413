import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { SendTxError } from './sendTxError';
import { useSendTxUseCase } from './useSendTxUseCase';

const full = () => {
  throw new Error('the disk is full');
};

test('a payment counts as sent although saving its details fails', async () => {
  const sendSignedTransaction = vi
    .fn()
    .mockResolvedValueOnce('0x1')
    .mockRejectedValueOnce(new Error('timeout'));
  const wallet = { sendSignedTransaction, getTransactionId: async () => '0x1' };
  const { result } = renderHook(() =>
    useSendTxUseCase(wallet as never, {} as never, { onSent: full, onError: full }, 0),
  );
  await act(() => result.current.fetch(''));
  expect(result.current).toMatchObject({ data: '0x1', error: undefined });
  await act(() => result.current.fetch(''));
  expect(result.current.error).toBeInstanceOf(SendTxError);
});
