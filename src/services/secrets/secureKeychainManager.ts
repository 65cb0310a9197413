/** The software wallet's recovery phrase and the application's password, kept in the platform's keychain. */
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { askKeychain } from '@/platform/keychain/askKeychain';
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

/** What is known of a secret. Whoever concludes something from one asks for this. */
export type SecretAnswer =
  | { is: 'there'; secret: string }
  /**
   * `hasRemains`: something is stored that can't be decrypted, because its key is lost or isn't ours. It protects and
   * opens nothing, but is only replaced after a question.
   */
  | { is: 'missing'; hasRemains: boolean }
  /** The keychain can't be read now. Nothing follows from this: say so, and ask again. */
  | { is: 'unreadable' };

/** The message is a text key. */
export class SecretUnreadableError extends Error {
  override name = 'SecretUnreadableError';

  constructor() {
    super('secret_error_unreadable');
  }
}

/** The phone's wallet can't derive keys until it is restored from its phrase. */
export class PhraseMissingError extends Error {
  override name = 'PhraseMissingError';

  constructor() {
    // Signing knows these words, and offers to enter the phrase again.
    super('mnemonic is null');
  }
}

/**
 * Some keychains delete an entry before writing the new one. If the phone dies in between, the other entry still
 * exists.
 */
async function find(
  name: string,
  decrypt: (safe: SecureKeychain, text: string) => string,
): Promise<SecretAnswer> {
  let hasRemains = false;
  for (const entry of [name, nextOf(name)]) {
    const text = await askKeychain(entry);
    if (text.is === 'missing') continue;
    const code = text.is === 'there' ? await askKeychain(KEYCHAIN_CODE) : text;
    if (text.is === 'unreadable' || code.is === 'unreadable') return { is: 'unreadable' };
    try {
      if (text.is === 'there' && code.is === 'there') {
        const secret = decrypt(new SecureKeychain(code.secret), text.secret);
        return secret ? { is: 'there', secret } : { is: 'missing', hasRemains: false };
      }
    } catch (error) {
      console.warn(`SecureKeychainManager >>> ${entry} can't be decrypted:`, (error as Error).name);
    }
    hasRemains = true;
  }
  return { is: 'missing', hasRemains };
}

/** For callers that need the secret itself. */
async function read(answer: Promise<SecretAnswer>): Promise<string | undefined> {
  const known = await answer;
  if (known.is === 'unreadable') throw new SecretUnreadableError();
  return known.is === 'there' ? known.secret : undefined;
}

/**
 * The encryption code is created on the phone, so no build contains it. Only storing new secrets creates one, and never
 * in place of a code that can't be read now: this would make the old secrets unreadable.
 */
async function openForNewSecrets(): Promise<SecureKeychain> {
  const known = await askKeychain(KEYCHAIN_CODE);
  if (known.is === 'unreadable') throw new SecretUnreadableError();
  if (known.is === 'there') return new SecureKeychain(known.secret);
  if (known.is === 'lost') await keychain.remove(KEYCHAIN_CODE);
  const code = bytesToHex(randomBytes(32));
  await storeSafely(KEYCHAIN_CODE, code);
  return new SecureKeychain(code);
}

/** Reads the entry back to make sure that it was stored. */
async function storeSafely(name: string, secret: string): Promise<void> {
  await keychain.set(name, secret);
  if ((await keychain.get(name)) !== secret)
    throw new Error('SecureKeychainManager >>> the keychain lost an entry');
}

async function replace(name: string, secret: string): Promise<void> {
  await storeSafely(nextOf(name), secret);
  await adopt(name);
}

async function adopt(name: string): Promise<void> {
  const next = await askKeychain(nextOf(name));
  if (next.is === 'unreadable') throw new SecretUnreadableError();
  if (next.is === 'there') await storeSafely(name, next.secret);
  if (next.is !== 'missing') await keychain.remove(nextOf(name));
}

/** The prepared entry first, because it would be read in place of the other. */
async function remove(name: string): Promise<void> {
  await keychain.remove(nextOf(name));
  await keychain.remove(name);
}

export const SecureKeychainManager = {
  askForPassword: (): Promise<SecretAnswer> =>
    find(PASSWORD, (safe, text) => safe.decryptPassword(text).password),

  askForPhrase: (): Promise<SecretAnswer> =>
    find(MNEMONIC_SEED, (safe, text) => safe.decryptMnemonic(PHRASE_SUFFIX, text).mnemonic),

  /** Undefined if no password is set. */
  async getGenericPassword(): Promise<{ password: string } | undefined> {
    const password = await read(SecureKeychainManager.askForPassword());
    return password ? { password } : undefined;
  },

  async setGenericPassword(password: string): Promise<void> {
    await replace(PASSWORD, (await openForNewSecrets()).encryptPassword(password));
    await asyncStore.setItem(HAS_PASSWORD, TRUE);
  },

  async clearGenericPassword(): Promise<void> {
    await remove(PASSWORD);
    await asyncStore.setItem(HAS_PASSWORD, FALSE);
  },

  /** Empty if there is no software wallet. */
  getGenericMnemonic: async (): Promise<string> => (await read(SecureKeychainManager.askForPhrase())) ?? '',

  async requireMnemonic(): Promise<string> {
    const mnemonic = await SecureKeychainManager.getGenericMnemonic();
    if (!mnemonic) throw new PhraseMissingError();
    return mnemonic;
  },

  async setGenericMnemonic(mnemonic: string): Promise<void> {
    await replace(MNEMONIC_SEED, (await openForNewSecrets()).encryptMnemonic(PHRASE_SUFFIX, mnemonic));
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

  async dropPreparedSecrets(): Promise<void> {
    await keychain.remove(nextOf(MNEMONIC_SEED));
    await keychain.remove(nextOf(PASSWORD));
  },

  /** Deletes both secrets and the code to decrypt them. */
  async eraseAll(): Promise<void> {
    await SecureKeychainManager.clearSoftwareMnemonicSeed();
    await SecureKeychainManager.clearGenericPassword();
    await keychain.remove(KEYCHAIN_CODE);
  },

  /** How the stored wallet's transactions are confirmed. Undefined if the app's data were lost. */
  getAuthenticationType: async (): Promise<string | null> => asyncStore.getItem(AUTHENTICATION_CHOICE),

  /** Only stores the choice. The secrets aren't rewritten, so that they can't get lost. */
  async changeAuthenticationType(type: AUTHENTICATION_TYPE): Promise<void> {
    await asyncStore.setItem(AUTHENTICATION_CHOICE, type);
    await asyncStore.setItem(BIOMETRY_CHOICE_ENABLED, type === AUTHENTICATION_TYPE.BIOMETRICS ? TRUE : FALSE);
  },
};
