/*
 * Tests the slippage sheet together with a small parent that keeps the confirmed value, as the
 * sheet itself hands it over on OK. The button's text shows that value, which lets the tests read
 * what was stored. The same button opens the sheet again.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { test } from 'vitest';
import { TextButton } from '@/ui/button/TextButton';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SlippageSettingContainer } from './SlippageSettingContainer';

/** The provider's default is 0.5%, the same as one of the presets. */
function Swap() {
  const [isOpen, setIsOpen] = useState(true);
  // Empty stands for the provider's default.
  const [slippage, setSlippage] = useState('');
  return (
    <>
      <SlippageSettingContainer
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        editingSlippage={slippage}
        setEditingSlippage={setSlippage}
        slippage="0.5"
        defaultSlippage="0.5"
      />
      <TextButton text={`Slippage ${slippage}`} onClicked={() => setIsOpen(true)} />
      <TextButton text="Other coins" onClicked={() => setSlippage('')} />
    </>
  );
}

test('only the pressed slippage preset is selected, also when another has the same value', async () => {
  renderOnPhone(<Swap />);
  // Finds a preset only if its pressed state fits as well, so each call is a check: it fails where
  // the state is another.
  const preset = (name: string, pressed = true) => screen.findByRole('button', { name, pressed });
  await preset('Default');
  fireEvent.click(await preset('0.5%', false));
  await preset('Default', false);
  fireEvent.click(screen.getByTestId('swap_slippage_ok'));
  // After OK, the sheet is opened anew. The pressed preset must survive this, although its value
  // equals the default.
  fireEvent.click(await screen.findByText('Slippage 0.5'));
  await preset('0.5%');

  const field = await screen.findByTestId('swap_slippage_input');
  fireEvent.focus(field);
  // The typed value equals the preset of 1%, which must still not count as pressed.
  fireEvent.change(field, { target: { value: '1' } });
  await preset('1%', false);
});

test('a provider’s default isn’t kept for the others', async () => {
  renderOnPhone(<Swap />);
  fireEvent.click(await screen.findByRole('button', { name: '1%' }));
  fireEvent.click(screen.getByTestId('swap_slippage_ok'));
  fireEvent.click(await screen.findByText('Slippage 1'));
  fireEvent.click(await screen.findByRole('button', { name: 'Default' }));
  fireEvent.click(screen.getByTestId('swap_slippage_ok'));
  // Confirming the default stores an empty text, not 0.5, so no number follows the word.
  await screen.findByText('Slippage');
});

test('where what was typed doesn’t count, the default is selected again', async () => {
  renderOnPhone(<Swap />);
  const field = await screen.findByTestId('swap_slippage_input');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: '12' } });
  fireEvent.click(screen.getByTestId('swap_slippage_ok'));
  await screen.findByText('Slippage 12');
  // Clears the value from outside, as a change of coins would. The sheet still remembers that a
  // custom value was confirmed last, and must not go by that.
  fireEvent.click(screen.getByText('Other coins'));
  fireEvent.click(await screen.findByText('Slippage'));
  await screen.findByRole('button', { name: 'Default', pressed: true });
});
