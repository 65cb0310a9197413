/** The external services on the explore page, and their requirements. */

import { CommonActions } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { CoinType } from '@/coins/coinType.table';
import {
  getSupportCoinTypesForMetaMask,
  MetaMaskSupportedCoinTypes,
  PERPETUAL_CONTRACT_CHAINS,
} from '@/coins/featureCoins';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { Config } from '@/platform/config/config';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { canHold } from '@/services/wallets/canHold';
import { flowActions } from '@/state/flow';
import { selectDomainState } from '@/state/hooks';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import { type DrawingProps, drawing } from '@/ui/icon/Icon';
import { type QDFlowType, WalletMode } from '@/utils/cardId';
import { DateUtils } from '@/utils/dates';
import { RouteName } from '@/utils/routeName.table';
import { BridgeXyzInfoContainer } from './BridgeXyzInfoContainer';
import { MarketplaceTestIds } from './testIds.table';

/**
 * The values are more than labels. They form test IDs and the names of stored flags, such as
 * "bridge_xyz_pass_intro_has_checked", so renaming one makes a dismissed introduction appear
 * again.
 */
export enum ExplorerMenuKey {
  BRIDGE_XYZ = 'bridge_xyz',
  PERP_CONTRACT = 'perp_contract',
  EVM_CROSS_BRIDGE = 'evm_cross_bridge',
  WALLET_CONNECT = 'wallet_connect',
  METAMASK = 'metamask',
  RABBY = 'rabby',
}

/** Other wallets that connect to a card by QR codes. */
export enum QRHotWalletVendor {
  MetaMask = 'MetaMask',
  Rabby = 'Rabby',
}

/**
 * Describes one service for the card, the introduction sheet and the checks before opening. The
 * texts are translated when an item is built, not when it is drawn. An item only states its
 * requirements; useCheckSupportedCoin enforces them, and calling onItemClicked directly bypasses
 * them.
 */
export interface ExplorerMenuItem {
  key: ExplorerMenuKey;
  /** Whether the service needs a card with a wallet. */
  shouldCheckWalletRecovered: boolean;
  /** The wallet needs at least one of these coins. */
  shouldCheckCoinTypes?: readonly CoinType[];
  /** The coins to suggest if the wallet has none of them. Undefined for all. */
  displayShouldCheckCoinTypes?: readonly CoinType[];
  title: string;
  /**
   * Used by the introduction sheet; the cards show only the icon and the title.
   */
  content?: string;
  /** Shown instead of `content`. */
  ContentComponent?: ComponentType;
  contentVerticalPadding?: number;
  tag?: string;
  IconSvg: ComponentType<DrawingProps>;
  /**
   * Receives the item itself, although the handlers made by leadTo take no argument and ignore it.
   */
  onItemClicked: (item: ExplorerMenuItem) => void;
  testIdPrefix?: string;
  updatedLabelVisible?: boolean;
}

/**
 * The items need nothing but dispatch, so any object that offers it will do.
 */
type Navigation = Pick<RootNavigationProp, 'dispatch'>;

interface Target {
  /**
   * These are names of members of EnteredEventName, looked up when the press is tracked.
   */
  event: 'EXPLORE_RECOMMEND_ENTER_SERVICE' | 'EXPLORE_CONNECT_ENTER_SERVICE';
  to: RouteName;
  serviceType: ServiceType;
  /** The navigator that contains the page. */
  within?: RouteName;
  /**
   * Goes to the page itself, also when the page lies within another navigator.
   */
  params?: object;
}

/** Returns a handler that tracks the press and opens the page. */
const leadTo =
  (navigation: Navigation | undefined, { event, to, serviceType, within, params }: Target) =>
  (): void => {
    // Tracked before the navigation starts, with the page itself as the destination even if
    // `within` names a navigator around it.
    trackEnteredServiceEvent({
      eventName: EnteredEventName[event],
      currentRouteName: RouteName.EXPLORE,
      toRouteName: to,
      serviceType,
    });
    // A page inside another navigator is reached through its parent. For WalletConnect the target
    // is WALLET_CONNECT_NAVIGATOR with { screen: WALLET_CONNECT_SCAN }, while the perpetual
    // contracts page is addressed directly.
    navigation?.dispatch(
      within ? CommonActions.navigate(within, { screen: to, params }) : CommonActions.navigate(to, params),
    );
  };

/**
 * The caller supplies the action, because the menu and the bank ramp introduction open the service
 * in different ways. There is no `content`, since ContentComponent takes its place in the sheet.
 */
