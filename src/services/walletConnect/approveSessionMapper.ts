import type { WalletKitTypes } from '@reown/walletkit';
import type { WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { getChainIdByCoinType } from '@/coins/evmChains';
import type { ConnectedWallets } from '@/state/walletConnect';
import { requireLibrary } from './loadLibrary';

const METHODS: `${WalletConnectEventType}`[] = [
  'eth_sendTransaction',
  'eth_signTransaction',
  'eth_sign',
  'personal_sign',
  'eth_signTypedData',
  'eth_signTypedData_v4',
  'wallet_switchEthereumChain',
];
const EVENTS = ['chainChanged', 'accountsChanged', 'message', 'disconnect', 'connect'];

/** CAIP-2: "eip155:137". */
const toCaipChainId = (coinType: string): string => `eip155:${getChainIdByCoinType(coinType)}`;

/** The library rejects chains without an account, so they are left out. */
function toNamespace(wallets: ConnectedWallets) {
  const filled = Object.entries(wallets).filter(([, addresses]) => addresses.length);
  return {
    chains: filled.map(([coinType]) => toCaipChainId(coinType)),
    methods: METHODS,
    events: EVENTS,
    accounts: filled.flatMap(([coinType, addresses]) =>
      addresses.map(({ address }) => `${toCaipChainId(coinType)}:${address}`),
    ),
  };
}

export const ApproveSessionMapper = {
  map({ id, params }: WalletKitTypes.SessionProposal, wallets: ConnectedWallets) {
    const namespaces = requireLibrary().buildApprovedNamespaces({
      proposal: params,
      supportedNamespaces: { eip155: toNamespace(wallets) },
    });
    return { id, namespaces };
  },

  /** For a changed chain. The library only knows the proposed chains, and the app may have requested more since. */
  mapSwitched(proposal: WalletKitTypes.SessionProposal, wallets: ConnectedWallets) {
    const { namespaces } = ApproveSessionMapper.map(proposal, wallets);
    const { chains, accounts, methods, events } = toNamespace(wallets);
    return { ...namespaces, eip155: { methods, events, ...namespaces.eip155, chains, accounts } };
  },
};
