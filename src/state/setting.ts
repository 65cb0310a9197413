/*
 * Keeps the user's settings and answers two questions from them: whether the screen is locked, and
 * which currency and rate apply. The lock needs two fields, since `screenLockType` says that there
 * is one and `hasAuthenticated` that it was passed. Currency and transaction check exist once for
 * each wallet mode, so a reader needs the mode first, then that mode's currency name, then its
 * entry in `fiatRateMap`. US dollars skip the map and have the rate '1'.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { WalletMode } from '@/utils/cardId';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { isDeepEqual } from '@/utils/objects';
import { amount, recordOf } from '@/utils/schema';
import { selectWalletMode } from './currentCard';
import { dispatcherOf, fieldsOf, readerOf, selectDomainState } from './hooks';
import type { RootState } from './store';

/** How the app is unlocked. */
export enum ScreenLockType {
  BiometricAuthentication = 'BiometricAuthentication',
  EnterPassword = 'EnterPassword',
  Disable = 'Disable',
}

/**
 * Has no None, unlike the type for cards: by these types, a software wallet has one check or the
 * other.
 */
export enum SoftwareTransactionVerificationType {
  BiometricAuthentication = 'BiometricAuthentication',
  EnterPassword = 'EnterPassword',
}

/** An additional check before a card signs. */
export enum HardwareTransactionVerificationType {
  BiometricAuthentication = 'BiometricAuthentication',
  None = 'None',
}

/**
 * Generic, so that each mode accepts only its own kinds of check.
 */
interface ModeSettings<Verification> {
  fiatCurrencyName: string;
  transactionVerificationType: Verification;
}

export interface SettingState {
  /**
   * Separate from the lock type: a password can exist while the lock is Disable, and setting one
   * of the two doesn't change the other.
   */
  hasPassword: boolean;
  /** The app has been unlocked. Never saved. */
  hasAuthenticated: boolean;
  screenLockType: ScreenLockType;
  /**
   * The keys are the values of `WalletMode`. The initial state and some selectors write them out
   * as `Software` and `Hardware`, so these names have to stay the same.
   */
  [WalletMode.Software]: ModeSettings<SoftwareTransactionVerificationType>;
  [WalletMode.Hardware]: ModeSettings<HardwareTransactionVerificationType>;
  /** The value of one US dollar in other currencies, as decimal texts. */
  fiatRateMap: Record<string, string>;
  installId?: string;
}

/**
 * Starts unlocked although `hasAuthenticated` is false, because the lock type is Disable.
 */
export const initialState: SettingState = {
  hasPassword: false,
  hasAuthenticated: false,
  screenLockType: ScreenLockType.Disable,
  Software: {
    fiatCurrencyName: 'USD',
    transactionVerificationType: SoftwareTransactionVerificationType.BiometricAuthentication,
  },
  Hardware: {
    fiatCurrencyName: 'USD',
    transactionVerificationType: HardwareTransactionVerificationType.BiometricAuthentication,
  },
  fiatRateMap: {},
};

/**
 * Ties each check to its mode: EnterPassword together with the Hardware mode doesn't compile.
 */
type VerificationChange =
  | { walletMode: WalletMode.Software; type: SoftwareTransactionVerificationType }
  | { walletMode: WalletMode.Hardware; type: HardwareTransactionVerificationType };

const settingSlice = createSlice({
  name: 'setting',
  initialState,
  reducers: {
    screenLockTypeChange(state, { payload }: PayloadAction<ScreenLockType>) {
      state.screenLockType = payload;
      // Whoever sets a lock is already inside. Without this line, going from Disable to
      // EnterPassword while the flag is false would lock the screen at once. Disable leaves the
      // flag alone, as it has no effect then.
      if (payload !== ScreenLockType.Disable) state.hasAuthenticated = true;
    },
    setScreenLockAuthorized(state, { payload }: PayloadAction<boolean>) {
      state.hasAuthenticated = payload;
    },
    transactionVerificationTypeChange(state, { payload }: PayloadAction<VerificationChange>) {
      state[payload.walletMode].transactionVerificationType = payload.type;
    },
    fiatCurrencyNameChange(state, { payload }: PayloadAction<{ walletMode: WalletMode; fiatName: string }>) {
      state[payload.walletMode].fiatCurrencyName = payload.fiatName;
    },
    fiatRateMapChange(state, { payload }: PayloadAction<Record<string, string>>) {
      // Rates are merged, not replaced: with EUR '0.9' and JPY '150' stored, a payload of only EUR
      // '0.92' leaves JPY at '150'. The spread gives the comparison a plain object instead of the
      // Immer draft.
      if (!isDeepEqual(payload, { ...state.fiatRateMap })) Object.assign(state.fiatRateMap, payload);
    },
    // Only this mode returns to USD and the biometric check. The other mode, the lock and the
    // rates stay.
    resetHardwareWallet(state) {
      state.Hardware = initialState.Hardware;
    },
    resetSoftwareWallet(state) {
      state.Software = initialState.Software;
    },
    setHasPassword(state, { payload }: PayloadAction<boolean>) {
      state.hasPassword = payload;
    },
    /** Everything that the password protected is deleted. Fiat rates and the install ID stay. */
    forgotPasswordCompleted: ({ fiatRateMap, installId }) => ({ ...initialState, fiatRateMap, installId }),
    installIdChanged(state, { payload }: PayloadAction<string>) {
      state.installId = payload;
    },
  },
});

