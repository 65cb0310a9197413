/*
 * Runs the pages of the card settings against a simulated card, with the real store and database.
 * `open` renders one page on top of a small navigation stack, and each test then compares what the
 * page shows with the card's own state or with the stored card. The store and the database are set
 * up once and shared, so what one test stores is still there for those after it. Each test puts
 * its own card around the phone, with just the registers that it needs.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { connectCard } from 'card/connection/cardConnection';
import { becomeKnownApp } from 'card/testing';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { pairedApp } from 'simulators/card/state';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { currentCardActions } from '@/state/currentCard';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { toShortDigest } from '@/utils/accountDigest';
import { RouteName } from '@/utils/routeName.table';
import { AllowNewDevicesPairingContainer } from './AllowNewDevicesPairingContainer';
import { CardSettings } from './CardSettings';
import { DeviceManagement, useManageDevicesUseCase } from './DeviceManagement';
import { DisplayPairingPassword } from './DisplayPairingPassword';

vi.setConfig({ testTimeout: 30_000 });

const CARD = 'QDU0000001';
const Stack = createNativeStackNavigator();

// The order matters: the repository needs the prepared database, and the card's row must exist
// before it can be marked as onboarded or selected.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getCardRepository().create(CARD);
  getCardRepository().markAsOnboarded(CARD, true);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

/**
 * Two pages lie below the opened one, so going back and returning to the home both have somewhere
 * to lead. The store is the same one the tests dispatch to.
 */
