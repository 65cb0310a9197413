/*
 * Mounts one page that uses `useAsk` and checks how the promise of each question settles. `Page`
 * hands its `ask` out through the shared `asker` object, so that the test can call it from outside
 * React. The questions follow one another on the same page, so unmounting has to come last.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { type Asking, useAsk } from './useAsk';

// Setting the system time replaces the date, even without fake timers. This brings the real one
// back.
afterEach(() => void vi.useRealTimers());

function Page({ asker }: { asker: { ask?: Asking['ask'] } }) {
  const { ask, question } = useAsk();
  useEffect(() => void Object.assign(asker, { ask }), [asker, ask]);
  return question;
}

test('a question is answered once: by its buttons, by the next question, or by leaving the page', async () => {
  const asker: { ask?: Asking['ask'] } = {};
  const { unmount } = renderOnPhone(<Page asker={asker} />);
  const ask: Asking['ask'] = question => asker.ask?.(question) ?? Promise.reject(new Error('No page'));
  const press = async (message: string, name: string) => {
    // The last question may still be fading out.
    const dialog = await screen.findByRole('alertdialog', { name: message });
    const button = await within(dialog).findByRole('button', { name });
    // Buttons ignore a press that follows another one too soon.
    vi.setSystemTime(Date.now() + 1000);
    fireEvent.click(button);
  };

  const agreed = ask({ message: 'Delete it?', yes: 'Delete' });
  await press('Delete it?', 'Delete');
  expect(await agreed).toBe(true);

  const cancelled = ask({ message: 'And this one?', yes: 'Delete it, too' });
  await press('And this one?', 'Cancel');
  expect(await cancelled).toBe(false);

  // Nobody presses a button for this one. The next `ask` settles it with false before it shows its
  // own question.
  const replaced = ask({ message: 'First?', yes: 'Yes' });
  const read = ask({ message: 'Nothing to decide.' });
  expect(await replaced).toBe(false);
  await press('Nothing to decide.', 'Got it');
  expect(await read).toBe(false);

  const left = ask({ message: 'Still there?', yes: 'Yes' });
  unmount();
  expect(await left).toBe(false);
});
