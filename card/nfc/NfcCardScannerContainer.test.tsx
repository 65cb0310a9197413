/*
 * Draws the scanner with the app's store, database and card services against simulated cards, and
 * checks both what the user reads and how the caller's promise ends. A test opens a screen, which
 * hands out the execute function, then adds a card, holds it to the phone and presses buttons in
 * the sheet or the alert. Cards and the NFC switch are reset after each test. The store, the
 * database and the NFC manager are shared, so a test that changes those has to undo it.
 */
import { NavigationContainer, NavigationContext } from '@react-navigation/native';
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { type ComponentProps, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { NfcReaderError } from '@/platform/nfc/reader';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { delay } from '@/utils/delay';
import type { ExecuteCardCommands } from '../connection/cardSessions';
import { CardHasWalletError, UserCancelError } from '../errors/cardErrors';
import { getRoCardService } from '../registry';
import { becomeKnownApp } from '../testing';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from './NfcCardScannerContainer';
import { NfcManager } from './nfcManager';

const CARD = 'QDR0000001';

vi.setConfig({ testTimeout: 30_000 });

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  store.dispatch(currentCardActions.cardSwitched(CARD));
  // Shortens the time that alerts wait for the NFC sheet to close.
  const { setTimeout: wait } = globalThis;
  // Cuts only delays of exactly 2000 ms, to 50; others keep their length, so time-outs and the
  // polling of the testing library work as usual. The real function is fetched first, because the
  // stub would otherwise call itself. The vi.restoreAllMocks calls below don't undo this.
  vi.stubGlobal('setTimeout', (run: () => void, milliseconds = 0, ...given: []) =>
    wait(run, milliseconds === 2000 ? 50 : milliseconds, ...given),
  );
});
afterEach(() => {
  // Also runs after a failed test, so a card left at the phone or NFC left off doesn't disturb the
  // next one.
  cardsAround.takeAway();
  cardsAround.nfc = 'on';
});

type Props = Omit<ComponentProps<typeof NfcCardScannerContainer>, 'executeRef'>;

/**
 * Hands the execute function out of React. Effects of children run before those of their parent,
 * so the container has had its turn to replace the ref's first function, which only throws.
 */
function Screen({ onDrawn, ...props }: Props & { onDrawn: (execute: ExecuteCardCommands) => void }) {
  const executeRef = useExecuteNfcCardCommandsRef();
  useEffect(() => onDrawn(executeRef.current), [onDrawn, executeRef]);
  return <NfcCardScannerContainer executeRef={executeRef} {...props} />;
}

/**
 * Clears its progress text right before the action throws, so the container is drawn again without
 * a text while the failure is being announced.
 */
function FailingUpdate({ onDrawn }: { onDrawn: (update: () => Promise<void>) => void }) {
  const executeRef = useExecuteNfcCardCommandsRef();
  const [progressText, setProgressText] = useState<string | undefined>('98%');
  useEffect(() => {
    const update = async () => {
      await getRoCardService().getPairedApps();
      setProgressText(undefined);
      throw new Error('refused');
    };
    onDrawn(() => executeRef.current(update));
  }, [onDrawn, executeRef]);
  return <NfcCardScannerContainer executeRef={executeRef} progressText={progressText} />;
}

/**
 * Resolves once the screen is drawn. If onDrawn is called again, nothing happens, because a
 * promise settles only once.
 */
const openScreen = (props: Props = {}) =>
  new Promise<ExecuteCardCommands>(resolve =>
    renderOnPhone(
      <Provider store={store}>
        <NavigationContainer>
          <Screen onDrawn={resolve} {...props} />
        </NavigationContainer>
      </Provider>,
    ),
  );

/**
 * Puts a card near the phone without holding it there; that takes cardsAround.hold. By default it
 * has a wallet and the ID in CARD. A given entry replaces the default as a whole, so a new main
 * isn't merged with walletRegisters.
 */
const add = (state: Partial<CardState> = {}) =>
  cardsAround.add('Ro', { main: walletRegisters, cardId: CARD, ...state });

const sheet = () => screen.queryByText('Hold your card to the phone');

test('the sheet asks for the card, then to hold it still, and closes with the result', async () => {
  const execute = await openScreen();
  add();
  // No card is held yet, so the sheet stays at its first text until the call of hold.
  const tap = execute(() => getRoCardService().getPairedApps(), { nfcCardId: CARD });
  await screen.findByText(new RegExp(`^Hold card ${CARD} flat against the upper half`));
  cardsAround.hold(CARD);
  await screen.findByText(/^Don’t move it/);
  expect(await tap).toHaveLength(1);
  await waitFor(() => expect(sheet()).toBeNull());
});

