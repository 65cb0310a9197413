/** The steps before the first screen, in a fixed order. */

import { hasCardCommands } from 'card/hasCardCommands';
import { getAppKeys } from 'card/keys/appKeyManager';
import { initCardService } from 'card/keys/appKeyPair';
import { setOtaService } from 'card-sdk/ota/serviceUrl';
import { getCardRepository } from '@/database/cards/cardRepository';
import { finishInterruptedReset } from '@/features/security/reset/finishInterruptedReset';
import { findKeptWallet } from '@/features/softwareWallet/findKeptWallet';
import { finishInterruptedImport } from '@/features/softwareWallet/finishInterruptedImport';
import { asyncStore } from '@/platform/asyncStore';
import { Config } from '@/platform/config/config';
import { prepareDatabase, saveDatabase } from '@/platform/database';
import { startErrorReports } from '@/platform/errorReports';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { claimOnlyWindow, setFarewell } from '@/platform/onlyWindow';
import { networkNow } from '@/services/backend/networkTime';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { currentCardActions, selectCurrentCardId } from '@/state/currentCard';
import { initCoinFacts } from '@/state/persistence';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getPersistor, getStore, initPersistor } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import { generateCardIdWithUUID, QDFlowType } from '@/utils/cardId';
import { AppLogger } from './appLogger';
import { chainAccess } from './chainAccess';
import { coinFacts } from './coinFacts';
import {
  dropConsoleDebugBreadcrumb,
  dropSecretsOfBreadcrumb,
  dropTwiceLogged,
  maskReport,
  setSentryEventCommonTags,
} from './errorReportTags';
import { migrateCustomEvmIfNeeded } from './migrations/customEvm';
import {
  migrateHardwareCardanoSeedFlagIfNeeded,
  migrateHardwareRealmCardIfNeeded,
} from './migrations/hardwareCard';
import { getHasMigratedFromAsyncStorage, migrateFromAsyncStorage } from './migrations/keyValueMove';
import { addMissingMainCoins } from './migrations/mainCoins';
import { migrateSoftwareRealmCardIfNeeded, normalizeSoftwareAccountDigest } from './migrations/softwareCard';
import { writeTodaysFormIfNeeded } from './migrations/todaysForm';
import { migrateTransactionsIfNeeded } from './migrations/transactions';
import { migrateRealmWalletIfNeeded } from './migrations/wallets';

let started: Promise<void> | undefined;

/** Preloads the wallet home while the database loads. Skipped without a wallet. */
type PrepareHome = () => void;

/**
 * Runs only once per process. If the root component is mounted again, it gets the same promise, also if the start has
 * failed.
 */
export function initializeApplication(prepareHome?: PrepareHome): Promise<void> {
  if (started) console.log('initializeApplication >>> already initialized.');
  started ??= runSteps(prepareHome).catch(error => {
    console.error('initializeApplication >> get an error:', error);
    throw error;
  });
  return started;
}

async function runSteps(prepareHome?: PrepareHome): Promise<void> {
  // The database loads in parallel to the steps that don't need it. Errors are reported where it is first used.
  const database = prepareDatabase();
  database.catch(() => {});
  await claimOnlyWindow();
  await AppLogger.captureConsoleLog();
  if (!getHasMigratedFromAsyncStorage()) {
    console.log('initializeApplication >> migrateFromAsyncStorage');
    await migrateFromAsyncStorage();
    console.log('initializeApplication >> migrateFromAsyncStorage end');
  }
  initCoinFacts(coinFacts);
  const hadSettings = getMmkv().getString('persist:setting') !== undefined;
  console.log('initializeApplication >> initPersistor');
  await initPersistor();
  console.log('initializeApplication >> initPersistor end');
  if (selectCurrentCardId(getStore().getState())) prepareHome?.();
  setFarewell(async () => {
    await Promise.all([getPersistor().flush(), saveDatabase()]);
    return { message: i18n.t('otherWindow_des'), link: i18n.t('otherWindow_btn') };
  });
  console.log('initializeApplication >>> initializeQdmSdk');
  await initializeQdmSdk();
  console.log('initializeApplication >>> initializeQdmSdk end');
  console.log('initializeApplication >>> initializeRealmDb');
  await database;
  provideCustomEvms(getCustomEvmService());
  provideChainAccess(chainAccess);
  await initializeRealmDb();
  console.log('initializeApplication >>> initializeRealmDb end');
  await finishInterruptedReset();
  await finishInterruptedImport();
  if (!hadSettings) await lockAfterLossOfSettings();
  console.log('initializeApplication >>> setDefaultCurrentCardIfNeeded');
  setDefaultCurrentCardIfNeeded();
  console.log('initializeApplication >>> setDefaultCurrentCardIfNeeded end');
  await findKeptWallet();
}

