/*
 * Renders single rows and checks two promises of `Row`: its buttons stay outside the pressable
 * part, and dimming spares the note.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { IconButton } from '@/ui/button/IconButton';
import { Row } from './Row';

test('the buttons of a row can be reached: they aren’t inside of what is pressed as a whole', () => {
  const press = vi.fn();
  render(
    <Row
      title="Savings"
      buttons={<IconButton icon="pencil" label="Rename" onPress={vi.fn()} />}
      onPress={press}
    />,
  );
  // The search starts at the parent, because `closest` would also match the button itself.
  expect(screen.getByLabelText('Rename').parentElement?.closest('[role=button]')).toBeNull();
  fireEvent.click(screen.getByText('Savings'));
  expect(press).toHaveBeenCalledOnce();
});

test('a row that can’t be pressed is dimmed, but not the words that say why', () => {
  render(<Row title="Ethereum" note="The minimum is 20 ETH" disabled onPress={vi.fn()} />);
  const opacityOf = (text: string) => {
    // Opacity multiplies through nested views: the title gets 1 × 0.4 = 0.4, while the note lies
    // outside the dimmed view.
    let opacity = 1;
    for (let part: Element | null = screen.getByText(text); part; part = part.parentElement)
      opacity *= Number(getComputedStyle(part).opacity || 1);
    return opacity;
  };
  expect(opacityOf('Ethereum')).toBeLessThan(0.5);
  expect(opacityOf('The minimum is 20 ETH')).toBe(1);
});
