/*
 * Opens a sheet through its ref, presses an option and checks the order of the effects: handler
 * first, then timers, with the sheet gone in the end.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ActionSheetContainer, type ActionSheetController } from './ActionSheetContainer';

test('choosing an action closes the sheet, then calls its handler before any timer', async () => {
  const ref: { current: ActionSheetController | undefined } = { current: undefined };
  const order: string[] = [];
  renderOnPhone(
    <ActionSheetContainer
      title="Send"
      actions={[{ key: 'chain', title: 'To an address' }, { key: 'bank' }]}
      actionSheetRef={ref}
      clickAction={key => order.push(key)}
    />,
  );
  ref.current?.show();
  const item = await screen.findByRole('button', { name: 'To an address' });
  // Queued before the click, so it would come first if the handler also used a timer.
  setTimeout(() => order.push('timer'), 0);
  fireEvent.click(item);
  // Still empty right after the click, as the handler waits in a microtask.
  expect(order).toEqual([]);
  await vi.waitFor(() => expect(order).toEqual(['chain', 'timer']), 20_000);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
