/**
 * The application's own key pair: its public half goes to a card at registration, its private half signs every
 * privileged command. Neither store holds it in the clear: the keychain has it XOR-ed with a random pad of the
 * same length, the asynchronous store has the pad.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { askKeychain } from '@/platform/keychain/askKeychain';
import { KeysUnreadableError, SystemError } from './systemError';

const PAD_ENTRY = 'bleKeyFile';
const KEYCHAIN_ENTRY = 'appKey';
const APP_ID_ENTRY = 'appId';
const SOURCE = 'qdm-sdk/appKeys';

const KeyErrorCode = {
  GENERATION_FAILED: '00101',
  NO_KEY: '00104',
  NO_PERMISSION: '00105',
} as const;

export interface KeyPair {
  privateKey: string;
  publicKey: string;
}

export interface AppKeys {
  appPrivKey: string;
  /** The uncompressed point: 130 hexadecimal digits that begin with 04. */
  appPubKey: string;
}

/** Loads the curve's code only now, because it isn't needed without a card. */
export async function generateKeyPair(): Promise<KeyPair> {
  try {
    const { secp256k1 } = await import('@/utils/curves/secp256k1');
    const privateKey = secp256k1.utils.randomSecretKey();
    return {
      privateKey: bytesToHex(privateKey),
      publicKey: bytesToHex(secp256k1.getPublicKey(privateKey, false)),
    };
  } catch (ex) {
    throw keyError(KeyErrorCode.GENERATION_FAILED, 'App Key Generation failed.', 'generateKeyPair', ex);
  }
}

/** Stores a pair under a new pad. When the keychain refuses, the pad that fits its old entry is put back. */
export async function storeAppKeyFlow(appKeys: AppKeys | null): Promise<void> {
  try {
    if (!appKeys) throw new Error('storeKeyFlow Error: appKey is null');
    const pad = await generateKeyPair();
    const formerPad = await asyncStore.getItem(PAD_ENTRY);
    await storeKeyFile({ appPrivKey: pad.privateKey, appPubKey: pad.publicKey });
    const covered: AppKeys = {
      appPrivKey: xor(appKeys.appPrivKey, pad.privateKey),
      appPubKey: xor(appKeys.appPubKey, pad.publicKey),
    };
    try {
      await keychain.set(KEYCHAIN_ENTRY, JSON.stringify(covered));
    } catch (error) {
      if (formerPad === null) await asyncStore.removeItem(PAD_ENTRY);
      else await asyncStore.setItem(PAD_ENTRY, formerPad);
      throw new KeysUnreadableError({
        code: KeyErrorCode.NO_PERMISSION,
        msg: 'storeData2Keychain error:',
        ex: error,
        src: SOURCE,
        caller: 'storeAppKeyFlow',
      });
    }
  } catch (error) {
    throw logged(error, 'storeKeyFlow error:');
  }
}

async function storeKeyFile(pad: AppKeys): Promise<void> {
  try {
    await asyncStore.setItem(PAD_ENTRY, JSON.stringify(pad));
  } catch (error) {
    throw logged(error, 'store keyFile error:');
  }
}

export async function getValueFromKey(keyName: keyof AppKeys): Promise<string> {
  if (keyName !== 'appPrivKey' && keyName !== 'appPubKey') {
    throw noKey('getValueFromKey Error: key name should be either appPrivKey or appPubKey');
  }
  const [covered, pad] = await Promise.all([readCoveredKeys(), readPad()]);
  return xor(pad[keyName], covered[keyName]);
}

async function readCoveredKeys(): Promise<AppKeys> {
  const answer = await askKeychain(KEYCHAIN_ENTRY);
  if (answer.is === 'lost')
    throw noKey('getValueFromKey Error: the key file in Keychain belongs to another phone');
  if (answer.is === 'missing') throw noKey('getValueFromKey Error: no key file is saved in Keychain');
  if (answer.is === 'unreadable') {
    throw new KeysUnreadableError({
      code: KeyErrorCode.NO_PERMISSION,
      msg: 'getValueFromKey Error: No Permission to get password from Keychain',
      ex: answer.error,
      src: SOURCE,
      caller: 'getValueFromKey',
    });
  }
  const keys = parse(answer.secret);
  if (!keys) throw noKey('getValueFromKey Error: No hashed app Key');
  if (!keys.appPrivKey || !keys.appPubKey) throw noKey('getValueFromKey Error: No saved hashed app Keys');
  return keys as AppKeys;
}

async function readPad(): Promise<AppKeys> {
  const text = await asyncStore.getItem(PAD_ENTRY);
  const pad = text ? parse(text) : undefined;
  if (!pad) {
    console.log('[keychain] Missing keyfile...');
    throw noKey('getKeyFile Error: no keyFile');
  }
  if (!pad.appPrivKey || !pad.appPubKey) throw noKey('getValueFromKey Error: Missing KeyFile (Hashing Key)');
  return pad as AppKeys;
}

/**
 * Whether cards can recognise this phone: they gave it an ID, and the key pair for it can be used. Otherwise all of them
 * have to be paired again. Throws if the keychain can't be read now.
 */
export async function isKnownToCards(): Promise<boolean> {
  try {
    if (!(await isPair(await getValueFromKey('appPrivKey'), await getValueFromKey('appPubKey'))))
      return false;
  } catch (error) {
    if (!(error instanceof SystemError) || error.code !== KeyErrorCode.NO_KEY) throw error;
    console.log(`[keychain] no key pair: ${error.message}`);
    return false;
  }
  // Read last: if somebody is replacing the pair, the ID has gone by now.
  return !!(await asyncStore.getItem(APP_ID_ENTRY));
}

/**
 * Looks at the stored pair when a card is first spoken to. True: there was none that could be used, and a new one was
 * made.
 */
export async function keyChainModifyFlow(): Promise<boolean> {
  if (await isKnownToCards()) return false;
  // Cards gave it to the old pair.
  await asyncStore.removeItem(APP_ID_ENTRY);
  const { privateKey, publicKey } = await generateKeyPair();
  await storeAppKeyFlow({ appPrivKey: privateKey, appPubKey: publicKey });
  return true;
}

/** An old key under a new pad gives two numbers that don't belong together: the app was closed between the two writes. */
async function isPair(privateKey: string, publicKey: string): Promise<boolean> {
  const { secp256k1 } = await import('@/utils/curves/secp256k1');
  const secret = hexToBytes(privateKey);
  return (
    secp256k1.utils.isValidSecretKey(secret) &&
    bytesToHex(secp256k1.getPublicKey(secret, false)) === publicKey
  );
}

function xor(a: string, b: string): string {
  const bytes = hexToBytes(a);
  const pad = hexToBytes(b);
  if (bytes.length !== pad.length) throw noKey('getValueFromKey Error: the pad does not fit the key');
  return bytesToHex(bytes.map((byte, index) => byte ^ (pad[index] as number)));
}

function parse(text: string): Partial<AppKeys> | undefined {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

function noKey(msg: string): SystemError {
  return keyError(KeyErrorCode.NO_KEY, msg, 'getValueFromKey');
}

function keyError(code: string, msg: string, caller: string, ex?: unknown): SystemError {
  return new SystemError({ code, msg, ex, src: SOURCE, caller });
}

/** Logs an error, and returns it to be thrown. Messages name steps and entries, never their content. */
function logged(error: unknown, text: string): unknown {
  console.error(`[keychain] ${text}`, error instanceof Error ? error.message : error);
  return error;
}
