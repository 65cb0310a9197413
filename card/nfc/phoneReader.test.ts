/** Sessions over the phone's own reader: what the native source of its package answers, through all layers. */

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadPhonePackage } from '../../tools/testing/phonePackage';
import type { NfcManager as Manager } from './nfcManager';

/**
 * Node's callback order: the error first, then the answer. A fake that calls it without arguments
 * reports success.
 */
type Done = (error?: unknown, answer?: unknown) => void;

/**
 * Hoisted, and only ever changed in place, so the fakes below and the tests look at one object. It
 * lives outside the module registry, so resetting modules doesn't clear it.
 */
const phone = vi.hoisted(() => ({
  os: 'ios',
  /** What happens next: a kind of card comes, or the system ends the session with a code. */
  ahead: [] as string[],
  isRegistered: false,
  request: undefined as { techs: string[]; done?: Done } | undefined,
  heard: {} as Record<string, (event: unknown) => void>,
}));

/** iOS only answers for cards that were asked for. It tells the end of a session twice. */
function comesOnIos() {
  // Takes one entry for each call, even if nobody asked for that kind of card. An entry that
  // wasn't asked for is dropped and the request stays open, as it does when the list is empty.
  const next = phone.ahead.shift();
  const { techs = [], done } = phone.request ?? {};
  if (next?.startsWith('NFCError')) {
    // Cleared before the answer, so that a request made from within the callback isn't refused as
    // a duplicate.
    phone.request = undefined;
    done?.(next);
    phone.heard.NfcManagerSessionClosed?.({ error: next });
  } else if (next && techs.includes(next)) {
    // The request stays but loses its callback: the session goes on, and its first answer has been
    // given. If an error code comes next, only the closed event can tell of it.
    phone.request = { techs };
    done?.(null, next);
  }
}

const ios = {
  start: (done: Done) => done(),
  requestTechnology(techs: string[], _: object, done: Done) {
    if (phone.request) return done('Duplicated registration', null);
    phone.request = { techs, done };
    setTimeout(comesOnIos, 10);
  },
  // Keeps the kinds of cards that were asked for and only replaces the callback, so a session can
  // go on to its next card.
  restartTechnologyRequest(done: Done) {
    if (!phone.request) return done('No active registration', null);
    phone.request.done = done;
    setTimeout(comesOnIos, 10);
  },
  cancelTechnologyRequest(done: Done) {
    if (!phone.request) return done('Not even registered', null);
    // The callback of the open request is never called here. Whoever waits for a card learns of
    // the end from the closed event alone.
    phone.request = undefined;
    done();
    phone.heard.NfcManagerSessionClosed?.({ error: 'NFCError:200' });
  },
  setAlertMessage: (_: string, done: Done) => done(),
  invalidateSessionWithError: (_: string, done: Done) => done('No active session', null),
};

/** Android reports a card once while its reader is on. For one that can't be used, the answer is null. */
const android = {
  start: (done: Done) => done(),
  hasTagEventRegistration: (done: Done) => done(null, phone.isRegistered),
  registerTagEvent(_: object, done: Done) {
    phone.isRegistered = true;
    setTimeout(() => {
      // Without an unanswered request the list isn't touched, so the card is kept for a later
      // registration.
      const next = phone.request?.done && phone.ahead.shift();
      if (!next || !phone.request) return;
      const { techs, done: answer } = phone.request;
      // Narrowed to the kind that was found, or to nothing for a card of another kind. The
      // callback is dropped, as a request is answered once.
      phone.request = { techs: techs.includes(next) ? [next] : [] };
      answer?.(null, phone.request.techs[0] ?? null);
    }, 10);
    done();
  },
  unregisterTagEvent(done: Done) {
    phone.isRegistered = false;
    done();
  },
  requestTechnology(techs: string[], _: object, done: Done) {
    if (!phone.isRegistered) return done('you should requestTagEvent first');
    // An answered request still counts. It has to be cancelled before the next one is made.
    if (phone.request) return done('You can only issue one request at a time');
    phone.request = { techs, done };
  },
  cancelTechnologyRequest(done: Done) {
    const { done: answer } = phone.request ?? {};
    phone.request = undefined;
    // An open request is answered with an error before the cancellation itself is confirmed. One
    // that was answered before has no callback left.
    answer?.('cancelled');
    done();
  },
  setTimeout(_: number, done: Done) {
    // Succeeds once a kind of card is set in the request. After a card of another kind the list is
    // empty, and the call fails like a call without any request.
    if (phone.request?.techs[0]) done();
    else done('java.lang.NullPointerException: Attempt to invoke virtual method on a null object reference');
  },
};

