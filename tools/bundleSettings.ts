/** Settings that a release needs, and settings that it must not have. Checked before the bundles are built. */

import { findMakerDataFaults, findMissingParts } from './makerData';

type Environment = Record<string, string | undefined>;

/** Every fault of a release's settings, in words. Empty: it may be made. */
export function findSettingFaults(env: Environment): string[] {
  const faults: string[] = [];
  if (env.EXPO_PUBLIC_TESTING_ENABLED === 'true') {
    faults.push('EXPO_PUBLIC_TESTING_ENABLED is "true": logs would hold what goes to a card');
  }
  if (env.MAKER_DATA && !env.EXPO_PUBLIC_SE_PUBLIC_KEY) {
    faults.push("EXPO_PUBLIC_SE_PUBLIC_KEY is missing: with MAKER_DATA alone, the application doesn't start");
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
  const missing = signing.filter(name => !env[name]);
  if (missing.length && missing.length < signing.length) faults.push(`signing lacks ${missing.join(', ')}`);
  return faults;
}

if (process.argv[1]?.endsWith('tools/bundleSettings.ts')) {
  const { MAKER_DATA } = process.env;
  const faults = [
    ...findSettingFaults(process.env),
    ...(MAKER_DATA ? await findMakerDataFaults(MAKER_DATA) : []),
  ];
  for (const fault of faults) console.error(`settings: ${fault}`);
  for (const note of findMissingParts(MAKER_DATA)) console.log(`settings: ${note}`);
  if (!process.env.EXPO_PUBLIC_TRONIFY_SOURCE_FLAG)
    console.log('settings: no EXPO_PUBLIC_TRONIFY_SOURCE_FLAG, so nobody can rent energy on Tron');
  if (!process.env.ANDROID_KEYSTORE)
    console.log('settings: no signing key, so no phone will install a release');
  process.exitCode = faults.length ? 1 : 0;
}
