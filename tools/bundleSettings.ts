/** Settings that a release needs, and settings that it must not have. Checked before the bundles are built. */

import { findMakerDataFaults, findMissingParts, hasFirmware } from './makerData';

type Environment = Record<string, string | undefined>;

/** Every fault of a release's settings, in words. Empty: it may be made. */
export function findSettingFaults(env: Environment): string[] {
  // Faults are collected rather than thrown, so that one run names them all.
  const faults: string[] = [];
  if (env.EXPO_PUBLIC_TESTING_ENABLED === 'true') {
    faults.push('EXPO_PUBLIC_TESTING_ENABLED is "true": logs would hold what goes to a card');
  }
  // An empty value counts as missing, here and in the checks below.
  if (env.MAKER_DATA && !env.EXPO_PUBLIC_SE_PUBLIC_KEY) {
    faults.push("EXPO_PUBLIC_SE_PUBLIC_KEY is missing: with MAKER_DATA alone, the application doesn't start");
  }
  // Both settings are needed, and lacking either or both gives a single fault.
  if (hasFirmware(env.MAKER_DATA) && !(env.EXPO_PUBLIC_OTA_URL && env.EXPO_PUBLIC_OTA_API_SECRET)) {
    faults.push(
      'EXPO_PUBLIC_OTA_URL or EXPO_PUBLIC_OTA_API_SECRET is missing: every update of a card would be offered, and fail',
    );
  }
  if (env.EXPO_PUBLIC_PURCHASE_API_URL && !env.EXPO_PUBLIC_MAKER_WEBSITE_URL) {
    faults.push('EXPO_PUBLIC_MAKER_WEBSITE_URL is missing: vendors send people back to it after a purchase');
  }
  for (const [name, value] of Object.entries(env)) {
    if (/^EXPO_PUBLIC_.*_URL$/.test(name) && value && !/^(https|wss):\/\//.test(value)) {
      faults.push(`${name} is no https address`);
    }
  }
  const signing = [
    'ANDROID_KEYSTORE',
    'ANDROID_KEYSTORE_PASSWORD',
    'ANDROID_KEY_ALIAS',
    'ANDROID_KEY_PASSWORD',
  ];
  // Signing is all or nothing. With none of the four set there is no fault, only a note below;
  // with the keystore alone, the other three are named.
  const missing = signing.filter(name => !env[name]);
  if (missing.length && missing.length < signing.length) faults.push(`signing lacks ${missing.join(', ')}`);
  return faults;
}

/** What a release can't do without them. */
const FEATURES = {
  EXPO_PUBLIC_MRV_API_URL: 'there are no balances, prices or histories',
  EXPO_PUBLIC_PROXY_API_URL: "most chains can't be reached",
  EXPO_PUBLIC_BLOCKAID_API_URL: 'nobody is warned about fraud',
  EXPO_PUBLIC_TRONIFY_SOURCE_FLAG: 'nobody can rent energy on Tron',
  EXPO_PUBLIC_LOMBARD_PARTNER_ID: 'nobody can stake Bitcoin',
  EXPO_PUBLIC_MOONPAY_CLIENT_API_URL: 'Bitcoin can be staked in every country, whatever the law says there',
  EXPO_PUBLIC_DOPPLER_API_URL: 'nobody can earn with XRP or RLUSD',
  EXPO_PUBLIC_DOPPLER_WEB_URL: 'nobody can earn with XRP or RLUSD',
  EXPO_PUBLIC_GAUNTLET_WEB_URL: 'the terms for USDC vaults have no link, and nobody has to agree to them',
  ANDROID_KEYSTORE: 'no Android phone will install it',
};

// Runs only when started as a script, so the test can import the function without checking the
// real environment.
if (process.argv[1]?.endsWith('tools/bundleSettings.ts')) {
  const { MAKER_DATA } = process.env;
  const faults = [
    ...findSettingFaults(process.env),
    ...(MAKER_DATA ? await findMakerDataFaults(MAKER_DATA) : []),
  ];
  for (const fault of faults) console.error(`settings: ${fault}`);
  // Notes tell what the release will lack, but unlike faults they don't make it fail.
  for (const note of findMissingParts(MAKER_DATA)) console.log(`settings: ${note}`);
  for (const [name, loss] of Object.entries(FEATURES)) {
    if (!process.env[name]) console.log(`settings: ${name} isn't set, so ${loss}`);
  }
  // A code other than 0 makes tools/build.mjs stop before it exports the bundles.
  process.exitCode = faults.length ? 1 : 0;
}
