/** The bank ramp's customer, and data that its screens share. */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CurrenciesMap } from '@/services/bankRamp/currencyOptions';
import type {
  BridgeXyzCustomerProfile,
  CustomerInitializedPayload,
  CustomerRefreshedPayload,
} from '@/services/bankRamp/customerProfile';
import type { BridgeXyzCountry, BridgeXyzExternalAccount } from '@/services/bankRamp/externalAccounts';
import type { BridgeXyzVirtualAccount } from '@/services/bankRamp/virtualAccounts';
import { fieldsOf, readerOf } from './hooks';

/**
 * The values of tosStatus in the customer's profile. Signing the terms sets Approved there without
 * waiting for a refresh.
 */
export enum BridgeXyzTosStatus {
  Approved = 'approved',
  Pending = 'pending',
  Unknown = 'unknown',
}

/** Where the user opened the bank ramp. */
export enum BridgeXyzEnterSource {
  WALLET_ONRAMP = 'wallet_onramp',
  WALLET_OFFRAMP = 'wallet_offramp',
  EXPLORE = 'explore',
  BANNER = 'banner',
  NOTIFICATION = 'notification_center',
}

/**
 * The customer, the accounts and the maps are each set by their own action, so one can be filled
 * while another is still empty.
 */
interface BridgeXyzState {
  /** Empty if the user isn't a customer yet. */
  customerId: string;
  /**
   * Absent until customerInitialized. Refreshes and the signing of the terms only change a profile
   * that is already here.
   */
  customerProfile?: BridgeXyzCustomerProfile;
  virtualAccounts: BridgeXyzVirtualAccount[];
  externalAccounts: BridgeXyzExternalAccount[];
  currenciesMap: CurrenciesMap;
  offrampCurrenciesMap: CurrenciesMap;
  /** By alpha-3 code. */
  countriesMap: Record<string, BridgeXyzCountry>;
  enterSource?: BridgeXyzEnterSource;
}

/**
 * Leaves out the profile and the enter source, so both are undefined at the start and after a
 * reset.
 */
const initialState: BridgeXyzState = {
  customerId: '',
  virtualAccounts: [],
  externalAccounts: [],
  currenciesMap: {},
  offrampCurrenciesMap: {},
  countriesMap: {},
};

const bridgeXyzSlice = createSlice({
  name: 'BridgeXyz',
  initialState,
  reducers: {
    // Splits the payload: the id is stored by itself and everything else becomes the profile. The
    // former profile is replaced, not merged, so nothing of an earlier customer stays behind.
    customerInitialized(state, { payload }: PayloadAction<CustomerInitializedPayload>) {
      const { customerId, ...profile } = payload;
      state.customerId = customerId;
      state.customerProfile = profile;
    },
    customerRefreshed(state, { payload }: PayloadAction<CustomerRefreshedPayload>) {
      // Merges the payload into the profile and keeps fields that it doesn't name. Without a
      // profile it is ignored, so an answer that arrives after resetState can't bring back part of
      // a customer.
      if (state.customerProfile) Object.assign(state.customerProfile, payload);
    },
    userTosSigned(state) {
      if (state.customerProfile) state.customerProfile.tosStatus = BridgeXyzTosStatus.Approved;
    },
    // Replaces the whole list, as the account and map actions below do too. The payload must
    // therefore be complete: an account that is missing from it disappears.
    virtualAccountsChanged(state, { payload }: PayloadAction<BridgeXyzVirtualAccount[]>) {
      state.virtualAccounts = payload;
    },
    externalAccountsChanged(state, { payload }: PayloadAction<BridgeXyzExternalAccount[]>) {
      state.externalAccounts = payload;
    },
    currenciesMapChanged(state, { payload }: PayloadAction<CurrenciesMap>) {
      state.currenciesMap = payload;
    },
    offrampCurrenciesMapChanged(state, { payload }: PayloadAction<CurrenciesMap>) {
      state.offrampCurrenciesMap = payload;
    },
    countriesMapChanged(state, { payload }: PayloadAction<Record<string, BridgeXyzCountry>>) {
      state.countriesMap = payload;
    },
    // Undefined clears the source.
    enterSourceChanged(state, { payload }: PayloadAction<BridgeXyzEnterSource | undefined>) {
      state.enterSource = payload;
    },
    // Returning the initial object drops everything at once, including the currency and country
    // maps, which have to be set again afterwards.
    resetState: () => initialState,
  },
});

export const bridgeXyzActions = bridgeXyzSlice.actions;
export const bridgeXyzReducer = bridgeXyzSlice.reducer;

/**
 * This is the key of the slice in the store's state. The slice's own name, with a capital B, only
 * prefixes the action types.
 */
const field = fieldsOf('bridgeXyz');

/**
 * The hooks below wrap these same selectors, so both ways of reading give the same field.
 */
export const selectCustomerId = field('customerId');
export const selectCustomerProfile = field('customerProfile');
export const selectVirtualAccounts = field('virtualAccounts');
export const selectExternalAccounts = field('externalAccounts');
export const selectCurrenciesMap = field('currenciesMap');
export const selectOfframpCurrenciesMap = field('offrampCurrenciesMap');
export const selectCountriesMap = field('countriesMap');
export const selectEnterSource = field('enterSource');

export const useCurrentCustomerId = readerOf(selectCustomerId);
export const useCustomerProfile = readerOf(selectCustomerProfile);
export const useVirtualAccounts = readerOf(selectVirtualAccounts);
export const useExternalAccounts = readerOf(selectExternalAccounts);
export const useCurrenciesMap = readerOf(selectCurrenciesMap);
export const useOfframpCurrenciesMap = readerOf(selectOfframpCurrenciesMap);
export const useCountriesMap = readerOf(selectCountriesMap);
export const useEnterSource = readerOf(selectEnterSource);
