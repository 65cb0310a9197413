/*
 * Renders `LinkText` in a DOM to check that a tagged text gets one link that answers a click and
 * Enter, and that other texts come out as they are.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { LinkText } from './LinkText';

test('the tagged part of a text is a link, also for the keyboard', () => {
  const onPressLink = vi.fn();
  const { container } = render(<LinkText text="Read the <a>terms</a> first." onPressLink={onPressLink} />);
  expect(container.textContent).toBe('Read the terms first.');
  const link = screen.getByRole('link', { name: 'terms' });
  fireEvent.click(link);
  fireEvent.keyDown(link, { key: 'Enter' });
  expect(onPressLink).toHaveBeenCalledTimes(2);
});

// The last text has both tags but in the wrong order, so the pattern doesn't match.
test.each(['No link.', 'Half a <a>link', 'The </a>wrong<a> way'])('%o is shown unchanged', text => {
  const { container } = render(<LinkText text={text} />);
  expect(container.textContent).toBe(text);
  expect(screen.queryByRole('link')).toBeNull();
});
