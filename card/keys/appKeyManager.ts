import { type AppKeys, getValueFromKey } from 'qdm-sdk/appKeys';
import { asyncStore } from '@/platform/asyncStore';
import { ObjectUtils } from '@/utils/objects';

/** The ID that a card gave this application at registration. One for all cards: it follows from the key pair. */
export const APP_ID_ENTRY = 'appId';

let appKeys: AppKeys | undefined;

/** Reads the application's key pair once, before anybody asks for it. */
export async function initKeyManager(): Promise<void> {
  const [appPrivKey, appPubKey] = await Promise.all([
    getValueFromKey('appPrivKey'),
    getValueFromKey('appPubKey'),
  ]);
  appKeys = { appPrivKey, appPubKey };
}

export async function getAppKeys(): Promise<AppKeys> {
  return ObjectUtils.checkNotNil(appKeys, 'getAppKeys >>> initKeyManager has not finished');
}

export interface AppCredentials {
  appPrivKey: string;
  /** Absent until this application has registered with a card. */
  appId?: string;
}

export async function privKeyAppId(): Promise<AppCredentials> {
  const { appPrivKey } = await getAppKeys();
  return { appPrivKey, appId: (await asyncStore.getItem(APP_ID_ENTRY)) ?? undefined };
}

export async function requireAppIdAndPrivateKey(): Promise<Required<AppCredentials>> {
  const { appPrivKey, appId } = await privKeyAppId();
  if (!appPrivKey || !appId) throw new Error('getAppInfos >>> empty appId or appPrivkey');
  return { appPrivKey, appId };
}
