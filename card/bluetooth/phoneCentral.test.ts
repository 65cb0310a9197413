/** Cards over the phone's own Bluetooth: what the native source of its package answers, through all layers. */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadPhonePackage } from '../../tools/testing/phonePackage';

const phone = vi.hoisted(() => ({
  state: 'PoweredOn',
  /** An iPhone asks for the permission as soon as there is a client. */
  isAsking: false,
  /** What the next attempts to connect end with; 0 connects. */
  attempts: [] as number[],
  calls: [] as string[],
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
  async startDeviceScan() {
    phone.calls.push('scan');
    if (phone.state === 'Unknown') tell('ScanEvent', [errorText(103), null]);
    else tell('ScanEvent', [null, { id: 'card', name: 'Quendalion QDU0000001' }]);
  },
  async stopDeviceScan() {},
  async connectToDevice(id: string) {
    phone.calls.push('connect');
    const code = phone.state === 'PoweredOn' ? phone.attempts.shift() : 103;
    if (code) throw new Error(errorText(code));
    return { id, name: null };
  },
  async discoverAllServicesAndCharacteristicsForDevice(id: string) {
    return { id, name: null };
  },
  isDeviceConnected: async () => false,
  servicesForDevice: async () => [],
  async cancelDeviceConnection() {
    phone.calls.push('cancel');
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

const { getBleService } = await import('./bleService');

beforeEach(() => {
  Object.assign(phone, { state: 'PoweredOn', attempts: [], calls: [] });
});

test('who leaves the settings of an NFC card isn’t asked for Bluetooth', async () => {
  await getBleService().safeDisconnect();
  expect(phone.isAsking).toBe(false);
});

test('the Bluetooth search waits until the user has answered the system’s permission prompt', async () => {
  phone.state = 'Unknown';
  const found = vi.fn();
  getBleService().startScanning(found);
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(phone.calls).toEqual([]);
  phone.state = 'PoweredOn';
  tell('StateChangeEvent', 'PoweredOn');
  await vi.waitFor(() => expect(found).toHaveBeenCalled());
  expect(found.mock.calls).toEqual([[[{ id: 'card', name: 'Quendalion QDU0000001' }]]]);
});

test.each([
  ['Android’s time-out, which it calls cancelled', [2, 3, 0], ['connect', 'connect', 'connect']],
  ['a link that the phone still believes in', [203, 0], ['connect', 'cancel', 'connect']],
  ['a link that is lost at once', [205, 201, 0], ['connect', 'connect', 'connect']],
])('a card is connected after %s', async (_, attempts, calls) => {
  phone.attempts = attempts;
  await getBleService().connectByDeviceId('card');
  expect(phone.calls).toEqual(calls);
  await getBleService().safeDisconnect();
});
