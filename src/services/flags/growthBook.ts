/** The client of the feature-flag service. It loads after the first screen; until then, the stored flags are used. */
import type { GrowthBook } from '@growthbook/growthbook';
import { Config } from '@/platform/config/config';
import { deviceFacts } from '@/platform/device';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import { polling } from '@/utils/polling';
import { DAY, SECOND } from '@/utils/time';

let client: GrowthBook | undefined;

/** Starts the client, or replaces it. Doesn't wait until the flags are loaded. */
export async function initGrowthBook(): Promise<GrowthBook> {
  const library = await import('@growthbook/growthbook');
  client?.destroy();
  client = new library.GrowthBook({
    apiHost: Config.getGrowthBookUrl(),
    clientKey: Config.getGrowthBookClientKey(),
    enableDevMode: false,
    trackingCallback: (experiment, result) =>
      console.log('Viewed Experiment', { experimentId: experiment.key, variationId: result.key }),
  });
  return client;
}

export function requireGrowthBook(): GrowthBook {
  if (!client) throw new Error('requireGrowthBook >> growthbook is not initialized');
  return client;
}

/** What the service's rules can distinguish installations by. */
export const attributesOf = (installId: string) => ({
  installId,
  platform: 'android',
  appVersionName: deviceFacts.appVersion,
  appBuildNumber: Number.parseInt(deviceFacts.buildNumber, 10),
  productVariant: Config.getSentryEnv(),
});

/** Asks until the service has answered once: a new phone has no stored flags. */
export const loadFeaturesAndPersist = (loading: Promise<GrowthBook>): Promise<unknown> =>
  polling(() => copyFlags(loading), Boolean, { interval: 10 * SECOND, timeout: DAY }).catch(() => {});

/** Copies all flags from the service into the store. A flag that fails keeps its stored value. */
async function copyFlags(loading: Promise<GrowthBook>): Promise<boolean> {
  try {
    console.log('useLoadFeaturesAndPersist execute >> loadFeatures');
    const growthBook = await loading;
    const { success, error } = await growthBook.init({ skipCache: true });
    if (!success) throw error ?? new Error('the features did not load');
    for (const featureKey of Object.values(FeatureKey)) {
      const { value, source } = growthBook.evalFeature(featureKey);
      if (source === 'unknownFeature') continue;
      const shown =
        typeof value === 'object' ? JSON.stringify(value) : `${value} typeof value=${typeof value}`;
      console.log(`useLoadFeaturesAndPersist execute >> persist key=${featureKey} value=${shown}`);
      getStore().dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value: value ?? undefined }));
    }
    return true;
  } catch (error) {
    console.error('useLoadFeaturesAndPersist >> error:', error);
    return false;
  }
}
