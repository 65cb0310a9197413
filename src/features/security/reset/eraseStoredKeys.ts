import { asyncStore } from '@/platform/asyncStore';
import { getMmkv } from '@/platform/keyValueStore';
import { IMPERSONAL_SLICES } from '@/state/domain';
import { RESET_PENDING } from './finishInterruptedReset';

/** What belongs to the phone. A reset erases every other key, also those of features that are yet to come. */
const KEPT_KEYS = [
  // The installation's name, and who the vendors of purchases take it for.
  /^(mmkv\.)?installId$/,
  /^userId$/,
  // What cards know this application by. The keychain has its key pair, which can't be read without `bleKeyFile`.
  /^(appId|SEPubKey|bleKeyFile)$/,
  // What may be lost with a card: its wallet outlives the reset, and comes back here once the card is paired again.
  /^wallet\.(isOnlyCopy|emptiedCopies)\./,
  /^uncheckedSeed(Words|Counted)\./,
  // Notices that were read, and versions that were agreed to or put off.
  /_has_checked$/i,
  /^customEvm\.addCoinHint\.doNotShowAgain$/,
  /^(PRIVACY_POLICY_VERSION|CHECK_UPDATE_ANDROID_APK_VERSION)$/,
  // Work that is done once after an update.
  /migrate/i,
  /^hasPurgedLogFilesWithApduPayload$/,
  /^layoutDirection\.reloadedFor$/,
  // Exchange rates of currencies, and what analytics haven't sent yet.
  /^USD$/,
  /^MIXPANEL_/,
  ...IMPERSONAL_SLICES.map(name => new RegExp(`^persist:${name}$`)),
  new RegExp(`^${RESET_PENDING}$`),
];

const isErased = (key: string) => !KEPT_KEYS.some(kept => kept.test(key));

/** Empties both key-value stores of the phone of what a person left there. */
export async function eraseStoredKeys(): Promise<void> {
  for (const key of getMmkv().getAllKeys().filter(isErased)) getMmkv().remove(key);
  for (const key of (await asyncStore.getAllKeys()).filter(isErased)) await asyncStore.removeItem(key);
}
