/*
 * Plays through a successful repair, from the alert on the home to the released card. The database
 * says that the pairing is lost while the simulated card holds a wallet, so pressing the button
 * should restore the pairing without asking for a password. The end of the connection is checked
 * as well, since a card that stays connected to this phone isn't free for others.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { becomeKnownApp } from 'card/testing';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { walletRegisters } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { DeviceChangedAlertContainer } from './DeviceChangedAlertContainer';

/**
 * Has to equal the simulated card's own ID, because the repair rejects any other card.
 */
const CARD = 'QDU0000001';

test('once a card is paired again, other phones can use it', async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getCardRepository().create(CARD);
  getCardRepository().markAsOnboarded(CARD, true);
  // This mark is what makes the container show its alert. The card must also be the current one,
  // which the dispatch below takes care of.
  getCardRepository().markAsLostPairing(CARD);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  // With a wallet in its main area the card doesn't count as empty, which would end the repair
  // with a different question.
  const card = cardsAround.add('Uvo', { main: walletRegisters });
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <DeviceChangedAlertContainer />
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Pair again' }));
  // Waiting for the connection first gives the last check its meaning: before the click takes
  // effect, `isConnected` could be false simply because nothing has happened yet.
  await waitFor(() => expect(card.isConnected).toBe(true));
  await waitFor(() => expect(getCardRepository().findOneById(CARD)?.lostPairing).toBe(false));
  await waitFor(() => expect(card.isConnected).toBe(false));
}, 30_000);
