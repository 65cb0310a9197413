/*
 * Tests overlays through `ModalView`, the way a screen uses them: stacking, closing, focus, quick
 * second presses, contexts and typing. The helpers find overlays by role, label and text. A
 * closing overlay stays rendered while it fades out, so the tests wait for its content to
 * disappear, but can expect it to be there at once.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createContext, use, useState } from 'react';
import { type GestureResponderEvent, Pressable, Text, TextInput } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { isStraySecondPress } from '@/ui/gestures/secondPress';
import ModalView from '@/ui/modal/ModalView';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { shareWithOverlays } from './sharedContexts';

afterEach(() => void vi.useRealTimers());

/**
 * An overlay's content is rendered by the host, outside of this context's provider. The default
 * value would show up in the greeting if the context weren't passed along.
 */
const NameContext = shareWithOverlays(createContext('nobody'));

/**
 * Owns `visible`, so the overlay closes only when `onBackdropPress` changes that state. Children
 * go inside the overlay, which lets one sheet open another.
 */
function Sheet({ name, children }: { name: string; children?: React.ReactNode }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Pressable onPress={() => setVisible(true)} role="button">
        <Text>Open {name}</Text>
      </Pressable>
      <ModalView visible={visible} onBackdropPress={() => setVisible(false)} label={name}>
        <Text>Content of {name}</Text>
        {children}
      </ModalView>
    </>
  );
}

const Greeting = () => <Text>Hello {use(NameContext)}</Text>;

/**
 * The text's state lives outside of the overlay, so what is typed has to come back into the field
 * through new content for the host.
 */
function Form() {
  const [text, setText] = useState('');
  return (
    <ModalView label="sheet" visible>
      <Greeting />
      <TextInput value={text} onChangeText={setText} />
    </ModalView>
  );
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const pressEscape = () => fireEvent.keyDown(document, { key: 'Escape' });
const isGone = (name: string) => waitFor(() => expect(screen.queryByText(`Content of ${name}`)).toBeNull());

test('overlays stack, and Escape closes the top one', async () => {
  renderOnPhone(
    <Sheet name="first">
      <Sheet name="second" />
    </Sheet>,
  );
  press('Open first');
  press('Open second');
  // The dialogs are found in document order, so this also checks that the later one comes after
  // the earlier one.
  expect(screen.getAllByRole('dialog').map(layer => layer.getAttribute('aria-label'))).toEqual([
    'first',
    'second',
  ]);

  pressEscape();
  await isGone('second');
  expect(screen.getByText('Content of first')).toBeTruthy();
  pressEscape();
  await isGone('first');
});

test('the focus moves into an overlay and back, and the page below can’t be reached', async () => {
  renderOnPhone(<Sheet name="sheet" />);
  const button = screen.getByRole('button', { name: 'Open sheet' });
  button.focus();
  press('Open sheet');
  await waitFor(() => expect(document.activeElement).toBe(screen.getByRole('dialog')));
  // Not every DOM reflects the `inert` property as an attribute, which `closest` needs. The
  // parent's property is the fallback.
  expect(
    button.closest('[inert]') ?? (button.parentElement as HTMLElement & { inert: boolean }).inert,
  ).toBeTruthy();

  pressEscape();
  await waitFor(() => expect(document.activeElement).toBe(button));
});

test('a sheet leaves with its last content, also when its owner is gone', async () => {
  const { rerender } = renderOnPhone(
    <ModalView label="sheet" visible>
      <Text>Content of sheet</Text>
    </ModalView>,
  );
  // This unmounts the sheet without ever setting `visible` to false, so its content can only
  // remain because the host still holds it.
  rerender(<Text>Another screen</Text>);
  expect(screen.getByText('Content of sheet')).toBeTruthy();
  await isGone('sheet');
});

test('only its holder closes a sheet', () => {
  const onBackdropPress = vi.fn();
  renderOnPhone(
    <ModalView label="sheet" visible onBackdropPress={onBackdropPress}>
      <Text>Content of sheet</Text>
    </ModalView>,
  );
  // The handler is a mock that leaves `visible` true, so the press is reported but the dialog
  // stays.
  fireEvent.click(screen.getByTestId('overlay_backdrop'));
  expect(onBackdropPress).toHaveBeenCalledOnce();
  expect(screen.getByRole('dialog')).toBeTruthy();
});

test('what is new or on top again takes no second press that was meant for what was there before', () => {
  const draw = (label: string, hasQuestion: boolean) => (
    <>
      <ModalView label={label} visible>
        <Text>{label}</Text>
      </ModalView>
      <ModalView label="Sure?" visible={hasQuestion}>
        <Text>Sure?</Text>
      </ModalView>
    </>
  );
  const { rerender } = renderOnPhone(null);
  // Runs on through all rounds, so that each touch is later than the one before.
  let timestamp = 0;
  const touch = (afterMs: number) => {
    timestamp += afterMs;
    return { nativeEvent: { timestamp, pageX: 0, pageY: 0 } } as GestureResponderEvent;
  };
  // Only the second row leaves the top overlay as it was, so only there is the quick press
  // accepted. The others change its label, put a question above it or take the question away, and
  // each of these makes another id or label the top one.
  for (const [label, hasQuestion, isNew] of [
    ['Start', false, true],
    ['Start', false, false],
    ['Cancel', false, true],
    ['Cancel', true, true],
    ['Cancel', false, true],
  ] as const) {
    // This press comes before the change and the next one 100 ms after it, so only the rerender
    // between them can make the outcome differ from row to row.
    isStraySecondPress(touch(1000));
    rerender(draw(label, hasQuestion));
    expect(isStraySecondPress(touch(100))).toBe(isNew);
  }
});

test('an overlay’s content has its screen’s contexts, and a field in it follows the typing', () => {
  renderOnPhone(
    <NameContext value="Maya">
      <Form />
    </NameContext>,
  );
  expect(screen.getByText('Hello Maya')).toBeTruthy();
  const field = screen.getByRole<HTMLInputElement>('textbox');
  // The field is controlled, so it keeps "abc" only if the new state of `Form` reaches the content
  // that the host renders.
  act(() => void fireEvent.change(field, { target: { value: 'abc' } }));
  expect(field.value).toBe('abc');
});
