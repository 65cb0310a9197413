import { useRef } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useBrowserAddresses, useBrowserSupportChains } from '../account/browserNetworks';
import { SelectNetworkModalContainer } from '../account/NetworkSelection';
import { useChooseNetwork } from '../account/useChooseNetwork';

interface Options {
  network: CoinType;
  setNetwork: (network: CoinType) => void;
  addressIndex: number;
}

/** The account and network that a page is connected with, and the sheets that change the network. */
export function useDappAccount({ network, setNetwork, addressIndex }: Options) {
  const addresses = useBrowserAddresses(network);
  const { toolbarSelectableCoinTypes: networks } = useBrowserSupportChains();
  const { choose, element } = useChooseNetwork(setNetwork);
  const showNetworks = useRef<() => void>(undefined);
  return {
    addresses,
    account: addresses.find(({ index }) => index === addressIndex) ?? addresses[0],
    networks,
    chooseNetwork: choose,
    showNetworks: () => showNetworks.current?.(),
    sheets: (
      <>
        <SelectNetworkModalContainer
          showRef={showNetworks}
          networks={networks}
          currentNetwork={network}
          // Rejected when the person doesn't add the coin: the network stays.
          onSelectNetwork={chosen => void choose(chosen).catch(() => {})}
        />
        {element}
      </>
    ),
  };
}
