import { act, fireEvent, render, screen } from '@testing-library/react';
import { Suspense, use } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useSwitchAccount } from '@/features/accounts/accountList';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions, selectMainCardId, useMainCardId } from '@/state/currentCard';
import { store } from '@/state/store';
import { CommonTestIds } from '@/ui/testIds.table';
import { AppProviders } from './AppProviders';

let finishDrawing = () => {};
const drawn = new Promise<void>(resolve => {
  finishDrawing = resolve;
});

function Home() {
  const cardId = useMainCardId();
  const switchAccount = useSwitchAccount();
  if (cardId === 'QDU2') use(drawn);
  return (
    <Pressable onPress={() => switchAccount(cardId, 'QDU2', () => {})}>
      <Text>{cardId}</Text>
    </Pressable>
  );
}

test('while a wallet is being removed, nothing can be pressed', async () => {
  await prepareDatabase();
  for (const cardId of ['QDU1', 'QDU2']) {
    getCardRepository().create(cardId);
    getCardRepository().markAsOnboarded(cardId, true);
  }
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  render(
    <AppProviders>
      <Suspense>
        <Home />
      </Suspense>
    </AppProviders>,
  );
  const isCovered = () => !!screen.queryByTestId(CommonTestIds.cmm_loading_view);
  await act(async () => fireEvent.click(screen.getByText('QDU1')));
  expect([isCovered(), selectMainCardId(store.getState())]).toEqual([true, 'QDU1']);
  await act(async () => finishDrawing());
  await screen.findByText('QDU2');
  expect([isCovered(), selectMainCardId(store.getState())]).toEqual([false, 'QDU2']);
});
