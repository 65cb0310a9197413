import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { settingActions } from './setting';

export enum BridgeXyzTosStatus {
  Approved = 'approved',
  Pending = 'pending',
  Unknown = 'unknown',
}

export interface CustomerProfile {
  email?: string;
  kycLink?: string;
  tosLink?: string;
  kycStatus?: string;
  tosStatus?: BridgeXyzTosStatus;
  rejectionReasons?: unknown[];
  requirementsDue?: unknown[];
  endorsements?: unknown[];
}

type Records = Record<string, unknown>;

interface BridgeXyzState {
  customerId: string;
  customerProfile?: CustomerProfile;
  virtualAccounts: Records[];
  externalAccounts: Records[];
  currenciesMap: Records;
  offrampCurrenciesMap: Records;
  countriesMap: Records;
  enterSource?: string;
}

const initialState: BridgeXyzState = {
  customerId: '',
  virtualAccounts: [],
  externalAccounts: [],
  currenciesMap: {},
  offrampCurrenciesMap: {},
  countriesMap: {},
};

type InitializedFields = 'email' | 'kycLink' | 'tosLink' | 'kycStatus' | 'tosStatus';
type RefreshedFields = 'kycStatus' | 'tosStatus' | 'rejectionReasons' | 'requirementsDue' | 'endorsements';

export const bridgeXyzSlice = createSlice({
  name: 'BridgeXyz',
  initialState,
  reducers: {
    customerInitialized(
      state,
      { payload }: PayloadAction<{ customerId: string } & Pick<CustomerProfile, InitializedFields>>,
    ) {
      const { customerId, email, kycLink, tosLink, kycStatus, tosStatus } = payload;
      state.customerId = customerId;
      state.customerProfile = { email, kycLink, tosLink, kycStatus, tosStatus };
    },
    customerRefreshed(state, { payload }: PayloadAction<Pick<CustomerProfile, RefreshedFields>>) {
      if (!state.customerProfile) return;
      const { kycStatus, tosStatus, rejectionReasons, requirementsDue, endorsements } = payload;
      Object.assign(state.customerProfile, {
        kycStatus,
        tosStatus,
        rejectionReasons,
        requirementsDue,
        endorsements,
      });
    },
    userTosSigned(state) {
      if (state.customerProfile) state.customerProfile.tosStatus = BridgeXyzTosStatus.Approved;
    },
    virtualAccountsChanged(state, { payload }: PayloadAction<Records[]>) {
      state.virtualAccounts = payload;
    },
    externalAccountsChanged(state, { payload }: PayloadAction<Records[]>) {
      state.externalAccounts = payload;
    },
    currenciesMapChanged(state, { payload }: PayloadAction<Records>) {
      state.currenciesMap = payload;
    },
    offrampCurrenciesMapChanged(state, { payload }: PayloadAction<Records>) {
      state.offrampCurrenciesMap = payload;
    },
    countriesMapChanged(state, { payload }: PayloadAction<Records>) {
      state.countriesMap = payload;
    },
    enterSourceChanged(state, { payload }: PayloadAction<string | undefined>) {
      state.enterSource = payload;
    },
    resetState: () => initialState,
  },
  extraReducers: builder => {
    builder.addCase(settingActions.forgotPasswordCompleted, () => initialState);
  },
});

export const bridgeXyzActions = bridgeXyzSlice.actions;
export const bridgeXyzReducer = bridgeXyzSlice.reducer;
