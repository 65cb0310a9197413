import { type AppPrivateKey, toAppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { getValueFromKey } from 'qdm-sdk/appKeys';
import { asyncStore } from '@/platform/asyncStore';
import { ObjectUtils } from '@/utils/objects';

/** The ID that a card gave this application at registration. One for all cards: it follows from the key pair. */
export const APP_ID_ENTRY = 'appId';

export interface AppKeys {
  appPrivKey: AppPrivateKey;
  appPubKey: string;
}

let appKeys: AppKeys | undefined;

/** Reads the application's key pair once, before anybody asks for it. */
export async function initKeyManager(): Promise<void> {
  const [appPrivKey, appPubKey] = await Promise.all([
    getValueFromKey('appPrivKey'),
    getValueFromKey('appPubKey'),
  ]);
  appKeys = { appPrivKey: toAppPrivateKey(appPrivKey), appPubKey };
}

export async function getAppKeys(): Promise<AppKeys> {
  return ObjectUtils.checkNotNil(appKeys, 'getAppKeys >>> initKeyManager has not finished');
}

export interface AppCredentials {
  appPrivKey: AppPrivateKey;
  /** Absent until this application has registered with a card. */
  appId?: string;
}

export async function privKeyAppId(): Promise<AppCredentials> {
  const { appPrivKey } = await getAppKeys();
  return { appPrivKey, appId: (await asyncStore.getItem(APP_ID_ENTRY)) ?? undefined };
}
