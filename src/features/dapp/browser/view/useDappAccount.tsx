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

/** The page's current account and network, and the sheets to change the network. */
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
          // Rejects if the user doesn't add the coin. The network stays the same then.
          onSelectNetwork={chosen => void choose(chosen).catch(() => {})}
        />
        {element}
      </>
    ),
  };
}
