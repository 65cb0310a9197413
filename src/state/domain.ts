import { combineReducers } from '@reduxjs/toolkit';
import { asyncStore } from '@/platform/asyncStore';
import { addressReducer } from './address';
import { addressBookAnswers, addressBookReducer } from './addressBook';
import { bridgeXyzReducer } from './bridgeXyz';
import { browserAnswers, browserReducer } from './browser';
import { currentCardAnswers, currentCardReducer } from './currentCard';
import { customEvmReducer } from './customEvm';
import { asyncStorageTestSlice, mmkvTestSlice } from './developerSlices';
import { exchangeOrderAnswers, exchangeOrderReducer } from './exchangeOrder';
import { featureVersionAnswers, featureVersionReducer } from './featureVersion';
import { flowReducer } from './flow';
import { historyAnswers, historyReducer } from './history';
import { keychainStorage } from './keychainStorage';
import { bannerReducer, marketAnswers, marketReducer } from './market';
import { nftAnswers, nftReducer } from './nft';
import { notificationAnswers, notifyReducer } from './notify';
import * as persistence from './persistence';
import { type KeptSlices, restorable } from './persistor';
import { remoteConfigReducer } from './remoteConfig';
import { persistedCardSlice, persistedVirtualCardSlice } from './retiredCards';
import { routeReducer } from './route';
import { settingActions, settingAnswers, settingReducer } from './setting';
import { setupReducer } from './setup';
import { stakingAnswers, stakingReducer } from './staking';
import { walletReducer } from './wallet';
import { walletConnectReducer } from './walletConnect';

const notificationReducer = combineReducers({ notify: notifyReducer });

/** One slice for each feature. Those that aren't in `keptSlices` aren't saved. */
const slices = {
  wallet: walletReducer,
  setting: settingReducer,
  route: routeReducer,
  currentCard: currentCardReducer,
  address: addressReducer,
  walletConnect: walletConnectReducer,
  market: marketReducer,
  banner: bannerReducer,
  history: historyReducer,
  browser: browserReducer,
  addressBook: addressBookReducer,
  staking: stakingReducer,
  exchangeOrder: exchangeOrderReducer,
  bridgeXyz: bridgeXyzReducer,
  featureVersion: featureVersionReducer,
  persistedCard: persistedCardSlice.reducer,
  persistedVirtualCard: persistedVirtualCardSlice.reducer,
  flow: flowReducer,
  setup: setupReducer,
  remoteConfig: remoteConfigReducer,
  customEvm: customEvmReducer,
  nft: nftReducer,
  notification: notificationReducer,
  asyncStorageTest: asyncStorageTestSlice.reducer,
  mmkvTest: mmkvTestSlice.reducer,
};

type DomainState = { [Name in keyof typeof slices]: ReturnType<(typeof slices)[Name]> };

/**
 * Slices without personal data. All others are reset when a user has forgotten their password and everything that it
 * protected is deleted.
 */
export const IMPERSONAL_SLICES: readonly string[] = [
  'setting',
  'route',
  'market',
  'banner',
  'featureVersion',
  'remoteConfig',
  'asyncStorageTest',
  'mmkvTest',
] satisfies (keyof DomainState)[];

const reduceSlices = combineReducers(slices);

export const domainReducer = restorable<DomainState>((state, action) => {
  const isReset = state && settingActions.forgotPasswordCompleted.match(action);
  const left = isReset
    ? Object.fromEntries(Object.entries(state).filter(([name]) => IMPERSONAL_SLICES.includes(name)))
    : state;
  return reduceSlices(left, action);
});

const storage = persistence.mmkvStorage;

/** The slices that are saved. Never the route, because of its parameters, nor the setup. */
export const keptSlices: KeptSlices<DomainState> = {
  wallet: {
    storage,
    version: persistence.WALLET_CONFIG_VERSION,
    migrate: persistence.migrateWallets,
    except: ['walletsLoadingStatus', 'areBalancesStale'],
  },
  /** `hasAuthenticated` isn't saved, so that the app starts locked. */
  setting: { storage, except: ['hasAuthenticated'], answers: settingAnswers },
  /** Only a selection. Without it, the first card is selected. */
  currentCard: { storage, only: ['cardId'], answers: currentCardAnswers, isCache: true },
  /** The chains tell it again. */
  address: { storage, isCache: true },
  market: {
    storage,
    version: persistence.MARKET_CONFIG_VERSION,
    migrate: persistence.migrateMarket,
    answers: marketAnswers,
    isCache: true,
  },
  /** Only a filter. What older releases kept here is in the database, or comes from the chains again. */
  history: {
    storage,
    version: persistence.HISTORY_CONFIG_VERSION,
    migrate: persistence.migrateHistory,
    except: ['isMounted'],
    answers: historyAnswers,
    isCache: true,
  },
  /** Open tabs. Nobody is kept from their coins because of them. */
  browser: {
    storage,
    version: persistence.BROWSER_CONFIG_VERSION,
    migrate: persistence.migrateBrowsers,
    answers: browserAnswers,
    isCache: true,
  },
  addressBook: { storage, answers: addressBookAnswers },
  staking: {
    storage,
    version: persistence.STAKING_CONFIG_VERSION,
    migrate: persistence.migrateStaking,
    answers: stakingAnswers,
    isCache: true,
  },
  /** The swap service has them, too. */
  exchangeOrder: { storage, answers: exchangeOrderAnswers, isCache: true },
  /**
   * In the keychain, because the profile contains links that open the customer's session. If it is lost, the customer
   * signs in again with a code by e-mail.
   */
  bridgeXyz: { storage: keychainStorage, only: ['customerId', 'customerProfile'], isCache: true },
  featureVersion: {
    storage,
    version: persistence.FEATURE_VERSION_CONFIG_VERSION,
    migrate: persistence.migrateFeatureVersion,
    answers: featureVersionAnswers,
    isCache: true,
  },
  persistedCard: { storage },
  persistedVirtualCard: { storage },
  remoteConfig: { storage, isCache: true },
  customEvm: { storage },
  nft: {
    storage,
    version: persistence.NFT_CONFIG_VERSION,
    migrate: persistence.migrateNfts,
    answers: nftAnswers,
    isCache: true,
  },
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
