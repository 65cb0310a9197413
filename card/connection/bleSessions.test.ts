/*
 * Runs card sessions against simulated cards, from the search over Bluetooth to the result of an
 * action, and checks what the user gets to see when something fails. Each screen is a
 * `BleSessions` of its own with a list of the reactions it was asked to present, while the card,
 * the database and the Bluetooth service are shared by all screens. The database is prepared once,
 * so what one test stores about the card is still there in the next. Timers are sped up before
 * each test and restored after it; a test that mocks the clock or moves the card out of reach has
 * to undo that itself.
 */
import ETH from 'coin-packages/ethereum/eth';
import { Transaction } from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { knownApp, pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { getBleService } from '../bluetooth/bleService';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Reaction,
} from '../errors/connectionErrorMapper';
import { getCardService, getCurrentTransport } from '../registry';
import { becomeKnownApp } from '../testing';
import { BleSessions } from './bleSessions';
import { connectAndVerify, disconnectCard } from './cardConnection';
import type { CardCommandOptions } from './cardSessions';

const CARD = 'QDU0000001';
/** The first two Ethereum addresses of the known phrase. */
const OWNER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const PAYEE = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

// Disturbing every step of a connection takes one or two sessions per step, which can exceed the
// default limit of vitest.
vi.setConfig({ testTimeout: 30_000 });

// The database has to be ready before the repository is used. The card is made the current one
// because the sessions below are started without a card ID.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getCardRepository().create(CARD);
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
});

/** Cards and Bluetooth take their time, and here they are asked some thousand times. */
function hurry(): void {
  // The real timers are kept before they are replaced. Otherwise `soon` would call itself for each
  // wait of a second or more.
  const { setTimeout: wait, setInterval: repeat } = globalThis;
  // A wait of 999 ms ends in the next turn of the event loop, while one of 1000 ms takes its full
  // time, so that longer time limits don't strike before the card has answered.
  const soon = (run: () => void, milliseconds = 0, ...given: []) =>
    milliseconds < 1000 ? setImmediate(run, ...given) : wait(run, milliseconds, ...given);
  vi.stubGlobal('setTimeout', soon);
  // Intervals run a hundred times as fast: one of 500 ms fires every 5 ms.
  vi.stubGlobal('setInterval', (run: () => void, milliseconds: number) => repeat(run, milliseconds / 100));
}

/** Each look at the clock takes a second. */
function hurryClock(): void {
  let time = 0;
  // A limit of 30 seconds that is measured with `Date.now` has passed after some 30 calls, without
  // any waiting.
  vi.spyOn(Date, 'now').mockImplementation(() => (time += 1000));
}

beforeEach(() => {
  hurry();
  cardsAround.bluetooth = 'on';
});
afterEach(async () => {
  // This comes first, while the timers are still fast.
  await getBleService().safeDisconnect();
  vi.unstubAllGlobals();
});

/** Puts the current card on the table, and opens a screen that uses it. */
function openScreen(state: Partial<CardState> = { main: walletRegisters }) {
  const card = cardsAround.add('Uvo', state);
  return { card, ...openAnotherScreen() };
}

function openAnotherScreen() {
  const reactions: Reaction[] = [];
  const sessions = new BleSessions({
    connect: request => connectAndVerify(request, () => {}),
    disconnect: disconnectCard,
    // The answer of `present` decides whether the session tries again. Here it is undefined, so
    // the first failure ends the session, and one failure leaves exactly one reaction.
    present: failure => void reactions.push(CardConnectionErrorMapper.toBleAction(failure).type),
  });
  return { sessions, reactions };
}

const readPassword = () => getCardService().getPairingPassword();

