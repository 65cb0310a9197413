import { createsContract, NO_CONTRACTS, type RpcRequest } from '@/chains/ethereum/dappRequests';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import { isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import type { FoundToken } from '@/features/addCoins/customToken/useTokenInfo';
import {
  DappRequestRejectedError,
  type ForeignRequest,
  otherNetwork,
  RequestRefusedError,
  requestEnded,
  SignFlowType,
  tooManyRequests,
} from '@/features/requests/foreignRequest';
import { Patience } from '@/features/requests/patience';
import { steadyNow } from '@/platform/steadyClock';
import type { WebState } from '@/platform/webView/webView';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSent } from '@/services/payments/verdict';
import type { CustomNetworkInput } from '@/state/flow';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import type { BrowserAccount } from '../account/browserNetworks';
import { JSON_RPC_METHOD } from '../bridge/callRequestPayload';
import { answerEvmRequest, type EvmPage } from '../bridge/evmMethods';
import {
  type ProviderBridgeRegistry,
  reportDappOnlySignSuccess,
  type SignResponse,
} from '../bridge/providerBridge';
import type { MessageId } from '../bridge/rpcReplies';
import { rpcRequest } from '../bridge/rpcRequest';
import { toWaitingTransaction, type WaitingTransaction } from '../bridge/waitingTransaction';

/** No valid call is nearly as large: contracts have at most 24 kB. */
const MAX_MESSAGE = 512 * 1024;
/** The maximum number of a page's open requests to the node or the backend. */
const MAX_LOOKUPS = 200;

/** After a refusal, libraries ask to connect once more, by another method. The user has already answered that. */
const SAME_QUESTION_MS = SECOND;

/** The current page, and the questions that it can ask the user. */
export interface ShownPage {
  origin: string;
  dappInfo: DappInfo;
  network: CoinType;
  /** The networks that pages can switch to. */
  networks: readonly CoinType[];
  account?: BrowserAccount;
  /** Whether the user has connected the site to an account of this wallet. */
  isConnected(origin: string): boolean;
  setConnected(origin: string, isConnected: boolean): void;
  /** These reject if the user declines. */
  askToConnect(account: BrowserAccount): Promise<void>;
  askForNetwork(network: CoinType): Promise<void>;
  askForNewNetwork(network: CustomNetworkInput): Promise<void>;
  askForToken(token: FoundToken): Promise<void>;
  askToSign(request: ForeignRequest): Promise<string>;
  endRequest(id: ForeignRequest['id']): void;
  /** Closes all questions except signature requests. */
  endQuestions(): void;
  findToken(address: string): Promise<FoundToken>;
  readRequest(request: RpcRequest): RawData;
  onConnected(account: BrowserAccount): void;
  onSigned(response: SignResponse): void;
  /** Explains that the wallet can't create contracts. */
  tellNoContracts(): void;
}

/** Sends replies to a page. Only the origin that sent the request receives them. */
export interface Answers {
  sendResult(messageId: MessageId, result: unknown, origin: string): void;
  sendError(messageId: MessageId, error: unknown, origin: string): void;
  sendInvalid(messageId: MessageId, origin: string): void;
  sendConnect(network: CoinType, origin: string): void;
  run(script: string, origin: string): void;
}

interface PageMessage {
  type?: unknown;
  clazz?: unknown;
  callId?: unknown;
  messageId?: unknown;
  request?: Partial<RpcRequest>;
}

function readMessage(text: string): PageMessage {
  try {
    return (JSON.parse(text) ?? {}) as PageMessage;
  } catch {
    return {};
  }
}

const isMessageId = (id: unknown): id is MessageId => typeof id === 'string' || typeof id === 'number';

const notAuthorized = () => new RequestRefusedError(4100, 'The requested account has not been authorized.');

/**
 * Handles the requests of all pages in a web view. The sender's origin comes from the view, never from the
 * message. A frame can read what its own site is allowed to, but can't ask the user anything. All requests
 * end when the page closes.
 */
export class PageSession {
  readonly #patience = new Patience();
  readonly #requests = new Set<number>();
  /** What sites had signed and sent, by its hash. */
  readonly #sent = new Map<string, { asker: string; transaction: WaitingTransaction }>();
  #count = 0;
  #lookups = 0;
  #connecting?: Promise<void>;
  /** Of the last question to connect. */
  #refusal?: { error: DappRequestRejectedError; time: number };
  #last = { isLoading: true, page: 0 };

