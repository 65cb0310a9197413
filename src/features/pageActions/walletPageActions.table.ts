import type { EnteredEventName } from '@/services/tracking/eventNames.table';
import { RouteName } from '@/utils/routeName.table';

interface PageAction {
  /** The current page, if it isn't the wallet page. */
  from?: RouteName;
  /** The page to open. Its name is also used in tracking. */
  to: RouteName;
  /** The navigator that contains the page. */
  within?: RouteName;
  event: keyof typeof EnteredEventName;
  /** For the features that tracking counts as services. */
  serviceType?: 'CryptoPurchase' | 'CryptoExchange' | 'Earn';
  /** Whether it can be opened without a wallet. */
  isOpenToGuests?: boolean;
}

/** The links from the wallet page to other features. */
export const WALLET_PAGE_ACTIONS = {
  navigateToPurchase: {
    to: RouteName.EXCHANGE_PURCHASE,
    within: RouteName.EXCHANGE_PURCHASE_NAVIGATOR,
    event: 'WALLET_CTA_BUTTON_ENTER_SERVICE',
    serviceType: 'CryptoPurchase',
  },
  navigateToExchange: {
    to: RouteName.EXCHANGE,
    event: 'WALLET_CTA_BUTTON_ENTER_SERVICE',
    serviceType: 'CryptoExchange',
  },
  navigateToSend: { to: RouteName.SEND_SELECT_COIN, event: 'WALLET_CTA_BUTTON_ENTER_SEND' },
  navigateToReceive: { to: RouteName.RECEIVE_SELECT_COIN, event: 'WALLET_CTA_BUTTON_ENTER_RECEIVE' },
  navigateToManage: { to: RouteName.MANAGE_LIST, event: 'WALLET_ASSET_LIST_ENTER_MANAGE' },
  navigateToNFTManage: { to: RouteName.NFT_Manage, event: 'WALLET_ENTER_NFT_MANAGE' },
  navigateToEarningMain: {
    to: RouteName.EARNING_MAIN,
    within: RouteName.STAKING,
    event: 'WALLET_CTA_BUTTON_ENTER_SERVICE',
    serviceType: 'Earn',
  },
  navigateToNFTDetail: {
    from: RouteName.NFT_Manage,
    to: RouteName.NFT_Detail,
    event: 'NFT_MANAGE_ENTER_NFT_DETAIL',
  },
  navigateToNotificationCenter: {
    to: RouteName.NOTIFICATION_CENTER,
    event: 'WALLET_ENTER_NOTIFICATION',
    isOpenToGuests: true,
  },
} as const satisfies Record<string, PageAction>;

export type WalletPageAction = keyof typeof WALLET_PAGE_ACTIONS;

export const getPageAction = (name: WalletPageAction): PageAction => WALLET_PAGE_ACTIONS[name];
