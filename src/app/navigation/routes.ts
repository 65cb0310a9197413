/*
 * Gathers the screens of the features into the tables from which the navigators are built.
 * `lateScreens` spreads one table per feature, `routes` adds the welcome screen, which is imported
 * directly, and `homeTabs` describes the bottom tabs. A route name in `RouteParams` that has no
 * screen here fails to compile. Two features with the same route name do compile, and the later
 * spread wins. `loadScreensWhileIdle` goes through the tabs and `lateScreens` and calls `load` on
 * each screen.
 */
import type { ComponentType } from 'react';
import { addCoinsScreens } from '@/features/addCoins/routes';
import { addressBookScreens } from '@/features/addressBook/routes';
import { bankRampScreens } from '@/features/bankRamp/routes';
import { cardBackupsScreens } from '@/features/cardBackups/routes';
import { cardPasswordScreens } from '@/features/cardPassword/routes';
import { cardSettingsScreens } from '@/features/cardSettings/routes';
import { cardSetupScreens } from '@/features/cardSetup/routes';
import { customEvmScreens } from '@/features/customEvm/routes';
import { browserScreens } from '@/features/dapp/browser/routes';
import { ExploreTab } from '@/features/dapp/explore/routes';
import { payScreens } from '@/features/dapp/pay/routes';
import { qrLinkScreens } from '@/features/dapp/qrLink/routes';
import { walletConnectScreens } from '@/features/dapp/walletConnect/routes';
import { developerScreens } from '@/features/developer/routes';
import { earnScreens } from '@/features/earn/routes';
import { firmwareScreens } from '@/features/firmware/routes';
import { historyScreens } from '@/features/history/routes';
import { manageCoinsScreens } from '@/features/manageCoins/routes';
import type { HomeTabRoutes, RouteParams } from '@/features/navigation/routeParams';
import { type LateScreen, lateScreen } from '@/features/navigation/screens';
import { nftScreens } from '@/features/nft/routes';
import { notificationsScreens } from '@/features/notifications/routes';
import { purchaseScreens } from '@/features/purchase/routes';
import { qrScanScreens } from '@/features/qrScan/routes';
import { receiveScreens } from '@/features/receive/routes';
import { roSetupScreens } from '@/features/roSetup/routes';
import { securityScreens } from '@/features/security/routes';
import { diagnosisScreens } from '@/features/self-diagnosis/routes';
import { sendScreens } from '@/features/send/routes';
import { signMessageScreens } from '@/features/signMessage/routes';
import { softwareWalletScreens } from '@/features/softwareWallet/routes';
import { swapScreens } from '@/features/swap/routes';
import { tokenPageScreens } from '@/features/tokenPage/routes';
import { webPageScreens } from '@/features/webPage/routes';
import { WelcomeContainer } from '@/features/welcome/WelcomeContainer';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import { untilIdle } from '@/utils/interactions';
import { WalletHome } from './WalletHome';
import { walletTabs } from './walletTabs';

/** Screens that are loaded on demand. Each feature with screens has a line here. */
const lateScreens = {
  ...addCoinsScreens,
  ...addressBookScreens,
  ...cardBackupsScreens,
  ...cardPasswordScreens,
  ...cardSettingsScreens,
  ...cardSetupScreens,
  ...customEvmScreens,
  ...firmwareScreens,
  ...manageCoinsScreens,
  ...qrScanScreens,
  ...receiveScreens,
  ...roSetupScreens,
  ...securityScreens,
  ...sendScreens,
  ...signMessageScreens,
  ...softwareWalletScreens,
  ...historyScreens,
  ...tokenPageScreens,
  ...webPageScreens,
  ...earnScreens,
  ...browserScreens,
  ...walletConnectScreens,
  ...payScreens,
  ...qrLinkScreens,
  ...swapScreens,
  ...purchaseScreens,
  ...nftScreens,
  ...notificationsScreens,
  ...bankRampScreens,
  ...diagnosisScreens,
  ...developerScreens,
};

/** Preloads the other screens one by one while the application is idle, so that they open without a blank page. */
export async function loadScreensWhileIdle(): Promise<void> {
  // `homeTabs` is a `const` declared further down. This works because the body runs only when the
  // function is called, after the whole module has been evaluated. A call while the module is
  // still loading would reject.
  const tabs = homeTabs.map(({ component }) => component);
  // The order is the priority: the four bottom tabs, then the two added tabs of the wallet home,
  // then the rest in the order of the spreads in `lateScreens`. Moving a feature's line up there
  // preloads it earlier. The welcome screen is not in the list, as its code comes with this
  // module.
  for (const screen of [...tabs, ...walletTabs, ...Object.values(lateScreens)]) {
    // Awaited before each screen and not just once before the loop, so that work begun during one
    // load can hold back the next. A failed load is swallowed below, so the loop still reaches the
    // screens after it.
    await untilIdle();
    // A failed preload is retried when the screen opens.
    await screen.load().catch(() => {});
  }
}

/** All screens of the root stack except the wallet home. */
export const routes = { ...lateScreens, WELCOME: WelcomeContainer } satisfies Record<
  Exclude<keyof RouteParams, 'WALLET_HOME_TAB'>,
  ComponentType
>;

/**
 * One bottom tab as plain data. `HomeTabs` turns each entry into a screen with its label.
 */
interface HomeTab {
  /**
   * Serves as the screen's name in the tab navigator and as its React key, so it must be unique
   * within `homeTabs`.
   */
  routeName: keyof HomeTabRoutes;
  /**
   * A key and not a text: `HomeTabs` translates it while rendering, for the title, the
   * accessibility label and the visible label alike.
   */
  labelKey: TextKey;
  /**
   * Drawn by `TabLabel` above the text, as the navigator's own icon is hidden.
   */
  icon: IconName;
  /**
   * Stricter than `ComponentType`, because `loadScreensWhileIdle` calls `load` on it. A component
   * made with React's `lazy` has no such method.
   */
  component: LateScreen;
}

/** The tabs of the wallet home, in reading direction. */
export const homeTabs: HomeTab[] = [
  {
    routeName: 'WALLET',
    labelKey: 'wallet_title',
    icon: 'wallet-minimal',
    component: WalletHome,
  },
  {
    routeName: 'MARKET',
    labelKey: 'market_title',
    icon: 'chart-no-axes-column',
    component: lateScreen(async () => (await import('@/features/market/MarketPage')).MarketPage),
  },
  { routeName: 'EXPLORE', labelKey: 'explorer_title', icon: 'globe', component: ExploreTab },
  {
    routeName: 'SETTING',
    labelKey: 'setting_title',
    icon: 'sliders-horizontal',
    component: lateScreen(
      async () => (await import('@/features/settings/SettingContainer')).SettingContainer,
    ),
  },
];
