import { combineReducers, createSlice } from '@reduxjs/toolkit';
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
import { settingReducer } from './setting';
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

/**
 * One slice for each feature. What is not wrapped in `persisted` lives as long as the process: never keep the route
 * (its parameters) or the setup there.
 */
export const domainReducer = combineReducers({
  wallet: persisted(walletReducer, {
    key: 'wallet',
    version: persistence.WALLET_CONFIG_VERSION,
    migrate: persistence.migrateWallets,
    except: ['walletsLoadingStatus', 'pendingWalletModalIds'],
  }),
  /** The passed screen lock stays behind: an application that was killed starts locked. */
  setting: persisted(settingReducer, { key: 'setting', except: ['hasAuthenticated'] }),
  route: routeReducer,
  currentCard: persisted(currentCardReducer, { key: 'currentCard', only: ['cardId'] }),
  address: persisted(addressReducer, { key: 'address' }),
  walletConnect: walletConnectReducer,
  market: persisted(marketReducer, {
    key: 'market',
    version: persistence.MARKET_CONFIG_VERSION,
    migrate: persistence.migrateMarket,
  }),
  banner: bannerReducer,
  history: persisted(historyReducer, {
    key: 'history',
    version: persistence.HISTORY_CONFIG_VERSION,
    migrate: persistence.migrateHistory,
    except: ['isMounted'],
  }),
  browser: persisted(browserReducer, {
    key: 'browser',
    version: persistence.BROWSER_CONFIG_VERSION,
    migrate: persistence.migrateBrowsers,
  }),
  addressBook: persisted(addressBookReducer, { key: 'addressBook' }),
  staking: persisted(stakingReducer, {
    key: 'staking',
    version: persistence.STAKING_CONFIG_VERSION,
    migrate: persistence.migrateStaking,
  }),
  exchangeOrder: persisted(exchangeOrderReducer, { key: 'exchangeOrder' }),
  /** The rest is personal and loads anew. */
  bridgeXyz: persisted(bridgeXyzReducer, { key: 'bridgeXyz', only: ['customerId'] }),
  featureVersion: persisted(featureVersionReducer, {
    key: 'featureVersion',
    version: persistence.FEATURE_VERSION_CONFIG_VERSION,
    migrate: persistence.migrateFeatureVersion,
  }),
  persistedCard: persisted(persistedCardSlice.reducer, { key: 'persistedCard' }),
  persistedVirtualCard: persisted(persistedVirtualCardSlice.reducer, { key: 'persistedVirtualCard' }),
  flow: flowReducer,
  setup: setupReducer,
  remoteConfig: persisted(remoteConfigReducer, { key: 'remoteConfig' }),
  customEvm: persisted(customEvmReducer, { key: 'customEvm' }),
  nft: persisted(nftSlice.reducer, {
    key: 'nft',
    version: persistence.NFT_CONFIG_VERSION,
    migrate: persistence.migrateNfts,
  }),
  notification: persisted(notificationReducer, {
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