/** Checked when the slice is restored. A lock that can't be read stays locked. */
export const settingAnswers = {
  screenLockType: v.fallback(v.enum(ScreenLockType), ScreenLockType.EnterPassword),
  fiatRateMap: recordOf('stored rates', amount),
};

export const settingActions = settingSlice.actions;
export const settingReducer = settingSlice.reducer;

const selectSetting = (state: RootState): SettingState => selectDomainState(state).setting;

/** The fiat currency of the current card's mode. */
export const selectFiatName = (state: RootState): string =>
  selectSetting(state)[selectWalletMode(state)].fiatCurrencyName;

/** The value of one US dollar in a currency. Undefined until it was fetched once. */
export const selectRateOf = (state: RootState, fiatName: string): string | undefined =>
  fiatName === 'USD' ? '1' : selectSetting(state).fiatRateMap[fiatName];

/** The same for the user's currency. */
export const selectFiatRate = (state: RootState, walletMode: WalletMode): string | undefined =>
  selectRateOf(state, selectSetting(state)[walletMode].fiatCurrencyName);

const selectSoftwareTxVerificationType = (state: RootState) =>
  selectSetting(state).Software.transactionVerificationType;

export const selectHardwareTxVerificationType = (state: RootState) =>
  selectSetting(state).Hardware.transactionVerificationType;

export const selectInstallId = (state: RootState): string => selectSetting(state).installId ?? '';

/**
 * Tells whether a lock is set, not whether it is closed. For that, `selectIsScreenLocked` also
 * looks at `hasAuthenticated`.
 */
const selectIsScreenLockEnabled = (state: RootState): boolean =>
  selectSetting(state).screenLockType !== ScreenLockType.Disable;

export const selectHasPassword = fieldsOf('setting')('hasPassword');

export const useSettingState = readerOf(selectSetting);
export const useHasPassword = readerOf(selectHasPassword);
export const useSoftwareTxVerificationType = readerOf(selectSoftwareTxVerificationType);
export const useHardwareTxVerificationType = readerOf(selectHardwareTxVerificationType);
export const useIsScreenLockEnabled = readerOf(selectIsScreenLockEnabled);

/** A lock is set and has not been passed. */
export const selectIsScreenLocked = (state: RootState): boolean =>
  selectIsScreenLockEnabled(state) && !selectSetting(state).hasAuthenticated;

export const useIsScreenLocked = readerOf(selectIsScreenLocked);

/**
 * Fixes the mode, so that callers pass only the type and can't combine it with the wrong mode.
 */
export const useDispatchSoftwareTxVerificationType = dispatcherOf(
  (type: SoftwareTransactionVerificationType) =>
    settingActions.transactionVerificationTypeChange({ walletMode: WalletMode.Software, type }),
);
export const useDispatchHardwareTxVerificationType = dispatcherOf(
  (type: HardwareTransactionVerificationType) =>
    settingActions.transactionVerificationTypeChange({ walletMode: WalletMode.Hardware, type }),
);

/**
 * Needs no look at the lock type: with Disable, a false flag still doesn't lock anything.
 */
const useDispatchScreenLocked = dispatcherOf(() => settingActions.setScreenLockAuthorized(false));

/** If a screen lock is set, the app starts locked, even if its screens are only created anew. */
export function useResetScreenLockEffect(): void {
  // The flag is in the store and outlives the screens. Without this, screens that are created anew
  // would find it still true and stay open.
  useMountEffect(useDispatchScreenLocked());
}
