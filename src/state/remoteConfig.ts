/*
 * Stores the values of the remote switches in one Redux slice and hands them out through typed
 * hooks. Values come in one key at a time through `featureFlagUpdated` and are kept as unknown;
 * the hooks only cast them to the type that the caller expects. A value that is missing or falsy
 * becomes the hook's default, except in `useProtectionOn`, which must tell a stored false from no
 * answer.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { dispatcherOf, selectDomainState, useTypedSelector } from './hooks';
import type { RootState } from './store';

/** The remote switches and settings. The values are their names at the service. */
export enum FeatureKey {
  FeaturesOnAfterAppReview = 'features_on_after_app_review',
  FeaturesOnTxModalWebsiteDetector = 'features_on_tx_modal_website_detector',
  FeaturesOnTxModalTxSimulation = 'features_on_tx_modal_tx_simulation',
  FeaturesOnForTesting = 'features_on_for_testing',
  FeaturesOnForPromotionBanner = 'features_on_for_promotion_banner',
  FeaturesOnForNotifyCenter = 'features_on_for_notify_center',
  FeaturesOnWoofiWeb3HotSectionDisplay = 'features_on_woofi_web3_hot_section_display',
  AssetsRepoVersion = 'assets_repo_version',
  SupportCreateWalletWithoutBackupCard = 'support_create_wallet_without_backup_card',
  MaliciousDigests = 'malicious_digests',
  FeaturesTxMEVProtectionBehavior = 'tx_mev_protection_behavior',
  FirmwareUpdateOnboardingWhitelist = 'firmware_update_onboarding_whitelist',
  FirmwareUpdateIgnoreBackupErrors = 'firmware_update_ignore_backup_errors',
  FeatureRestrictedCountries = 'feature_restricted_countries',
  L1DataFeeChains = 'l1_data_fee_chains',
  AddressEnabledLimitPerChain = 'address_enabled_limit_per_chain',
  PriorityFeeLevels = 'features_on_priority_fee_levels',
}

/**
 * A key that hasn't arrived yet reads as undefined, which is the state of all keys at the start.
 */
type RemoteConfigState = Partial<Record<string, unknown>>;

const initialState: RemoteConfigState = {};

const remoteConfigSlice = createSlice({
  name: 'remoteConfig',
  initialState,
  reducers: {
    // Changes one key and leaves the others. The key is a plain string, so one that `FeatureKey`
    // doesn't list is stored as well.
    featureFlagUpdated(state, { payload }: PayloadAction<{ featureKey: string; value: unknown }>) {
      state[payload.featureKey] = payload.value;
    },
  },
});

export const remoteConfigActions = remoteConfigSlice.actions;
export const remoteConfigReducer = remoteConfigSlice.reducer;

export const selectFeatureFlag = (state: RootState, key: FeatureKey): unknown =>
  selectDomainState(state).remoteConfig[key];
export const selectL1DataFeeChains = (state: RootState): unknown =>
  selectFeatureFlag(state, FeatureKey.L1DataFeeChains);

export const useDispatchFeatureFlagValueUpdated = dispatcherOf(remoteConfigActions.featureFlagUpdated);

/** The stored value. Missing and empty ones (false, 0, "") are replaced by the default. */
function useFeatureFlag<T>(key: FeatureKey, defaultValue: T): T {
  // With `||`, a stored 0 and a default of 5 give 5. The cast checks nothing at run time.
  return useTypedSelector(state => (selectFeatureFlag(state, key) as T) || defaultValue);
}

/**
 * Shared, so that a missing value has the same reference at each render. A new [] each time would
 * run effects that depend on it again.
 */
const NO_ITEMS: never[] = [];
const NO_FIELDS = {};

/**
 * Off while the value is missing, the opposite of `useProtectionOn`.
 */
export const useFeatureFlagBoolean = (key: FeatureKey): boolean => useFeatureFlag(key, false);
export const useFeatureOn = useFeatureFlagBoolean;
/** For protections: only the service itself turns them off, and not that its answer is missing. */
export const useProtectionOn = (key: FeatureKey): boolean =>
  useTypedSelector(state => selectFeatureFlag(state, key) !== false);
export const useFeatureFlagNumber = (key: FeatureKey): number => useFeatureFlag(key, 0);
export function useFeatureFlagArray<T>(key: FeatureKey): T[] {
  const items = useFeatureFlag<T[]>(key, NO_ITEMS);
  // The cast lets a truthy value of another kind through, such as an object or a text. The entries
  // of a real array aren't checked.
  return Array.isArray(items) ? items : NO_ITEMS;
}
export const useFeatureString = (key: FeatureKey, defaultValue: string): string =>
  useFeatureFlag(key, defaultValue);

export interface RestrictedCountries {
  btcStaking?: string[];
}

export const useFeatureRestrictedCountries = (): RestrictedCountries =>
  useFeatureFlag<RestrictedCountries>(FeatureKey.FeatureRestrictedCountries, NO_FIELDS);

/**
 * A field that is left out is undefined, so that error isn't ignored.
 */
export interface IgnoredBackupErrors {
  ignoreCheckBackupStatusError?: boolean;
  ignoreGetCardInfoError?: boolean;
  ignoreBackupRegisterDataError?: boolean;
}

export const useFirmwareUpdateIgnoreBackupErrors = (): IgnoredBackupErrors =>
  useFeatureFlag<IgnoredBackupErrors>(FeatureKey.FirmwareUpdateIgnoreBackupErrors, NO_FIELDS);
