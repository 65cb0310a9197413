import { combineReducers, createSlice, type Reducer } from '@reduxjs/toolkit';
import { asyncStore } from '@/platform/asyncStore';
import { addressReducer } from './address';
import { addressBookReducer } from './addressBook';
import { bridgeXyzReducer } from './bridgeXyz';
import { browserReducer } from './browser';
import { currentCardReducer } from './currentCard';
import { customEvmReducer } from './customEvm';
import { exchangeOrderReducer } from './exchangeOrder';
import { featureVersionReducer } from './featureVersion';
import { flowReducer } from './flow';
import { historyReducer } from './history';
import { bannerReducer, marketReducer } from './market';
import { notifyReducer } from './notify';
import * as persistence from './persistence';
import { remoteConfigReducer } from './remoteConfig';
import { persistedCardSlice, persistedVirtualCardSlice } from './retiredCards';
import { routeReducer } from './route';
import { settingActions, settingReducer } from './setting';
import { setupReducer } from './setup';
import { stakingReducer } from './staking';
import { asyncStorageTestSlice, mmkvTestSlice } from './storageTests';
import { walletReducer } from './wallet';
import { walletConnectReducer } from './walletConnect';

const { persisted } = persistence;

/** NFTs by key; the NFT feature brings the actions that fill it. */
const nftSlice = createSlice({
  name: 'nft',
  initialState: { nftMap: {} as Record<string, unknown> },
  reducers: {},
});

const notificationReducer = combineReducers({ notify: notifyReducer });

/** A slice that tells of a person. It begins anew when everything that the forgotten password protected is erased. */
function personal<S>(reducer: Reducer<S>): Reducer<S> {
  return (state, action) =>
    reducer(settingActions.forgotPasswordCompleted.match(action) ? undefined : state, action);
}

/**
 * One slice for each feature. What is not wrapped in `persisted` lives as long as the process: never keep the route
 * (its parameters) or the setup there.
 */
export const domainReducer = combineReducers({
  wallet: persisted(personal(walletReducer), {
    key: 'wallet',
    version: persistence.WALLET_CONFIG_VERSION,
    migrate: persistence.migrateWallets,
    except: ['walletsLoadingStatus', 'areBalancesStale', 'pendingWalletModalIds'],
  }),
  /** The passed screen lock stays behind: an application that was killed starts locked. */
  setting: persisted(settingReducer, { key: 'setting', except: ['hasAuthenticated'] }),
  route: routeReducer,
  currentCard: persisted(personal(currentCardReducer), { key: 'currentCard', only: ['cardId'] }),
  address: persisted(personal(addressReducer), { key: 'address' }),
  walletConnect: personal(walletConnectReducer),
  market: persisted(marketReducer, {
    key: 'market',
    version: persistence.MARKET_CONFIG_VERSION,
    migrate: persistence.migrateMarket,
  }),
  banner: bannerReducer,
  history: persisted(personal(historyReducer), {
    key: 'history',
    version: persistence.HISTORY_CONFIG_VERSION,
    migrate: persistence.migrateHistory,
    except: ['isMounted'],
  }),
  browser: persisted(personal(browserReducer), {
    key: 'browser',
    version: persistence.BROWSER_CONFIG_VERSION,
    migrate: persistence.migrateBrowsers,
  }),
  addressBook: persisted(personal(addressBookReducer), { key: 'addressBook' }),
  staking: persisted(stakingReducer, {
    key: 'staking',
    version: persistence.STAKING_CONFIG_VERSION,
    migrate: persistence.migrateStaking,
  }),
  exchangeOrder: persisted(personal(exchangeOrderReducer), { key: 'exchangeOrder' }),
  /** The rest is personal and loads anew. */
  bridgeXyz: persisted(bridgeXyzReducer, { key: 'bridgeXyz', only: ['customerId'] }),
  featureVersion: persisted(featureVersionReducer, {
    key: 'featureVersion',
    version: persistence.FEATURE_VERSION_CONFIG_VERSION,
    migrate: persistence.migrateFeatureVersion,
  }),
  persistedCard: persisted(personal(persistedCardSlice.reducer), { key: 'persistedCard' }),
  persistedVirtualCard: persisted(personal(persistedVirtualCardSlice.reducer), {
    key: 'persistedVirtualCard',
  }),
  flow: personal(flowReducer),
  setup: personal(setupReducer),
  remoteConfig: persisted(remoteConfigReducer, { key: 'remoteConfig' }),
  customEvm: persisted(personal(customEvmReducer), { key: 'customEvm' }),
  nft: persisted(personal(nftSlice.reducer), {
    key: 'nft',
    version: persistence.NFT_CONFIG_VERSION,
    migrate: persistence.migrateNfts,
  }),
  notification: persisted(personal(notificationReducer), {
    key: 'notification',
    version: persistence.NOTIFY_CONFIG_VERSION,
    migrate: persistence.migrateNotifies,
  }),
  asyncStorageTest: persisted(asyncStorageTestSlice.reducer, {
    key: 'asyncStorageTest',
    storage: asyncStore,
  }),
  mmkvTest: persisted(mmkvTestSlice.reducer, { key: 'mmkvTest' }),
});
