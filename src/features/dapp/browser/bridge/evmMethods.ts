/**
 * The methods of the Ethereum provider for web pages. Responses and errors follow EIP-1193 and EIP-1474,
 * permissions EIP-2255, networks EIP-3326 and EIP-3085, and tokens EIP-747.
 */
import type { RpcRequest } from '@/chains/ethereum/dappRequests';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType, parseChainId } from '@/coins/evmChains';
import { RequestRefusedError } from '@/features/requests/foreignRequest';
import type { CustomNetworkInput } from '@/state/flow';
import { JSON_RPC_METHOD } from './callRequestPayload';

/** A page's access to the wallet. Rejects whatever its site isn't allowed to do. */
export interface EvmPage {
  origin: string;
  coinType: CoinType;
  /** Empty while the page isn't connected. */
  accounts: readonly string[];
  /** Asks the user unless the page is already connected. */
  connect(): Promise<readonly string[]>;
  disconnect(): void;
  findNetwork(chainId: number): CoinType | undefined;
  /** Rejects if the user declines. */
  switchNetwork(coinType: CoinType): Promise<void>;
  /** Also switches to it, which pages expect. */
  addNetwork(network: CustomNetworkInput): Promise<void>;
  /** Resolves to whether the user has added the token. */
  watchToken(address: string): Promise<boolean>;
  sign(request: RpcRequest): Promise<string>;
  askNode(method: string, params: unknown): Promise<unknown>;
}

export class MethodNotServedError extends Error {
  override readonly name = 'MethodNotServedError';
}

const invalidParams = (message: string) => new RequestRefusedError(-32602, message);

const ACCOUNTS = 'eth_accounts';

/** The page's permissions in the format of EIP-2255. */
const toPermissions = ({ origin }: EvmPage, accounts: readonly string[]) =>
  accounts.length
    ? [
        {
          invoker: origin,
          parentCapability: ACCOUNTS,
          caveats: [{ type: 'restrictReturnedAccounts', value: accounts }],
        },
      ]
    : [];

const chainIdOf = ({ coinType }: EvmPage): number => getChainIdByCoinType(coinType) ?? 1;

function readChainId(first: unknown): number {
  const { chainId } = (first ?? {}) as { chainId?: unknown };
  if (typeof chainId !== 'string' || !/^0x[1-9a-f][\da-f]*$/i.test(chainId))
    throw invalidParams('Expected a chain ID as a hexadecimal text with "0x".');
  return parseChainId(chainId.toLowerCase());
}

const firstText = (list: unknown): string => {
  const [text] = Array.isArray(list) ? list : [];
  return typeof text === 'string' ? text : '';
};

function readNetwork(first: unknown): CustomNetworkInput {
  const chainId = readChainId(first);
  const { chainName, rpcUrls, nativeCurrency, blockExplorerUrls } = first as Record<string, unknown>;
  const { symbol, decimals } = (nativeCurrency ?? {}) as { symbol?: unknown; decimals?: unknown };
  // Without HTTPS, others on the network could fake balances. That's impossible on the local machine.
  const rpcUrl = (Array.isArray(rpcUrls) ? rpcUrls : []).find(url =>
    /^(https:\/\/|http:\/\/(localhost|127\.0\.0\.1)[:/])/i.test(String(url)),
  );
  if (typeof chainName !== 'string' || typeof symbol !== 'string' || !rpcUrl)
    throw invalidParams('Expected a name, a node that begins with "https://", and a coin with its symbol.');
  if (decimals !== 18) throw invalidParams('Expected a coin with 18 decimals.');
  return {
    networkName: chainName,
    chainId: String(chainId),
    rpcUrl: String(rpcUrl),
    symbol,
    explorer: firstText(blockExplorerUrls) || undefined,
  };
}

async function switchNetwork(page: EvmPage, [first]: unknown[]): Promise<null> {
  const chainId = readChainId(first);
  if (chainId === chainIdOf(page)) return null;
  const coinType = page.findNetwork(chainId);
  if (!coinType)
    throw new RequestRefusedError(4902, `Unrecognized chain ID "0x${chainId.toString(16)}". Add it first.`);
  await page.switchNetwork(coinType);
  return null;
}

