import { type AppPrivateKey, toAppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { getValueFromKey, keyChainModifyFlow } from 'qdm-sdk/appKeys';
import { asyncStore } from '@/platform/asyncStore';
import { lazyPromise } from '@/utils/singleton';

/**
 * The ID that cards give this app when they are paired. It is derived from the key pair, so all cards use the same one.
 */
export const APP_ID_ENTRY = 'appId';

export interface AppKeys {
  appPrivKey: AppPrivateKey;
  appPubKey: string;
}

const appKeys = lazyPromise(readOrMakeKeys);

/** The app's key pair, created when a card is first used. If the keychain fails, the next call tries again. */
export const getAppKeys = appKeys.get;

/** Reads the stored pair again. */
export function initKeyManager(): Promise<AppKeys> {
  appKeys.reset();
  return getAppKeys();
}

async function readOrMakeKeys(): Promise<AppKeys> {
  if (await keyChainModifyFlow())
    console.log('[sdk] Re-generate keys when initialize. May need to start with registering device.');
  const [appPrivKey, appPubKey] = await Promise.all([
    getValueFromKey('appPrivKey'),
    getValueFromKey('appPubKey'),
  ]);
  return { appPrivKey: toAppPrivateKey(appPrivKey), appPubKey };
}

/** The ID is deleted if the key pair is lost, so the pair is read first. */
async function readAppId(): Promise<string | undefined> {
  await getAppKeys();
  return (await asyncStore.getItem(APP_ID_ENTRY)) ?? undefined;
}

export interface AppCredentials {
  appPrivKey: AppPrivateKey;
  /** Absent until this app has been paired with a card. */
  appId?: string;
}

export async function privKeyAppId(): Promise<AppCredentials> {
  const { appPrivKey } = await getAppKeys();
  return { appPrivKey, appId: await readAppId() };
}
