import type { CoinType } from '@/coins/coinType.table';
import {
  type BrowserTab,
  useDispatchChangeBrowserAddress,
  useDispatchGoBackBrowser,
  useDispatchGoForwardBrowser,
} from '@/state/browser';
import { type BrowserAccount, useBrowserAddresses } from '../account/browserNetworks';
import { Toolbar } from '../view/Toolbar';

interface Props {
  browser?: BrowserTab;
  network: CoinType;
  selectedAddress?: BrowserAccount;
  onShowNetworkModal: () => void;
}

/** A tab's toolbar. The selected account and network are stored with the tab. */
export function BrowserToolbarContainer({ browser, network, selectedAddress, onShowNetworkModal }: Props) {
  const goBack = useDispatchGoBackBrowser();
  const goForward = useDispatchGoForwardBrowser();
  const changeAddress = useDispatchChangeBrowserAddress();
  const { id = '', state = [], index = 0 } = browser ?? {};
  return (
    <Toolbar
      canGoBack={state.length > 0 && index !== state.length - 1}
      canGoForward={index !== 0}
      goBack={() => goBack({ id })}
      goForward={() => goForward({ id })}
      addresses={useBrowserAddresses(network)}
      selectedAddress={selectedAddress}
      setSelectedAddress={address => changeAddress({ id, addressIndex: address.index })}
      selectedNetwork={network}
      onShowNetworkModal={onShowNetworkModal}
    />
  );
}
