import { type AppPrivateKey, toAppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { getValueFromKey, keyChainModifyFlow } from 'qdm-sdk/appKeys';
import { asyncStore } from '@/platform/asyncStore';
import { lazyPromise } from '@/utils/singleton';

/** The ID that a card gave this application at registration. One for all cards: it follows from the key pair. */
export const APP_ID_ENTRY = 'appId';

export interface AppKeys {
  appPrivKey: AppPrivateKey;
  appPubKey: string;
}

const appKeys = lazyPromise(readOrMakeKeys);

/**
 * The application's key pair, read or made when a card is first spoken to: no card knows a pair that has no "appId"
 * yet. A keychain that refuses is asked again the next time.
 */
export const getAppKeys = appKeys.get;

/** Drops the cached pair and reads it again. */
export function initKeyManager(): Promise<AppKeys> {
  appKeys.reset();
  return getAppKeys();
}

async function readOrMakeKeys(): Promise<AppKeys> {
  if (await keyChainModifyFlow()) {
    // The ID that cards gave to the old pair is of no use: they must be paired again.
    await asyncStore.removeItem(APP_ID_ENTRY);
    console.log('[sdk] Re-generate keys when initialize. May need to start with registering device.');
  }
  const [appPrivKey, appPubKey] = await Promise.all([
    getValueFromKey('appPrivKey'),
    getValueFromKey('appPubKey'),
  ]);
  return { appPrivKey: toAppPrivateKey(appPrivKey), appPubKey };
}

/** The ID that cards know this application by. It goes when the key pair is lost, so it is read after the pair. */
async function readAppId(): Promise<string | undefined> {
  await getAppKeys();
  return (await asyncStore.getItem(APP_ID_ENTRY)) ?? undefined;
}

export interface AppCredentials {
  appPrivKey: AppPrivateKey;
  /** Absent until this application has registered with a card. */
  appId?: string;
}

export async function privKeyAppId(): Promise<AppCredentials> {
  const { appPrivKey } = await getAppKeys();
  return { appPrivKey, appId: await readAppId() };
}
