/** Finds wallets by EIP-6963, and talks to the first one through a public library. */
import { BrowserProvider, type Eip1193Provider, formatEther, parseEther } from 'ethers';

interface Provider extends Eip1193Provider {
  on(event: string, listener: (...args: unknown[]) => void): void;
  _state: { isConnected: boolean; accounts: string[] };
}

interface Wallet {
  info: { name: string; uuid: string; icon: string; rdns: string };
  provider: Provider;
}

const SHOP = '0x00000000000000000000000000000000005409ee';

const element = (selector: string) => document.querySelector<HTMLElement>(selector) as HTMLElement;
const say = (text: string) => {
  element('output').textContent += `${text}\n`;
};

/**
 * In a browser with this name, kits expect its maker's own provider. They read its `_state` while the page loads, refuse one
 * with `state`, and wrap it.
 */
function asKitsDo(provider: Provider): Provider {
  if (!navigator.userAgent.endsWith('MetaMaskMobile')) return provider;
  if ('state' in provider) throw new Error('Invalid provider');
  if (!provider._state.isConnected) throw new Error('Not connected');
  if (provider._state.accounts.length) throw new Error('Connected without being asked');
  return new Proxy(provider, { get: (target, name) => target[name as keyof Provider] });
}

let wallet: Wallet | undefined;
addEventListener('eip6963:announceProvider', event => {
  const { detail } = event as CustomEvent<Wallet>;
  if (wallet) return;
  const provider = asKitsDo(detail.provider);
  wallet = { ...detail, provider };
  element('#wallets').textContent = `Found ${detail.info.name}`;
  for (const name of ['accountsChanged', 'chainChanged', 'connect', 'disconnect'])
    provider.on(name, value => {
      say(`${name}: ${JSON.stringify(value)}`);
      void show();
    });
  void show();
});

/** The library can't follow a change of the network. Its guide says to create a new provider after each. */
const getProvider = () => new BrowserProvider((wallet as Wallet).provider, 'any');

async function show(): Promise<void> {
  const provider = getProvider();
  const [account] = await provider.listAccounts();
  if (!account) {
    element('#account').textContent = '';
    return;
  }
  const [{ chainId }, balance] = await Promise.all([
    provider.getNetwork(),
    provider.getBalance(account.address),
  ]);
  element('#account').textContent = `${account.address} has ${formatEther(balance)} on chain ${chainId}`;
}

const onPress = (selector: string, run: () => Promise<unknown>) => {
  element(selector).onclick = () =>
    run().then(
      result => say(`${selector}: ${result}`),
      error =>
        say(`${selector} failed: ${error.error?.code ?? error.code} ${error.shortMessage ?? error.message}`),
    );
};

const getSigner = () => getProvider().getSigner();

onPress('#connect', async () => {
  const { address } = await getSigner();
  await show();
  return address;
});
onPress('#sign', async () => (await getSigner()).signMessage('I am the one who swaps'));
onPress('#order', async () => {
  const signer = await getSigner();
  const { chainId } = await signer.provider.getNetwork();
  return signer.signTypedData(
    { name: document.title, version: '1', chainId },
    { Order: [{ name: 'sell', type: 'string' }] },
    { sell: '0.01 ETH' },
  );
});
onPress('#pay', async () => {
  const payment = await (await getSigner()).sendTransaction({ to: SHOP, value: parseEther('0.01') });
  const receipt = await payment.wait();
  return `${payment.hash} is in block ${receipt?.blockNumber}`;
});
onPress('#switch', () => getProvider().send('wallet_switchEthereumChain', [{ chainId: '0x89' }]));

// Wallets answer at once, so this comes last: the listeners must exist by now.
dispatchEvent(new Event('eip6963:requestProvider'));
