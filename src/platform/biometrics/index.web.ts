/** Web pages can't check who is using them. With the simulators, a drawn sensor is used instead. */
import * as simulated from 'simulators/biometrics/sensor';
import { keychain } from '@/platform/keychain';
import { withSimulators } from '@/platform/simulators';
import type { Biometrics, PromptTexts } from './biometrics';

/**
 * Without simulators this is false, and so is everything that builds on it: no sensor is reported
 * and `ask` throws.
 */
const isDeviceSecure = () => withSimulators && simulated.isEnrolled();
const isSensorAvailable = () => isDeviceSecure() && !simulated.isRefused();

/** The same texts as the phones' keychains. */
const FAILURES = {
  cancel: 'code: 13, msg: Cancel',
  fail: 'code: 7, msg: Too many attempts. Try again later.',
} as const;

/**
 * The messages for "cancel" and "fail" have the form that `isPromptFailure` recognises. The first
 * error here doesn't, so it counts as a failure of the item.
 */
async function ask(texts: PromptTexts): Promise<void> {
  if (!isDeviceSecure()) throw new Error('biometrics >>> nothing here could ask for the owner');
  const answer = await simulated.askForOwner(texts);
  if (answer !== 'pass') throw new Error(FAILURES[answer]);
}

export const biometrics: Biometrics = {
  getSupportedBiometryType: async () => (isSensorAvailable() ? 'Fingerprint' : undefined),

  getFacts: async () => ({
    sensorName: simulated.isRefused() ? 'FaceID' : 'Fingerprint',
    isSensorAvailable: isSensorAvailable(),
    isSensorRefused: isDeviceSecure() && simulated.isRefused(),
    isDeviceSecure: isDeviceSecure(),
  }),

  async prompt(texts, { allowDeviceCredentials }) {
    // With neither a usable sensor nor a passcode allowed, there is nothing to ask with, so no
    // prompt appears.
    if (!allowDeviceCredentials && !isSensorAvailable())
      return { success: false, error: 'not_available', code: 'NOT_AVAILABLE' };
    const answer = await simulated.askForOwner(texts);
    if (answer === 'pass') return { success: true };
    return { success: false, error: FAILURES[answer], code: answer === 'cancel' ? 'USER_CANCEL' : 'LOCKOUT' };
  },

  async readGuardedItem(service, texts) {
    const secret = await keychain.get(service);
    // A missing item gives `undefined` without a prompt. An existing one is returned only after a
    // "pass", because `ask` throws otherwise.
    if (secret) await ask(texts);
    return secret;
  },

  // Doesn't ask for the owner, so the prompt's texts aren't taken.
  writeGuardedItem: (service, secret) => keychain.set(service, secret),
};
