/*
 * Renders the address field on its own and checks the switch between its two forms: the plain
 * editable text, and the groups that lie over it while a valid address isn't being edited.
 */
import { fireEvent, screen } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { AddressInputView } from './AddressInputView';

const ADDRESS = '0x8ba1f109551bd432803012645ac136ddd64dba72';

/**
 * Keeps the focus in state as a page would. The view only reports it, so without this the groups
 * would neither go nor come back.
 */
function Field(props: Pick<ComponentProps<typeof AddressInputView>, 'address' | 'isInputInvalid'>) {
  const [isFocused, setIsFocused] = useState(false);
  const never = vi.fn();
  return (
    <AddressInputView
      {...props}
      label=""
      placeholder="To"
      errorText="This isn’t an Ethereum address"
      onChangeText={never}
      onPaste={never}
      onClear={never}
      hasAddressBook={false}
      shouldShowAddContactButton={false}
      shouldShowTitleLayout={false}
      isAddressInputFocused={isFocused}
      setIsAddressInputFocused={setIsFocused}
    />
  );
}

const groups = () => screen.queryByText(/^0x8ba1 f109/);

test('the first press on a valid address only opens the field', () => {
  renderOnPhone(<Field address={ADDRESS} isInputInvalid={false} />);
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.focus(field);
  // A letter was corrected here.
  field.setSelectionRange(12, 12);
  fireEvent.blur(field);
  fireEvent.click(groups() as HTMLElement);
  expect(document.activeElement).toBe(field);
  // The cursor was at 12. While the groups are shown, the view sets the selection to the end, so
  // the press doesn't lead back to the old place.
  expect(field.selectionStart).toBe(ADDRESS.length);
  expect(groups()).toBeNull();
});

test('what isn’t an address stays as it was written', () => {
  renderOnPhone(<Field address={`Not ${ADDRESS}, but 0x${'1'.repeat(40)}`} isInputInvalid />);
  expect(groups()).toBeNull();
  // Text below groups is transparent. Nothing lies over this one, so it would be invisible; the
  // pattern also catches a colour with an alpha of 0.
  expect(getComputedStyle(screen.getByRole('textbox')).color).not.toMatch(/transparent|, 0\)/);
});
