/** Cards over the phone's own Bluetooth: what the native source of its package answers, through all layers. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadPhonePackage } from '../../tools/testing/phonePackage';

/**
 * The fake native module and the tests share this object, so beforeEach overwrites its fields in
 * place. It leaves isAsking and heard as they are.
 */
const phone = vi.hoisted(() => ({
  state: 'PoweredOn',
  /** An iPhone asks for the permission as soon as there is a client. */
  isAsking: false,
  /** What the next attempts to connect end with; 0 connects. */
  attempts: [] as number[],
  calls: [] as string[],
  /** Searches of the last 30 seconds: Android refuses the sixth. */
  begun: [] as number[],
  /** What ends each search that is running. The package only ends the last one. */
  searches: [] as (() => void)[],
  /** The phone knows what kind of address the card has: from a search, until Bluetooth goes off. */
  isKnown: false,
  /** It is paired in the phone's settings: the phone always knows it, and no search shows it. */
  isPaired: false,
  hasLocation: true,
  /** When somebody turns the card on. */
  onFrom: 0,
  giveUp: () => {},
  heard: new Map<string, Set<(event: unknown) => void>>(),
}));

const tell = (name: string, event: unknown) => {
  for (const listener of phone.heard.get(name) ?? []) listener(event);
};
/** Both systems pass an error as a text. */
const errorText = (errorCode: number) =>
  JSON.stringify({ errorCode, attErrorCode: null, iosErrorCode: null, androidErrorCode: null, reason: null });

const module_ = {
  ScanEvent: 'ScanEvent',
  StateChangeEvent: 'StateChangeEvent',
  DisconnectionEvent: 'DisconnectionEvent',
  createClient() {
    phone.isAsking = true;
  },
  state: async () => phone.state,
  // A refusal doesn't reject: the promise resolves, and the error arrives as a ScanEvent, just as
  // a found card would.
  async startDeviceScan() {
    phone.calls.push('scan');
    const refuse = (code: number) => tell('ScanEvent', [errorText(code), null]);
    if (phone.state === 'Unknown') return refuse(103);
    if (!phone.hasLocation) return refuse(601);
    // A start counts for 30 seconds, and a refused one isn't counted, because the push comes after
    // the check. With starts at -27, -3, -2, -1 and 0 seconds, a search is refused now and
    // accepted 3 seconds later, when the first has dropped out.
    phone.begun = phone.begun.filter(time => time > Date.now() - 30_000);
    if (phone.begun.length === 5) return refuse(600);
    phone.begun.push(Date.now());
    const look = () => {
      if (phone.isPaired || Date.now() < phone.onFrom) return;
      phone.isKnown = true;
      tell('ScanEvent', [null, { id: 'card', name: 'Quendalion QDU0000001' }]);
    };
    const timer = setInterval(look, 200);
    // Registered before the first look: tell calls listeners synchronously, so one that stops the
    // search at once must find it here to pop.
    phone.searches.push(() => clearInterval(timer));
    look();
  },
  async stopDeviceScan() {
    // An older search would keep its timer and stay in the list, which the tests check for.
    phone.searches.pop()?.();
  },
  async connectToDevice(id: string, { timeout }: { timeout: number }) {
    // A connect during a search gets its own name, so that the expected lists of calls fail if the
    // search wasn't stopped first.
    phone.calls.push(phone.searches.length ? 'connect while it searches' : 'connect');
    if (phone.state !== 'PoweredOn') throw new Error(errorText(103));
    const isThere = () => (phone.isKnown || phone.isPaired) && Date.now() >= phone.onFrom;
    const end = Date.now() + timeout;
    let isWanted = true;
    phone.giveUp = () => {
      isWanted = false;
    };
    // Polls every 100 ms until the card is on and the phone knows its address. Giving up and
    // running out of time both end with 2, and neither uses up an entry of attempts.
    while (!isThere()) {
      await new Promise(resolve => setTimeout(resolve, 100));
      if (!isWanted || Date.now() >= end) throw new Error(errorText(2));
    }
    await new Promise(resolve => setTimeout(resolve, 10));
    const code = phone.attempts.shift();
    if (code) throw new Error(errorText(code));
    return { id, name: null };
  },
  async discoverAllServicesAndCharacteristicsForDevice(id: string) {
    return { id, name: null };
  },
  isDeviceConnected: async () => false,
  servicesForDevice: async () => [],
  // Rejects even when it has ended an attempt. That attempt notices at its next poll, so it fails
  // up to 100 ms later.
  async cancelDeviceConnection() {
    phone.calls.push('cancel');
    phone.giveUp();
    throw new Error(errorText(205));
  },
  async requestConnectionPriorityForDevice() {
    throw new Error(errorText(4));
  },
  monitorCharacteristicForDevice: () => new Promise(() => {}),
};
const reactNative = {
  Platform: { OS: 'android' },
  NativeModules: { BlePlx: module_ },
  NativeEventEmitter: class {
    addListener(name: string, listener: (event: unknown) => void) {
      const all = phone.heard.get(name) ?? new Set();
      phone.heard.set(name, all.add(listener));
      return { remove: () => all.delete(listener) };
    }
  },
};
vi.mock('react-native', () => reactNative);
vi.mock('react-native-ble-plx', () => loadPhonePackage('react-native-ble-plx/lib/commonjs', reactNative));
// The phone's own part, and not that of browsers.
vi.mock('@/platform/bluetooth', () => import('@/platform/bluetooth/index.js'));

