/** The wallet's provider for EVM chains (EIP-1193), announced to pages by EIP-6963. */
import { Emitter, post } from './channel';
import { identity } from './identity';

interface Request {
  method: string;
  params?: unknown;
}

interface Reply {
  messageId: string;
  result?: unknown;
  error?: { code: number; message: string; data?: unknown };
}

interface Pending {
  resolve: (result: unknown) => void;
  reject: (error: Error) => void;
}

declare global {
  interface Window {
    quendalionChainId?: number;
    quendalionUuid: string;
    quendalionChannel?: { onMessage(reply: Reply): void };
    quendalionEthereumProvider?: EthereumProvider;
    ethereum?: EthereumProvider;
    EthereumProvider?: unknown;
  }
}

class ProviderRpcError extends Error {
  override readonly name = 'ProviderRpcError';

  constructor(
    readonly code: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

const toHex = (chainId = 1) => `0x${chainId.toString(16)}`;

type Callback = (error: Error | null, reply?: object) => void;
type OldRequest = Request & { id?: unknown };

class EthereumProvider extends Emitter {
  readonly isQuendalion = true;
  /** Many pages ignore a provider without this flag. */
  readonly isMetaMask = true;
  /** Some pages end if this is missing. */
  readonly _metamask = { isUnlocked: async () => true };
  /** In a browser with our name, some pages stay white without this. They refuse a provider with a field `state`. */
  readonly _state = { isConnected: true, accounts: [] };
  selectedAddress: string | null = null;
  readonly #pending = new Map<string, Pending>();
  #count = 0;

  constructor() {
    super();
    this.on('accountsChanged', (accounts: string[]) => {
      this.selectedAddress = accounts[0] ?? null;
    });
  }

  get chainId(): string {
    return toHex(window.quendalionChainId);
  }

  get networkVersion(): string {
    return String(window.quendalionChainId ?? 1);
  }

  isConnected = () => true;

  // An arrow function, because pages call it without the provider.
  request = (request: Request): Promise<unknown> => {
    const { method, params = [] } = request ?? {};
    if (typeof method !== 'string' || !method || typeof params !== 'object' || params === null)
      return Promise.reject(new ProviderRpcError(-32602, 'Expected {method, params}.'));
    this.#count += 1;
    const messageId = `${window.quendalionUuid}:${this.#count}`;
    const answer = new Promise<unknown>((resolve, reject) => {
      this.#pending.set(messageId, { resolve, reject });
      post({ messageId, request: { method, params } });
    });
    // Only while connected, because a site may answer the event by the same request.
    if (method === 'wallet_revokePermissions' && this.selectedAddress)
      return answer.then(this.#noteDisconnect);
    return /^eth_(requestA|a)ccounts$/.test(method) ? answer.then(this.#noteAccounts) : answer;
  };

  #noteDisconnect = (result: unknown) => {
    this.selectedAddress = null;
    this.emit('disconnect', new ProviderRpcError(1000, 'Disconnected'));
    return result;
  };

  #noteAccounts = (accounts: unknown) => {
    this.selectedAddress = (accounts as string[])[0] ?? null;
    return accounts;
  };

  settle({ messageId, result = null, error }: Reply): void {
    const pending = this.#pending.get(messageId);
    this.#pending.delete(messageId);
    if (error) pending?.reject(new ProviderRpcError(error.code, error.message, error.data));
    else pending?.resolve(result);
  }

  // The old method to connect, before `request` existed.
  enable = () => this.request({ method: 'eth_requestAccounts' });

  send(first: string | Request, second?: unknown): unknown {
    if (typeof first === 'string') return this.request({ method: first, params: second });
    return this.sendAsync(first, second as Callback);
  }

  sendAsync(request: OldRequest | OldRequest[], callback: Callback): void {
    if (Array.isArray(request)) {
      const answer = (one: OldRequest) =>
        new Promise(resolve => this.sendAsync(one, (_error, reply) => resolve(reply)));
      void Promise.all(request.map(answer)).then(replies => callback(null, replies));
      return;
    }
    const shared = { id: request.id, jsonrpc: '2.0' };
    this.request(request).then(
      result => callback(null, { ...shared, result }),
      error => callback(error, { ...shared, error }),
    );
  }
}

const provider = new EthereumProvider();
// Don't replace a class of this name that the page has defined.
window.EthereumProvider ??= EthereumProvider;
window.quendalionChannel = { onMessage: reply => provider.settle(reply) };
window.quendalionEthereumProvider = provider;
try {
  window.ethereum = provider;
} catch {
  // Another wallet has made the property read-only. Pages can still find this one by its announcement.
}

const detail = Object.freeze({
  info: Object.freeze({ uuid: window.quendalionUuid, ...identity }),
  provider,
});
const announce = () => dispatchEvent(new CustomEvent('eip6963:announceProvider', { detail }));
addEventListener('eip6963:requestProvider', announce);
announce();
// Older pages wait for this event.
dispatchEvent(new Event('ethereum#initialized'));
