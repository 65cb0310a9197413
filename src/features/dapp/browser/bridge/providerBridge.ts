/** The application's side of the providers for Solana and the XRP Ledger. */
import { AddressValidator } from '@/chains/addressValidator';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { DappRequestRejectedError, type SignFlowType } from '@/features/requests/foreignRequest';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { isSameText, messageOf } from '@/utils/texts';

/**
 * Carries calls from a page's provider to the wallet and the answers back. The registry offers a
 * message to its bridges in turn until one accepts it. That bridge runs the named operation and
 * answers with a script that calls `_onCallBridgeResult` in the page. Subclasses supply the
 * operations and can build them on the shared steps for connecting, disconnecting and signing.
 * Bridges must be registered before the registry's setters and `setUp` run, because these reach
 * only the bridges present at that moment.
 */
export interface DappSignRequest {
  requestId: number;
  rawData: RawData;
  signFlowType: SignFlowType;
}

export interface SignResponse {
  signedResult: string;
  signContext: { selectedAddress: Pick<AddressEntity, 'address'>; rawData: RawData };
}

/** Runs scripts in the current page. With `origin`, only if the page still has that origin. */
export interface ScriptedPage {
  run(script: string, origin?: string): void;
}

/** `origin` is the site that sends the request. */
export type Signer = (request: DappSignRequest, origin: string) => Promise<string>;
interface Connector {
  /** Asks the user unless the page is already connected. With `isSilent`, it never asks. */
  connect(origin: string, isSilent: boolean): Promise<AddressEntity>;
  disconnect(origin: string): void;
}

/**
 * `never` lets each operation declare its own payload type. Nothing checks that type at run time,
 * so an operation receives whatever the page sent.
 */
type Operation = (payload: never, origin: string) => Promise<unknown>;

interface BridgeCall {
  clazz?: unknown;
  method?: unknown;
  payload?: unknown;
  callId?: unknown;
}

/**
 * Gives undefined for malformed JSON and for plain values such as `null` or `5`. An array gets
 * through, but it has no `clazz`, so no bridge takes it.
 */
function readCall(text: string): BridgeCall | undefined {
  try {
    const call: unknown = JSON.parse(text);
    return call && typeof call === 'object' ? call : undefined;
  } catch {
    return undefined;
  }
}

/**
 * `join` turns undefined into an empty text. Without the word itself, a call would become
 * `f(7,,"x")`, which is a syntax error.
 */
const write = (value: unknown) => (value === undefined ? 'undefined' : JSON.stringify(value));

export abstract class ProviderBridge {
  selectedAddress?: AddressEntity;
  connector?: Connector;
  connectedCallback?: (address: AddressEntity) => void;
  signImpl?: Signer;
  signRequestCount = 0;
  webView?: ScriptedPage;
  onSignResponseSent?: (response: SignResponse) => void;

  /** The methods that the page's provider can call. */
  protected abstract readonly operations: Readonly<Record<string, Operation>>;

  constructor(
    readonly coinType: CoinType,
    readonly providerName: string,
  ) {}

  requireSigner(): Signer {
    if (!this.signImpl) throw new Error('ProviderBridge: signImpl is not set');
    return this.signImpl;
  }

  requireSelectedAddress(): AddressEntity {
    if (!this.selectedAddress) throw new Error('ProviderBridge: selectedAddress is not set');
    if (!AddressValidator.validate(this.coinType, this.selectedAddress.address))
      throw new Error('ProviderBridge: selectedAddress is invalid');
    return this.selectedAddress;
  }

  /**
   * Numbers start at 1 and are counted per bridge, so they are unique only within one bridge.
   */
  createSignRequest(rawData: RawData, signFlowType: SignFlowType): DappSignRequest {
    this.signRequestCount += 1;
    return { requestId: this.signRequestCount, rawData, signFlowType };
  }

  setConnector(connector: Connector): void {
    this.connector = connector;
  }

  setConnectedCallback(callback: (address: AddressEntity) => void): void {
    this.connectedCallback = callback;
  }

  /**
   * Without a web view the script is dropped, not kept for later.
   */
  executeScript(code: string, origin?: string): void {
    this.webView?.run(`${code} true;`, origin);
  }

  /**
   * Passes no origin, so the script runs in whichever page is current. Answers to a page's call
   * name their origin instead.
   */
  callProvider(name: string, ...args: unknown[]): void {
    this.#callProviderOf(undefined, name, args);
  }

