/*
 * Checks when the addition gives way to the number. Widths are passed to the layout handlers by
 * hand, and `aria-hidden` tells the outcome.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { FittingNumber } from './FittingNumber';

/** Tells a view its width, as the browser does once the page is laid out. */
function layOut(view: Element | null | undefined, width: number): void {
  const { __reactLayoutHandler: tell } = view as unknown as { __reactLayoutHandler(event: object): void };
  tell({ nativeEvent: { layout: { width } } });
}

test('what stands beside a number goes before it is cut, also if both get other widths at once', () => {
  render(
    <FittingNumber addition={<Text>+6.27%</Text>}>
      <Text>Rp 116,632.60</Text>
    </FittingNumber>,
  );
  const [number, addition] = ['Rp 116,632.60', '+6.27%'].map(text => screen.getByText(text).parentElement);
  // Above the measured number is the unbounded row, and above that the view whose width is the
  // room.
  const room = number?.parentElement?.parentElement;
  const widths = (...given: [Element | null | undefined, number][]) =>
    act(() => given.forEach(([view, width]) => void layOut(view, width)));
  const isHidden = () => addition?.getAttribute('aria-hidden') === 'true';
  // 80 + 6 + 40 = 126 is more than 100.
  widths([room, 100], [number, 80], [addition, 40]);
  expect(isHidden()).toBe(true);
  // Now 110 + 6 + 40 = 156 is more than 150. With the old number, 126 would have fitted.
  widths([room, 150], [number, 110]);
  expect(isHidden()).toBe(true);
  widths([room, 200]);
  expect(isHidden()).toBe(false);
});
