import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { asyncStore } from '@/platform/asyncStore';
import { addressReducer } from './address';
import { addressBookReducer } from './addressBook';
import { bridgeXyzReducer } from './bridgeXyz';
import { browserAnswers, browserReducer } from './browser';
import { currentCardReducer } from './currentCard';
import { customEvmReducer } from './customEvm';
import { exchangeOrderReducer } from './exchangeOrder';
import { featureVersionReducer } from './featureVersion';
import { flowReducer } from './flow';
import { historyReducer } from './history';
import { keychainStorage } from './keychainStorage';
import { bannerReducer, marketAnswers, marketReducer } from './market';
import { nftReducer } from './nft';
import { notificationAnswers, notifyReducer } from './notify';
import * as persistence from './persistence';
import { type KeptSlices, restorable } from './persistor';
import { remoteConfigReducer } from './remoteConfig';
import { persistedCardSlice, persistedVirtualCardSlice } from './retiredCards';
import { routeReducer } from './route';
import { settingActions, settingReducer } from './setting';
import { setupReducer } from './setup';
import { stakingReducer } from './staking';
import { asyncStorageTestSlice, mmkvTestSlice } from './storageTests';
import { walletReducer } from './wallet';
import { walletConnectReducer } from './walletConnect';

const notificationReducer = combineReducers({ notify: notifyReducer });

/** A slice that tells of a person. It begins anew when everything that the forgotten password protected is erased. */
function personal<S>(reducer: Reducer<S>): Reducer<S> {
  return (state, action) =>
    reducer(settingActions.forgotPasswordCompleted.match(action) ? undefined : state, action);
}

/** One slice for each feature. What `keptSlices` doesn't name lives as long as the process. */
const slices = {
  wallet: personal(walletReducer),
  setting: settingReducer,
  route: routeReducer,
  currentCard: personal(currentCardReducer),
  address: personal(addressReducer),
  walletConnect: personal(walletConnectReducer),
  market: marketReducer,
  banner: bannerReducer,
  history: personal(historyReducer),
  browser: personal(browserReducer),
  addressBook: personal(addressBookReducer),
  staking: personal(stakingReducer),
  exchangeOrder: personal(exchangeOrderReducer),
  bridgeXyz: personal(bridgeXyzReducer),
  featureVersion: featureVersionReducer,
  persistedCard: personal(persistedCardSlice.reducer),
  persistedVirtualCard: personal(persistedVirtualCardSlice.reducer),
  flow: personal(flowReducer),
  setup: personal(setupReducer),
  remoteConfig: remoteConfigReducer,
  customEvm: personal(customEvmReducer),
  nft: personal(nftReducer),
  notification: personal(notificationReducer),
  asyncStorageTest: asyncStorageTestSlice.reducer,
  mmkvTest: mmkvTestSlice.reducer,
};

type DomainState = { [Name in keyof typeof slices]: ReturnType<(typeof slices)[Name]> };

export const domainReducer = restorable<DomainState>(combineReducers(slices));

const storage = persistence.mmkvStorage;

/** What survives a restart. Never the route (its parameters) or the setup. */
export const keptSlices: KeptSlices<DomainState> = {
  wallet: {
    storage,
    version: persistence.WALLET_CONFIG_VERSION,
    migrate: persistence.migrateWallets,
    except: ['walletsLoadingStatus', 'areBalancesStale', 'pendingWalletModalIds'],
  },
  /** The passed screen lock stays behind: an application that was killed starts locked. */
  setting: { storage, except: ['hasAuthenticated'] },
  currentCard: { storage, only: ['cardId'] },
  address: { storage },
  market: {
    storage,
    version: persistence.MARKET_CONFIG_VERSION,
    migrate: persistence.migrateMarket,
    answers: marketAnswers,
    isCache: true,
  },
  history: {
    storage,
    version: persistence.HISTORY_CONFIG_VERSION,
    migrate: persistence.migrateHistory,
    except: ['isMounted'],
  },
  browser: {
    storage,
    version: persistence.BROWSER_CONFIG_VERSION,
    migrate: persistence.migrateBrowsers,
    answers: browserAnswers,
  },
  addressBook: { storage },
  staking: {
    storage,
    version: persistence.STAKING_CONFIG_VERSION,
    migrate: persistence.migrateStaking,
    isCache: true,
  },
  exchangeOrder: { storage },
  /** The profile's links open the customer's session. The lists load anew; a lost record costs a new code by e-mail. */
  bridgeXyz: { storage: keychainStorage, only: ['customerId', 'customerProfile'], isCache: true },
  featureVersion: {
    storage,
    version: persistence.FEATURE_VERSION_CONFIG_VERSION,
    migrate: persistence.migrateFeatureVersion,
    isCache: true,
  },
  persistedCard: { storage },
  persistedVirtualCard: { storage },
  remoteConfig: { storage, isCache: true },
  customEvm: { storage },
  nft: { storage, version: persistence.NFT_CONFIG_VERSION, migrate: persistence.migrateNfts, isCache: true },
  notification: {
    storage,
    version: persistence.NOTIFY_CONFIG_VERSION,
    migrate: persistence.migrateNotifies,
    answers: notificationAnswers,
    isCache: true,
  },
  asyncStorageTest: { storage: asyncStore, isCache: true },
  mmkvTest: { storage, isCache: true },
};
