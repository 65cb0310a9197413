/*
 * Takes one late screen through a failed load, a second attempt and an opening with its code
 * already loaded. The three renders share the same `Page`, so the test covers what the loader
 * keeps between openings.
 */
import { act, screen } from '@testing-library/react';
import { Component, type ReactNode } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { lateScreen } from './screens';

class Boundary extends Component<{ children: ReactNode }> {
  override state = { message: '' };
  static getDerivedStateFromError = ({ message }: Error) => ({ message });
  override render = () => this.state.message || this.props.children;
}

test('a screen that failed to load shows an error, and is loaded again when it is next opened', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const bring = vi
    .fn(async () => () => <Text>The page</Text>)
    .mockRejectedValueOnce(new Error('No connection'));
  const Page = lateScreen(bring);
  const open = () =>
    renderOnPhone(
      <Boundary>
        <Page />
      </Boundary>,
    );

  open();
  // Lets the rejected import settle, so that the effect stores the error and the next render
  // throws it to the boundary.
  await act(async () => {});
  expect(screen.getByText('No connection')).toBeTruthy();
  open();
  expect(screen.queryByText('The page')).toBeNull();
  await act(async () => {});
  expect(screen.getAllByText('The page')).toHaveLength(1);
  open();
  // Two, because the second render is still mounted. There is no waiting before this check: loaded
  // code must render at once.
  expect(screen.getAllByText('The page')).toHaveLength(2);
});
