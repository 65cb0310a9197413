/*
 * Checks the mismatch report in both directions with one spied tracker: silence while the stored
 * ID fits the key pair, then an event once the stored ID has been overwritten.
 */
import { APP_ID_ENTRY } from 'card/keys/appKeyManager';
import { becomeKnownApp } from 'card/testing';
import { knownApp } from 'simulators/card/prepared';
import { expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { getEventTracker } from '@/services/tracking/trackers';
import { trackAppIdFromPublicKeyMismatchEvent } from './appIdMismatch';

test('an app ID that doesn’t fit the key pair is tracked, and no other one', async () => {
  await becomeKnownApp();
  const track = vi.spyOn(getEventTracker(), 'track');
  await trackAppIdFromPublicKeyMismatchEvent();
  expect(track).not.toHaveBeenCalled();
  // Twenty times two characters make the 40 that `length` must report below.
  await asyncStore.setItem(APP_ID_ENTRY, 'ab'.repeat(20));
  await trackAppIdFromPublicKeyMismatchEvent();
  expect(track.mock.lastCall?.[0].properties).toMatchObject({
    appIdFromStorage: { content: 'ab'.repeat(20), length: 40 },
    appIdFromPublicKey: { content: knownApp.appId },
    isSame: false,
  });
});
