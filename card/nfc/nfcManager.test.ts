/*
 * Runs NfcManager against a fake reader and fake timers, so that waits of several seconds pass at
 * once. One helper builds the manager with its reader, another builds session options that record
 * the names of the states. The tests start sessions, move the clock by hand and then compare the
 * order of actions, the states or the calls that reached the reader.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { type NfcReader, NfcReaderError } from '@/platform/nfc/reader';
import { UserCancelError } from '../errors/cardErrors';
import { NfcManager, type NfcSessionOptions } from './nfcManager';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const busy = () => new NfcReaderError(NfcErrorCode.SystemBusy, 'busy');

/** A phone with a sheet of its own, to which a card is held at once. */
function createManager(requestIsoDep: NfcReader['requestIsoDep'] = async () => {}) {
  // `hasSystemSheet` makes the manager wait 3000 ms after a session before it gives the turn to
  // the next one.
  const reader: NfcReader = {
    hasSystemSheet: true,
    start: async () => {},
    isSupported: async () => true,
    isEnabled: async () => true,
    requestIsoDep: vi.fn(requestIsoDep),
    setTimeout: async () => {},
    getTag: async () => null,
    transceive: async () => new Uint8Array(),
    cancel: vi.fn(async () => {}),
    setAlertMessage: async () => {},
    invalidateWithError: vi.fn(async () => {}),
    openSettings: async () => {},
    onSessionClosed: vi.fn(),
  };
  return { manager: new NfcManager(reader), reader };
}

const session = (sessionAction: () => Promise<void>, states: string[] = []): NfcSessionOptions => ({
  iosTextConnecting: 'Hold it',
  getIosTextFailed: () => 'Gone',
  sessionAction,
  onNfcStateChanged: state => void states.push(state),
});

test('of three NFC sessions at once, the second waits and the third is refused', async () => {
  const { manager } = createManager();
  const order: string[] = [];
  // Replaced when the first action starts; before that, calling it would end nothing.
  let finish = () => {};
  const first = manager.withSession(
    session(
      () =>
        new Promise(resolve => {
          finish = resolve;
        }),
    ),
  );
  const second = manager.withSession(session(async () => void order.push('second')));
  await expect(manager.withSession(session(async () => void order.push('third')))).rejects.toThrow(
    'NfcManager.withSession >> already has customer awaiting. (by isInSession true)',
  );
  await vi.advanceTimersByTimeAsync(5000);
  expect(order).toEqual([]);
  finish();
  await first;
  // The sheet of the first is still closing.
  await vi.advanceTimersByTimeAsync(2900);
  // 2900 ms is still within the pause of 3000 ms; the next 200 ms go past it.
  expect(order).toEqual([]);
  await vi.advanceTimersByTimeAsync(200);
  await second;
  expect(order).toEqual(['second']);
});

test('who gives up before his turn leaves the reader to others', async () => {
  const { manager } = createManager();
  const run = vi.fn(async () => {});
  const first = manager.withSession(session(run));
  const controller = new AbortController();
  controller.abort();
  const { signal } = controller;
  await expect(manager.withSession({ ...session(run), signal })).rejects.toThrow(UserCancelError);
  await first;
  const second = manager.withSession(session(run));
  await vi.advanceTimersByTimeAsync(5000);
  await second;
  // The first and the last session ran. If the aborted one had kept its place in the queue, the
  // last could have been refused.
  expect(run).toHaveBeenCalledTimes(2);
});

// The columns are the number of refusals, the expected states and the expected requests. After 2
// refusals the third request succeeds; after 3, both retries are used up and the session fails.
test.each([
  [2, ['Connecting', 'Transceiving', 'Completed'], 3],
  [3, ['Connecting', 'Error'], 3],
])('a system that is busy %i times', async (times, expected, requests) => {
  let left = times;
  const { manager, reader } = createManager(async () => {
    if (left-- > 0) throw busy();
  });
  const states: string[] = [];
  // The session rejects in the second case, but here only the states and requests count.
  const outcome = manager.withSession(session(async () => {}, states)).catch(() => {});
  // Retries are 1000 ms apart: by 1990 ms, the requests at 0 and 1000 have been made, and the
  // third follows at 2000.
  await vi.advanceTimersByTimeAsync(1990);
  expect(reader.requestIsoDep).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(20);
  await outcome;
  expect(states).toEqual(expected);
  expect(reader.requestIsoDep).toHaveBeenCalledTimes(requests);
});

test('closing the system’s NFC sheet ends the session, whose error is shown there', async () => {
  const { manager, reader } = createManager();
  const states: string[] = [];
  const never = () => new Promise<void>(() => {});
  const cancelled = manager.withSession(session(never, states));
  await vi.advanceTimersByTimeAsync(10);
  // Calls the listener without an error, which the manager takes for a cancellation, so the
  // session resolves instead of rejecting.
  vi.mocked(reader.onSessionClosed).mock.lastCall?.[0]();
  await cancelled;
  expect(states).toEqual(['Connecting', 'Transceiving', 'Canceled']);

  // Needs a new manager: the action above never settles, so the first manager never gives its turn
  // back.
  const other = createManager();
  const refuse = async () => {
    throw new Error('refused');
  };
  await expect(other.manager.withSession(session(refuse))).rejects.toThrow('refused');
  expect(other.reader.invalidateWithError).toHaveBeenCalledExactlyOnceWith('Gone');
  expect(other.reader.cancel).toHaveBeenCalledTimes(1);
});