const reactNative = {
  Platform: {
    // A getter, so that each run can choose its system after this object has been made.
    get OS() {
      return phone.os;
    },
  },
  get NativeModules() {
    return { NfcManager: phone.os === 'ios' ? ios : android };
  },
  NativeEventEmitter: class {
    addListener(name: string, listener: (event: unknown) => void) {
      // A later listener for the same event replaces the earlier one, so freshly loaded modules
      // take over from those of the last test.
      phone.heard[name] = listener;
      return { remove() {} };
    }
  },
};
vi.mock('react-native', () => reactNative);

beforeEach(() => {
  vi.useFakeTimers();
  // Gives each test a new manager. Two sessions within one test share their modules, and so the
  // state between them.
  vi.resetModules();
  Object.assign(phone, { isRegistered: false, request: undefined });
});
afterEach(() => {
  vi.useRealTimers();
});

async function runSession(os: string, ahead: string[], sessionAction = async () => {}) {
  Object.assign(phone, { os, ahead });
  // Not hoisted, so it must come before the import of the manager, which loads the package.
  vi.doMock('react-native-nfc-manager', () => loadPhonePackage('react-native-nfc-manager', reactNative));
  // The phone's own part, and not that of browsers.
  vi.doMock('@/platform/nfc', () => import('@/platform/nfc/index.js'));
  const { NfcManager } = await import('./nfcManager');
  const manager: Manager = NfcManager.getInstance();
  const events: string[] = [];
  const ended = manager
    .withSession({
      iosTextConnecting: '',
      getIosTextFailed: () => '',
      sessionAction,
      onOtherCard: () => events.push('other card'),
      // An error with a code is noted by that code instead of the state, so 'timeout' and
      // 'systemBusy' in the lists below are error codes.
      onNfcStateChanged: (state, error) =>
        events.push(error instanceof Error && 'nfcErrorCode' in error ? `${error.nfcErrorCode}` : state),
    })
    .catch(() => {});
  return { manager, events, ended };
}

const DONE = ['Connecting', 'Transceiving', 'Completed'];

// Two busy answers (203) in a row are overcome without any event, and the third ends the session.
// Other cards add an event each, but 'Connecting' is told only once.
test.each([
  ['ios', ['IsoDep'], DONE],
  ['ios', ['mifare', 'iso15693', 'IsoDep'], ['Connecting', 'other card', 'other card', ...DONE.slice(1)]],
  ['ios', ['NFCError:203', 'NFCError:203', 'IsoDep'], DONE],
  ['ios', ['NFCError:203', 'NFCError:203', 'NFCError:203'], ['Connecting', 'systemBusy']],
  ['ios', ['NFCError:201'], ['Connecting', 'timeout']],
  ['ios', ['NFCError:200'], ['Connecting', 'Canceled']],
  ['android', ['IsoDep'], DONE],
  ['android', ['MifareUltralight', 'IsoDep'], ['Connecting', 'other card', ...DONE.slice(1)]],
])('%s: after %j the session is %j', async (os, ahead, expected) => {
  const { events, ended } = await runSession(os, ahead);
  // Advances in steps that let promises settle, since each further request is only made after the
  // last answer has been handled.
  await vi.advanceTimersByTimeAsync(10_000);
  await ended;
  expect(events).toEqual(expected);
});

test('Android: the reader stays on between sessions while the card may still be there', async () => {
  const { manager, ended } = await runSession('android', ['MifareUltralight']);
  await vi.advanceTimersByTimeAsync(100);
  await manager.cancelTechnologyRequest();
  await ended;
  await vi.advanceTimersByTimeAsync(20_000);
  expect(phone.isRegistered).toBe(true);

  const second = await runSession('android', ['IsoDep']);
  await vi.advanceTimersByTimeAsync(100);
  await second.ended;
  expect(second.events).toEqual(DONE);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(phone.isRegistered).toBe(true);
  // The reader is still on 20.1 seconds after the second session began and off at 40.1, so it does
  // go off in the end.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(phone.isRegistered).toBe(false);
});

test('iOS: a session that ends while the card is in use is a lost card', async () => {
  // The action never settles, so the card remains in use until the system ends the session.
  const { manager, events, ended } = await runSession('ios', ['IsoDep'], () => new Promise(() => {}));
  const lost = vi.fn();
  // Added before any card is held. The listeners belong to the transport and not to a link, so
  // they also hear of the link that opens later.
  manager.transport.addErrorListener('test', lost);
  await vi.advanceTimersByTimeAsync(100);
  phone.ahead = ['NFCError:201'];
  comesOnIos();
  await vi.advanceTimersByTimeAsync(100);
  await ended;
  expect(events).toEqual(['Connecting', 'Transceiving', 'timeout']);
  // A link tells its listeners only if it was still open, so closing it again at the session's end
  // adds no second call.
  expect(lost).toHaveBeenCalledOnce();
});
