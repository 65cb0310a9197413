import { APP_ID_ENTRY } from 'card/keys/appKeyManager';
import { asyncStore } from '@/platform/asyncStore';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { getEventTracker } from '@/services/tracking/trackers';

async function read(getAppId: () => Promise<string | null>) {
  try {
    const content = (await getAppId()) ?? '';
    return { content, length: content.length };
  } catch (error) {
    return { content: '', length: 0, error: error instanceof Error ? error.message : 'Unknown error' };
  }
}

/**
 * Cards know this app by an ID that follows from its key pair. Tracks a phone on which the stored ID and the key pair don't
 * fit: its cards will refuse it.
 */
export async function trackAppIdFromPublicKeyMismatchEvent(): Promise<void> {
  const appIdFromStorage = await read(() => asyncStore.getItem(APP_ID_ENTRY));
  // No card was paired yet: reading the key pair would only create one.
  if (!appIdFromStorage.error && !appIdFromStorage.content) return;
  const { getRoCardService } = await import('card/registry');
  const appIdFromPublicKey = await read(() => getRoCardService().getAppIdFromAppPublicKey());
  const isSame = appIdFromStorage.content === appIdFromPublicKey.content;
  if (isSame && !appIdFromStorage.error && !appIdFromPublicKey.error) return;
  getEventTracker().track({
    name: ActionEventName.APP_TRACK_APP_ID_FROM_PUBLIC_KEY_MISMATCH,
    properties: { appIdFromStorage, appIdFromPublicKey, isSame },
  });
}