  constructor(
    private readonly getPage: () => ShownPage,
    private readonly bridges: ProviderBridgeRegistry,
    private readonly answers: Answers,
  ) {
    bridges.setWebView({ run: (script, asker = getPage().origin) => answers.run(script, asker) });
    bridges.setOnSignResponseSent(response => getPage().onSigned(response));
    bridges.setUp({
      connector: { connect: this.connect, disconnect: this.disconnect },
      connectedCallback: account => getPage().onConnected(account as BrowserAccount),
      signer: ({ rawData, signFlowType }, asker) => this.#sign(rawData, signFlowType, asker),
    });
  }

  /** Handles a page's message. `asker` is the origin reported by the web view. */
  async receive(text: string, asker: string): Promise<void> {
    const { type, clazz, callId, messageId, request } = readMessage(text);
    const isTooLong = text.length > MAX_MESSAGE;
    const { network } = this.getPage();
    if (typeof clazz === 'string') {
      if (!isTooLong && (await this.bridges.handleWebMessage(text, network, asker))) return;
      // Reply to an unknown provider too, or the page would wait forever.
      if (/^\w{1,40}$/.test(clazz))
        this.answers.run(
          `window.quendalion${clazz}?._onCallBridgeResult?.(${JSON.stringify(callId)}, undefined, "Not supported");`,
          asker,
        );
    } else if (isMessageId(messageId)) {
      const isRequest = typeof request?.method === 'string' && !isTooLong;
      if (isRequest) await this.#answer(messageId, request as RpcRequest, asker);
      else this.answers.sendInvalid(messageId, asker);
    } else if (type === 'loaded') this.answers.sendConnect(network, asker);
  }

