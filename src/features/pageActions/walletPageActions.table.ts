import type { EnteredEventName } from '@/services/tracking/eventNames.table';
import { RouteName } from '@/utils/routeName.table';

interface PageAction {
  /** The page that people leave, when it is not the wallet home. */
  from?: RouteName;
  /** The page that opens, by which tracking names it too. */
  to: RouteName;
  /** The navigator around that page. */
  within?: RouteName;
  event: keyof typeof EnteredEventName;
  /** For the features that tracking counts as services. */
  serviceType?: 'CryptoPurchase' | 'CryptoExchange' | 'Earn';
  /** Anybody may look: the others need a wallet. */
  isOpenToGuests?: boolean;
}

/** The ways from the wallet home into other features. A way shows once its page is in the route list. */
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
