/*
 * Checks that a failed render stays inside its page, sheet, alert or list row, and that the user
 * can get out of it. All cases use `Title`, which throws while `title` is null and draws once it
 * is a string. Tests change `title` between steps to let the same component fail or recover.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { type ReportClient, setReportClient } from '@/platform/errorReports/sentryWrapper';
import { Alert } from '@/ui/alert/Alert';
import ModalView from '@/ui/modal/ModalView';
import { Sheet } from '@/ui/modal/Sheet';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ErrorBoundary } from './ErrorBoundary';

type TestRoutes = { WALLET: undefined; NEWS: undefined };
const Stack = createNativeStackNavigator<TestRoutes>();

/** The response of the service. The page fails if it isn't a string. */
let title: unknown;
/**
 * With null this throws a `TypeError` while rendering. With "up" it draws "UP".
 */
const Title = () => <Text>{(title as string).toUpperCase()}</Text>;

const captureError = vi.fn();
beforeEach(() => {
  // React also logs the errors that a boundary catches, which would fill the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  // The mock is shared by all tests, so its calls must be cleared for `toHaveBeenCalledOnce` to
  // count one test alone.
  captureError.mockClear();
  setReportClient({ captureError } as unknown as ReportClient);
  title = null;
});

test('a page that fails says so, is reported once, and can be tried again or left', async () => {
  const navigation = createNavigationContainerRef<TestRoutes>();
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenLayout={withPageBoundary} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="WALLET">{() => <Text>The wallet</Text>}</Stack.Screen>
        <Stack.Screen name="NEWS" component={Title} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('NEWS'));
  expect(screen.getByRole('heading').textContent).toBe('This page can’t be shown');
  // `title` is still null, so this attempt fails with the same message, and the boundary doesn't
  // report it a second time.
  fireEvent.click(screen.getByText('Try again'));
  expect(captureError).toHaveBeenCalledOnce();

  title = 'up';
  fireEvent.click(screen.getByText('Try again'));
  expect(screen.getByText('UP')).toBeTruthy();

  // Leaving and opening the page again gives a new failed page, this time to test its Back button.
  act(() => navigation.goBack());
  title = null;
  act(() => navigation.navigate('NEWS'));
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  // The route may change only after the click has returned, so the test polls for it.
  await expect.poll(() => navigation.getCurrentRoute()?.name).toBe('WALLET');
});

// Each case draws an overlay around the failing `Title` and passes `close` to it as its own way of
// closing.
test.each<[string, (close: () => void) => ReactElement]>([
  [
    'a sheet',
    close => (
      <ModalView label="Sign" visible onBackdropPress={close}>
        <Title />
      </ModalView>
    ),
  ],
  [
    'a sheet that only its button closes',
    close => (
      <Sheet visible title="Sign" onClose={close} closesByButtonAlone>
        <Title />
      </Sheet>
    ),
  ],
  [
    'an alert with one button',
    close => (
      <Alert isVisible centerComponent={<Title />} centerButtonText="OK" onCenterButtonClicked={close} />
    ),
  ],
])('%s that fails can be closed, and what lies below it stays', async (_, draw) => {
  const close = vi.fn();
  renderOnPhone(
    <>
      <Text>The wallet</Text>
      {draw(close)}
    </>,
  );
  // The text is a sibling of the overlay, so it would be gone if the error had got past the
  // overlay.
  expect(screen.getByText('The wallet')).toBeTruthy();
  fireEvent.click(screen.getByText('Close'));
  // The Close button of the failed content must call the owner's handler, because only the owner
  // can change `visible`.
  expect(close).toHaveBeenCalledOnce();
});

// This sheet has no handler to call, so `visible` stays true after the click. The second render
// must not bring the failed content back.
test('a crashed sheet without a close button stays closed while its owner keeps it open', async () => {
  const draw = () => (
    <ModalView visible label="Sending">
      <Title />
    </ModalView>
  );
  const { rerender } = renderOnPhone(draw());
  fireEvent.click(screen.getByText('Close'));
  rerender(draw());
  await expect.poll(() => screen.queryByText('Close')).toBeNull();
});

test('a list row that crashed draws the next row it is used for', () => {
  const draw = (key: string) => (
    <ErrorBoundary name="row" resetKey={key} renderFailed={() => <Text>failed</Text>}>
      <Title />
    </ErrorBoundary>
  );
  const { rerender } = renderOnPhone(draw('one'));
  expect(screen.getByText('failed')).toBeTruthy();
  // The value is repaired and the key changes from "one" to "two" in the same render. The new key
  // clears the failure without a press on a button.
  title = 'two';
  rerender(draw('two'));
  expect(screen.getByText('TWO')).toBeTruthy();
});
