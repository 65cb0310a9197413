/*
 * Checks selectors and hooks of several slices together, since some results combine more than one
 * slice. The tests share one store, and what a test dispatches is still there for the next. Hooks
 * are rendered inside `WithStore`, and dispatches that change what they read are wrapped in `act`,
 * so that the new result is there for the next line.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { currentCardActions, selectWalletMode, useCurrentWalletMode, useQDFlowType } from './currentCard';
import {
  featureVersionActions,
  useDispatchNewFeatureHintHidden,
  useNewFeatureHintVisible,
} from './featureVersion';
import {
  ScreenLockType,
  selectFiatName,
  settingActions,
  useIsScreenLocked,
  useResetScreenLockEffect,
} from './setting';
import {
  OnboardMethod,
  requireBleRegisterTarget,
  setupActions,
  useActivatedBackupCardIds,
  useHasActivatedBackupCards,
} from './setup';
import { store } from './store';
import { WithStore } from './testing';
import { selectPendingWalletModalIds, walletActions } from './wallet';

/**
 * Returns the result holder, not the value: `current` has to be read anew after each change.
 */
const show = <T,>(hook: () => T) => renderHook(hook, { wrapper: WithStore }).result;
const { dispatch, getState } = store;

test('a card that is connected for one task brings its mode and currency, not its theme', () => {
  dispatch(settingActions.fiatCurrencyNameChange({ walletMode: WalletMode.Software, fiatName: 'EUR' }));
  const theme = show(useCurrentWalletMode);
  const flow = show(useQDFlowType);
  expect(flow.current).toBeUndefined();
  act(() => {
    dispatch(currentCardActions.cardSwitched('QDU1'));
    dispatch(currentCardActions.connectingCardChanged('SW1'));
  });
  expect(selectWalletMode(getState())).toBe(WalletMode.Software);
  expect(selectFiatName(getState())).toBe('EUR');
  expect(theme.current).toBe(WalletMode.Hardware);
  expect(flow.current).toBe('SWFlow');
  // Put back, because the following tests use the same store.
  act(() => void dispatch(currentCardActions.connectingCardChanged(undefined)));
});

test('a hint that was seen with one kind of wallet still shows with the others', () => {
  dispatch(featureVersionActions.initializeFeatureMap());
  const isVisible = show(() => useNewFeatureHintVisible('Setting'));
  const hide = show(() => useDispatchNewFeatureHintHidden('Setting'));
  // Hides the hint for one flow only. The call without flows below hides it for the current wallet
  // too.
  act(() => hide.current([QDFlowType.SWFlow]));
  expect(isVisible.current).toBe(true);
  act(() => hide.current());
  expect(isVisible.current).toBe(false);
  // Initializing again must not bring a hidden hint back.
  act(() => void dispatch(featureVersionActions.initializeFeatureMap()));
  expect(isVisible.current).toBe(false);
});

test('setting a lock leaves it open, and a restart closes it', () => {
  const isLocked = show(useIsScreenLocked);
  act(() => void dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword)));
  expect(isLocked.current).toBe(false);
  // Rendering this hook stands for the restart: it takes back the authorization when it mounts.
  show(useResetScreenLockEffect);
  expect(isLocked.current).toBe(true);
  // This sets the lock type back to Disable, so nothing is locked although `hasAuthenticated` is
  // false.
  act(() => void dispatch(settingActions.forgotPasswordCompleted()));
  expect(isLocked.current).toBe(false);
});

test('pairing a card again uses that card’s ID, not that of the last one found', () => {
  dispatch(setupActions.userPairedBleCard({ cardId: 'QDU1', bleDeviceId: 'ble' }));
  expect(requireBleRegisterTarget(getState())).toEqual({ cardId: 'QDU1', bleDeviceId: 'ble' });
  // QDU1 is still stored as the paired card, so the error shows that a repair doesn't fall back to
  // it.
  dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RepairCard));
  expect(() => requireBleRegisterTarget(getState())).toThrow('requireBleRegisterTarget >>> no repairInfo');
  dispatch(setupActions.repairStarted({ cardId: 'QDU2' }));
  expect(requireBleRegisterTarget(getState())).toEqual({ cardId: 'QDU2' });
});

test('the second backup card may be the only one', () => {
  const cardIds = show(useActivatedBackupCardIds);
  const hasAny = show(useHasActivatedBackupCards);
  expect([cardIds.current, hasAny.current]).toEqual([[], false]);
  act(() => void dispatch(setupActions.userSetupRoCardsActivated({ Backup2: 'QDR2' })));
  expect([cardIds.current, hasAny.current]).toEqual([['QDR2'], true]);
});

test('notices of the wallet page are shown in order, each once', () => {
  // Added almost in reverse and with one repeated, so the expected order can't be the order of
  // arrival.
  for (const ids of [
    ['AndroidApkUpdateAlert'],
    ['ReleaseNoteModal', 'PrivacyPolicyConsentModal'],
    ['ReleaseNoteModal'],
  ] as const)
    dispatch(walletActions.pendingWalletModalIdsAdded([...ids]));
  expect(selectPendingWalletModalIds(getState())).toEqual([
    'PrivacyPolicyConsentModal',
    'ReleaseNoteModal',
    'AndroidApkUpdateAlert',
  ]);
});