  /** The last page's requests end, even if the next page is from the same site. */
  navigated({ isLoading, page }: Pick<WebState, 'isLoading' | 'page'>): void {
    const { getPage } = this;
    if ((isLoading && !this.#last.isLoading) || page !== this.#last.page) {
      getPage().endQuestions();
      this.#refusal = undefined;
      for (const id of this.#requests) getPage().endRequest(id);
    }
    this.#last = { isLoading, page };
  }

  connect = async (asker: string, isSilent = false): Promise<BrowserAccount> => {
    const { account: known, origin, isConnected } = this.getPage();
    if (asker !== origin) throw requestEnded();
    if (!known || !isConnected(origin)) {
      if (isSilent) throw notAuthorized();
      // Pages often ask twice while rendering. Both requests get the same response.
      if (this.#refusal && steadyNow() - this.#refusal.time < SAME_QUESTION_MS) throw this.#refusal.error;
      this.#connecting ??= this.#patiently(() => this.#askToConnect(asker)).finally(() => {
        this.#connecting = undefined;
      });
      await this.#connecting.catch(error => {
        if (error instanceof DappRequestRejectedError) this.#refusal = { error, time: steadyNow() };
        throw error;
      });
    }
    const { account, origin: shown } = this.getPage();
    if (!account || asker !== shown) throw requestEnded();
    return account;
  };

  disconnect = (asker: string): void => this.getPage().setConnected(asker, false);

  async #askToConnect(asker: string): Promise<void> {
    const { account: known, network, askForNetwork } = this.getPage();
    if (!known) await askForNetwork(network);
    const { account, origin, isConnected, askToConnect } = this.getPage();
    // The user may have left the page while adding a coin for it.
    if (asker !== origin) throw requestEnded();
    if (!account) throw notAuthorized();
    if (isConnected(origin)) return;
    await askToConnect(account);
    this.#patience.restore();
    this.getPage().setConnected(origin, true);
  }

  /** After five rejections in a row, requests are rejected for 30 seconds without asking the user. */
  async #patiently<T>(ask: () => Promise<T>): Promise<T> {
    if (this.#patience.isOver) throw tooManyRequests();
    try {
      return await ask();
    } catch (error) {
      if (error instanceof DappRequestRejectedError) this.#patience.noteRefusal();
      throw error;
    }
  }

  #forShown<T>(asker: string, ask: () => Promise<T>): Promise<T> {
    return asker === this.getPage().origin ? this.#patiently(ask) : Promise.reject(requestEnded());
  }

  async #lookUp<T>(ask: () => Promise<T>): Promise<T> {
    if (this.#lookups >= MAX_LOOKUPS) throw tooManyRequests();
    this.#lookups += 1;
    try {
      return await ask();
    } finally {
      this.#lookups -= 1;
    }
  }

  /** Each request has its own ID, so that it can be ended together with its page. */
  async #sign(
    rawData: RawData,
    signFlowType: SignFlowType,
    asker: string,
    onSigned?: ForeignRequest['onSigned'],
  ): Promise<string> {
    const { askToSign, dappInfo } = this.getPage();
    this.#count += 1;
    const id = this.#count;
    this.#requests.add(id);
    try {
      const request = { id, origin: asker, rawData: { ...rawData, dappInfo }, signFlowType, onSigned };
      const result = await askToSign(request);
      if (signFlowType === SignFlowType.OnlySign) reportDappOnlySignSuccess(rawData, 'DappPage');
      return result;
    } finally {
      this.#requests.delete(id);
    }
  }

  async #answer(messageId: MessageId, request: RpcRequest, asker: string): Promise<void> {
    try {
      if (!isEvm(this.getPage().network)) throw otherNetwork();
      this.answers.sendResult(messageId, await answerEvmRequest(request, this.#pageOf(asker)), asker);
    } catch (error) {
      this.answers.sendError(messageId, error, asker);
    }
  }

  /** The access of one site to the wallet. */
  #pageOf(asker: string): EvmPage {
    const { network, networks, account, isConnected } = this.getPage();
    const requireConnected = () => {
      if (!this.getPage().isConnected(asker)) throw notAuthorized();
    };
    return {
      origin: asker,
      coinType: network,
      // In lower case, as sites know it: some refuse capitals.
      accounts: account && isConnected(asker) ? [account.address.toLowerCase()] : [],
      connect: async () => {
        const connected = await this.connect(asker);
        this.getPage().onConnected(connected);
        return [connected.address.toLowerCase()];
      },
      disconnect: () => this.disconnect(asker),
      findNetwork(chainId) {
        const coinType = getCoinTypeByChainId(chainId);
        return coinType && networks.includes(coinType) ? coinType : undefined;
      },
      switchNetwork: coinType => this.#forShown(asker, () => this.getPage().askForNetwork(coinType)),
      addNetwork: wanted =>
        this.#forShown(asker, async () => {
          await this.getPage().askForNewNetwork(wanted);
          const coinType = getCoinTypeByChainId(Number(wanted.chainId));
          // The user may have left the page meanwhile.
          if (!coinType || asker !== this.getPage().origin) throw requestEnded();
          await this.getPage().askForNetwork(coinType);
        }),
      watchToken: async address => {
        requireConnected();
        await this.#forShown(asker, async () => {
          const token = await this.#lookUp(() => this.getPage().findToken(address));
          await this.getPage().askForToken(token);
        });
        return true;
      },
      sign: async request => {
        requireConnected();
        const rawData = await this.#read(request, asker);
        const isSent = request.method === JSON_RPC_METHOD.ETH_SEND_TRANSACTION;
        const signFlowType = isSent ? SignFlowType.SignAndSend : SignFlowType.OnlySign;
        const signedResult = await this.#sign(rawData, signFlowType, asker, (txId, signedData) =>
          this.#sent.set(txId, { asker, transaction: toWaitingTransaction(signedData) }),
        );
        const selectedAddress = { address: rawData.fromAddress };
        this.getPage().onSigned({ signedResult, signContext: { selectedAddress, rawData } });
        return signedResult;
      },
      askNode: async (method, params) => {
        const chainId = getChainIdByCoinType(network);
        const answer = await this.#lookUp(() => rpcRequest(method, params, chainId));
        const isMissing = method === 'eth_getTransactionByHash' && !answer;
        return isMissing ? this.#findWaiting(params, chainId, asker) : answer;
      },
    };
  }

  /**
   * No node lists what a relay has (MEV protection), and some libraries only tell their site of a payment once they find it. So the
   * site that had it sent gets it from here.
   */
  #findWaiting(params: unknown, chainId: number | undefined, asker: string): WaitingTransaction | null {
    const txId = String((params as unknown[])[0]).toLowerCase();
    const sent = this.#sent.get(txId);
    const payment = signedPayments.findOpen(txId);
    const isTheirs = sent?.asker === asker && asker === this.getPage().origin;
    const isHere = Number(sent?.transaction.chainId) === chainId;
    return sent && isTheirs && isHere && payment && isSent(payment) ? sent.transaction : null;
  }

  /** Errors in a request are reported with the standard's codes, for the page's developers. */
  async #read(request: RpcRequest, asker: string): Promise<RawData> {
    if (createsContract(request)) {
      await this.#forShown(asker, async () => {
        this.getPage().tellNoContracts();
        throw new DappRequestRejectedError();
      }).catch(() => {});
      throw new RequestRefusedError(-32602, NO_CONTRACTS);
    }
    try {
      return this.getPage().readRequest(request);
    } catch (error) {
      throw new RequestRefusedError(-32602, `Invalid params: ${messageOf(error).replace(/^[\w.]+: /, '')}`);
    }
  }
}