test('an action runs on the current card, which is found once and stays connected', async () => {
  const { sessions, reactions } = openScreen();
  const phases: string[] = [];
  // Subscribed before the session starts, so that the first phase isn't missed.
  sessions.subscribe(() => phases.push(sessions.getState().phase));
  expect(await sessions.execute(readPassword)).toBe('12345678');
  expect(phases).toEqual(['connecting', 'working', 'idle']);
  const bleDeviceId = getCardRepository().findOneById(CARD)?.bleDeviceId ?? '';
  expect(await getBleService().isConnected(bleDeviceId)).toBe(true);

  await sessions.execute(readPassword, { disconnectBleCardWhenDone: true });
  expect(await getBleService().isConnected(bleDeviceId)).toBe(false);
  expect(reactions).toEqual([]);
});

test('a transfer is signed over Bluetooth once the user has agreed on the card', async () => {
  const { card, sessions } = openScreen();
  card.screen.autoConfirm = true;
  const transaction = { nonce: 0, gasLimit: 21000, gasTipCap: 1, gasFeeCap: 30, to: PAYEE, value: 1 };
  const signed = await sessions.execute(() =>
    new ETH().signEIP1559Transaction({
      transport: getCurrentTransport(),
      ...knownApp,
      addressIndex: 0,
      transaction,
    }),
  );
  // ethers recovers the sender from the signature. `OWNER` therefore shows that the right key
  // signed exactly this content.
  expect(Transaction.from(signed)).toMatchObject({ from: OWNER, to: PAYEE, value: 1n });
});

/**
 * It has a wallet, but knows no app, so this phone isn't paired with it.
 */
const stranger = { ...walletRegisters, apps: [] };

test.each<[string, Partial<CardState>, string, Reaction]>([
  ['without a wallet', { main: pairedRegisters }, 'CardHasNoWalletError', Reaction.ShowDeviceChangedAlert],
  ['of somebody else', { main: stranger }, 'DeviceChangedError', Reaction.ShowDeviceChangedAlert],
  ['without firmware', { seVersion: 0 }, 'CardNoAppletError', Reaction.ShowNoAppletAlert],
  [
    'whose update broke off',
    { backup: walletRegisters },
    'CardWalletInBackupAreaError',
    Reaction.ShowNoAppletAlert,
  ],
])('a card %s is refused, unless the check is skipped', async (_, state, name, reaction) => {
  const { sessions, reactions } = openScreen(state);
  const action = vi.fn(async () => 'done');
  const refused = sessions.execute(action, { disconnectBleCardWhenDone: true });
  await expect(refused).rejects.toMatchObject({ name });
  const bleDeviceId = getCardRepository().findOneById(CARD)?.bleDeviceId ?? '';
  expect(await getBleService().isConnected(bleDeviceId)).toBe(false);
  expect(reactions).toEqual([reaction]);
  // The check comes before the action, so a refused card never gets a command of it.
  expect(action).not.toHaveBeenCalled();
  // The same card, unchanged, now runs the action: it was the check alone that refused it.
  expect(await sessions.execute(action, { skipVerify: true })).toBe('done');
});

test.each([
  ['off', Reaction.ShowBluetoothPoweredOffAlert],
  ['forbidden', Reaction.ShowBluetoothUnauthorizedAlert],
] as const)('with Bluetooth %s, the user is told what to do', async (bluetooth, reaction) => {
  const { sessions, reactions } = openScreen();
  cardsAround.bluetooth = bluetooth;
  await expect(sessions.execute(readPassword)).rejects.toThrow();
  expect(reactions).toEqual([reaction]);
  expect(sessions.getState().phase).toBe('idle');
});

test('Bluetooth that is turned off while the card is looked for is not blamed on the card', async () => {
  const { sessions, reactions } = openScreen();
  cardsAround.setInReach(CARD, false);
  // The expectation is attached before Bluetooth goes off, so that the rejection is handled
  // whenever it comes.
  const reading = expect(sessions.execute(readPassword)).rejects.toThrow('powered off');
  await vi.waitFor(() => expect(sessions.getState().phase).toBe('connecting'));
  // With the fast timers this is one turn of the event loop, enough to let the search get going.
  await new Promise(resolve => setTimeout(resolve, 100));
  cardsAround.bluetooth = 'off';
  await reading;
  expect(reactions).toEqual([Reaction.ShowBluetoothPoweredOffAlert]);
  // `beforeEach` resets Bluetooth, but not which cards are in reach.
  cardsAround.setInReach(CARD, true);
});