const open = (page: ComponentType) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer
        initialState={{ routes: ['WALLET_HOME_TAB', 'CARD_SETTINGS', 'PAGE'].map(name => ({ name })) }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="WALLET_HOME_TAB">{() => <Text>Home</Text>}</Stack.Screen>
          <Stack.Screen name="CARD_SETTINGS">{() => <Text>Card settings</Text>}</Stack.Screen>
          <Stack.Screen name="PAGE" component={page} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('a card that wrong passwords have locked says so, and is unlocked by one press', async () => {
  cardsAround.add('Uvo', { main: { ...walletRegisters, isLocked: true } });
  open(AllowNewDevicesPairingContainer);
  // Looks the switch up again on each call, so that it reads the current element also after a
  // render has replaced it.
  const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
  // A click on a disabled switch would be lost, so the test waits until it can be used. It then
  // stands at off, because a locked card accepts no new phones.
  await waitFor(() => expect(screen.getByRole('switch').getAttribute('aria-disabled')).not.toBe('true'));
  expect(isOn()).toBe(false);
  fireEvent.click(screen.getByRole('switch'));
  await waitFor(() => expect(isOn()).toBe(true));
  // The switch alone could be wrong, so the simulated card's own lock is checked too.
  expect(cardsAround.get(CARD).state.main.isLocked).toBe(false);
});

test.each<[string, RouteName, boolean]>([
  ['a page of the card’s settings leaves the card to others', RouteName.CARD_FULL_ADDRESS, false],
  ['a set-up above them keeps it', RouteName.SETUP_UVO_SECURE_RECOVERY, true],
])('a phone that is put aside on %s', async (_, routeName, isKept) => {
  // The route is dispatched before the page opens, as it decides whether the connection survives:
  // `CARD_FULL_ADDRESS` gives it up and `SETUP_UVO_SECURE_RECOVERY` keeps it. The opened page is
  // `CardSettings` in both cases.
  const card = cardsAround.add('Uvo', { main: walletRegisters });
  store.dispatch(routeActions.routeNavigated({ routeName }));
  const { unmount } = open(CardSettings);
  await connectCard('device-qdu0000001');
  // `visibilityState` has only a getter, so that is what is replaced. The event has to follow,
  // since listeners read the new value when it fires.
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  // A fixed wait, because `waitFor` would pass at once in the case where the connection is kept
  // and so prove nothing.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(card.isConnected).toBe(isKept);
  // Restored before the page goes, or later tests would run in a hidden document. Once the page is
  // unmounted the card is free in both cases, also where the route had kept it.
  visibility.mockRestore();
  unmount();
  await waitFor(() => expect(card.isConnected).toBe(false));
});

test('who looks something up hears of the other card with the same wallet; who changes this one doesn’t', async () => {
  const copy = 'QDU0000002';
  // Both cards are stored with this one digest, which is what makes the second a copy of the
  // first.
  const accountDigest = toShortDigest(await AccountDigestGenerator.bip32generate(knownPhrase));
  getCardRepository().create(copy);
  for (const cardId of [CARD, copy]) {
    getCardRepository().updateCardInfo(cardId, { accountDigest, walletCreated: true });
    getCardRepository().markAsOnboarded(cardId, true);
  }
  const card = cardsAround.add('Uvo', {
    main: {
      ...walletRegisters,
      apps: [...walletRegisters.apps, pairedApp(`04${'ab'.repeat(64)}`, '@a Old phone')],
    },
  });
  // Connects as another phone, which makes the page show its hint. The text is read before the
  // connection is closed, and the dialog must be gone before returning, or the next call could
  // find the old hint again.
  const readHint = async () => {
    const theirs = card.connect();
    const { textContent } = await screen.findByText(/another phone may be using it/);
    theirs.close();
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    return textContent;
  };
  open(DeviceManagement);
  // Opening the page only reads, so the hint names the other card with the same wallet.
  expect(await readHint()).toContain(`card ${copy}`);
  fireEvent.click(await screen.findByText('Old phone'));
  // The pattern matches any button whose name contains the word, while the plain string below must
  // match the whole name, which picks the button that confirms.
  fireEvent.click(await screen.findByRole('button', { name: /Remove/ }));
  fireEvent.click(await screen.findByRole('button', { name: 'Remove' }));
  // Now a removal is waiting for the card. Another card with the same wallet is no substitute for
  // it, so it goes unnamed. Once the other phone lets go, the removal goes through and the entry
  // disappears.
  expect(await readHint()).not.toContain(copy);
  await waitFor(() => expect(screen.queryByText('Old phone')).toBeNull());
});

test('a new phone’s owner is led to where his card is paired again', async () => {
  // With no paired apps on the card, this phone is a stranger to it.
  cardsAround.add('Uvo', { main: { ...walletRegisters, apps: [] } });
  open(DisplayPairingPassword);
  fireEvent.click(await screen.findByRole('button', { name: 'Pair again' }));
  // The home asks then.
  expect(getCardRepository().findOneById(CARD)?.lostPairing).toBe(true);
  // The settings lay between the home and this page, so their absence shows that the stack was
  // taken back and not just covered by the home.
  await screen.findByText('Home');
  await waitFor(() => expect(screen.queryByText('Card settings')).toBeNull());
});

test('a phone is removed once, also if the card’s reply was lost', async () => {
  const other = pairedApp(`04${'ab'.repeat(64)}`, '@a Old phone');
  const card = cardsAround.add('Uvo', {
    main: { ...walletRegisters, apps: [...walletRegisters.apps, other] },
  });
  const { result } = renderHook(() => useManageDevicesUseCase([]));
  // Reads `result.current` at each call, since every render of the hook replaces it.
  const remove = async () => {
    await connectCard('device-qdu0000001');
    await result.current.removePairedDeviceAsync(other.appId);
  };
  // The card carries out the removal, but its reply never arrives. To the phone this looks like a
  // failure, hence the rejection below.
  card.interfere = name => (name === 'REMOVE_DEVICES' ? 'lost after' : undefined);
  await expect(remove()).rejects.toThrow();
  card.interfere = undefined;
  // The second attempt asks for an app that the card no longer has, and must still succeed. `act`
  // applies the hook's state updates before the list is read.
  await act(remove);
  // `toMatchObject` also compares the length of arrays, so exactly one phone may be left.
  expect(result.current.pairedDevices).toMatchObject([{ deviceName: 'Phone' }]);
});
