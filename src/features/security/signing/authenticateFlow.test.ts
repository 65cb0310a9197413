import { beforeEach, expect, test, vi } from 'vitest';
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

vi.mock('expo-local-authentication', () => ({
  SecurityLevel: { NONE: 0 },
  hasHardwareAsync: async () => phone.has,
  isEnrolledAsync: async () => phone.isEnrolled,
  getEnrolledLevelAsync: async () => phone.level,
  supportedAuthenticationTypesAsync: async () => phone.kinds,
  async authenticateAsync({ disableDeviceFallback }: { disableDeviceFallback: boolean }) {
    if (phone.refusesNow) Object.assign(phone, REFUSED);
    if (disableDeviceFallback && !phone.isEnrolled) return { success: false, error: 'not_available' };
    phone.asked.push(disableDeviceFallback ? 'sensor' : 'passcode');
    return { success: true };
  },
}));
vi.mock('react-native-keychain', () => ({ ACCESS_CONTROL: {}, ACCESSIBLE: {}, STORAGE_TYPE: {} }));
// The phone's own part, and not that of browsers.
vi.mock('@/platform/biometrics', () => import('@/platform/biometrics/index.js'));

beforeEach(() => {
  Object.assign(phone, { has: true, isEnrolled: true, level: 3, kinds: [2], refusesNow: false, asked: [] });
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
  expect(phone.asked).toEqual(asked);
});
