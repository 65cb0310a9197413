/*
 * Checks the time limit of an upload with fake timers: progress renews the limit, silence ends the
 * upload.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { uploadLogFile } from '@/services/diagnosis/uploadLogFile';
import { useUploadLogFile } from './useUploadLogFile';

vi.mock('@/services/diagnosis/uploadLogFile');

test('an upload may take long, but ends when nothing has moved for a minute', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let move = () => {};
  // This upload never finishes by itself. It rejects only when the hook aborts the signal.
  vi.mocked(uploadLogFile).mockImplementation((_info, { signal, onProgress }) => {
    move = () => onProgress?.({ loaded: 1, total: 2 });
    return new Promise((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('silent')));
    });
  });
  const { result } = renderHook(() => useUploadLogFile({ filePath: '/log.zip' }));
  const failed = vi.fn();
  act(() => void result.current.uploadLogFile().catch(failed));
  // Three steps of 59 seconds make 177, far over a minute in total, but no single pause reaches
  // 60.
  for (let step = 0; step < 3; step += 1) {
    await act(() => vi.advanceTimersByTimeAsync(59_000));
    act(() => move());
  }
  expect(failed).not.toHaveBeenCalled();
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(failed).toHaveBeenCalledTimes(1);
});
