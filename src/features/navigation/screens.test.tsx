import { NavigationContainer, usePreventRemove } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react';
import { Component, type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { i18n } from '@/ui/i18n/i18n';
import { useShownOnce } from '@/ui/i18n/Rewritten';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { lateScreen } from './screens';

class Boundary extends Component<{ children: ReactNode }> {
  override state = { message: '' };
  static getDerivedStateFromError = ({ message }: Error) => ({ message });
  override render = () => this.state.message || this.props.children;
}

test('a screen that failed to load shows an error, and is loaded again when it is next opened', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const bring = vi
    .fn(async () => () => <Text>The page</Text>)
    .mockRejectedValueOnce(new Error('No connection'));
  const Page = lateScreen(bring);
  const open = () =>
    renderOnPhone(
      <Boundary>
        <Page />
      </Boundary>,
    );

  open();
  await act(async () => {});
  expect(screen.getByText('No connection')).toBeTruthy();
  open();
  expect(screen.queryByText('The page')).toBeNull();
  await act(async () => {});
  expect(screen.getAllByText('The page')).toHaveLength(1);
  open();
  expect(screen.getAllByText('The page')).toHaveLength(2);
});

test.each<[string, () => void, string]>([
  ['writes its amounts anew', () => {}, '1.234,5'],
  ['stays as it is while leaving it would lose something', () => usePreventRemove(true, () => {}), '1,234.5'],
  ['stays as it is if it can’t be shown a second time', useShownOnce, '1,234.5'],
])('when the phone’s number format has changed meanwhile, a page %s', async (_name, useContent, shown) => {
  vi.stubGlobal('navigator', { languages: ['en-US'] });
  await i18n.followSettings();
  const Page = lateScreen(async () => () => {
    useContent();
    const [amount] = useState(() => stringToLocalForDisplay('1234.5'));
    return <Text>{amount}</Text>;
  });
  await Page.load();
  const Stack = createNativeStackNavigator();
  renderOnPhone(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('1,234.5')).toBeTruthy();
  vi.stubGlobal('navigator', { languages: ['de-DE'] });
  onTestFinished(() => void vi.unstubAllGlobals());
  await act(i18n.followSettings);
  expect(screen.getByText(shown)).toBeTruthy();
});
