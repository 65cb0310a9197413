import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MnemonicErrorMessage, MnemonicInput } from './MnemonicInput';
import { MnemonicStatus } from './mnemonicStatus';
import { useEditMnemonicUseCase } from './useEditMnemonicUseCase';

function Screen() {
  const edit = useEditMnemonicUseCase();
  const isInvalid = edit.status === MnemonicStatus.Invalid;
  return (
    <>
      <MnemonicInput
        mnemonic={edit.mnemonic}
        isMnemonicInvalid={isInvalid}
        onChangeMnemonic={edit.onMnemonicChanged}
        onMnemonicFocused={edit.onMnemonicFocused}
        onEndMnemonicEditing={edit.onMnemonicEndEditing}
      />
      <MnemonicErrorMessage visible={isInvalid} />
    </>
  );
}

const PHRASE = 'test test test test test test test test test test test junk';

test('a phrase pasted with a line break is checked at once', () => {
  renderOnPhone(<Screen />);
  const field = screen.getByRole('textbox');
  const paste = (text: string) => {
    field.focus();
    fireEvent.change(field, { target: { value: text } });
  };
  paste(`${PHRASE}\n`);
  expect(document.activeElement).not.toBe(field);
  expect(screen.queryByText(/phrase doesn’t work here/)).toBeNull();
  paste(`${PHRASE} junk\n`);
  screen.getByText(/phrase doesn’t work here/);
});
