/*
 * Checks that `latePart` survives a failed load: the first call rejects, later ones return the
 * component.
 */
import { screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { latePart } from './latePart';

test('a part that can’t be loaded leaves the rest of the page, and loads once connected', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const bring = vi
    .fn(async () => ({ name }: { name: string }) => <Text>{`Hello ${name}`}</Text>)
    .mockRejectedValueOnce(new Error('No connection'));
  const Greeting = latePart(bring);
  renderOnPhone(
    <>
      <Text>The page</Text>
      <Greeting name="Ada" />
    </>,
  );
  await vi.waitFor(() => expect(bring).toHaveBeenCalledOnce());
  expect(screen.queryByText('The page')).toBeTruthy();
  // The retry comes after two seconds, longer than the default wait of one second, so this needs
  // its own timeout.
  await screen.findByText('Hello Ada', {}, { timeout: 4000 });
});
