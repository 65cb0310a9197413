/*
 * Renders the header components into a DOM and checks when a press reaches its handler, and what
 * is drawn for missing or unknown types and texts. The presses go through the whole chain from
 * `ThemeHeader` down to `HeaderButton`, whose default type here is the back arrow.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { GestureResponderEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { isStraySecondPress } from '@/ui/gestures/secondPress';
import type { TextKey } from '@/ui/i18n/translations';
import { beginInteraction } from '@/utils/interactions';
import { BaseHeader } from './BaseHeader';
import { HeaderBtnType, HeaderButton, HeaderIcon } from './HeaderButton';
import { ThemeHeader } from './ThemeHeader';

test('a press on a header button works once the screen has stopped moving, and a double press counts once', () => {
  const back = vi.fn();
  render(<ThemeHeader title="Send" onPressed={back} />);
  const button = screen.getByRole('button', { name: 'Back' });
  // On a busy machine, the movement would reach its longest time before the test goes on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  // Until `end` is called, `runAfterInteractions` holds the handler back.
  const end = beginInteraction();
  fireEvent.click(button);
  // The second click comes 590 ms after the first, while the throttle still drops it. So `end`
  // releases one call, not two.
  vi.advanceTimersByTime(590);
  fireEvent.click(button);
  expect(back).not.toHaveBeenCalled();
  end();
  expect(back).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(600);
  fireEvent.click(button);
  vi.advanceTimersByTime(20);
  expect(back).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('where the step before has a header of its own, a double press only goes back to it', () => {
  // The different keys make React unmount the pressed button and mount a new one, instead of
  // updating it in place.
  const { rerender } = render(<ThemeHeader key="second step" title="Number" onPressed={() => {}} />);
  const touch = { nativeEvent: { timestamp: 0, pageX: 0, pageY: 0 } } as GestureResponderEvent;
  expect(isStraySecondPress(touch)).toBe(false);
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  rerender(<ThemeHeader key="first step" title="Update" onPressed={() => {}} />);
  expect(isStraySecondPress(touch)).toBe(true);
});

test('a header button without a type draws nothing, and an unknown type is an error', () => {
  const { container } = render(<HeaderButton btnType={HeaderBtnType.none} />);
  expect(container.innerHTML).toBe('');
  // The cast gets a value past the enum, so that the `default` branch is reached.
  expect(() => render(<HeaderIcon btnType={'menu' as HeaderBtnType} />)).toThrow(
    'HeaderIcon not supported for btnType: menu',
  );
});

test('a title without a text shows its key', () => {
  // The unknown key falls back to itself, while the known subtitle key is translated.
  render(<BaseHeader titleKey={'no_such_key' as TextKey} subtitleKey="btn_next" />);
  expect(screen.getByRole('heading').textContent).toBe('no_such_key');
  expect(screen.getByText('Next')).toBeTruthy();
});
