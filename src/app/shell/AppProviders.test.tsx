/*
 * Switches wallets below the real providers and a real navigation container. Pressing the shown
 * card ID starts the switch from QDU1 to QDU2, and Home then suspends until the test calls
 * finishDrawing. This holds the switch halfway, where the cover and the state of the store can be
 * checked, before the end shows which routes are left.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { use } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useSwitchAccount } from '@/features/accounts/accountList';
import { navigationRef } from '@/features/navigation/rootNavigation';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions, selectMainCardId, useMainCardId } from '@/state/currentCard';
import { store } from '@/state/store';
import { CommonTestIds } from '@/ui/testIds.table';
import { AppProviders } from './AppProviders';

/**
 * Replaced by the promise's resolve function, so that the test decides when the new wallet has
 * been drawn.
 */
let finishDrawing = () => {};
const drawn = new Promise<void>(resolve => {
  finishDrawing = resolve;
});

function Home() {
  const cardId = useMainCardId();
  const switchAccount = useSwitchAccount();
  // Suspends the drawing of the second wallet, as a slow screen would. Unlike other hooks, use may
  // be called under a condition.
  if (cardId === 'QDU2') use(drawn);
  return (
    <Pressable onPress={() => switchAccount(cardId, 'QDU2', () => {})}>
      <Text>{cardId}</Text>
    </Pressable>
  );
}

const Below = () => null;
const Stack = createNativeStackNavigator();

test('while wallets are switched, nothing can be pressed; the forms of the former one are closed', async () => {
  await prepareDatabase();
  for (const cardId of ['QDU1', 'QDU2']) {
    getCardRepository().create(cardId);
    getCardRepository().markAsOnboarded(cardId, true);
  }
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  // The wallet home is at the bottom, a payment form above it, and the pressable screen on top.
  render(
    <AppProviders>
      <NavigationContainer
        ref={navigationRef}
        initialState={{
          routes: ['WALLET_HOME_TAB', 'SEND', 'WALLET_CONNECT_NAVIGATOR'].map(name => ({ name })),
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="WALLET_HOME_TAB" component={Below} />
          <Stack.Screen name="SEND" component={Below} />
          <Stack.Screen name="WALLET_CONNECT_NAVIGATOR" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
    </AppProviders>,
  );
  const isCovered = () => !!screen.queryByTestId(CommonTestIds.cmm_loading_view);
  // The asynchronous act lets the switch proceed as far as it can, which is up to the suspended
  // Home.
  await act(async () => fireEvent.click(screen.getByText('QDU1')));
  // While the new wallet is being drawn, the store still names the former one, and the loading
  // view takes the presses.
  expect([isCovered(), selectMainCardId(store.getState())]).toEqual([true, 'QDU1']);
  await act(async () => finishDrawing());
  await screen.findByText('QDU2');
  expect([isCovered(), selectMainCardId(store.getState())]).toEqual([false, 'QDU2']);
  // A payment that was typed for one wallet must not be paid by the other.
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'WALLET_HOME_TAB',
    'WALLET_CONNECT_NAVIGATOR',
  ]);
});