async function addNetwork(page: EvmPage, [first]: unknown[]): Promise<null> {
  // Pages also send this for networks that the wallet already has.
  if (page.findNetwork(readChainId(first))) return switchNetwork(page, [first]);
  await page.addNetwork(readNetwork(first));
  return null;
}

async function watchAsset(page: EvmPage, params: unknown[]): Promise<boolean> {
  // The only method whose parameters aren't a list.
  const wanted: unknown = Array.isArray(params) ? params[0] : params;
  const { type, options } = (wanted ?? {}) as { type?: unknown; options?: { address?: unknown } };
  if (type !== 'ERC20') throw invalidParams(`Asset of type "${type}" not supported`);
  const address = String(options?.address);
  if (!/^0x[\da-f]{40}$/i.test(address)) throw invalidParams('Expected the address of a token.');
  return page.watchToken(address);
}

const sign = (page: EvmPage, params: unknown[], method: string) => page.sign({ method, params });

type Answer = (page: EvmPage, params: never, method: string) => unknown;

const ANSWERS = new Map<string, Answer>(
  Object.entries({
    [ACCOUNTS]: ({ accounts }: EvmPage) => accounts,
    eth_requestAccounts: (page: EvmPage) => page.connect(),
    eth_coinbase: ({ accounts }: EvmPage) => accounts[0] ?? null,
    eth_chainId: (page: EvmPage) => `0x${chainIdOf(page).toString(16)}`,
    net_version: (page: EvmPage) => String(chainIdOf(page)),
    wallet_getPermissions: (page: EvmPage) => toPermissions(page, page.accounts),
    async wallet_requestPermissions(page: EvmPage, [wanted]: unknown[]) {
      const names = Object.keys(wanted ?? {});
      if (names.length !== 1 || names[0] !== ACCOUNTS) throw invalidParams('Expected {"eth_accounts": {}}.');
      return toPermissions(page, await page.connect());
    },
    wallet_revokePermissions(page: EvmPage) {
      page.disconnect();
      return null;
    },
    [JSON_RPC_METHOD.ETH_WALLET_SWITCH_CHAIN]: switchNetwork,
    wallet_addEthereumChain: addNetwork,
    wallet_watchAsset: watchAsset,
    [JSON_RPC_METHOD.PERSONAL_SIGN]: sign,
    [JSON_RPC_METHOD.ETH_SIGN_TYPED_DATA_V4]: sign,
    [JSON_RPC_METHOD.ETH_SEND_TRANSACTION]: sign,
  }),
);

/** Methods that read or send signed data. All others are blocked, because our proxy trusts the wallet. */
const NODE_METHODS = new Set([
  'eth_blobBaseFee',
  'eth_blockNumber',
  'eth_call',
  'eth_createAccessList',
  'eth_estimateGas',
  'eth_feeHistory',
  'eth_gasPrice',
  'eth_getBalance',
  'eth_getBlockByHash',
  'eth_getBlockByNumber',
  'eth_getBlockReceipts',
  'eth_getBlockTransactionCountByHash',
  'eth_getBlockTransactionCountByNumber',
  'eth_getCode',
  'eth_getFilterChanges',
  'eth_getFilterLogs',
  'eth_getLogs',
  'eth_getProof',
  'eth_getStorageAt',
  'eth_getTransactionByBlockHashAndIndex',
  'eth_getTransactionByBlockNumberAndIndex',
  'eth_getTransactionByHash',
  'eth_getTransactionCount',
  'eth_getTransactionReceipt',
  'eth_maxPriorityFeePerGas',
  'eth_newBlockFilter',
  'eth_newFilter',
  'eth_sendRawTransaction',
  'eth_syncing',
  'eth_uninstallFilter',
  'web3_clientVersion',
]);

export async function answerEvmRequest({ method, params = [] }: RpcRequest, page: EvmPage): Promise<unknown> {
  const answer = ANSWERS.get(method);
  if (answer) return answer(page, params as never, method);
  if (NODE_METHODS.has(method)) return page.askNode(method, params);
  throw new MethodNotServedError(method);
}
