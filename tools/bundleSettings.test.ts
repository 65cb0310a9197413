/*
 * Checks how many faults findSettingFaults reports for small, made-up environments, one rule or
 * combination at a time.
 */
import { expect, it } from 'vitest';
import { findSettingFaults } from './bundleSettings';

// Each environment is complete in itself, and process.env plays no part. Only the number of faults
// is compared, so their wording may change freely.
it.each([
  [{}, 0],
  [{ EXPO_PUBLIC_TESTING_ENABLED: 'true' }, 1],
  [{ EXPO_PUBLIC_OTA_URL: 'https://cards.example' }, 0],
  [{ MAKER_DATA: '../card-data' }, 1],
  [{ MAKER_DATA: '../card-data', EXPO_PUBLIC_SE_PUBLIC_KEY: '04' }, 0],
  // With firmware, the application offers updates.
  [{ MAKER_DATA: 'maker-data/simulated', EXPO_PUBLIC_SE_PUBLIC_KEY: '04' }, 1],
  [{ EXPO_PUBLIC_MRV_API_URL: 'http://api.example' }, 1],
  [{ EXPO_PUBLIC_PURCHASE_API_URL: 'https://buy.example' }, 1],
  [
    {
      EXPO_PUBLIC_PURCHASE_API_URL: 'https://buy.example',
      EXPO_PUBLIC_MAKER_WEBSITE_URL: 'https://maker.example',
    },
    0,
  ],
  [{ ANDROID_KEYSTORE: 'release.keystore' }, 1],
])('release settings with %o have %i errors', (env, faults) => {
  expect(findSettingFaults(env)).toHaveLength(faults);
});
