/*
 * Tests the phrase field together with the real hook that holds its text and status. Typing
 * changes only the text, while leaving the field or pressing "Next" ends the input and has the
 * phrase checked. The tests follow when an unknown word is named and who gets to know it.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { announce } from '@/platform/screenReader';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MnemonicField } from './MnemonicInput';
import { useEditMnemonicUseCase } from './useEditMnemonicUseCase';

vi.mock('@/platform/screenReader', () => ({ announce: vi.fn(), isScreenReaderOn: () => true }));

const HINT = 'Some coins won’t show here.';

function Screen() {
  const edit = useEditMnemonicUseCase();
  return (
    <>
      <MnemonicField
        mnemonic={edit.mnemonic}
        mnemonicStatus={edit.status}
        hint={HINT}
        onChangeMnemonic={edit.onMnemonicChanged}
        onMnemonicFocused={edit.onMnemonicFocused}
        onEndMnemonicEditing={edit.onMnemonicEndEditing}
      />
      <Text onPress={edit.onMnemonicEndEditing}>Next</Text>
    </>
  );
}

const PHRASE = 'test test test test test test test test test test test junk';

test('a phrase pasted with a line break is checked at once', () => {
  renderOnPhone(<Screen />);
  const field = screen.getByRole('textbox');
  const paste = (text: string) => {
    // The focus resets the hook's hasEnded. The second paste needs this as well, because the line
    // break in the first one has taken the focus away.
    field.focus();
    fireEvent.change(field, { target: { value: text } });
  };
  paste(`${PHRASE}\n`);
  expect(document.activeElement).not.toBe(field);
  expect(screen.queryByText(/phrase doesn’t work here/)).toBeNull();
  // The extra word makes it thirteen words, so the check must have seen the new text.
  paste(`${PHRASE} junk\n`);
  screen.getByText(/phrase doesn’t work here/);
});

test('a mistyped word is named on the screen, and told nobody else', () => {
  const told = [
    vi.mocked(announce),
    ...(['log', 'warn', 'error'] as const).map(level => vi.spyOn(console, level)),
  ];
  renderOnPhone(<Screen />);
  const field = screen.getByRole('textbox');
  field.focus();
  const type = (text: string) => fireEvent.change(field, { target: { value: text } });
  screen.getByText(HINT);
  type('test tesst test');
  screen.getByText('We don’t know the word “tesst”.');
  expect(screen.queryByText(HINT)).toBeNull();
  // The word in the middle is named while typing goes on, but the phrase as a whole isn't judged
  // before the field is left.
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.blur(field);
  screen.getByText('We don’t know the word “tesst”.');
  expect(told[0]?.mock.lastCall).toEqual([expect.stringMatching(/^This phrase doesn’t work here/)]);
  // Covers all calls so far of the screen reader and the three console levels, not just the last
  // ones.
  expect(JSON.stringify(told.flatMap(spy => spy.mock.calls))).not.toContain('tesst');
  type(PHRASE);
  expect(screen.queryByText(/word “/)).toBeNull();
  screen.getByText(HINT);
});

test('whoever goes on after “Next” is spared the word that is being typed', () => {
  renderOnPhone(<Screen />);
  const field = screen.getByRole('textbox');
  const type = (text: string) => fireEvent.change(field, { target: { value: text } });
  field.focus();
  type('zebra gi');
  // On phones, the field keeps its focus.
  fireEvent.click(screen.getByText('Next'));
  screen.getByText('We don’t know the word “gi”.');
  type('zebra gir');
  // No new focus event has come, so hasEnded is still true here. The word must be spared because
  // the text has changed since "Next".
  expect(screen.queryByText(/word “/)).toBeNull();
  fireEvent.blur(field);
  screen.getByText('We don’t know the word “gir”.');
});
