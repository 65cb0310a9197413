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
 * have to be paired again.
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
 * A full copy of a phone includes both IDs but not the keychain. The wallet then shows its balance, but its secrets
 * can't be decrypted. It has to be restored from the recovery phrase, which the old phone may still have.
 */
export async function noticeLostSecrets(): Promise<void> {
  await openLockWithoutPassword();
  const card = getCardRepository().findSoftwareCard();
  if (!card?.onboarded || card.lostPairing) return;
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  if (await SecureKeychainManager.areSecretsLost()) {
    console.log('noticeLostSecrets >>> the secrets of this installation belong to another phone');
    forgetPairings();
  } else if (!(await SecureKeychainManager.hasGenericMnemonic())) {
    console.log('noticeLostSecrets >>> the keychain has lost the recovery phrase');
    getCardRepository().markAsLostPairing(card.cardId);
  }
}

/**
 * The settings move to a new iPhone, and the password stays behind: the lock would call every password wrong. Only the
 * keychain's clear answer counts; one that can't be read throws.
 */
async function openLockWithoutPassword(): Promise<void> {
  const { dispatch, getState } = getStore();
  if (getState().domain.setting.screenLockType === ScreenLockType.Disable) return;
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  if (await SecureKeychainManager.hasGenericPassword()) return;
  console.log('openLockWithoutPassword >>> the keychain has no password, so the screen lock is turned off');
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