/**
 * Imported only here, since a static import would run the mock factories before reactNative has
 * its value.
 */
const { getBleService } = await import('./bleService');

const turnBluetooth = (state: string) => {
  phone.state = state;
  if (state === 'PoweredOff') phone.isKnown = false;
  tell('StateChangeEvent', state);
};

// Going off first makes the phone forget the card's address. The calls are emptied last, so what
// listeners call at once on these two events isn't counted.
beforeEach(() => {
  vi.useFakeTimers();
  turnBluetooth('PoweredOff');
  turnBluetooth('PoweredOn');
  const rest = { isPaired: false, hasLocation: true, onFrom: 0 };
  Object.assign(phone, { attempts: [], calls: [], begun: [], searches: [], ...rest });
});
afterEach(async () => {
  await getBleService().safeDisconnect();
  vi.useRealTimers();
});

/** How it ended, and after how many seconds. */
async function connect(): Promise<[string, number]> {
  const start = Date.now();
  const connecting = getBleService()
    .connectByDeviceId('card')
    .then(
      () => 'connected',
      error => `${error.errorCode}`,
    );
  // Empty means that it is still running, so time moves on in steps of 100 ms until a text
  // arrives. Rounding hides these steps and the 10 ms of a link: 0.1 seconds count as 0.
  let outcome = '';
  void connecting.then(result => {
    outcome = result;
  });
  while (!outcome) await vi.advanceTimersByTimeAsync(100);
  return [outcome, Math.round((Date.now() - start) / 1000)];
}

// isAsking is never set back, so this test must stay ahead of those that create a client.
test('who leaves the settings of an NFC card isn’t asked for Bluetooth', async () => {
  await getBleService().safeDisconnect();
  expect(phone.isAsking).toBe(false);
});

test('the Bluetooth search waits until the user has answered the system’s permission prompt', async () => {
  phone.state = 'Unknown';
  const found = vi.fn();
  getBleService().startScanning(found);
  await vi.advanceTimersByTimeAsync(50);
  expect(phone.calls).toEqual([]);
  phone.state = 'PoweredOn';
  tell('StateChangeEvent', 'PoweredOn');
  // Shorter than the 200 ms between two looks, so the card is reported exactly once.
  await vi.advanceTimersByTimeAsync(50);
  getBleService().stopScanning();
  expect(found.mock.calls).toEqual([[[{ id: 'card', name: 'Quendalion QDU0000001' }]]]);
});

// The lists are how the attempts end, and the calls expected after the first search. After 2 the
// service searches again, after 203 it cancels the old link first, and after 3, 205 or 201 it just
// connects again.
test.each([
  ['Android’s time-out, which it calls cancelled', [2, 3, 0], ['connect', 'scan', 'connect', 'connect']],
  ['a link that the phone still believes in', [203, 0], ['connect', 'cancel', 'connect']],
  ['a link that is lost at once', [205, 201, 0], ['connect', 'connect', 'connect']],
])('a card is connected after %s', async (_, attempts, calls) => {
  phone.attempts = attempts;
  await connect();
  expect(phone.calls).toEqual(['scan', ...calls]);
});

