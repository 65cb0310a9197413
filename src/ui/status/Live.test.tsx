/*
 * Tests which texts reach the screen reader and when, with `announce` replaced by a mock that
 * records its calls.
 */
import { render } from '@testing-library/react';
import { View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { announce } from '@/platform/screenReader';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { Text } from '@/ui/text/Text';
import { LiveView } from './Live';

vi.mock('@/platform/screenReader', () => ({ announce: vi.fn() }));

/**
 * Returns the texts announced since the last call and empties the record, because `splice(0)`
 * removes what it returns. An expectation thus only sees what is new.
 */
const told = () => vi.mocked(announce).mock.calls.splice(0).flat();

afterEach(() => void vi.useRealTimers());

test('a text is read when it appears and when it changes, and of quick changes the last', () => {
  vi.useFakeTimers();
  const draw = (message: string) => <ErrorMessageText message={message} />;
  const { rerender } = render(draw(''));
  expect(told()).toEqual([]);
  rerender(draw('Not enough ETH'));
  rerender(draw('Not enough ETH'));
  expect(told()).toEqual(['Not enough ETH']);
  rerender(draw('At least 0.1 ETH'));
  rerender(draw('At least 0.2 ETH'));
  // The clock hasn't moved since the first text, so these two have to wait, and the later one
  // replaces the earlier.
  expect(told()).toEqual([]);
  vi.advanceTimersByTime(3000);
  expect(told()).toEqual(['At least 0.2 ETH']);
});

test('several texts are read as one', () => {
  const reasons = ['The website is known for fraud.', 'It asks for all of your USDC.'];
  render(
    <LiveView role="alert">
      {reasons.map(reason => (
        <View key={reason}>
          <Text>{reason}</Text>
        </View>
      ))}
      <Text>{2} reasons</Text>
    </LiveView>,
  );
  // `{2} reasons` is two children, a number and a text, which must be joined without a second
  // space.
  expect(told()).toEqual([`${reasons.join(' ')} 2 reasons`]);
});
