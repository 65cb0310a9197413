/*
 * Resets simulated cards through the checklist and compares three places afterwards: the card's
 * registers, the stored cards and the selected card. `renderCheckList` builds a fresh starting
 * point for each test and `eraseCard` presses through to the reset. Besides the normal course, the
 * tests break the connection at a chosen command and make the database fail once.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { becomeKnownApp } from 'card/testing';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import type { CommandName } from 'simulators/card/commandNames';
import { walletRegisters } from 'simulators/card/prepared';
import { emptyRegisters } from 'simulators/card/state';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { currentCardActions, selectMainCardId } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ResetCardCheckList } from './ResetCardCheckList';

vi.setConfig({ testTimeout: 30_000 });

const Stack = createNativeStackNavigator();
/**
 * `CURRENT` and `OTHER` are stored as onboarded, each with a wallet on this phone. `BACKUP` is
 * never stored, so the phone knows nothing of it.
 */
const CURRENT = 'QDR0000001';
const OTHER = 'QDR0000002';
const BACKUP = 'QDR0000003';

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
});

/**
 * The database outlives each test, so all cards are removed before the two onboarded ones are
 * created again. Without that, a card deleted or doubted in one test would change the next.
 */
function renderCheckList(cardId: string) {
  const cards = getCardRepository();
  for (const { cardId: stored } of cards.query({})) cards.deleteOneById(stored);
  for (const onboarded of [CURRENT, OTHER]) {
    cards.create(onboarded);
    cards.markAsOnboarded(onboarded, true);
  }
  store.dispatch(currentCardActions.cardSwitched(CURRENT));
  const card = cardsAround.add('Ro', { cardId, main: walletRegisters });
  cardsAround.hold(cardId);
  // `isPrimaryCard` is false throughout, as `CURRENT` is never the card that is reset. Leaving the
  // checklist therefore leads to the tab page, which shows "Settings" here.
  const { unmount } = renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="RESET_CARD_CHECKLIST"
            component={ResetCardCheckList}
            initialParams={{ cardId, isPrimaryCard: false }}
          />
          <Stack.Screen name="WALLET_HOME_TAB">{() => <Text>Settings</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return { cards, card, unmount };
}

/**
 * The first button belongs to the page and only opens the dialog; the second one confirms there.
 */
async function eraseCard() {
  fireEvent.click(screen.getByRole('button', { name: 'Reset card' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Erase everything' }));
}

test.each([
  ['the primary card of another set takes its wallet from the phone', OTHER, [CURRENT], true],
  ['a backup card takes nothing', BACKUP, [CURRENT, OTHER], false],
])('%s, and the selected wallet stays', async (_, cardId, left, isTold) => {
  // The hint about bank deposits needs a customer in the store as well as a wallet on the phone.
  // With the customer set in both cases, only the wallet makes the difference.
  const customer = { customerId: 'c1' } as Parameters<typeof bridgeXyzActions.customerInitialized>[0];
  store.dispatch(bridgeXyzActions.customerInitialized(customer));
  const { cards, card, unmount } = renderCheckList(cardId);
  expect(!!screen.queryByText(/This phone will forget the wallet too/)).toBe(isTold);
  expect(!!screen.queryByText(/change where your bank deposits go/)).toBe(isTold);
  // The card ends up empty in both cases. Only the rows differ: resetting `OTHER` leaves `CURRENT`
  // alone, while resetting `BACKUP` leaves both.
  await eraseCard();
  await screen.findByText('Settings');
  await waitFor(() => expect(card.state.main).toEqual(emptyRegisters));
  expect(
    cards
      .findAllOnboarded()
      .map(stored => stored.cardId)
      .sort(),
  ).toEqual(left);
  expect(selectMainCardId(store.getState())).toBe(CURRENT);
  unmount();
});

test.each<[string, CommandName, boolean]>([
  ['asked to forget its wallet', 'RESET_CARD', true],
  ['found', 'SELECT_APPLET', false],
])(
  'a card that is gone once it was %s is looked at again if it may be empty',
  async (_, lost, mayBeEmpty) => {
    const { cards, card, unmount } = renderCheckList(OTHER);
    // `lostPairing` is the stored mark that makes the phone look at the card again.
    const isDoubted = () => cards.findOneById(OTHER)?.lostPairing === true;
    // Records the mark at the moment the reset command goes out, since it has to be stored before
    // the card can be empty.
    const doubts: boolean[] = [];
    card.interfere = name => {
      // The application may be closed before the card replies.
      if (name === 'RESET_CARD') doubts.push(isDoubted());
      return name === lost ? 'lost after' : undefined;
    };
    await eraseCard();
    await screen.findByRole('button', { name: 'Try again' });
    // Losing `SELECT_APPLET` means that `RESET_CARD` is never sent: nothing is recorded and no
    // mark is left. Losing the reply to `RESET_CARD` gives one record, already true, and the mark
    // stays.
    expect(doubts).toEqual(mayBeEmpty ? [true] : []);
    expect(isDoubted()).toBe(mayBeEmpty);
    unmount();
  },
);

test('a full disk that keeps the wallet of a reset card is reported, and removing it can be retried', async () => {
  const { cards, card, unmount } = renderCheckList(OTHER);
  // Fails just once, so the retry reaches the real method. This works because the repository is
  // one shared object, also for the code under test.
  vi.spyOn(cards, 'deleteOneById').mockImplementationOnce(() => {
    throw new Error('disk full');
  });
  await eraseCard();
  await waitFor(() => expect(store.getState().common.isShowModal).toBe(true));
  // The card was emptied before the database failed, so only the stored row is still to be
  // removed.
  expect(card.state.main).toEqual(emptyRegisters);
  // Confirming the reported error is what starts the second attempt.
  store.getState().common.modalContent.onOkPressedCallback?.();
  await waitFor(() => expect(cards.isOnboarded(OTHER)).toBe(false));
  unmount();
});