export const getBridgeXyzItem = (onItemClicked: ExplorerMenuItem['onItemClicked']): ExplorerMenuItem => ({
  key: ExplorerMenuKey.BRIDGE_XYZ,
  shouldCheckWalletRecovered: true,
  title: i18n.t('bridgeXyz_entranceModal_subtitle'),
  ContentComponent: BridgeXyzInfoContainer,
  contentVerticalPadding: 10,
  tag: i18n.t('bridgeXyz_entranceModal_tag'),
  IconSvg: drawing('landmark'),
  onItemClicked,
});

/** The service has closed for new customers. Existing ones can still change where deposits are sent. */
const getBankCustomerItem = (onItemClicked: ExplorerMenuItem['onItemClicked']): ExplorerMenuItem => ({
  ...getBridgeXyzItem(onItemClicked),
  title: i18n.t('bridgeXyz_entrance_customer'),
  content: i18n.t('bridgeXyz_entrance_customer_des'),
  ContentComponent: undefined,
  contentVerticalPadding: undefined,
  tag: undefined,
});

/**
 * A wallet qualifies with a coin of just one of the listed chains. The Sepolia test coin joins the
 * list only if the configuration enables it at the time the item is built.
 */
export function getPerpetualContractItem(
  navigation?: Navigation,
  updatedLabelVisible?: boolean,
): ExplorerMenuItem {
  return {
    key: ExplorerMenuKey.PERP_CONTRACT,
    shouldCheckWalletRecovered: true,
    shouldCheckCoinTypes: [
      ...PERPETUAL_CONTRACT_CHAINS,
      ...(Config.isArbitrumSepoliaEnabled() ? [CoinType.ARETH_SEPOLIA] : []),
    ],
    title: i18n.t('mk_btn_title_perpetualContracts'),
    content: i18n.t('mk_btn_des_perpetualContracts'),
    tag: i18n.t('mk_title_defi'),
    IconSvg: drawing('chart-no-axes-column'),
    onItemClicked: leadTo(navigation, {
      event: 'EXPLORE_RECOMMEND_ENTER_SERVICE',
      to: RouteName.ORDERLY,
      serviceType: ServiceType.PerpetualContract,
    }),
    updatedLabelVisible,
  };
}

/**
 * With no wallet requirement and no coin list, this item passes useCheckSupportedCoin for every
 * user, guests included.
 */
export const getEvmItem = (navigation?: Navigation): ExplorerMenuItem => ({
  key: ExplorerMenuKey.EVM_CROSS_BRIDGE,
  shouldCheckWalletRecovered: false,
  title: i18n.t('browser_referral_woofi_title'),
  content: i18n.t('recommend_evm_des'),
  tag: i18n.t('browser_referral_woofi_des'),
  IconSvg: drawing('arrow-left-right'),
  onItemClicked: leadTo(navigation, {
    event: 'EXPLORE_RECOMMEND_ENTER_SERVICE',
    to: RouteName.WOOFI,
    serviceType: ServiceType.WOOFi,
  }),
});

/**
 * A guest is stopped only in hardware mode; in software mode the scan page opens without a
 * recovered wallet. No coins are listed, so there is no coin check in either mode.
 */
export const getWalletConnectItem = (walletMode: WalletMode, navigation?: Navigation): ExplorerMenuItem => ({
  key: ExplorerMenuKey.WALLET_CONNECT,
  shouldCheckWalletRecovered: walletMode === WalletMode.Hardware,
  title: i18n.t('mk_btn_title_walletConnect'),
  content: i18n.t('mk_btn_des_walletConnect'),
  IconSvg: drawing('scan-line'),
  onItemClicked: leadTo(navigation, {
    event: 'EXPLORE_CONNECT_ENTER_SERVICE',
    to: RouteName.WALLET_CONNECT_SCAN,
    within: RouteName.WALLET_CONNECT_NAVIGATOR,
    serviceType: ServiceType.WalletConnect,
  }),
  testIdPrefix: MarketplaceTestIds.walletconnect_prefix,
  updatedLabelVisible: DateUtils.within('2023-01-05T00:00:00+08:00', '2023-02-09T23:59:59+08:00'),
});

/**
 * The first call fixes the vendor once, when the module loads; the second builds the item,
 * including its coin lists and translated text. The vendor's value serves as title, as walletType
 * and as a key of ServiceType, so it has to match a member name there. The check accepts any coin
 * of the first list, whereas the alert suggests only those of the second that canHold accepts.
 */
