/*
 * Puts a screen with `LaterWhileCovered` below a second one in a native stack and changes its
 * state from outside, to check its content while it is covered and after going back.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { LaterWhileCovered } from './LaterWhileCovered';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();

/**
 * Set by `Home` whenever it renders, so that the test can change the wallet while the other page
 * is on top.
 */
let setWallet: (name: string) => void;

function Home() {
  const [wallet, set] = useState('A');
  setWallet = set;
  return (
    <LaterWhileCovered>
      <Text>Coins of {wallet}</Text>
    </LaterWhileCovered>
  );
}

test('swiping back shows the coins of the wallet that was chosen meanwhile', () => {
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Page">{() => <Text>A page</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Page'));
  // `act` also finishes the deferred render, so the covered home has the new name afterwards.
  act(() => setWallet('B'));
  // A back gesture shows the home before it is focused.
  screen.getByText('Coins of B');
  act(() => navigation.goBack());
  act(() => setWallet('C'));
  expect(screen.getByText('Coins of C')).toBeTruthy();
});
