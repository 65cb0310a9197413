/*
 * Maps the route names of the developer screens to their parameters and to functions that load the
 * screens. Each loader imports its module when it is called and picks the component out by its
 * export name, so a test screen's code isn't loaded along with this table.
 */
import { screens } from '@/features/navigation/screens';

/**
 * A value of undefined means that the route takes no parameters. TEST_SIGNING_CASE is the
 * exception: whoever navigates there must pass a caseKey.
 */
export interface DeveloperRoutes {
  TEST_OPTIONS: undefined;
  TEST_SIGN_TRANSACTION: undefined;
  TEST_SIGNING_CASE: { caseKey: string };
  TEST_STORAGE: undefined;
  TEST_MMKV_STORAGE: undefined;
  TEST_SWAP_OPTIONS: undefined;
  TEST_GAUNTLET_STAKING: undefined;
  TEST_LOMBARD_BTC_STAKING: undefined;
  TEST_INSERT_FAKE_WALLET: undefined;
  TEST_CARD_COMMANDS: undefined;
  TEST_NFC: undefined;
  TEST_SENTRY: undefined;
  TEST_BRIDGE_XYZ: undefined;
  TEST_DEVICE_CHANGED: undefined;
  TEST_WEB_VIEW: undefined;
}

/**
 * The keys match DeveloperRoutes one for one, so a new screen needs an entry in both. The import
 * paths stay literal strings because the bundler has to resolve them at build time.
 */
export const developerScreens = screens<DeveloperRoutes>({
  TEST_OPTIONS: async () => (await import('./TestOptionsScreen')).TestOptionsScreen,
  TEST_SIGN_TRANSACTION: async () =>
    (await import('./signing/TestSignTransactionScreen')).TestSignTransactionScreen,
  TEST_SIGNING_CASE: async () => (await import('./signing/SigningCaseScreen')).SigningCaseScreen,
  TEST_STORAGE: async () => (await import('./storage/StorageViewerScreen')).StorageViewerScreen,
  TEST_MMKV_STORAGE: async () => (await import('./storage/MmkvStorageViewerScreen')).MmkvStorageViewerScreen,
  TEST_SWAP_OPTIONS: async () => (await import('./screens/TestSwapOptionsScreen')).TestSwapOptionsScreen,
  TEST_GAUNTLET_STAKING: async () =>
    (await import('./screens/TestGauntletStakingScreen')).TestGauntletStakingScreen,
  TEST_LOMBARD_BTC_STAKING: async () =>
    (await import('./screens/TestLombardBtcStakingScreen')).TestLombardBtcStakingScreen,
  TEST_INSERT_FAKE_WALLET: async () =>
    (await import('./screens/InsertFakeWalletTestScreen')).InsertFakeWalletTestScreen,
  TEST_CARD_COMMANDS: async () => (await import('./screens/TestCardCommands')).TestCardCommands,
  TEST_NFC: async () => (await import('./screens/TestNfcScreen')).TestNfcScreen,
  TEST_SENTRY: async () => (await import('./screens/TestSentryScreen')).TestSentryScreen,
  TEST_BRIDGE_XYZ: async () => (await import('./screens/TestBridgeXyzScreen')).TestBridgeXyzScreen,
  TEST_DEVICE_CHANGED: async () =>
    (await import('./screens/TestDeviceChangedScreen')).TestDeviceChangedScreen,
  TEST_WEB_VIEW: async () => (await import('./screens/TestWebViewScreen')).TestWebViewScreen,
});
