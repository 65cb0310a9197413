/*
 * Renders the connector screen in a failed state and checks the text that the user reads.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { ConnectFailedReason, walletConnectActions } from '@/state/walletConnect';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { WalletConnectConnector } from './WalletConnectConnector';

// Without this, the screen would start a real pairing, which could change the state that the test
// sets.
vi.mock('./usePairing', () => ({ usePairing: () => {} }));

const Stack = createNativeStackNavigator();

test('a site on Solana is told to be there under “Explore”, and not that the wallet doesn’t support it', async () => {
  await prepareDatabase();
  // The screen asks for the supported chains, and that hook throws if no card gives it a flow.
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  // Dispatched before rendering, so the screen shows the failure at once instead of the waiting
  // view.
  store.dispatch(walletConnectActions.walletConnectDisconnected(ConnectFailedReason.CHAIN_ID_NOT_SUPPORT));
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="WALLET_CONNECT_CONNECTOR"
            component={WalletConnectConnector}
            initialParams={{ deeplinkUri: '' }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  await screen.findByText('Not connected');
  expect(screen.getByText(/If it’s on Solana, open it under “Explore”/)).toBeTruthy();
});
