/*
 * Draws the container in a test page, connects it to simulated cards, and checks what its user
 * sees and what is kept about the card. openScreen puts a card in a given state nearby and returns
 * the function that it reads from the container's ref. A test runs an action with that function,
 * then reads the screen and clicks. The store and the card repository are prepared once and
 * shared, so a test sets the flags it depends on before it opens its screen.
 */
import { NavigationContainer, NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { type ComponentProps, useEffect } from 'react';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { setupActions } from '@/state/setup';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { getCardService } from '../registry';
import { becomeKnownApp } from '../testing';
import { BleCardConnectionContainer, useExecuteBleCardCommandsRef } from './BleCardConnectionContainer';
import type { ExecuteCardCommands } from './cardSessions';

vi.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: vi.fn(async () => {}),
  deactivateKeepAwake: vi.fn(async () => {}),
}));

const CARD = 'QDU0000001';

vi.setConfig({ testTimeout: 30_000 });

// The database must be ready before the repository writes to it.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getCardRepository().create(CARD);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

type Props = Omit<ComponentProps<typeof BleCardConnectionContainer>, 'executeRef'>;

/**
 * The ref first holds a function that throws. React runs a child's effects before its parent's, so
 * the container can fill the ref before onDrawn reads it.
 */
function Screen({ onDrawn, ...props }: Props & { onDrawn: (execute: ExecuteCardCommands) => void }) {
  const executeRef = useExecuteBleCardCommandsRef();
  useEffect(() => onDrawn(executeRef.current), [onDrawn, executeRef]);
  return <BleCardConnectionContainer executeRef={executeRef} {...props} />;
}

/**
 * Waits until the container is drawn, since a test can't run anything earlier. The inner
 * navigation context hides the real one, so navigate records where the screen leads. The props
 * come last and may replace the recorded onErrorAlertConfirmed.
 */
async function openScreen(state: Partial<CardState>, props?: Props) {
  const card = cardsAround.add('Uvo', state);
  const onErrorAlertConfirmed = vi.fn();
  const navigate = vi.fn();
  const execute = await new Promise<ExecuteCardCommands>(resolve =>
    renderOnPhone(
      <Provider store={store}>
        <NavigationContainer>
          <NavigationContext.Provider
            value={{ navigate, isFocused: () => true, addListener: () => () => {} } as never}
          >
            <Screen onDrawn={resolve} onErrorAlertConfirmed={onErrorAlertConfirmed} {...props} />
          </NavigationContext.Provider>
        </NavigationContainer>
      </Provider>,
    ),
  );
  return { card, execute, onErrorAlertConfirmed, navigate };
}

test('the screen shows which card it looks for, then asks to press the card’s button, and stays on meanwhile', async () => {
  const { card, execute } = await openScreen({ main: walletRegisters });
  // Not awaited here: it stays open until the card's button is pressed below.
  const reset = execute(() => getCardService().resetCard(), {
    hintPressingCard: true,
    hintPressingCardTitleKey: 'cardErrorCreateWallet_con_title_resetCard',
    hintPressingCardDescriptionKey: 'dialog_setting_remove_account_content1',
  });
  await screen.findByText(CARD);
  await screen.findByText('Reset this card?');
  const loss = screen.getByText(/^This erases its wallet/);
  expect(getComputedStyle(loss).color).toBe('rgb(255, 107, 107)');
  // The button answers the question on the card's display, so the press waits until that is there.
  await waitFor(() => expect(card.screen.display.kind).toBe('question'));
  expect(activateKeepAwakeAsync).toHaveBeenCalled();
  expect(deactivateKeepAwake).not.toHaveBeenCalled();
  card.screen.press();
  await reset;
  await waitFor(() => expect(deactivateKeepAwake).toHaveBeenCalled());
  await waitFor(() => expect(screen.queryByText('Reset this card?')).toBeNull());
  expect(card.state.main.seeds).toBeUndefined();
});

test('while another phone has the card, the screen says what that looks like, but not at once', async () => {
  const { card, execute } = await openScreen({ main: walletRegisters });
  // Holds the card, so that the screen's own connection can't come about until this one is closed.
  const theirs = card.connect();
  // The clock still moves on with real time, so that waiting code gets ahead, and the test can
  // skip 6 seconds besides.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const connection = execute();
  await screen.findByText(CARD);
  // The hint is in the page from the start, so its text is found either way; aria-hidden tells
  // whether it is shown.
  const isHidden = () => !!screen.getByText(/another phone may be using it/).closest('[aria-hidden="true"]');
  expect(isHidden()).toBe(true);
  await act(() => vi.advanceTimersByTimeAsync(6000));
  expect(isHidden()).toBe(false);
  theirs.close();
  await connection;
  vi.useRealTimers();
});

