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
 * Cards know this app by an ID that is derived from its key pair. Reports phones whose stored ID doesn't match the key
 * pair, because cards will refuse them.
 */
export async function trackAppIdFromPublicKeyMismatchEvent(): Promise<void> {
  const appIdFromStorage = await read(() => asyncStore.getItem(APP_ID_ENTRY));
  // No card has been paired yet, and reading the key pair would create one.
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
