import type { Mixpanel } from 'mixpanel-react-native';
import { asyncStore } from '@/platform/asyncStore';
import { Config } from '@/platform/config/config';
import { firstFrame } from '@/utils/firstFrame';
import { sendOneBatchAtATime } from './singleBatch';
import { wholeTexts } from './wholeTexts';

export type AnalyticsClient = Mixpanel;

/** The library's queues: events, and facts about the user. */
const ENDPOINTS = ['/track/', '/engage/'];

/** Set when the library has loaded, because it then keeps its queues in memory, too. */
let emptyQueues: (() => Promise<void>) | undefined;

/**
 * The analytics client, loaded after the first screen. It keeps its queue in our asynchronous store. Undefined in
 * builds without a token.
 */
export async function createAnalyticsClient(): Promise<AnalyticsClient | undefined> {
  const token = Config.getMixpanelToken();
  if (!token) return undefined;
  await firstFrame;
  const [library, { MixpanelNetwork }, { MixpanelQueueManager }] = await Promise.all([
    import('mixpanel-react-native'),
    import('mixpanel-react-native/javascript/mixpanel-network'),
    import('mixpanel-react-native/javascript/mixpanel-queue'),
  ]);
  sendOneBatchAtATime(MixpanelNetwork);
  const client = new library.Mixpanel(token, true, false, wholeTexts);
  const serverURL = Config.getMixpanelUrl() || 'https://api.mixpanel.com';
  await client.init(false, {}, serverURL);
  emptyQueues = async () => {
    for (const endpoint of ENDPOINTS) {
      const data = MixpanelQueueManager.getQueue(token, endpoint);
      await MixpanelQueueManager.clearQueue(token, endpoint);
      const request = { token, endpoint, data, serverURL, useIPAddressForGeoLocation: true };
      if (data.length) MixpanelNetwork.sendRequest(request).catch(() => {});
    }
  };
  return client;
}

/**
 * Deletes the events that wait for a connection, because they contain payments. They are sent once more, and lost if that
 * fails.
 */
export async function eraseWaitingEvents(): Promise<void> {
  await emptyQueues?.();
  const keys = await asyncStore.getAllKeys();
  for (const key of keys.filter(name => /^MIXPANEL_.*_QUEUE$/.test(name))) await asyncStore.removeItem(key);
}
