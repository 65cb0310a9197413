/*
 * Runs a real scroll sequence against `FormScroll` in jsdom-style DOM nodes whose geometry is
 * stubbed, then checks the position that it asks for when an error appears.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { delay } from '@/utils/delay';
import { FormScroll } from './FormPage';

test('an error below the visible part is scrolled to from where the last swipe has ended', async () => {
  const draw = (message: string) => (
    <FormScroll>
      <ErrorMessageText message={message} />
    </FormScroll>
  );
  const { container, rerender } = render(draw(''));
  const frame = container.firstElementChild as HTMLElement;
  const line = frame.querySelector('[role=alert]') as HTMLElement;
  // The frame ends at 100 + 400 = 500 and the line at 522 + 18 = 540, so 40 are hidden. Added to
  // the last offset, 200, and the gap of 8, that makes 248.
  frame.getBoundingClientRect = () => new DOMRect(0, 100, 320, 400);
  line.getBoundingClientRect = () => new DOMRect(0, 522, 320, 18);
  const scroll = vi.fn();
  frame.scroll = scroll;
  // Fast, until the end of the form stops it.
  for (const y of [10, 200]) {
    frame.scrollTop = y;
    fireEvent.scroll(frame);
    await delay(20);
  }
  rerender(draw('Not enough ETH'));
  await vi.waitFor(() => expect(scroll).toHaveBeenCalled());
  expect(scroll.mock.calls[0]?.[0].top).toBe(200 + 40 + 8);
});
