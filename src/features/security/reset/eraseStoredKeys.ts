import { asyncStore } from '@/platform/asyncStore';
import { getMmkv } from '@/platform/keyValueStore';
import { IMPERSONAL_SLICES } from '@/state/domain';
import { RESET_PENDING } from './finishInterruptedReset';

/** Keys that belong to the phone. A reset deletes all others, including those of future features. */
const KEPT_KEYS = [
  // The installation's ID, and the user's ID at the purchase services.
  /^(mmkv\.)?installId$/,
  /^userId$/,
  // The app's identity for cards. Its key pair can't be read without `bleKeyFile`.
  /^(appId|SEPubKey|bleKeyFile)$/,
  // Warnings about wallets that only exist on a card, which may be paired here again.
  /^wallet\.(isOnlyCopy|emptiedCopies)\./,
  /^uncheckedSeed(Words|Counted)\./,
  // Notices that were read, and versions that were accepted or postponed.
  /_has_checked$/i,
  /^customEvm\.addCoinHint\.doNotShowAgain$/,
  /^(PRIVACY_POLICY_VERSION|CHECK_UPDATE_ANDROID_APK_VERSION)$/,
  // Migrations that only run once.
  /migrate/i,
  /^hasPurgedLogFilesWithApduPayload$/,
  /^layoutDirection\.reloadedFor$/,
  // Exchange rates, and the phone's ID in analytics.
  /^USD$/,
  /^MIXPANEL_/,
  ...IMPERSONAL_SLICES.map(name => new RegExp(`^persist:${name}$`)),
  new RegExp(`^${RESET_PENDING}$`),
];

const isErased = (key: string) => !KEPT_KEYS.some(kept => kept.test(key));

/** Deletes the user's data from both key-value stores. */
export async function eraseStoredKeys(): Promise<void> {
  for (const key of getMmkv().getAllKeys().filter(isErased)) getMmkv().remove(key);
  for (const key of (await asyncStore.getAllKeys()).filter(isErased)) await asyncStore.removeItem(key);
}
