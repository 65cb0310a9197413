/** The common base of the wallet's providers in a page: events, and calls to the application. */

declare global {
  interface Window {
    /** Sends messages from the page to the application. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

export const post = (message: object): void =>
  window.ReactNativeWebView?.postMessage(JSON.stringify(message));

// biome-ignore lint/suspicious/noExplicitAny: each event has its own arguments
type Listener = (...args: any[]) => void;

/**
 * Like Node's `EventEmitter`, which pages know from other wallets. Vue and others wrap a provider in a `Proxy`, which can't reach
 * private fields.
 */
export class Emitter {
  readonly _listeners = new Map<string, Listener[]>();

  on(event: string, listener: Listener): this {
    this._listeners.set(event, [...(this._listeners.get(event) ?? []), listener]);
    return this;
  }

  once(event: string, listener: Listener): this {
    const heard: Listener = (...args) => {
      this.off(event, heard);
      listener(...args);
    };
    return this.on(event, heard);
  }

  off(event: string, listener: Listener): this {
    const left = (this._listeners.get(event) ?? []).filter(known => known !== listener);
    this._listeners.set(event, left);
    return this;
  }

  addListener = (event: string, listener: Listener) => this.on(event, listener);
  removeListener = (event: string, listener: Listener) => this.off(event, listener);

  removeAllListeners(event?: string): this {
    if (event === undefined) this._listeners.clear();
    else this._listeners.delete(event);
    return this;
  }

  emit(event: string, ...args: unknown[]): boolean {
    const listeners = this._listeners.get(event) ?? [];
    for (const listener of listeners) {
      // If a listener throws, the others must still be called.
      try {
        listener(...args);
      } catch (error) {
        setTimeout(() => {
          throw error;
        });
      }
    }
    return listeners.length > 0;
  }
}

interface Call {
  resolve: (result: never) => void;
  reject: (error: Error) => void;
}

/** A provider whose methods are run by the application. */
export class BridgeProvider extends Emitter {
  readonly #calls = new Map<number, Call>();
  /** Differs for each load, because a late answer to the page before must not settle a call of this one. */
  #count = Date.now();

  constructor(readonly clazz: string) {
    super();
  }

  // An arrow function, because it needs private fields.
  protected call = <Result>(method: string, payload?: unknown): Promise<Result> => {
    this.#count += 1;
    const callId = this.#count;
    return new Promise((resolve, reject) => {
      this.#calls.set(callId, { resolve, reject });
      post({ clazz: this.clazz, method, payload, callId });
    });
  };

  /** Called by the application with the result as JSON, or with an error message. */
  _onCallBridgeResult(callId: number, result?: string, message?: string): void {
    const call = this.#calls.get(callId);
    this.#calls.delete(callId);
    if (message === undefined) call?.resolve((result && JSON.parse(result)) as never);
    else call?.reject(new Error(message));
  }
}
