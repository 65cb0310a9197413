/*
 * Checks that renaming a wallet survives a failed write. The first save throws like a full
 * database would, which must show a message and leave the sheet open; the second save reaches the
 * real repository and must close the sheet and store the name.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { EditAccountModalContainer } from './EditAccountModalContainer';

beforeAll(prepareDatabase);

test('a full phone refuses a new name, and the sheet stays open to try again', async () => {
  // The spy below is set on this object, so the test relies on the component getting the same
  // repository from `getCardRepository`.
  const cards = getCardRepository();
  cards.create('QDU0000001');
  store.dispatch(currentCardActions.cardSwitched('QDU0000001'));
  // Stands in for both ways of closing, so one assertion covers hiding this sheet and hiding all
  // sheets.
  const close = vi.fn();
  renderOnPhone(
    <WithStore>
      <EditAccountModalContainer isVisible hideEditAccountModal={close} hideAllModals={close} />
    </WithStore>,
  );
  fireEvent.change(await screen.findByTestId('wallet_name'), { target: { value: 'Savings' } });
  // Fails once. Later calls go through to the real method, which is what lets the second save
  // succeed.
  vi.spyOn(cards, 'updateCardLabel').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(store.getState().common.modalContent.subtitle).toBe('change_notSaved'));
  expect(close).not.toHaveBeenCalled();

  await new Promise(resolve => setTimeout(resolve, 600));
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(close).toHaveBeenCalled());
  // Reads the card back from the repository, because a closed sheet alone doesn't prove that the
  // name was written.
  expect(cards.findOneById('QDU0000001')?.cardLabel).toBe('Savings');
});
