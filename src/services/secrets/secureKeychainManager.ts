/** The software wallet's recovery phrase and the application's password, kept in the platform's keychain. */
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { isLostForGood } from '@/platform/keychain/isLostForGood';
import { lazyPromise } from '@/utils/singleton';
import { SecureKeychain } from './secureKeychain';

const PREFIX = '@Quendalion:';

export const AUTHENTICATION_CHOICE = `${PREFIX}authenticationChoice`;
export const BIOMETRY_CHOICE_ENABLED = `${PREFIX}biometryChoiceEnabled`;
export const MNEMONIC_SEED = `${PREFIX}mnemonicSeed`;
export const HAS_PASSWORD = `${PREFIX}hasPassword`;
export const TRUE = 'true';
export const FALSE = 'false';

/** How software-wallet transactions are confirmed. */
export enum AUTHENTICATION_TYPE {
  BIOMETRICS = 'BIOMETRICS',
  REMEMBER_ME = 'REMEMBER_ME',
}

const KEYCHAIN_CODE = `${PREFIX}keychainCode`;
const PASSWORD = `${PREFIX}password`;
const PHRASE_SUFFIX = 'softwareWallet';

/** Where a secret waits until it has the place of the former one. */
const nextOf = (name: string) => `${name}.next`;

/** The code is made at the first use, on this phone: no build holds it. It is read back before a secret relies on it. */
const secureKeychain = lazyPromise(async () => new SecureKeychain(await readOrMakeCode()));

/**
 * Secrets that came from another phone can't be opened, and neither can their code. Only new secrets may have another:
 * whoever asks for old ones must not make them unreadable.
 */
async function openForNewSecrets(): Promise<SecureKeychain> {
  if (await isLostForGood(keychain, KEYCHAIN_CODE)) {
    await keychain.remove(KEYCHAIN_CODE);
    secureKeychain.reset();
  }
  return secureKeychain.get();
}

async function readOrMakeCode(): Promise<string> {
  const known = await keychain.get(KEYCHAIN_CODE);
  if (known) return known;
  const code = bytesToHex(randomBytes(32));
  await storeSafely(KEYCHAIN_CODE, code);
  return code;
}

/** An entry counts as stored once it has been read back. */
async function storeSafely(name: string, secret: string): Promise<void> {
  await keychain.set(name, secret);
  if ((await keychain.get(name)) !== secret)
    throw new Error('SecureKeychainManager >>> the keychain lost an entry');
}

/** A keychain may delete an entry before it writes it anew. A phone that dies between the two still has the other one. */
const read = async (name: string) => (await keychain.get(name)) ?? (await keychain.get(nextOf(name)));

async function replace(name: string, secret: string): Promise<void> {
  await storeSafely(nextOf(name), secret);
  await adopt(name);
}

async function adopt(name: string): Promise<void> {
  const secret = await keychain.get(nextOf(name));
  if (!secret) return;
  await storeSafely(name, secret);
  await keychain.remove(nextOf(name));
}

/** The waiting one first: it would stand in for the other. */
async function remove(name: string): Promise<void> {
  await keychain.remove(nextOf(name));
  await keychain.remove(name);
}

export const SecureKeychainManager = {
  /** Nothing while no password is set. The flag is what older callers pass; it changes nothing. */
  async getGenericPassword(_decrypted = true): Promise<{ password: string } | undefined> {
    const text = await read(PASSWORD);
    return text ? (await secureKeychain.get()).decryptPassword(text) : undefined;
  },

  /** One that came from another phone can't be read, and protects nothing. */
  hasGenericPassword: async (): Promise<boolean> =>
    !(await isLostForGood(keychain, KEYCHAIN_CODE)) && !!(await read(PASSWORD)),

  async setGenericPassword(password: string): Promise<void> {
    await replace(PASSWORD, (await secureKeychain.get()).encryptPassword(password));
    await asyncStore.setItem(HAS_PASSWORD, TRUE);
  },

  async clearGenericPassword(): Promise<void> {
    await remove(PASSWORD);
    await asyncStore.setItem(HAS_PASSWORD, FALSE);
  },

  /** Empty while there is no software wallet. */
  async getGenericMnemonic(): Promise<string> {
    const text = await read(MNEMONIC_SEED);
    return text ? (await secureKeychain.get()).decryptMnemonic(PHRASE_SUFFIX, text).mnemonic : '';
  },

  /** Whether a phrase is kept, and the code that opens it. */
  hasGenericMnemonic: async (): Promise<boolean> =>
    !!(await read(MNEMONIC_SEED)) && !!(await keychain.get(KEYCHAIN_CODE)),

  async setGenericMnemonic(mnemonic: string): Promise<void> {
    await replace(MNEMONIC_SEED, (await secureKeychain.get()).encryptMnemonic(PHRASE_SUFFIX, mnemonic));
  },

  async clearSoftwareMnemonicSeed(): Promise<void> {
    await remove(MNEMONIC_SEED);
  },

  /** Stores the secrets of a wallet that is not there yet, beside those in use. */
  async prepareSecrets(mnemonic: string, password: string): Promise<void> {
    const safe = await openForNewSecrets();
    await storeSafely(nextOf(MNEMONIC_SEED), safe.encryptMnemonic(PHRASE_SUFFIX, mnemonic));
    await storeSafely(nextOf(PASSWORD), safe.encryptPassword(password));
  },

  /** The wallet is there: its secrets take the place of the former ones. May be done again after it was cut off. */
  async adoptPreparedSecrets(): Promise<void> {
    await adopt(MNEMONIC_SEED);
    await adopt(PASSWORD);
    await asyncStore.setItem(HAS_PASSWORD, TRUE);
  },

  /** They are still stored, and nobody will ever read them: these data came from another phone. */
  areSecretsLost: (): Promise<boolean> => isLostForGood(keychain, KEYCHAIN_CODE),

  async dropPreparedSecrets(): Promise<void> {
    await keychain.remove(nextOf(MNEMONIC_SEED));
    await keychain.remove(nextOf(PASSWORD));
  },

  /** Both secrets, and the code without which nothing that may be left of them can be read. */
  async eraseAll(): Promise<void> {
    await SecureKeychainManager.clearSoftwareMnemonicSeed();
    await SecureKeychainManager.clearGenericPassword();
    await keychain.remove(KEYCHAIN_CODE);
    secureKeychain.reset();
  },

  /** Records the choice. The secrets stay as they are: nothing is rewritten that could get lost on the way. */
  async changeAuthenticationType(type: AUTHENTICATION_TYPE): Promise<void> {
    await asyncStore.setItem(AUTHENTICATION_CHOICE, type);
    await asyncStore.setItem(BIOMETRY_CHOICE_ENABLED, type === AUTHENTICATION_TYPE.BIOMETRICS ? TRUE : FALSE);
  },
};
