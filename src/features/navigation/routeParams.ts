/*
 * Merges the route maps that the features declare into the types that navigation is checked
 * against; nothing here exists at runtime. `RootRoutes` joins the maps of the root stack by
 * interface extension, so two features that give one route name different parameters fail to
 * compile. `RouteParams` is a mapped copy of it, because an interface has no implicit index
 * signature and wouldn't fit React Navigation's `ParamListBase`. `ScreenParams` adds the routes of
 * nested navigators, so that `useRouteParams` can look up their screens by name too.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { OpenedScreens } from 'card/openedScreens';
import type { AddCoinsRoutes } from '@/features/addCoins/routes';
import type { AddressBookRoutes, ContactRoutes } from '@/features/addressBook/routes';
import type { BankRampRoutes, BankRampStackRoutes } from '@/features/bankRamp/routes';
import type { CardBackupsRoutes } from '@/features/cardBackups/routes';
import type { CardPasswordRoutes } from '@/features/cardPassword/routes';
import type { CardSettingsRoutes } from '@/features/cardSettings/routes';
import type { CardSetupRoutes } from '@/features/cardSetup/routes';
import type { CustomEvmRoutes } from '@/features/customEvm/routes';
import type { BrowserRoutes } from '@/features/dapp/browser/routes';
import type { PayRoutes } from '@/features/dapp/pay/routes';
import type { QrLinkRoutes } from '@/features/dapp/qrLink/routes';
import type { WalletConnectRoutes, WalletConnectStackRoutes } from '@/features/dapp/walletConnect/routes';
import type { DeveloperRoutes } from '@/features/developer/routes';
import type { EarnRoutes, EarnStackRoutes } from '@/features/earn/routes';
import type { FirmwareRoutes } from '@/features/firmware/routes';
import type { HistoryRoutes } from '@/features/history/routes';
import type { ManageCoinsRoutes } from '@/features/manageCoins/routes';
import type { NftRoutes } from '@/features/nft/routes';
import type { NotificationsRoutes } from '@/features/notifications/routes';
import type { PurchaseRoutes, PurchaseStackRoutes } from '@/features/purchase/routes';
import type { QrScanRoutes } from '@/features/qrScan/routes';
import type { ReceiveRoutes } from '@/features/receive/routes';
import type { RoSetupRoutes } from '@/features/roSetup/routes';
import type { SecurityRoutes } from '@/features/security/routes';
import type { DiagnosisRoutes } from '@/features/self-diagnosis/routes';
import type { SendRoutes } from '@/features/send/routes';
import type { SignMessageRoutes } from '@/features/signMessage/routes';
import type { SoftwareWalletRoutes } from '@/features/softwareWallet/routes';
import type { SwapRoutes } from '@/features/swap/routes';
import type { TokenPageRoutes } from '@/features/tokenPage/routes';
import type { WebPageRoutes } from '@/features/webPage/routes';
import type { WelcomeRoutes } from '@/features/welcome/routes';

/** The tabs at the bottom of the screen. */
export interface HomeTabRoutes {
  /**
   * `undefined` declares a tab that takes no parameters. The key must still be there, because the
   * `screen` of `WALLET_HOME_TAB` is checked against these names.
   */
  WALLET: undefined;
  MARKET: undefined;
  EXPLORE: undefined;
  SETTING: undefined;
}

/** A feature with screens must add its routes here, and its screens to `app/navigation/routes`. */
interface RootRoutes
  extends AddCoinsRoutes,
    AddressBookRoutes,
    CardBackupsRoutes,
    CardPasswordRoutes,
    CardSettingsRoutes,
    CardSetupRoutes,
    CustomEvmRoutes,
    FirmwareRoutes,
    ManageCoinsRoutes,
    QrScanRoutes,
    ReceiveRoutes,
    RoSetupRoutes,
    SecurityRoutes,
    SendRoutes,
    SoftwareWalletRoutes,
    SignMessageRoutes,
    HistoryRoutes,
    TokenPageRoutes,
    WebPageRoutes,
    WelcomeRoutes,
    EarnRoutes,
    BrowserRoutes,
    WalletConnectRoutes,
    PayRoutes,
    QrLinkRoutes,
    SwapRoutes,
    PurchaseRoutes,
    NftRoutes,
    NotificationsRoutes,
    BankRampRoutes,
    DiagnosisRoutes,
    DeveloperRoutes,
    // Checks that the routes accept what the card side passes to them.
    OpenedScreens {
  /**
   * With parameters, the home opens on a given tab, as `usePopToWallet` does with `{ screen:
   * RouteName.WALLET }`. The `undefined` also allows opening it without naming a tab, which makes
   * it a `PlainRoute`.
   */
  WALLET_HOME_TAB: NavigatorScreenParams<HomeTabRoutes> | undefined;
}

/** The parameters of each screen of the root stack. Secrets are passed as `Sealed`. */
export type RouteParams = Pick<RootRoutes, keyof RootRoutes>;

/** The same for all screens, including those in nested navigators. */
export type ScreenParams = RouteParams &
  ContactRoutes &
  HomeTabRoutes &
  EarnStackRoutes &
  BankRampStackRoutes &
  PurchaseStackRoutes &
  WalletConnectStackRoutes;

/** Screens that open without parameters. */
export type PlainRoute = {
  /**
   * Maps a name to itself if its parameters may be `undefined`, and otherwise to `never`. Indexing
   * with all keys then turns the values into a union, from which `never` vanishes.
   * `WALLET_HOME_TAB` stays, while a route that requires `{ id: string }` drops out.
   */
  [Name in keyof RouteParams]: undefined extends RouteParams[Name] ? Name : never;
}[keyof RouteParams];