test('iOS’s own sheet asks to hold the card still until it is done, but a warning is more important', async () => {
  const manager = NfcManager.getInstance();
  // The container now believes that the system shows a sheet, and sends its warning or progress
  // text there.
  vi.spyOn(manager, 'hasSystemSheet', 'get').mockReturnValue(true);
  const say = vi.spyOn(manager, 'setAlertMessageIos');
  add();
  const said: unknown[] = [];
  // Notes the latest text at three moments of each round: before a card is held, inside the
  // action, and after the tap. Two rounds make the six entries below.
  const note = () => said.push(say.mock.lastCall?.[0]);
  for (const props of [{}, { warning: 'This is theft' }]) {
    // Forgets the 'Done' of the round before, which the next note could otherwise pick up.
    say.mockClear();
    const execute = await openScreen(props);
    const tap = execute(() => getRoCardService().getPairedApps().then(note));
    await waitFor(() => expect(manager.isRequested).toBe(true));
    note();
    cardsAround.hold(CARD);
    await tap;
    note();
    cardsAround.takeAway();
  }
  vi.restoreAllMocks();
  // The first entry is undefined because nothing has been set through this method while the phone
  // still looks for a card. The warning takes the place of 'Don’t move it', but not of 'Done'.
  expect(said).toEqual([undefined, 'Don’t move it', 'Done', 'This is theft', 'This is theft', 'Done']);
});

test('why an update has failed is the last that iOS’s own sheet says', async () => {
  const manager = NfcManager.getInstance();
  vi.spyOn(manager, 'hasSystemSheet', 'get').mockReturnValue(true);
  const said: string[] = [];
  // Records the text at once but takes 50 ms to finish, which leaves time for a redraw to send
  // another text before the session is closed. Both methods share it, so the list keeps the order
  // across them.
  const say = async (text: string) => {
    said.push(text);
    await delay(50);
  };
  vi.spyOn(manager, 'setAlertMessageIos').mockImplementation(say);
  vi.spyOn(manager, 'invalidateSessionWithErrorIos').mockImplementation(say);
  add();
  cardsAround.hold(CARD);
  const update = await new Promise<() => Promise<void>>(resolve =>
    renderOnPhone(
      <Provider store={store}>
        <NavigationContainer>
          <FailingUpdate onDrawn={resolve} />
        </NavigationContainer>
      </Provider>,
    ),
  );
  await expect(update()).rejects.toThrow('refused');
  vi.restoreAllMocks();
  // Only the end counts: once the reason is said, no text that belongs to the cleared progress may
  // follow.
  expect(said.slice(-2)).toEqual(['98%', 'That didn’t work']);
});

test('a scan ends when another screen opens above', async () => {
  const screenEvents = new EventTarget();
  // Just enough of React Navigation's object for the test to fire the blur event itself, without a
  // second screen. As in the library, addListener returns the function that unsubscribes.
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      screenEvents.addEventListener(event, listener);
      return () => screenEvents.removeEventListener(event, listener);
    },
  };
  const execute = await new Promise<ExecuteCardCommands>(resolve =>
    renderOnPhone(
      <Provider store={store}>
        <NavigationContext value={navigation as never}>
          <Screen onDrawn={resolve} />
        </NavigationContext>
      </Provider>,
    ),
  );
  // The expectation is attached before the blur, so the rejection already has a handler when it
  // comes.
  const ended = expect(execute()).rejects.toThrow(UserCancelError);
  await waitFor(() => expect(sheet()).toBeTruthy());
  screenEvents.dispatchEvent(new Event('blur'));
  await ended;
});