test('who needs a card hears of another one here with the same wallet, if that one will do', async () => {
  const cards = getCardRepository();
  const [own, copy, older] = ['QDU0000002', 'QDU0000003', 'QDM0000005'];
  // Only the date is faked, so the cards are created a second apart while real timers go on
  // running.
  vi.useFakeTimers({ toFake: ['Date'] });
  for (const cardId of [own, 'QDR0000003', copy, older, 'QDU0000004', 'SW1']) {
    vi.advanceTimersByTime(1000);
    cards.create(cardId);
    cards.updateCardInfo(cardId, { accountDigest: cardId === 'QDU0000004' ? 'b' : 'a', walletCreated: true });
    cards.markAsOnboarded(cardId, true);
  }
  vi.useRealTimers();
  // Reads the hint and cancels. It waits until the dialog is gone, so that the next call finds
  // only its own.
  const readHint = async (copiesFor?: CoinType[]) => {
    const { execute } = await openScreen({});
    const connection = execute(undefined, { cardId: own, copiesFor });
    const { textContent } = await screen.findByText(/another phone may be using it/);
    fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
    await expect(connection).rejects.toMatchObject({ name: 'UserCancelError' });
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    return textContent;
  };
  const hint = 'If it’s on already, another phone may be using it.';
  const orCard = (cardId: string) =>
    `${hint} To use card ${cardId} instead, cancel, and choose it in the list of your wallets.`;
  // What only cards with a display have.
  expect(await readHint([])).toBe(orCard(older));
  cards.markAsOnboarded('QDR0000003', false);
  expect(await readHint([CoinType.ETH, CoinType.SOL])).toBe(orCard(copy));
  // What changes this very card.
  expect(await readHint()).toBe(hint);
  // A card whose pairing is lost isn't offered. That leaves QDM0000005, which will do for ETH, but
  // not for ETH and SOL together.
  cards.markAsLostPairing(copy);
  expect(await readHint([CoinType.ETH, CoinType.SOL])).toBe(hint);
  expect(await readHint([CoinType.ETH])).toBe(orCard(older));
});

test('a user who cancels the connection sees no error', async () => {
  const { execute, onErrorAlertConfirmed } = await openScreen({ main: walletRegisters });
  const connection = execute();
  await screen.findByText(CARD);
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await expect(connection).rejects.toMatchObject({ name: 'UserCancelError' });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(onErrorAlertConfirmed).not.toHaveBeenCalled();
});

test('a card that was doubted, and knows this phone after all, needn’t be paired again', async () => {
  const cards = getCardRepository();
  cards.markAsOnboarded(CARD, true);
  // The doubt is only a flag in the repository. The simulated card still knows this phone, so the
  // connection succeeds and clears the flag.
  cards.markAsLostPairing(CARD);
  const { execute } = await openScreen({ main: walletRegisters });
  await execute();
  expect(cards.findOneById(CARD)?.lostPairing).toBe(false);
});

// After its name, a row has the card's state, a text of the alert, the button that closes it, and
// whether the pairing counts as lost afterwards. A card without firmware doesn't lose it.
test.each<[string, Partial<CardState>, string, string, boolean]>([
  ['of somebody else', { main: { ...walletRegisters, apps: [] } }, CARD, 'Got it', true],
  ['that was set up anew', { main: walletRegisters }, CARD, 'Got it', true],
  ['that is empty', { main: pairedRegisters }, CARD, 'Not now', true],
  ['without firmware', { seVersion: 0 }, 'Your card needs an update', 'Cancel', false],
])('a card %s: an alert explains it until the user closes it', async (_, state, text, button, isAskedFor) => {
  const cards = getCardRepository();
  cards.markAsOnboarded(CARD, true);
  // The record remembers the wallet “ababababab”. The simulated card holds another one, so in the
  // second row it counts as set up anew.
  cards.updateCardInfo(CARD, { accountDigest: 'ab'.repeat(5) });
  const { execute, onErrorAlertConfirmed } = await openScreen(state);
  // The action fails while the alert is still open: it doesn't wait for the user to close it.
  const failure = await execute().catch((error: unknown) => error);
  const alert = await screen.findByRole('alertdialog');
  expect(alert.textContent).toContain(text);
  fireEvent.click(within(alert).getByRole('button', { name: button }));
  expect(onErrorAlertConfirmed).toHaveBeenCalledExactlyOnceWith(failure);
  await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());
  // By the wallet home: nobody should send coins to a wallet that isn't on the card.
  expect(cards.findOneById(CARD)?.lostPairing).toBe(isAskedFor);
});

test('a card without firmware leads to the update of this very card', async () => {
  // Another card is noted in the setup state, so the test fails if the update takes its target
  // from there and not from the card at hand.
  store.dispatch(setupActions.userPairedBleCard({ cardId: 'QDU0000002', bleDeviceId: 'another' }));
  const { execute, navigate } = await openScreen({ seVersion: 0 });
  await expect(execute()).rejects.toMatchObject({ name: 'CardNoAppletError' });
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByRole('button', { name: 'Next' }));
  const bleDeviceId = getCardRepository().findOneById(CARD)?.bleDeviceId;
  const target = expect.objectContaining({ cardId: CARD, bleDeviceId });
  await waitFor(() => expect(navigate).toHaveBeenCalledExactlyOnceWith('FIRMWARE_UPDATE', target));
});

test('a screen can handle a connection error itself', async () => {
  // Returning true makes the container stop before it picks a message, so no alert opens, but the
  // action still fails.
  const onError = vi.fn(() => true);
  const { execute } = await openScreen({ seVersion: 0 }, { onError });
  await expect(execute()).rejects.toMatchObject({ name: 'CardNoAppletError' });
  expect(onError).toHaveBeenCalledOnce();
  expect(screen.queryByRole('alertdialog')).toBeNull();
});
