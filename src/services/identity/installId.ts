import { v1, v4 } from 'uuid';
import { getCardRepository } from '@/database/cards/cardRepository';
import { asyncStore } from '@/platform/asyncStore';
import { getMmkv } from '@/platform/keyValueStore';
import { ScreenLockType, selectInstallId, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';

const USER_ID = 'userId';
const INSTALL_ID = 'installId';
/** This copy survives when the app's data are moved to another phone. */
const INSTALL_ID_COPY = 'mmkv.installId';

let running: Promise<string> | undefined;

/** Identifies this installation. Concurrent callers get the same ID. */
export function getInstallId(): Promise<string> {
  running ??= readInstallId().finally(() => {
    running = undefined;
  });
  return running;
}

async function readInstallId(): Promise<string> {
  const copy = getMmkv().getString(INSTALL_ID_COPY) ?? '';
  const installId = (await asyncStore.getItem(INSTALL_ID)) || (await generateNewInstallId(copy));
  if (copy !== installId) getMmkv().set(INSTALL_ID_COPY, installId);
  const store = getStore();
  if (selectInstallId(store.getState()) !== installId)
    store.dispatch(settingActions.installIdChanged(installId));
  return installId;
}

/**
 * If only the copy exists, the data came from another phone. Cards know that phone but not this one, so all of them
 * have to be paired again. Whether the phone's own wallet still has its phrase is for the keychain to say.
 */
async function generateNewInstallId(oldInstallId: string): Promise<string> {
  if (oldInstallId) {
    console.log('getInstallId >>> device change detected, old installId=', oldInstallId);
    forgetPairings();
  }
  const installId = v4();
  console.log('generateNewInstallId >>> generate new installId=', installId);
  await asyncStore.setItem(INSTALL_ID, installId);
  return installId;
}

function forgetPairings(): void {
  getCardRepository().markAllOnbaordedCardToLostPairing();
  getCardRepository().clearAllBleDeviceIds();
}

/**
 * The keychain doesn't move to another phone, so what it protects may be lost here. Each secret is judged by itself.
 * Throws if the keychain can't be read now: nothing follows from this, and it has to be asked again.
 */
export async function noticeLostSecrets(): Promise<void> {
  await forgetLostPassword();
  await judgePhrase();
  await judgeAppKeys();
}

/** Without its phrase, the phone's wallet shows its balance, but can't sign. It has to be restored. */
async function judgePhrase(): Promise<void> {
  const card = getCardRepository().findSoftwareCard();
  if (!card?.onboarded) return;
  const { SecretUnreadableError, SecureKeychainManager } = await import(
    '@/services/secrets/secureKeychainManager'
  );
  const phrase = await SecureKeychainManager.askForPhrase();
  if (phrase.is === 'unreadable') throw new SecretUnreadableError();
  const isLost = phrase.is === 'missing';
  if (isLost === !!card.lostPairing) return;
  console.log(`noticeLostSecrets >>> the recovery phrase is ${isLost ? 'lost' : 'there'}`);
  getCardRepository().markAsLostPairing(card.cardId, isLost);
}

/** Cards know this phone by a key in the keychain. */
async function judgeAppKeys(): Promise<void> {
  if (
    !getCardRepository()
      .findOnboardedHardwareCards()
      .some(({ lostPairing }) => !lostPairing)
  )
    return;
  const { isKnownToCards } = await import('qdm-sdk/appKeys');
  if (await isKnownToCards()) return;
  console.log('noticeLostSecrets >>> the key for cards is lost');
  forgetPairings();
}

/** Without its password, the lock would call every entry wrong, and the settings would ask for it for ever. */
export async function forgetLostPassword(): Promise<void> {
  const { dispatch, getState } = getStore();
  const { screenLockType, hasPassword } = getState().domain.setting;
  if (screenLockType === ScreenLockType.Disable && !hasPassword) return;
  const { SecretUnreadableError, SecureKeychainManager } = await import(
    '@/services/secrets/secureKeychainManager'
  );
  const password = await SecureKeychainManager.askForPassword();
  if (password.is === 'unreadable') throw new SecretUnreadableError();
  if (password.is === 'there') return;
  console.log('forgetLostPassword >>> the keychain has no password, so the screen lock is turned off');
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.Disable));
  dispatch(settingActions.setHasPassword(false));
}

let makingUserId: Promise<string> | undefined;

/** Identifies the user to vendors that sell coins. Created once and kept. */
export function getUserId(): Promise<string> {
  makingUserId ??= readUserId().finally(() => {
    makingUserId = undefined;
  });
  return makingUserId;
}

async function readUserId(): Promise<string> {
  const known = await asyncStore.getItem(USER_ID);
  if (known !== null) return known;
  const made = v1();
  await asyncStore.setItem(USER_ID, made);
  return made;
}
