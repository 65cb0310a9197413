/*
 * Draws a component inside the provider, with the shared store, and compares the card that its
 * screens are drawn for with the card in the store. The two differ only while a change is being
 * prepared, so the log of both shows the order of drawing and switching.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CardChange, useChangeCard } from './cardChange';
import { currentCardActions, selectMainCardId, useMainCardId } from './currentCard';
import { store } from './store';
import { WithStore } from './testing';

const current = () => selectMainCardId(store.getState());

test('a card becomes the current one once its screens are drawn, unless another was chosen meanwhile', () => {
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  const drawn: string[] = [];
  const { result } = renderHook(
    () => {
      drawn.push(`${useMainCardId()} while ${current()}`);
      return useChangeCard();
    },
    {
      wrapper: ({ children }) => (
        <WithStore>
          <CardChange>{children}</CardChange>
        </WithStore>
      ),
    },
  );
  const changed: (string | undefined)[] = [];
  act(() => result.current('QDU2', () => changed.push(current())));
  // The new card is drawn while the store still has the old one. The switch that follows adds no
  // third drawing, because the shown card stays QDU2.
  expect(drawn).toEqual(['QDU1 while QDU1', 'QDU2 while QDU1']);
  expect(changed).toEqual(['QDU2']);

  act(() => {
    result.current('QDU3', () => {});
    // The change to QDU3 began at QDU2. Now that the store has QDU4, it no longer applies.
    store.dispatch(currentCardActions.cardSwitched('QDU4'));
  });
  expect([drawn.at(-1), current()]).toEqual(['QDU4 while QDU4', 'QDU4']);
  // A dropped change must not block later switches made directly in the store.
  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU1')));
  expect(drawn.at(-1)).toBe('QDU1 while QDU1');
});
