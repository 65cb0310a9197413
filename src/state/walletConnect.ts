/*
 * Tracks one WalletConnect pairing from the request to its end. The usual path is connecting,
 * connected once the app's request has arrived, then app connected once addresses are shared; a
 * disconnect can record why it ended. Each step sets the state and stores its own data without
 * clearing what earlier steps stored, so only the reset removes everything. The reducers don't
 * check the order of the steps: the code that dispatches them has to keep it. Pages read the
 * result through the hooks below.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressEntity } from '@/coins/addressEntity';
import { maskPairingUri } from '@/utils/maskUrl';
import { named } from '@/utils/names';
import { dispatcherOf, fieldsOf, readerOf, selectDomainState } from './hooks';
import type { RootState } from './store';

/**
 * Each member's value is its own name, so the type of the same name is the union of these names.
 */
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
  /** Without the pairing's key. */
  connectingUri: string;
  connectOriginated: ConnectOriginated;
}

/** A connection request of a web app. */
export interface ConnectingDAppSession {
  dAppParams: { name: string; url: string; icons: string[] };
  eventId?: string | number;
  sessionId?: string;
  /** Nobody has verified that the app is at its address. That is so for most honest ones, too. */
  isClaimed: boolean;
  /** The app isn't at the address that it claims, or is known as malicious. */
  isDangerous?: boolean;
}

/** The addresses shared with the app, by the coin type of their chain. */
export type ConnectedWallets = Record<string, AddressEntity[]>;

/**
 * The optional fields are absent at first. Each is filled by the step that learns its value, so
 * its presence shows that this step has happened since the last reset.
 */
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

const walletConnectSlice = createSlice({
  name: 'walletConnect',
  initialState,
  reducers: {
    walletConnectConnecting(state, { payload }: PayloadAction<ConnectingUriInfo>) {
      state.connectState = ConnectState.CONNECTING;
      // Masking happens on the way into the state: the caller passes the full URI, and readers get
      // only the masked form. Code that has to pair must therefore keep the original itself, as it
      // can't be recovered from here.
      state.connectingUriInfo = { ...payload, connectingUri: maskPairingUri(payload.connectingUri) };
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
      // The app's session and the shared addresses stay stored, so pages that show them can still
      // render after a disconnect.
      state.connectState = ConnectState.DISCONNECTED;
      state.connectFailedReason = payload;
    },
    // Returning the initial state replaces the whole slice, including the optional fields. Pages
    // that use the two throwing hooks below must no longer be rendered by then, or they throw.
    walletConnectResetState: () => initialState,
  },
});

export const walletConnectActions = walletConnectSlice.actions;
export const walletConnectReducer = walletConnectSlice.reducer;

export const getWalletConnectState = (state: RootState): WalletConnectState =>
  selectDomainState(state).walletConnect;

export const useWalletConnectState = readerOf(getWalletConnectState);

const field = fieldsOf('walletConnect');

export const useWalletConnectConnectState = readerOf(field('connectState'));
export const useWalletConnectFailedReason = readerOf(field('connectFailedReason'));
const useConnectingUriInfo = readerOf(field('connectingUriInfo'));
export const useWalletConnectConnectOriginated = () => useConnectingUriInfo()?.connectOriginated;
/**
 * Falls back to an empty string while there is no request, so callers always get a string.
 */
export const useWalletConnectConnectingUri = () => useConnectingUriInfo()?.connectingUri ?? '';

/** Throws if no app has requested a connection yet. */
export function useWalletConnectDAppSession(): ConnectingDAppSession {
  const { connectingDAppSession } = useWalletConnectState();
  // The check also narrows the type, so pages need no test of their own. Render them only after
  // the connected step has stored a session.
  if (!connectingDAppSession) throw new Error('Invalid DApp Session.');
  return connectingDAppSession;
}

/** Throws if the user hasn't approved the connection yet. */
export function useWalletConnectConnectedWallets(): ConnectedWallets {
  const { connectedWallets } = useWalletConnectState();
  // The addresses arrive one step later than the session, so having a session isn't enough to use
  // this hook.
  if (!connectedWallets) throw new Error('Invalid connected information.');
  return connectedWallets;
}

export const useDispatchWalletConnectConnecting = dispatcherOf(walletConnectActions.walletConnectConnecting);
export const useDispatchWalletConnectConnected = dispatcherOf(walletConnectActions.walletConnectConnected);
export const useDispatchWalletConnectDAppConnected = dispatcherOf(
  walletConnectActions.walletConnectDAppConnected,
);
export const useDispatchWalletConnectDisconnected = dispatcherOf(
  walletConnectActions.walletConnectDisconnected,
);
export const useDispatchWalletConnectResetState = dispatcherOf(walletConnectActions.walletConnectResetState);