test('cancelling a scan shows no error, and stops what runs on the card', async () => {
  const execute = await openScreen();
  add();
  const next = vi.fn();
  const tap = execute(async () => {
    await getRoCardService().getCardInfo();
    next();
  });
  await screen.findByText(/Hold it flat/);
  // The card was added but isn't held, so this cancels a scan that is still looking for it.
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await expect(tap).rejects.toMatchObject({ name: 'UserCancelError' });
  // With the card now in place, a cancelled action that was still pending would get its chance to
  // run. The second tap proves that the scanner works again, and next must still be untouched
  // afterwards.
  cardsAround.hold(CARD);
  expect(await execute(async () => 'again')).toBe('again');
  expect(next).not.toHaveBeenCalled();
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('a scan that waits for the NFC reader says so, and can be cancelled', async () => {
  const execute = await openScreen();
  add();
  cardsAround.hold(CARD);
  let finish: (() => void) | undefined;
  // Occupies the reader with a session that lasts until finish is called, so the scan after it has
  // to wait in line.
  const first = NfcManager.getInstance().withSession({
    iosTextConnecting: '',
    getIosTextFailed: () => '',
    sessionAction: () =>
      new Promise(resolve => {
        finish = resolve;
      }),
    onNfcStateChanged: () => {},
  });
  // finish is set when the session's action starts, which shows that the reader is taken.
  await waitFor(() => expect(finish).toBeDefined());
  const next = vi.fn();
  const tap = execute(next);
  await screen.findByText('One moment');
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await expect(tap).rejects.toMatchObject({ name: 'UserCancelError' });
  // Queued while the first session is still open. After finish it must get its turn, and the
  // cancelled scan before it must be passed over.
  const again = execute(async () => 'again');
  finish?.();
  await first;
  expect(await again).toBe('again');
  expect(next).not.toHaveBeenCalled();
});

// Each row changes one thing about the expected card: its ID, its wallet, its paired apps or its
// firmware version. The last column is a part of the alert's text, not all of it.
test.each<[string, Partial<CardState>, string]>([
  ['another card', { cardId: 'QDR0000002' }, `Hold card ${CARD}`],
  ['an empty card', { main: pairedRegisters }, CARD],
  ['somebody else’s card', { main: { ...walletRegisters, apps: [] } }, CARD],
  ['a card without firmware', { seVersion: 0 }, 'needs an update'],
])('%s: an alert explains it, and no command is run', async (_, state, text) => {
  const onErrorAlertConfirmed = vi.fn();
  const execute = await openScreen({ onErrorAlertConfirmed });
  // Read back from the card, because only the first row brings its own ID; the others keep CARD.
  const { cardId } = add(state).state;
  cardsAround.hold(cardId);
  const action = vi.fn(async () => {});
  // Turns the error into a value, to compare it with what onErrorAlertConfirmed gets later. This
  // settles before the alert is answered, because a refusal by the card offers no retry to wait
  // for.
  const failure = await execute(action, { nfcCardId: CARD }).catch(error => error);
  const alert = await screen.findByRole('alertdialog');
  expect(alert.textContent).toContain(text);
  const [button] = within(alert).getAllByRole('button');
  if (button) fireEvent.click(button);
  expect(onErrorAlertConfirmed).toHaveBeenCalledExactlyOnceWith(failure);
  expect(action).not.toHaveBeenCalled();
});

test('a card with another wallet is refused, and one that was set up again says so, paired or not', async () => {
  getCardRepository().create(CARD);
  // Stores a digest that the simulated wallet doesn't match. A card with the known ID then counts
  // as set up again, and one with another ID as having a different wallet.
  getCardRepository().updateCardInfo(CARD, { accountDigest: 'ab'.repeat(5) });
  const execute = await openScreen();
  const action = vi.fn(async () => {});
  const stranger = { ...walletRegisters, apps: [] };
  // Both kinds of card come once paired and once with an empty list of apps, so the message can't
  // depend on pairing.
  for (const [state, text] of [
    [{ cardId: 'QDR0000003', main: stranger }, /^This card has a different wallet\. Use card/],
    [{ cardId: 'QDR0000002' }, /^This card has a different wallet\. Use card/],
    [{ cardId: CARD }, /was set up again/],
    [{ cardId: CARD, main: stranger }, /was set up again/],
  ] as const) {
    cardsAround.hold(add(state).state.cardId);
    await expect(execute(action)).rejects.toThrow();
    await screen.findByText(text);
    // Closes the alert, whose text could otherwise be found again in the next round and hide a
    // missing one.
    fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  }
  expect(action).not.toHaveBeenCalled();
  // The database outlives this test, so the info is written again without the digest.
  getCardRepository().updateCardInfo(CARD, {});
});

test('a card that already has a wallet can be reset at once, and only that very card', async () => {
  const execute = await openScreen();
  const card = add({ cardId: 'QDR0000002' });
  cardsAround.hold('QDR0000002');
  // Fails like an action that needed an empty card. The ID in the error decides which card the
  // alert offers to reset.
  const refuse = async () => {
    throw new CardHasWalletError('QDR0000002');
  };
  await expect(execute(refuse, { skipVerify: true })).rejects.toThrow();
  fireEvent.click(await screen.findByRole('button', { name: 'Reset the card' }));
  // From here the wrong card is held. Confirming must erase neither card, which the check of both
  // seeds shows.
  const primary = add();
  cardsAround.hold(CARD);
  const confirm = async () =>
    fireEvent.click(await screen.findByRole('button', { name: 'Erase everything' }));
  await confirm();
  fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  for (const { state } of [card, primary]) expect(state.main.seeds).toBeDefined();
  // The offer is still open after the refusal, so the right card can now be held and the reset
  // pressed again.
  cardsAround.hold('QDR0000002');
  fireEvent.click(screen.getByRole('button', { name: 'Reset the card' }));
  await confirm();
  await waitFor(() => expect(card.state.main.seeds).toBeUndefined());
  await waitFor(() => expect(screen.queryByText('This card is in use')).toBeNull());
});

test('a card that was taken away too soon is explained, unless the screen handles the error', async () => {
  const onError = vi.fn(() => true);
  const execute = await openScreen({ onError });
  const card = add();
  cardsAround.hold(CARD);
  // Breaks the connection at this one command; for others, undefined lets the card answer as
  // usual.
  card.interfere = name => (name === 'GET_PAIRED_DEVICES' ? 'lost after' : undefined);
  await expect(execute(() => getRoCardService().getPairedApps())).rejects.toThrow();
  const lost = expect.objectContaining({ name: 'TransportError' });
  // onError returned true, so the screen has dealt with the error and the promise rejected without
  // waiting for an alert. A lost connection is passed twice: as the error and as the transport
  // error.
  expect(onError).toHaveBeenCalledExactlyOnceWith(lost, lost);

  // Its caller waits until the card was held long enough, or the person has had enough.
  onError.mockReturnValue(false);
  const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
  // Called when the promise ends either way, so it shows that the caller is still waiting while
  // the alert is open.
  const settled = vi.fn();
  const tap = () => execute(() => getRoCardService().getPairedApps()).finally(settled);
  const lucky = tap();
  await press('Try again');
  await screen.findByText('The card was moved too soon');
  // The first retry was pressed while the card still broke off. From now on it answers, and the
  // second retry fulfils the promise of the very first tap.
  card.interfere = undefined;
  expect(settled).not.toHaveBeenCalled();
  await press('Try again');
  expect(await lucky).toHaveLength(1);

  card.interfere = name => (name === 'GET_PAIRED_DEVICES' ? 'lost after' : undefined);
  const givenUp = tap().catch(error => error);
  // The sheet has a Cancel button too, so the search is limited to the alert.
  const alert = within(await screen.findByRole('alertdialog'));
  fireEvent.click(alert.getByRole('button', { name: 'Cancel' }));
  // Giving up in the alert passes on the transport error itself, not a UserCancelError as when the
  // scan is cancelled in the sheet.
  expect(await givenUp).toEqual(lost);
  card.interfere = undefined;
  expect(await tap()).toHaveLength(1);
});

test('the sheet says when it is the wrong card, and a scan that timed out can be continued', async () => {
  const execute = await openScreen();
  let giveUp = () => {};
  // Replaces a single session: it reports a wrong card and then stays open until giveUp makes it
  // time out. The retry goes through the manager's own method again.
  vi.spyOn(NfcManager.getInstance(), 'withSession').mockImplementationOnce(
    ({ onNfcStateChanged, onOtherCard }) => {
      onNfcStateChanged('Connecting');
      onOtherCard?.();
      return new Promise((_, reject) => {
        giveUp = () => reject(new NfcReaderError(NfcErrorCode.Timeout, 'Timeout'));
      });
    },
  );
  const tap = execute(async () => 'found');
  await screen.findByText(/^That wasn’t your card/);
  giveUp();
  await screen.findByText('No card found');
  // The card appears only for the retry, whose result still reaches the caller of the first tap.
  add();
  cardsAround.hold(CARD);
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(await tap).toBe('found');
});

test('a phone whose NFC is off says so at once', async () => {
  const execute = await openScreen();
  cardsAround.nfc = 'off';
  await expect(execute()).rejects.toMatchObject({ name: 'NfcPoweredOffError' });
  // Can be checked without waiting, since no session was started and so no sheet has to close.
  expect(sheet()).toBeNull();
  fireEvent.click(await screen.findByRole('button', { name: /settings/i }));
  expect(cardsAround.nfc).toBe('on');
});

test('NFC that is turned off while a card is looked for ends the scan, and the next one works', async () => {
  const execute = await openScreen();
  const scan = execute();
  // Makes sure that the search is under way. Switched off any earlier, NFC would be refused at the
  // start, as in the test above.
  await screen.findByText(/Hold it flat/);
  cardsAround.nfc = 'off';
  await expect(scan).rejects.toThrow('turned off');
  // This button also turns the simulated NFC on again; without that, the next scan would be
  // refused.
  fireEvent.click(await screen.findByRole('button', { name: /settings/i }));
  cardsAround.hold(add().state.cardId);
  expect(await execute(async () => 'again')).toBe('again');
});

test('a phone without NFC isn’t asked to turn it on', async () => {
  const execute = await openScreen();
  // Differs from 'off' in both the error and the text, as no setting can help here.
  cardsAround.nfc = 'missing';
  await expect(execute()).rejects.toMatchObject({ name: 'NfcMissingError' });
  expect(await screen.findByText(/this phone doesn’t have/)).toBeTruthy();
});
