/*
 * Checks how flags get from the simulated service into the store, and when stored values survive.
 * The tests put a value in the store, may replace the service's reply, run the loading and read
 * the store again. The simulated service is reset before each test, but nothing here resets the
 * store or the client, so each test first stores the values it expects to be kept or removed.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { FeatureKey, remoteConfigActions, selectFeatureFlag } from '@/state/remoteConfig';
import { store } from '@/state/store';
import { SECOND } from '@/utils/time';
import { attributesOf, initGrowthBook, loadFeaturesAndPersist, requireGrowthBook } from './growthBook';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
afterAll(() => services.close());

const flag = (key: FeatureKey) => selectFeatureFlag(store.getState(), key);
const keep = (featureKey: FeatureKey, value: unknown) =>
  store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value }));
/**
 * Despite its name, fail also serves for a successful reply: status 200 with the given features.
 */
const answer = (features: object) =>
  services.fail({ path: '/flags/api/features/', status: 200, body: { status: 200, features } });

// Has to run before the other tests, as initGrowthBook leaves a client behind in the module.
test('reading the flags’ client before it was created is an error', () => {
  expect(requireGrowthBook).toThrow('requireGrowthBook >> growthbook is not initialized');
});

test('flags are taken from the service, and those it doesn’t have stay', async () => {
  keep(FeatureKey.MaliciousDigests, ['kept']);
  await loadFeaturesAndPersist(initGrowthBook());
  expect(flag(FeatureKey.FeaturesOnAfterAppReview)).toBe(true);
  expect(flag(FeatureKey.AddressEnabledLimitPerChain)).toEqual({ '3C': 20 });
  expect(flag(FeatureKey.MaliciousDigests)).toEqual(['kept']);
});

test('flags can depend on the installation, and null removes a stored value', async () => {
  keep(FeatureKey.L1DataFeeChains, { 10: {} });
  // The rule forces 7 only if all three attributes match, otherwise the default of 1 applies. So a
  // 7 shows that the attributes were set before the flags were evaluated.
  const condition = { installId: 'mine', platform: 'android', appBuildNumber: { $gte: 1 } };
  await answer({
    [FeatureKey.AssetsRepoVersion]: { defaultValue: 1, rules: [{ condition, force: 7 }] },
    [FeatureKey.L1DataFeeChains]: { defaultValue: null },
  });
  const loading = initGrowthBook();
  // Attached before the loading awaits the same promise, so this callback runs first.
  void loading.then(growthBook => growthBook.setAttributes(attributesOf('mine')));
  await loadFeaturesAndPersist(loading);
  expect(flag(FeatureKey.AssetsRepoVersion)).toBe(7);
  expect(flag(FeatureKey.L1DataFeeChains)).toBeUndefined();
});

test('flags stay while the service is down, and come once it answers', async () => {
  keep(FeatureKey.FeaturesOnAfterAppReview, 'kept');
  // Only the first request fails; the next one gets the usual reply.
  await services.fail({ path: '/flags', status: 500, times: 1 });
  // Faked before the loading starts, so that the test needn't really wait for the next attempt.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  // Not awaited: it settles only after a later attempt, which needs the clock to be moved below.
  void loadFeaturesAndPersist(initGrowthBook());
  await vi.waitFor(async () => expect(await services.requests('/flags')).toHaveLength(1));
  expect(flag(FeatureKey.FeaturesOnAfterAppReview)).toBe('kept');
  await vi.waitFor(async () => {
    // One polling interval for each try. It is repeated because the reply itself still takes real
    // time to arrive.
    await vi.advanceTimersByTimeAsync(10 * SECOND);
    expect(flag(FeatureKey.FeaturesOnAfterAppReview)).toBe(true);
  });
  vi.useRealTimers();
});