test('a connection that is lost at any step fails the session, and the next session succeeds', async () => {
  // Replaced for each round by the first callback below, so that every disturbance meets a new
  // card and an empty list of reactions.
  let screen = openScreen();
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => {
      screen = openScreen();
      return screen.card;
    },
    async (_, disturbance) => {
      const { sessions, reactions } = screen;
      const outcome = await sessions.execute(readPassword).catch(() => 'failed');
      const { at } = disturbance() ?? {};
      // Without a disturbance `at` is undefined, and the session has to succeed without any
      // reaction. Otherwise `at` also names the step in the test's output.
      expect([outcome, reactions], at).toEqual(
        at ? ['failed', [Reaction.ShowConnectFailedPanel]] : ['12345678', []],
      );
      // The same screen is used again, so nothing of the lost connection may remain in its
      // sessions.
      if (at) expect(await sessions.execute(readPassword), at).toBe('12345678');
    },
  );
});

/** Resolves when the card asks its user something. */
const question = ({ screen }: ReturnType<typeof openScreen>['card']) =>
  new Promise<void>(resolve => {
    // Reacts to changes only. It has to be called before the question appears, or it waits for the
    // next one.
    screen.subscribe(() => {
      if (screen.display.kind === 'question') resolve();
    });
  });

test.each<[string, CardCommandOptions, (card: ReturnType<typeof openScreen>['card']) => Promise<void>]>([
  ['looks for the card', {}, async () => {}],
  ['waits for the button', { hintPressingCard: true }, question],
])(
  'a person who gives up while the phone %s hears nothing more, and can begin again',
  async (_, options, moment) => {
    const { card, sessions, reactions } = openScreen();
    const reset = sessions.execute(() => getCardService().resetCard(), options);
    await moment(card);
    sessions.cancel();
    await expect(reset).rejects.toMatchObject({ name: 'UserCancelError' });
    // Cancelling also takes the question off the card's screen, and the wallet is still there, as
    // the last lines check.
    expect(card.screen.display.kind).toBe('ready');
    expect(await sessions.execute(readPassword)).toBe('12345678');
    expect(card.state.main).toEqual(walletRegisters);
    expect(reactions).toEqual([]);
  },
);

test('a card that the phone knows by another ID now is found by its name', async () => {
  const { sessions } = openScreen();
  const cards = getCardRepository();
  const { bleDeviceId = '' } = cards.findOneById(CARD) ?? {};
  // No card around has this ID, so the stored one is of no use for connecting.
  cards.updateBleDeviceId(CARD, 'device-before');
  const again = new BleSessions({
    connect: request => connectAndVerify(request, () => {}),
    disconnect: disconnectCard,
    // Agrees to every new attempt, should one fail on the way.
    present: async () => true,
  });
  hurryClock();
  expect(await again.execute(readPassword)).toBe('12345678');
  // The ID that works has replaced the outdated one.
  expect(cards.findOneById(CARD)?.bleDeviceId).toBe(bleDeviceId);
  vi.restoreAllMocks();
  expect(await sessions.execute(readPassword)).toBe('12345678');
});

test('a card that an old phone doesn’t reach without its location: after two failures, it says so', async () => {
  const { card } = openScreen();
  cardsAround.setInReach(card.state.cardId, false);
  cardsAround.bluetooth = 'unplaced';
  hurryClock();
  const reactions: Reaction[] = [];
  const sessions = new BleSessions({
    connect: request => connectAndVerify(request, () => {}),
    disconnect: disconnectCard,
    present: async failure => {
      reactions.push(CardConnectionErrorMapper.toBleAction(failure).type);
      // True after the first and second failure, false after the third. This makes three attempts,
      // and only the last one blames the location.
      return reactions.length < 3;
    },
  });
  await expect(sessions.execute(readPassword)).rejects.toThrow('Location');
  const { ShowConnectFailedPanel, ShowMessageAlert } = Reaction;
  expect(reactions).toEqual([ShowConnectFailedPanel, ShowConnectFailedPanel, ShowMessageAlert]);
  vi.restoreAllMocks();
  cardsAround.setInReach(card.state.cardId, true);
});

