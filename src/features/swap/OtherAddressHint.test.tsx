/*
 * Follows the hint through three renderings of the same component: not typing, typing, and not
 * typing again. The timers are faked, so its delay passes without waiting.
 */
import { act, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { featureVersionActions } from '@/state/featureVersion';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SECOND } from '@/utils/time';
import { OtherAddressHint } from './OtherAddressHint';

test('the hint about another address goes once somebody types, and doesn’t come back', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // The store outlives a single test, so a hint already marked as seen would never show here.
  store.dispatch(featureVersionActions.featureHintsReset());
  const show = (isTyping: boolean) => (
    <WithStore>
      <OtherAddressHint isTyping={isTyping}>{null}</OtherAddressHint>
    </WithStore>
  );
  const hint = () => screen.queryByText('You can also have the coins sent to another address.');
  const { rerender } = renderOnPhone(show(false));
  // Past the tooltip's delay of half a second, but well within the five seconds it stays.
  act(() => void vi.advanceTimersByTime(SECOND));
  expect(hint()).not.toBeNull();
  rerender(show(true));
  expect(hint()).toBeNull();
  // Nobody types now, so only the stored mark can keep the hint away.
  rerender(show(false));
  expect(hint()).toBeNull();
});