/** Prepares the use of cards, and error reports. */
export async function initializeQdmSdk(): Promise<void> {
  try {
    const dsn = Config.getSentryUrl();
    if (hasCardCommands) await storeSePublicKey();
    setOtaService({
      url: Config.getOtaUrl(),
      verificationKey: Config.getOtaVerificationKey() || undefined,
      now: networkNow,
      isTesting: Config.isTestingEnabled(),
    });
    if (typeof dsn !== 'string') throw new Error('sentry_url has inappropriate type.');
    if (dsn) await startErrorReporting(dsn);
    // The key pair is read when a card is first used, so that the start doesn't wait for the keychain.
    initCardService(async () => {
      const { appPubKey, appPrivKey } = await getAppKeys();
      return { publicKey: appPubKey, privateKey: appPrivKey };
    });
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'initialization' });
    throw error;
  }
}

/** With a wrong key, seeds would be encrypted for somebody else than the card. */
async function storeSePublicKey(): Promise<void> {
  const key = Config.getSePublicKey();
  if (!/^04[\da-f]{128}$/i.test(key))
    throw new Error('initializeQdmSdk >>> this build has no secure-element key');
  // Only written if it has changed, because a phone with a full disk refuses all writes.
  if ((await asyncStore.getItem('SEPubKey')) !== key) await asyncStore.setItem('SEPubKey', key);
}

async function startErrorReporting(dsn: string): Promise<void> {
  await startErrorReports({
    dsn,
    environment: Config.getSentryEnv(),
    maxBreadcrumbs: 150,
    beforeBreadcrumb: breadcrumb =>
      dropConsoleDebugBreadcrumb(breadcrumb) && dropSecretsOfBreadcrumb(dropTwiceLogged(breadcrumb)),
    beforeSend: maskReport,
    initialScope(scope) {
      console.log('>> sentry initializing Scope');
      setSentryEventCommonTags(scope);
      return scope;
    },
    onReady: () => console.log(`>> sentry initialized. dsn=${dsn} devMode=false`),
  });
}

/** Opens the database and migrates the data of older versions into it. */
export async function initializeRealmDb(): Promise<void> {
  await migrateHardwareRealmCardIfNeeded();
  await migrateHardwareCardanoSeedFlagIfNeeded();
  migrateSoftwareRealmCardIfNeeded();
  createSoftwareCardIfNeeded();
  await normalizeSoftwareAccountDigest();
  await migrateRealmWalletIfNeeded();
  migrateTransactionsIfNeeded();
  migrateCustomEvmIfNeeded();
  await writeTodaysFormIfNeeded();
  await addMissingMainCoins();
}

/** The software wallet's card record exists from the first start, before there is a phrase. */
export function createSoftwareCardIfNeeded(): void {
  const cardRepository = getCardRepository();
  if (!cardRepository.findSoftwareCard()) cardRepository.create(generateCardIdWithUUID(QDFlowType.SWFlow));
}

/**
 * The settings can be lost while wallets and keychain remain, and the screen lock is part of them. If the keychain has
 * a password, or can't be read now, the lock is turned on again.
 */
async function lockAfterLossOfSettings(): Promise<void> {
  if (!getCardRepository().findAllOnboarded().length) return;
  try {
    const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
    if ((await SecureKeychainManager.askForPassword()).is === 'missing') return;
    const { isSupported } = await import('@/features/security/signing/biometricPrompt');
    const { BiometricAuthentication, EnterPassword } = ScreenLockType;
    const { dispatch } = getStore();
    dispatch(settingActions.setHasPassword(true));
    dispatch(
      settingActions.screenLockTypeChange((await isSupported()) ? BiometricAuthentication : EnterPassword),
    );
    dispatch(settingActions.setScreenLockAuthorized(false));
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'lockAfterLossOfSettings' });
  }
}

/** If no wallet is selected, or one that is gone, selects one that is set up. Cards come first. */
export function setDefaultCurrentCardIfNeeded(): void {
  try {
    const { dispatch, getState } = getStore();
    const cards = getCardRepository();
    const selected = selectCurrentCardId(getState());
    if (selected && cards.findOneById(selected)) return;
    const [card] = [...cards.findOnboardedHardwareCards(), ...cards.findAllOnboarded()];
    if (card || selected) dispatch(currentCardActions.cardSwitched(card?.cardId));
  } catch (error) {
    console.error('setDefaultCurrentCardIfNeeded >> error', error);
    SentryWrapper.reportError(error, {
      domain: SentryDomain.AppCore,
      caller: 'setDefaultCurrentCardIfNeeded',
    });
  }
}