test('a full disk doesn’t keep a card from signing', async () => {
  const { sessions } = openScreen();
  const refused = vi.spyOn(getCardRepository(), 'updateCardInfo').mockImplementation(() => {
    throw new Error('database or disk is full');
  });
  expect(await sessions.execute(readPassword)).toBe('12345678');
  // Without this, the test would also pass if nothing had tried to write.
  expect(refused).toHaveBeenCalled();
  vi.restoreAllMocks();
});

test('a new session replaces the one that is running', async () => {
  const { sessions, reactions } = openScreen();
  const first = sessions.execute(readPassword);
  // Starts while the first session is still connecting. Being replaced counts as being cancelled,
  // so no alert appears.
  const second = sessions.execute(async () => 'second');
  await expect(first).rejects.toMatchObject({ name: 'UserCancelError' });
  expect(await second).toBe('second');
  expect(reactions).toEqual([]);
});

test('a card serves one screen at a time: the next one waits, and a third is refused', async () => {
  const { card, sessions } = openScreen();
  const [second, third, left] = [openAnotherScreen(), openAnotherScreen(), openAnotherScreen()];
  // Listening starts before the reset, whose question could otherwise be missed.
  const asked = question(card);
  const reset = sessions.execute(() => getCardService().resetCard());
  await asked;

  // Who gives up while he waits makes room, and the card still asks the first one's question.
  const givenUp = left.sessions.execute(readPassword);
  left.sessions.cancel();
  await expect(givenUp).rejects.toMatchObject({ name: 'UserCancelError' });
  // Takes the place that was just given up. When its turn comes, the card has been reset, and the
  // check would refuse a card without a wallet.
  const waiting = second.sessions.execute(async () => 'second', { skipVerify: true });
  expect(second.sessions.getState().phase).toBe('waiting');
  // One screen has the card and one waits, so there is no room for a third.
  await expect(third.sessions.execute(readPassword)).rejects.toMatchObject({ name: 'SessionQueueFullError' });
  expect(third.reactions).toEqual([Reaction.ShowMessageAlert]);
  expect(card.screen.display.kind).toBe('question');

  // The first screen can begin anew, though somebody waits.
  const again = sessions.execute(async () => {
    await getCardService().resetCard();
    return second.sessions.getState().phase;
  });
  await expect(reset).rejects.toMatchObject({ name: 'UserCancelError' });
  await question(card);
  // Confirms the second reset; the first was cancelled when `again` replaced it.
  card.screen.press();
  expect(await again).toBe('waiting');
  expect(await waiting).toBe('second');
  expect([...second.reactions, ...left.reactions]).toEqual([]);
});

test('what a cancelled action still does on the card is over before another screen has it', async () => {
  const { sessions } = openScreen();
  const next = openAnotherScreen();
  const order: string[] = [];
  // A placeholder until the action runs and puts the function here that lets it go on.
  let download = () => {};
  const begun = new Promise<void>(resolve => {
    void sessions
      .execute(async () => {
        resolve();
        await new Promise<void>(done => {
          download = done;
        });
        await readPassword().then(
          () => order.push('a command reached the card'),
          () => order.push('a command failed'),
        );
      })
      .catch(() => {});
  });
  await begun;
  sessions.cancel();
  const waiting = next.sessions.execute(async () => order.push('next'));
  // Gives the next screen the chance to start too early. It would then stand first in `order`.
  await new Promise(resolve => setTimeout(resolve, 100));
  // The cancelled action goes on only now and sends its command, which has to fail before the next
  // screen gets the card.
  download();
  await waiting;
  expect(order).toEqual(['a command failed', 'next']);
});