// onFrom and begun are seconds from now. The late card is on from 8, but the phone doesn't know
// its address yet, so the first attempt runs into its time-out. The second search shows the card
// at once, 205 ends the next attempt, and the last one connects at 15. Without location no search
// shows the card: all four attempts end with 2, and the caller gets 3.
test.each<[string, Partial<typeof phone>, string, number, string[]]>([
  ['that lies there', {}, 'connected', 0, ['scan', 'connect']],
  ['that no search shows', { isPaired: true }, 'connected', 6, ['scan', 'connect']],
  [
    'that is turned on late, and loses its first link',
    { onFrom: 8, attempts: [205] },
    'connected',
    15,
    ['scan', 'connect', 'scan', 'connect', 'connect'],
  ],
  [
    'that was searched too often',
    { begun: [-27, -3, -2, -1, 0] },
    'connected',
    5,
    ['scan', 'scan', 'connect'],
  ],
  [
    'without the location that old phones search with',
    { hasLocation: false },
    '3',
    36,
    ['scan', 'connect', 'scan', 'connect', 'scan', 'connect', 'scan', 'connect', 'cancel'],
  ],
])(
  'after Bluetooth was off, Android connects to a card %s',
  async (_, { onFrom = 0, begun = [], ...rest }, outcome, seconds, calls) => {
    const at = (second: number) => Date.now() + second * 1000;
    Object.assign(phone, rest, { onFrom: at(onFrom), begun: begun.map(at) });
    expect([await connect(), phone.calls]).toEqual([[outcome, seconds], calls]);
    expect(phone.searches).toEqual([]);
    if (outcome !== 'connected') return;

    // From now on, it needs no search. Turned on late, it may lose its first link then, too.
    await getBleService().safeDisconnect();
    // The address is still known, or the card is paired, so the first attempt waits until second 8
    // and loses its link to 205, and the next one connects.
    Object.assign(phone, { calls: [], onFrom: at(8), attempts: [205] });
    expect([await connect(), phone.calls]).toEqual([
      ['connected', 8],
      ['connect', 'connect'],
    ]);
  },
);

test('a card that is chosen from those that were found isn’t searched again', async () => {
  getBleService().startScanning(() => {});
  await vi.advanceTimersByTimeAsync(100);
  getBleService().stopScanning();
  expect([await connect(), phone.calls]).toEqual([
    ['connected', 0],
    ['scan', 'connect'],
  ]);
});

test('a card that no search shows, and whose links are all lost, is searched again when somebody tries again', async () => {
  // The list mustn't run out, since an empty one would connect. After about 6 seconds of search, 5
  // seconds of retries at 10 ms each use some 500 entries at most.
  Object.assign(phone, { isPaired: true, attempts: Array(1000).fill(205) });
  expect(await connect()).toEqual(['205', 11]);
  expect(phone.calls.filter(call => call === 'scan')).toHaveLength(1);
  phone.attempts = [];
  expect(await connect()).toEqual(['connected', 6]);
});

test('a card that was connected without being seen, and lost as Bluetooth went off, is found before it is connected', async () => {
  Object.assign(phone, { isKnown: true, onFrom: Date.now() + 7000 });
  expect(await connect()).toEqual(['connected', 7]);
  turnBluetooth('PoweredOff');
  tell('DisconnectionEvent', [null, { id: 'card' }]);
  turnBluetooth('PoweredOn');
  // The phone has forgotten the address, so an attempt without a search would wait for its
  // time-out. 0 seconds show that a search came first.
  expect(await connect()).toEqual(['connected', 0]);
});

test('who gives up while Android searches for the card ends the search, and hears nothing of it later', async () => {
  phone.onFrom = Date.now() + 3000;
  getBleService().startScanning(() => {});
  await vi.advanceTimersByTimeAsync(100);
  const connecting = getBleService()
    .connectByDeviceId('card')
    .catch(() => 'given up');
  await vi.advanceTimersByTimeAsync(1000);
  expect(phone.searches).toHaveLength(1);
  await getBleService().safeDisconnect();
  expect(await connecting).toBe('given up');
  await vi.advanceTimersByTimeAsync(60_000);
  expect([phone.searches, phone.calls.filter(call => call !== 'cancel')]).toEqual([[], ['scan', 'scan']]);
});
