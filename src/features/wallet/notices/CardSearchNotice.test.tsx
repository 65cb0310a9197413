/*
 * Plays the search with the card from the press on "Check" to its end, with a test card and a
 * faked readMoreAddresses. Each test queues a promise that it settles by hand, so it can act while
 * the search is running. The loading context is replaced by one that writes "Loading" on the
 * screen, which shows when the spinner is on.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { becomeKnownApp, putWillingCard } from 'card/testing';
import { useMemo, useState } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { LoadingContext } from '@/ui/loading/LoadingContext';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import CardSearchNotice from './CardSearchNotice';

/**
 * Hoisted, because vi.mock is moved above the imports and its factory needs the function by then.
 */
const readMoreAddresses = vi.hoisted(() => vi.fn<() => Promise<void>>());
vi.mock('@/chains/cardAddresses', () => ({ readMoreAddresses }));
const showToast = vi.hoisted(() => vi.fn());
vi.mock('@/ui/toast/useShowToast', () => ({ useShowToast: () => showToast }));

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
});

/**
 * Shows the word as long as a key is set, in place of the real spinner.
 */
function Screen({ cardId }: { cardId: string }) {
  const [key, setKey] = useState<string>();
  const loading = useMemo(
    () => ({ loading: !!key, addKey: setKey, deleteKey: () => setKey(undefined) }),
    [key],
  );
  return (
    <LoadingContext.Provider value={loading}>
      {key && 'Loading'}
      <CardSearchNotice cardId={cardId} isShown />
    </LoadingContext.Provider>
  );
}

function openNotice() {
  // Clears the recorded calls but keeps the promise that the test has queued before opening the
  // notice.
  readMoreAddresses.mockClear();
  showToast.mockClear();
  const { cardId } = putWillingCard().state;
  // Both tests share one database, where the card may already exist.
  if (!getCardRepository().findOneById(cardId)) getCardRepository().create(cardId);
  store.dispatch(currentCardActions.cardSwitched(cardId));
  renderOnPhone(
    <Provider store={store}>
      <NavigationContext.Provider value={{ isFocused: () => true, addListener: () => () => {} } as never}>
        <Screen cardId={cardId} />
      </NavigationContext.Provider>
    </Provider>,
  );
  fireEvent.click(screen.getByText('Check'));
}

test.each([
  ['stays open', undefined, 1],
  ['has made room for another one', 'SW1', 0],
])('a search without success is only told while its wallet %s', async (_, opened, toasts) => {
  // The promise runs its callback at once, so `end` is the real resolver before the notice opens.
  let end = () => {};
  readMoreAddresses.mockReturnValueOnce(new Promise(resolve => (end = resolve)));
  openNotice();
  await screen.findByText('Loading', undefined, { timeout: 10_000 });
  // Switches the wallet while the search is pending, so isOpen is false when it ends and no toast
  // may follow.
  if (opened) act(() => void store.dispatch(currentCardActions.cardSwitched(opened)));
  end();
  await waitFor(() => expect(screen.queryByText('Loading')).toBeNull());
  // The button is enabled again after the decision about the toast, so from here on the count is
  // final.
  await waitFor(() => expect(screen.getByText('Check').closest('[aria-disabled=true]')).toBeNull());
  expect(showToast).toHaveBeenCalledTimes(toasts);
});

test('after a lost connection to the card, "Try again" can be pressed', async () => {
  let lose = (_: Error) => {};
  readMoreAddresses.mockReturnValueOnce(new Promise((_, reject) => (lose = reject)));
  openNotice();
  await screen.findByText('Loading', undefined, { timeout: 10_000 });
  lose(new Error('disconnected'));
  const again = await screen.findByText('Try again');
  expect(screen.queryByText('Loading')).toBeNull();
  readMoreAddresses.mockResolvedValueOnce();
  fireEvent.click(again);
  // One call was lost with the connection, the second comes from "Try again".
  await waitFor(() => expect(readMoreAddresses).toHaveBeenCalledTimes(2), { timeout: 10_000 });
});
