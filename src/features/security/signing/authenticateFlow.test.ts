/*
 * Runs the check before a card signs, and the platform code below it, against a simulated native
 * package. The phone object holds the state of the device, the mocked functions read it on each
 * call, and its asked list records the prompts that were shown. Each test changes the phone by
 * Object.assign.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { biometrics } from '@/platform/biometrics';
import { deviceFacts } from '@/platform/device';
import { getAuthenticateFlow } from './authenticateFlow';

/** A phone as the native code of the package describes it. The names are those of iOS. */
const phone = vi.hoisted(() => ({
  has: true,
  isEnrolled: true,
  level: 3,
  kinds: [2],
  /** The owner refuses when the system asks for the first time. */
  refusesNow: false,
  asked: [] as string[],
}));

/** Face ID was refused to this application: "biometryNotAvailable". */
const REFUSED = { has: false, isEnrolled: false, level: 1, kinds: [2] };

// Vitest moves vi.mock above the imports, which is why phone is made with vi.hoisted. REFUSED
// needn't be, as it is read only when a prompt is called.
vi.mock('expo-local-authentication', () => ({
  SecurityLevel: { NONE: 0 },
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2 },
  hasHardwareAsync: async () => phone.has,
  isEnrolledAsync: async () => phone.isEnrolled,
  getEnrolledLevelAsync: async () => phone.level,
  supportedAuthenticationTypesAsync: async () => phone.kinds,
  async authenticateAsync({ disableDeviceFallback }: { disableDeviceFallback: boolean }) {
    // The refusal comes with the prompt itself, so the checks before it still find a usable
    // sensor.
    if (phone.refusesNow) Object.assign(phone, REFUSED);
    // A prompt for the sensor alone fails here before it is recorded. After a refusal, asked
    // therefore holds only the passcode prompt that follows.
    if (disableDeviceFallback && !phone.isEnrolled) return { success: false, error: 'not_available' };
    phone.asked.push(disableDeviceFallback ? 'sensor' : 'passcode');
    return { success: true };
  },
}));
vi.mock('react-native-keychain', () => ({ ACCESS_CONTROL: {}, ACCESSIBLE: {}, STORAGE_TYPE: {} }));
// The phone's own part, and not that of browsers.
vi.mock('@/platform/biometrics', () => import('@/platform/biometrics/index.js'));

beforeEach(() => {
  // The list is a new array each time, so no prompts carry over from the test before.
  Object.assign(phone, { has: true, isEnrolled: true, level: 3, kinds: [2], refusesNow: false, asked: [] });
});

test.each([
  ['ios', [2], 'FaceID'],
  ['ios', [1], 'TouchID'],
  ['android', [1, 2], 'Fingerprint'],
] as const)('%s has the sensors %j, also if they can’t be used: %s', async (platform, kinds, name) => {
  // REFUSED comes first, so that the kinds of the row replace its own. Kind 1 gives TouchID on
  // ios, while kinds 1 and 2 give Fingerprint on android.
  Object.assign(phone, REFUSED, { kinds });
  Object.assign(deviceFacts, { platform });
  expect(await biometrics.getFacts()).toMatchObject({ sensorName: name });
});

test.each([
  ['Face ID', {}, ['sensor']],
  ['Face ID, refused to this application', REFUSED, ['passcode']],
  ['Face ID, refused when the system asks', { refusesNow: true }, ['passcode']],
  ['Face ID without a face', { isEnrolled: false, level: 1 }, []],
  ['Face ID without a passcode', { isEnrolled: false, level: 0 }, []],
  ['no sensor', { has: false, isEnrolled: false, level: 1, kinds: [] }, []],
])('before a card signs, a phone with %s asks for what it has', async (_, state, asked) => {
  Object.assign(phone, state);
  expect(await getAuthenticateFlow()).toBe(true);
  // An empty list means that the signature goes on with no prompt. Without an enrolled face, the
  // sensor counts neither as supported nor as refused, and getAuthenticateFlow returns true early.
  expect(phone.asked).toEqual(asked);
});
