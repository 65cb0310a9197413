import { fireEvent, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { type Asking, useAsk } from './useAsk';

function Page({ asker }: { asker: { ask?: Asking['ask'] } }) {
  const { ask, question } = useAsk();
  useEffect(() => void Object.assign(asker, { ask }), [asker, ask]);
  return question;
}

test('a question is answered once: by its buttons, by the next question, or by leaving the page', async () => {
  const asker: { ask?: Asking['ask'] } = {};
  const { unmount } = renderOnPhone(<Page asker={asker} />);
  const ask: Asking['ask'] = question => asker.ask?.(question) ?? Promise.reject(new Error('No page'));
  const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

  const agreed = ask({ message: 'Delete it?', yes: 'Delete' });
  await press('Delete');
  expect(await agreed).toBe(true);

  const cancelled = ask({ message: 'And this one?', yes: 'Delete it, too' });
  await press('Cancel');
  expect(await cancelled).toBe(false);

  const replaced = ask({ message: 'First?', yes: 'Yes' });
  const read = ask({ message: 'Nothing to decide.' });
  expect(await replaced).toBe(false);
  await press('Got it');
  expect(await read).toBe(false);

  const left = ask({ message: 'Still there?', yes: 'Yes' });
  unmount();
  expect(await left).toBe(false);
});