const getHotWalletItem =
  (key: ExplorerMenuKey, vendor: QRHotWalletVendor, testIdPrefix: string) =>
  (navigation?: Navigation): ExplorerMenuItem => ({
    key,
    shouldCheckWalletRecovered: true,
    shouldCheckCoinTypes: getSupportCoinTypesForMetaMask(),
    displayShouldCheckCoinTypes: MetaMaskSupportedCoinTypes.uvo.filter(coinType =>
      canHold(coinType, undefined),
    ),
    title: vendor,
    content: i18n.t('mk_btn_des_metamask', { wallet: vendor }),
    IconSvg: drawing('qr-code'),
    onItemClicked: leadTo(navigation, {
      event: 'EXPLORE_CONNECT_ENTER_SERVICE',
      to: RouteName.QR_HOT_WALLET_MAIN,
      serviceType: ServiceType[vendor],
      params: { walletType: vendor },
    }),
    testIdPrefix,
  });

/**
 * The vendor fills the {wallet} placeholder in the description as well, so this item and the next
 * share one translation.
 */
export const getMetamaskItem = getHotWalletItem(
  ExplorerMenuKey.METAMASK,
  QRHotWalletVendor.MetaMask,
  MarketplaceTestIds.metamask_prefix,
);
export const getRabbyItem = getHotWalletItem(
  ExplorerMenuKey.RABBY,
  QRHotWalletVendor.Rabby,
  MarketplaceTestIds.rabby_prefix,
);

/** The bank ramp needs a card. Existing customers go directly to their own page. */
function openBankRamp(walletMode: WalletMode, navigation?: Navigation): void {
  const { dispatch, getState } = getStore();
  // Stops before leadTo, so a press in software mode shows the modal and is neither tracked as an
  // entry nor navigated.
  if (walletMode === WalletMode.Software) {
    dispatch(flowActions.hotWalletNotSupportedModalShown());
    return;
  }
  // Read at the moment of the press, so someone who became a customer after the menu was built
  // still reaches the profile page.
  const isKnown = !!selectDomainState(getState()).bridgeXyz.customerId;
  // leadTo only returns a handler; the final pair of parentheses runs it at once.
  leadTo(navigation, {
    event: 'EXPLORE_RECOMMEND_ENTER_SERVICE',
    to: isKnown ? RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE : RouteName.BRIDGE_XYZ_WELCOME,
    within: RouteName.BRIDGE_XYZ_NAVIGATOR,
    serviceType: ServiceType.Bridge,
    params: { enterSource: 'explore' },
  })();
}

/** Without `navigation`, a press is only tracked. */
export function getFixedRecommendItems(
  walletMode: WalletMode,
  navigation?: Navigation,
  flowType?: QDFlowType,
): ExplorerMenuItem[] {
  // One chain that the card can hold is enough to offer the service. Which one the wallet really
  // has is checked after the press.
  const hasPerpetuals = PERPETUAL_CONTRACT_CHAINS.some(coinType => canHold(coinType, flowType));
  // Evaluated while the list is built, so a list that is already memoized keeps the answer it was
  // built with.
  const isOpen = isBankRampOpen();
  const openBank = () => openBankRamp(walletMode, navigation);
  // The order here is the order on the page. The first and last entries share the key BRIDGE_XYZ,
  // but their conditions exclude each other, so the key occurs at most once. For a hardware wallet
  // without perpetuals, after the offer has ended, the result is evm_cross_bridge, bridge_xyz; a
  // software wallet with perpetuals then gets perp_contract, evm_cross_bridge. Because the key is
  // shared, turning off the introduction of one entry also turns it off for the other.
  return [
    ...(isOpen ? [getBridgeXyzItem(openBank)] : []),
    ...(hasPerpetuals ? [getPerpetualContractItem(navigation)] : []),
    getEvmItem(navigation),
    ...(isOpen || walletMode === WalletMode.Software ? [] : [getBankCustomerItem(openBank)]),
  ];
}

/**
 * Software wallets get WalletConnect alone, since the other two entries connect to a card.
 */
export function getFixedWeb3Items(walletMode: WalletMode, navigation?: Navigation): ExplorerMenuItem[] {
  const connect = getWalletConnectItem(walletMode, navigation);
  return walletMode === WalletMode.Software
    ? [connect]
    : [connect, getMetamaskItem(navigation), getRabbyItem(navigation)];
}
