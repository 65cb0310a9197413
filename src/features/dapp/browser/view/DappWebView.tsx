/*
 * Puts a header, a `DappPage` and a toolbar together into a full screen for one dApp. It owns what
 * the page leaves to its parent: the network, the index of the account, the connected sites and
 * the last reported web state. The page reports its state upwards, and the header and the toolbar
 * are drawn from it. Both steer the web view through one shared controller ref, which `DappPage`
 * fills.
 */
import { useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import type { RequestNotes } from '@/features/requests/useForeignRequests';
import type { TxTrackingData } from '@/features/sign/txTrackingData';
import { DappWebHeader } from '@/features/webPage/DappWebHeader';
import { useDAppNameFromUrl, useOriginFromUrl } from '@/features/webPage/pageAddress';
import { useShareLink } from '@/features/webPage/useShareLink';
import {
  useWebControllerRef,
  useWebGoBack,
  useWebGoForward,
  useWebRefresh,
} from '@/features/webPage/webController';
import type { WebState } from '@/platform/webView/webView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { foreignText } from '@/utils/foreignText';
import type { SignResponse } from '../bridge/providerBridge';
import { DappPage } from './DappPage';
import { Toolbar } from './Toolbar';
import { useDappAccount } from './useDappAccount';

/** The purpose of a signature. */
export enum TransactionType {
  APPROVE = 'APPROVE',
  BUY = 'BUY',
  SIGNIN = 'SIGNIN',
}

interface Props {
  url: string;
  /** Undefined for the page's own title. */
  title?: string;
  /**
   * Read for the first rendering only, like `defaultAddress`. Later changes of these props don't
   * move the user to another network or account.
   */
  defaultCoinType?: CoinType;
  defaultAddress?: Pick<AddressEntity, 'index'>;
  defaultTrackingData: TxTrackingData;
  iconSource?: string;
  onRequestedAccount?: (coinType: CoinType, url: string, userAddress: string) => void;
  /** Called after the page has received the result of a signature request. */
  onSignResponseSent?: (response: SignResponse) => void;
  /** Adds explanations for pages whose requests are hard to understand. */
  describeRequest?: (rawData: RawData) => RequestNotes | undefined;
}

/** Shows a single dApp that can connect, sign and send. */
export default function DappWebView({
  url,
  title,
  defaultCoinType = CoinType.ETH,
  defaultAddress,
  defaultTrackingData,
  iconSource,
  onRequestedAccount,
  onSignResponseSent,
  describeRequest,
}: Props) {
  const [network, setNetwork] = useState(defaultCoinType);
  // An index and not an address, since addresses differ between networks. After a switch,
  // `useDappAccount` looks up the account from the same index and the new network.
  const [addressIndex, setAddressIndex] = useState(defaultAddress?.index ?? 0);
  // Kept in memory alone, so a site has to ask for its connection again when this screen is opened
  // anew.
  const [connections, setConnections] = useState<string[]>([]);
  // Starts with the address, so that the header can name the site before the web view has reported
  // anything.
  const [state, setState] = useState<Partial<WebState>>({ url });
  const controller = useWebControllerRef();
  const selection = useDappAccount({ network, setNetwork, addressIndex });
  // Until the first report both arrows count as unusable.
  const { url: shown = '', title: pageTitle, isLoading, canGoBack = false, canGoForward = false } = state;
  // The last choice for the header, after the given title and the page's own; an empty title is
  // skipped as well. Hooks are also called within the JSX below, so no early return may come
  // before it.
  const name = useDAppNameFromUrl(shown);
  return (
    <BackgroundSafeAreaView>
      <DappWebHeader
        title={title || foreignText(pageTitle || name)}
        subTitle={useOriginFromUrl(shown)}
        isLoading={isLoading}
        onRefreshed={useWebRefresh(controller)}
        onLinkShared={useShareLink(shown)}
      />
      <DappPage
        url={url}
        network={network}
        networks={selection.networks}
        account={selection.account}
        chooseNetwork={selection.chooseNetwork}
        connections={connections}
        setConnections={setConnections}
        iconSource={iconSource}
        trackingData={defaultTrackingData}
        onRequestedAccount={onRequestedAccount}
        onSignResponseSent={onSignResponseSent}
        describeRequest={describeRequest}
        onWebStateChange={setState}
        webControllerRef={made => {
          // The header's refresh and the toolbar's arrows act through this ref, so they reach the
          // page once it is set.
          controller.current = made;
        }}
      />
      <Toolbar
        canGoBack={canGoBack}
        canGoForward={canGoForward}
        goBack={useWebGoBack(controller)}
        goForward={useWebGoForward(controller)}
        addresses={selection.addresses}
        selectedAddress={selection.account}
        setSelectedAddress={({ index }) => setAddressIndex(index)}
        selectedNetwork={network}
        onShowNetworkModal={selection.showNetworks}
      />
      {selection.sheets}
    </BackgroundSafeAreaView>
  );
}
