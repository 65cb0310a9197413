import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { expect, test } from 'vitest';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { LoadingViewProvider } from './LoadingViewProvider';

function Form() {
  const { setLoading } = useRootLoadingView();
  return (
    <Pressable role="button" onPress={() => setLoading(true)}>
      <Text>Pay</Text>
    </Pressable>
  );
}

test('below the loading view, keys and screen readers reach nothing', () => {
  render(
    <LoadingViewProvider>
      <Form />
    </LoadingViewProvider>,
  );
  const pay = screen.getByRole('button', { name: 'Pay' });
  const isOutOfReach = () => {
    for (let at: HTMLElement | null = pay; at; at = at.parentElement) if (at.inert) return true;
    return false;
  };
  expect(isOutOfReach()).toBe(false);
  fireEvent.click(pay);
  expect(isOutOfReach()).toBe(true);
});