  /** The provider is missing if the page was loaded for another chain. */
  #callProviderOf(origin: string | undefined, name: string, args: unknown[]): void {
    this.executeScript(
      `window.quendalion${this.providerName}?.${name}(${args.map(write).join(',')});`,
      origin,
    );
  }

  onSignRequest(signer: Signer): void {
    this.signImpl = signer;
  }

  setOnSignResponseSent(callback: (response: SignResponse) => void): void {
    this.onSignResponseSent = callback;
  }

  /**
   * The signature already exists when this runs. If a listener's error got out, `sign` would
   * reject and the page would be told that signing had failed.
   */
  safeEmitOnSignResponseSent(value: SignResponse): void {
    try {
      this.onSignResponseSent?.(value);
    } catch (error) {
      console.warn(`ProviderBridge.safeEmitOnSignResponseSent(${this.providerName}) >>> emit failed:`, error);
    }
  }

  setWebView(webView: ScriptedPage): void {
    this.webView = webView;
  }

  /** Returns whether the call was for this provider. If so, it has been answered. */
  async handleWebMessage(text: string, selectedCoinType: CoinType, origin: string): Promise<boolean> {
    if (!isSameText(getMainCoin(selectedCoinType), this.coinType)) return false;
    const { clazz, method, payload, callId } = readCall(text) ?? {};
    if (clazz !== this.providerName || typeof method !== 'string') return false;
    // Inherited names such as `toString` would be found by a plain lookup and called, so only the
    // object's own keys count.
    if (!Object.hasOwn(this.operations, method)) return false;
    try {
      const result = await this.operations[method]?.(payload as never, origin);
      // The provider expects a JSON string, which is encoded once more as an argument of the script.
      const resultText = result === undefined ? undefined : JSON.stringify(result);
      // If call 7 results in `{a: 1}`, the script's arguments are `7,"{\"a\":1}"`. An operation
      // without a result gives `7,undefined`.
      this.#callProviderOf(origin, '_onCallBridgeResult', [callId, resultText]);
    } catch (error) {
      // Pages recognise a refusal by these words.
      const message = error instanceof DappRequestRejectedError ? 'User rejected' : messageOf(error);
      // The undefined holds the place of the result, so that the message arrives as the third
      // argument.
      this.#callProviderOf(origin, '_onCallBridgeResult', [callId, undefined, message]);
    }
    return true;
  }

  /** The account for the connected page. Undefined if it isn't connected. */
  setSelectedAddress(address: AddressEntity | undefined): void {
    // The address isn't compared with the previous one, so setting the same one again repeats the
    // event in the page.
    this.selectedAddress = address;
    if (address) this.callProvider('emitAccountChanged', address.address);
    else this.callProvider('emitDisconnect');
  }

  /**
   * The address is stored only once the connector has resolved, so a refusal leaves the earlier
   * one in place and skips the callback. The page learns the address from the answer to its call,
   * not from `emitAccountChanged`.
   */
  protected async connect(origin: string, isSilent = false): Promise<string> {
    if (!this.connector) throw new Error('ProviderBridge: connector is not set');
    const address = await this.connector.connect(origin, isSilent);
    this.selectedAddress = address;
    this.connectedCallback?.(address);
    return address.address;
  }

  /**
   * Only tells the connector. The stored address is cleared, and the page hears `emitDisconnect`,
   * when `setSelectedAddress` is called with undefined.
   */
  protected async disconnect(origin: string): Promise<void> {
    this.connector?.disconnect(origin);
  }

  protected async sign(rawData: RawData, signFlowType: SignFlowType, origin: string): Promise<string> {
    const signedResult = await this.requireSigner()(this.createSignRequest(rawData, signFlowType), origin);
    // Taken from the signed data because the bridge's selected address may have changed while the
    // signer was at work.
    const selectedAddress = { address: rawData.fromAddress };
    this.safeEmitOnSignResponseSent({ signedResult, signContext: { selectedAddress, rawData } });
    return signedResult;
  }
}

interface SetUp {
  connector: Connector;
  connectedCallback: (address: AddressEntity) => void;
  signer: Signer;
}

/** The bridges of one web view. */
export class ProviderBridgeRegistry {
  readonly #bridges = new Map<CoinType, ProviderBridge>();

  /**
   * A second bridge for the same coin replaces the first.
   */
  registerProviderBridge(coinType: CoinType, bridge: ProviderBridge): void {
    this.#bridges.set(coinType, bridge);
  }

  getProviderBridge = (coinType: CoinType): ProviderBridge | undefined => this.#bridges.get(coinType);

  setOnSignResponseSent(callback: (response: SignResponse) => void): void {
    for (const bridge of this.#bridges.values()) bridge.setOnSignResponseSent(callback);
  }

  async handleWebMessage(text: string, selectedCoinType: CoinType, origin: string): Promise<boolean> {
    for (const bridge of this.#bridges.values()) {
      // Bridges are tried one by one, and the one that accepts is awaited until its operation has
      // ended, which can include waiting for the user.
      if (await bridge.handleWebMessage(text, selectedCoinType, origin)) return true;
    }
    return false;
  }

  /** A page uses one chain at a time, so all other providers are disconnected. */
  setSelectedAddress(coinType: CoinType, address: AddressEntity | undefined): void {
    for (const bridge of this.#bridges.values()) {
      bridge.setSelectedAddress(isSameText(bridge.coinType, getMainCoin(coinType)) ? address : undefined);
    }
  }

  setWebView(webView: ScriptedPage): void {
    for (const bridge of this.#bridges.values()) bridge.setWebView(webView);
  }

  /** Sets the functions that connect pages and sign their requests. */
  setUp({ connector, connectedCallback, signer }: SetUp): void {
    for (const bridge of this.#bridges.values()) {
      bridge.setConnector(connector);
      bridge.setConnectedCallback(connectedCallback);
      bridge.onSignRequest(signer);
    }
  }
}

/**
 * `dataType` wins over `transactionType`, and "unknown" is reported only if both are null or
 * undefined.
 */
export function reportDappOnlySignSuccess(rawData: RawData, caller: string): void {
  const { coinType, dataType, transactionType } = rawData as RawData & { transactionType?: string };
  SentryWrapper.reportMessage('dApp only-sign request signed', {
    domain: SentryDomain.Transaction,
    caller,
    name: 'dappOnlySignSuccess',
    tags: { coin_type: coinType, request_type: dataType ?? transactionType ?? 'unknown' },
  });
}
