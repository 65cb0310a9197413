import type { Mixpanel } from 'mixpanel-react-native';
import { Config } from '@/platform/config/config';
import { firstFrame } from '@/utils/firstFrame';
import { sendOneBatchAtATime } from './singleBatch';
import { wholeTexts } from './wholeTexts';

export type AnalyticsClient = Mixpanel;

/**
 * The analytics client, loaded after the first screen. It keeps its queue in our asynchronous store. Undefined in
 * builds without a token.
 */
export async function createAnalyticsClient(): Promise<AnalyticsClient | undefined> {
  const token = Config.getMixpanelToken();
  if (!token) return undefined;
  await firstFrame;
  const [library, { MixpanelNetwork }] = await Promise.all([
    import('mixpanel-react-native'),
    import('mixpanel-react-native/javascript/mixpanel-network'),
  ]);
  sendOneBatchAtATime(MixpanelNetwork);
  const client = new library.Mixpanel(token, true, false, wholeTexts);
  await client.init(false, {}, Config.getMixpanelUrl() || undefined);
  return client;
}
