import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressEntity } from '@/coins/addressEntity';
import { named } from '@/utils/names';
import { readerOf, selectDomainState } from './hooks';

export const ConnectState = named(['IDLE', 'CONNECTING', 'CONNECTED', 'DISCONNECTED', 'DAPP_CONNECTED']);
export type ConnectState = keyof typeof ConnectState;

export const ConnectFailedReason = {
  NONE: '',
  ...named([
    'CONNECTING_URI_REPEAT',
    'TIME_OUT',
    'M_CARD_NOT_SUPPORT',
    'CHAIN_ID_NOT_SUPPORT',
    'DAPP_DISCONNECTED',
  ]),
} as const;
export type ConnectFailedReason = (typeof ConnectFailedReason)[keyof typeof ConnectFailedReason];

export enum ConnectOriginated {
  QR_CODE = 'qr_code',
  DEEP_LINK = 'deep_link',
}

/** The pairing request that is being connected. */
export interface ConnectingUriInfo {
  connectingUri: string;
  connectOriginated: ConnectOriginated;
}

/** What a web application proposes. */
export interface ConnectingDAppSession {
  dAppParams: { name: string; url: string; icons: string[] };
  eventId?: string | number;
  sessionId?: string;
}

/** The addresses that are shared, by the coin type of their chain. */
export type ConnectedWallets = Record<string, AddressEntity[]>;

interface WalletConnectState {
  connectState: ConnectState;
  connectFailedReason: ConnectFailedReason;
  connectingUriInfo?: ConnectingUriInfo;
  connectingDAppSession?: ConnectingDAppSession;
  connectedWallets?: ConnectedWallets;
}

const initialState: WalletConnectState = {
  connectState: ConnectState.IDLE,
  connectFailedReason: ConnectFailedReason.NONE,
};

export const walletConnectSlice = createSlice({
  name: 'walletConnect',
  initialState,
  reducers: {
    walletConnectConnecting(state, { payload }: PayloadAction<ConnectingUriInfo>) {
      state.connectState = ConnectState.CONNECTING;
      state.connectingUriInfo = payload;
    },
    walletConnectConnected(state, { payload }: PayloadAction<ConnectingDAppSession>) {
      state.connectState = ConnectState.CONNECTED;
      state.connectingDAppSession = payload;
    },
    walletConnectDAppConnected(state, { payload }: PayloadAction<ConnectedWallets>) {
      state.connectState = ConnectState.DAPP_CONNECTED;
      state.connectedWallets = payload;
    },
    walletConnectDisconnected(state, { payload }: PayloadAction<ConnectFailedReason>) {
      state.connectState = ConnectState.DISCONNECTED;
      state.connectFailedReason = payload;
    },
    walletConnectResetState: () => initialState,
  },
});

export const walletConnectActions = walletConnectSlice.actions;
export const walletConnectReducer = walletConnectSlice.reducer;

export const useWalletConnectState = readerOf(state => selectDomainState(state).walletConnect);
