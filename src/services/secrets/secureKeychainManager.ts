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

/** A new secret is stored here first, and then replaces the old one. */
const nextOf = (name: string) => `${name}.next`;

/**
 * The encryption code is created on the phone at first use, so no build contains it. It is read back before a secret is
 * encrypted with it.
 */
const secureKeychain = lazyPromise(async () => new SecureKeychain(await readOrMakeCode()));

/**
 * Secrets that came from another phone can't be decrypted, and their code is lost too. The code is only replaced when
 * new secrets are stored: reading must never make old ones unreadable.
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

/** Reads the entry back to make sure that it was stored. */
async function storeSafely(name: string, secret: string): Promise<void> {
  await keychain.set(name, secret);
  if ((await keychain.get(name)) !== secret)
    throw new Error('SecureKeychainManager >>> the keychain lost an entry');
}

/**
 * Some keychains delete an entry before writing the new one. If the phone dies in between, the other entry still
 * exists.
 */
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

/** The prepared entry first, because it would be read in place of the other. */
async function remove(name: string): Promise<void> {
  await keychain.remove(nextOf(name));
  await keychain.remove(name);
}

export const SecureKeychainManager = {
  /** Undefined if no password is set. The parameter is unused; older callers pass it. */
  async getGenericPassword(_decrypted = true): Promise<{ password: string } | undefined> {
    const text = await read(PASSWORD);
    return text ? (await secureKeychain.get()).decryptPassword(text) : undefined;
  },

  /** False for a password from another phone: it can't be decrypted and protects nothing. */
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

  /** Empty if there is no software wallet. */
  async getGenericMnemonic(): Promise<string> {
    const text = await read(MNEMONIC_SEED);
    return text ? (await secureKeychain.get()).decryptMnemonic(PHRASE_SUFFIX, text).mnemonic : '';
  },

  /** Whether both the phrase and the code to decrypt it exist. */
  hasGenericMnemonic: async (): Promise<boolean> =>
    !!(await read(MNEMONIC_SEED)) && !!(await keychain.get(KEYCHAIN_CODE)),

  async setGenericMnemonic(mnemonic: string): Promise<void> {
    await replace(MNEMONIC_SEED, (await secureKeychain.get()).encryptMnemonic(PHRASE_SUFFIX, mnemonic));
  },

  async clearSoftwareMnemonicSeed(): Promise<void> {
    await remove(MNEMONIC_SEED);
  },

  /** Stores the secrets of a new wallet beside the current ones, until the wallet is created. */
  async prepareSecrets(mnemonic: string, password: string): Promise<void> {
    const safe = await openForNewSecrets();
    await storeSafely(nextOf(MNEMONIC_SEED), safe.encryptMnemonic(PHRASE_SUFFIX, mnemonic));
    await storeSafely(nextOf(PASSWORD), safe.encryptPassword(password));
  },

  /** Replaces the current secrets with the prepared ones. Can be repeated if it was interrupted. */
  async adoptPreparedSecrets(): Promise<void> {
    await adopt(MNEMONIC_SEED);
    await adopt(PASSWORD);
    await asyncStore.setItem(HAS_PASSWORD, TRUE);
  },

  /** The secrets exist but can't be decrypted: they came from another phone. */
  areSecretsLost: (): Promise<boolean> => isLostForGood(keychain, KEYCHAIN_CODE),

  async dropPreparedSecrets(): Promise<void> {
    await keychain.remove(nextOf(MNEMONIC_SEED));
    await keychain.remove(nextOf(PASSWORD));
  },

  /** Deletes both secrets and the code to decrypt them. */
  async eraseAll(): Promise<void> {
    await SecureKeychainManager.clearSoftwareMnemonicSeed();
    await SecureKeychainManager.clearGenericPassword();
    await keychain.remove(KEYCHAIN_CODE);
    secureKeychain.reset();
  },

  /** How the stored wallet's transactions are confirmed. Undefined if the app's data were lost. */
  getAuthenticationType: async (): Promise<string | null> => asyncStore.getItem(AUTHENTICATION_CHOICE),

  /** Only stores the choice. The secrets aren't rewritten, so that they can't get lost. */
  async changeAuthenticationType(type: AUTHENTICATION_TYPE): Promise<void> {
    await asyncStore.setItem(AUTHENTICATION_CHOICE, type);
    await asyncStore.setItem(BIOMETRY_CHOICE_ENABLED, type === AUTHENTICATION_TYPE.BIOMETRICS ? TRUE : FALSE);
  },
};
