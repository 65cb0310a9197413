/*
 * Checks the hook against a hand-made context value, so that the tests see which keys are added
 * and deleted. The first test runs two hooks in one component, and the second one cancels a wait
 * that would never end.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AbortedError } from '@/utils/polling';
import { LoadingContext } from './LoadingContext';
import { useRootLoadingView } from './useRootLoadingView';

test('each component has its own loading key, and releases it when it is removed', () => {
  // Stands for the keys that a provider holds. Its size tells how many hooks still keep the
  // overlay open.
  const held = new Set<string>();
  const addKey = vi.fn((key: string) => void held.add(key));
  const state = { loading: false, addKey, deleteKey: (key: string) => void held.delete(key) };
  const wrapper = ({ children }: React.PropsWithChildren) => (
    <LoadingContext value={state}>{children}</LoadingContext>
  );
  const { result, unmount } = renderHook(() => [useRootLoadingView(), useRootLoadingView()] as const, {
    wrapper,
  });
  const [one, other] = result.current;
  one.setLoading(true, 'Restoring');
  other.setLoading(true);
  expect(addKey).toHaveBeenCalledWith(expect.any(String), 'Restoring', undefined);
  expect(held.size).toBe(2);
  one.setLoading(false);
  expect(held.size).toBe(1);
  // Only `other` still holds its key here, so this shows that the cleanup on unmounting deletes it
  // without a call of `setLoading(false)`.
  unmount();
  expect(held.size).toBe(0);
});

test('whoever waits for a silent service can leave, and the page is free again', async () => {
  const [addKey, deleteKey] = [vi.fn(), vi.fn()];
  const wrapper = ({ children }: React.PropsWithChildren) => (
    <LoadingContext value={{ loading: false, addKey, deleteKey }}>{children}</LoadingContext>
  );
  const { result } = renderHook(useRootLoadingView, { wrapper });
  const answer = result.current.whileLoading(new Promise(() => {}));
  // The third argument is the cancel callback. `whileLoading` registers it before it returns, so
  // it can be called at once.
  addKey.mock.lastCall?.[2]();
  await expect(answer).rejects.toThrow(AbortedError);
  expect(deleteKey).toHaveBeenCalledOnce();
});
