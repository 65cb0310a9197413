/*
 * Checks when a return to the app locks it, and what the lock keeps from the content below. The
 * last test drives the real container through the shared store: it locks, lets a request appear,
 * presses Escape, unlocks and presses again. The order matters, because the expectations rest on
 * the state left by the steps before.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { type GestureResponderEvent, Text } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { isStraySecondPress } from '@/ui/gestures/secondPress';
import ModalView from '@/ui/modal/ModalView';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ScreenLockContainer } from './ScreenLockContainer';
import { isAwayTooLong } from './useDispatchScreenLockEffect';

// The lock's content is replaced by nothing, so the test rests on the layer that
// `ScreenLockContainer` draws itself.
vi.mock('./ScreenLock', () => ({ ScreenLock: () => null }));

test.each([
  ['two minutes', 120_000, true],
  ['a millisecond less', 119_999, false],
  ['less than nothing: the clock was set back', -1, true],
])('in the background for %s', (_, away, locks) => {
  expect(isAwayTooLong(1_000_000, 1_000_000 + away)).toBe(locks);
});

test('keys don’t reach the page below the lock, nor a request that appears meanwhile, nor does a second press on “Unlock”', () => {
  const refuse = vi.fn();
  const application = (hasRequest: boolean) => (
    <Provider store={getStore()}>
      <ScreenLockContainer>
        <OverlayHost>
          <ModalView label="Sign" visible={hasRequest} onBackdropPress={refuse}>
            <Text>Sign this</Text>
          </ModalView>
        </OverlayHost>
      </ScreenLockContainer>
    </Provider>
  );
  const { dispatch } = getStore();
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword));
  const { rerender } = renderOnPhone(application(false));
  act(() => void dispatch(settingActions.setScreenLockAuthorized(false)));
  // The request opens after the lock, so it mustn't get Escape merely for being the newest.
  rerender(application(true));
  expect(screen.getByText('Sign this')).toBeTruthy();
  fireEvent.keyDown(document, { key: 'Escape' });
  expect(refuse).not.toHaveBeenCalled();

  // Unlocking removes the locked screen, whose cleanup calls `noteNews`. The same touch therefore
  // counts as stray only afterwards.
  const touch = { nativeEvent: { timestamp: 0, pageX: 0, pageY: 0 } } as GestureResponderEvent;
  expect(isStraySecondPress(touch)).toBe(false);
  act(() => void dispatch(settingActions.setScreenLockAuthorized(true)));
  expect(isStraySecondPress(touch)).toBe(true);
  // Proves that the lock held Escape back before, and not a request that ignores the key.
  fireEvent.keyDown(document, { key: 'Escape' });
  expect(refuse).toHaveBeenCalledOnce();
});
