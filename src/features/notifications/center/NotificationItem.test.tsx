/*
 * Checks where the unread dot stands in the document: before the title if there is no action, or
 * else between the title and the label of the action.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { NotificationItem } from './NotificationItem';

test.each([
  ['before its title', undefined, ['Unread', 'Sui is here']],
  ['on its button', 'Add it', ['Sui is here', 'Unread', 'Add it']],
])('what is unread has its dot %s', (_, actionTitle, order) => {
  renderOnPhone(
    <NotificationItem
      {...{ id: '1', title: 'Sui is here', message: 'Have a look', timestamp: '14:00', isRead: false }}
      actionTitle={actionTitle}
      onPress={() => {}}
    />,
  );
  const dot = screen.getByRole('img', { name: 'Unread' });
  const found = order.map(text => (text === 'Unread' ? dot : screen.getByText(text)));
  // The slice starts at the second element but `at` starts at 0, so `found[at]` is the one just
  // before `element`.
  for (const [at, element] of found.slice(1).entries())
    expect(found[at]?.compareDocumentPosition(element)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});
