/**
 * The wallet's providers for Solana: one by the Wallet Standard and one for older pages. The application gets
 * bytes. Pages get back their own type of transaction, created by their own library.
 */

import { base58 } from '@scure/base';
import type {
  SolanaSignAndSendTransactionInput,
  SolanaSignInInput,
  SolanaSignMessageInput,
  SolanaSignTransactionInput,
} from '@solana/wallet-standard-features';
import { ReadonlyWalletAccount, registerWallet } from '@wallet-standard/wallet';
import { fromHex, toHex } from './bytes';
import { BridgeProvider } from './channel';
import { identity } from './identity';
import { SolanaKey } from './solanaKey';

interface PageTransaction {
  /** Undefined for legacy transactions. */
  version?: unknown;
  serialize(options?: object): Uint8Array;
}

/**
 * Legacy classes have `from` and versioned ones `deserialize`, so both are optional and `toSame`
 * chooses by the version.
 */
interface TransactionClass {
  deserialize?(bytes: Uint8Array): PageTransaction;
  from?(bytes: Uint8Array): PageTransaction;
}

/**
 * The signature and the message arrive as hexadecimal; `signIn` converts them to bytes.
 */
interface SignedIn {
  address: string;
  signature: string;
  signedMessage: string;
}

declare global {
  interface Window {
    quendalionSolanaProvider?: SolanaProvider;
    solana?: SolanaProvider;
    phantom?: { solana: SolanaProvider };
    SolanaQuendalionWalletAccount?: unknown;
  }
}

/**
 * A legacy transaction would throw here if signatures were still missing, so its checks are turned
 * off. Versioned ones serialize without them.
 */
const toBytes = (transaction: PageTransaction): Uint8Array =>
  transaction.version === undefined
    ? transaction.serialize({ requireAllSignatures: false, verifySignatures: false })
    : transaction.serialize();

/** Returns an object of the same class as the page's transaction. */
function toSame<T extends PageTransaction>(transaction: T, signed: Uint8Array): T {
  // The class is taken from the object, because a page bundles its own copy of the library and an
  // instance from another copy would fail its `instanceof` checks.
  const its = transaction.constructor as TransactionClass;
  return (transaction.version === undefined ? its.from?.(signed) : its.deserialize?.(signed)) as T;
}

/**
 * The provider for older pages, which also holds the connection for the Wallet Standard part
 * below. `publicKey` is that state: `_setAddress` and `emitDisconnect` change it and emit the
 * events by which `follow` updates the accounts.
 */
class SolanaProvider extends BridgeProvider {
  readonly isQuendalion = true;
  /** Older pages only check this flag. */
  readonly isPhantom = true;
  publicKey: SolanaKey | null = null;

  constructor() {
    super('SolanaProvider');
  }

  get isConnected(): boolean {
    return !!this.publicKey;
  }

  async connect(options?: { onlyIfTrusted?: boolean }): Promise<{ publicKey: SolanaKey }> {
    const address = await this.call<string>('connect', options);
    return { publicKey: this._setAddress(address) };
  }

  /**
   * If the application refuses, the call rejects and the page stays connected.
   */
  async disconnect(): Promise<void> {
    await this.call('disconnect');
    this.emitDisconnect();
  }

  /**
   * Keeps the order of the transactions. A single one has its own method, which answers with a
   * string instead of an array. An empty list goes out as a list, and the bridge refuses it.
   */
  async signBytes(transactions: readonly Uint8Array[]): Promise<Uint8Array[]> {
    const [first = new Uint8Array()] = transactions;
    if (transactions.length === 1) return [fromHex(await this.call('signTransaction', toHex(first)))];
    return (await this.call<string[]>('signAllTransactions', transactions.map(toHex))).map(fromHex);
  }

  /**
   * Resolves to the signature in base 58. Older pages get it like that, while the Wallet Standard
   * feature decodes it to bytes.
   */
  sendBytes = (transaction: Uint8Array) => this.call<string>('signAndSendTransaction', toHex(transaction));

  async signTransaction<T extends PageTransaction>(transaction: T): Promise<T> {
    const [signed = new Uint8Array()] = await this.signBytes([toBytes(transaction)]);
    return toSame(transaction, signed);
  }

  async signAllTransactions<T extends PageTransaction>(transactions: readonly T[]): Promise<T[]> {
    const signed = await this.signBytes(transactions.map(toBytes));
    // Signed bytes are matched to the page's objects by position.
    return transactions.map((transaction, at) => toSame(transaction, signed[at] ?? new Uint8Array()));
  }

  async signAndSendTransaction(transaction: PageTransaction) {
    return { signature: await this.sendBytes(toBytes(transaction)), publicKey: this.publicKey };
  }

  async signMessage(message: Uint8Array) {
    const signature = fromHex(await this.call('signMessage', toHex(message)));
    return { signature, publicKey: this.publicKey };
  }

  async signIn(input: SolanaSignInInput = {}) {
    const { address, signature, signedMessage } = await this.call<SignedIn>('signIn', input);
    // Must come before the return, which reads `publicKey`. On a first connection this also emits
    // `connect`, so `accounts` is filled before `signIn` resolves.
    this._setAddress(address);
    return { address: this.publicKey, signature: fromHex(signature), signedMessage: fromHex(signedMessage) };
  }

  request({ method, params }: { method: string; params?: { message?: unknown } }): Promise<unknown> {
    const call = (this as unknown as Record<string, unknown>)[method];
    // The pattern keeps names such as `emitDisconnect`, `_setAddress` and `constructor` from being
    // called this way, though they are functions of this object, too.
    const isOffered = /^(connect|disconnect|sign\w+)$/.test(method) && typeof call === 'function';
    if (!isOffered) return Promise.reject(new Error(`Method "${method}" not supported`));
    // `signMessage` takes the bytes themselves, so they are unwrapped from `{ message }`. Other
    // methods get `params` unchanged.
    return call.call(this, (method === 'signMessage' && params?.message) || params);
  }

  /**
   * The address is set before the event goes out, so listeners already see the new `publicKey`. If
   * nothing was connected, `connect` is emitted first.
   */
  emitAccountChanged(address: string): void {
    this.emit('accountChanged', this._setAddress(address));
  }

  emitDisconnect(): void {
    // Makes a second call harmless, for example when the application reports the end of the
    // connection before `disconnect` gets its answer.
    if (!this.publicKey) return;
    // Cleared before the event, because `follow` reads it to empty the accounts.
    this.publicKey = null;
    this.emit('disconnect');
  }

  /**
   * Emits `connect` just for the step from no key to a key, so connecting again doesn't repeat the
   * event.
   */
  _setAddress(address: string): SolanaKey {
    const isNew = !this.publicKey;
    this.publicKey = new SolanaKey(address);
    if (isNew) this.emit('connect', this.publicKey);
    return this.publicKey;
  }
}

const provider = new SolanaProvider();
const CHAINS = ['solana:mainnet'] as const;

class QuendalionWalletAccount extends ReadonlyWalletAccount {
  constructor(key: SolanaKey) {
    const features = [
      'solana:signAndSendTransaction',
      'solana:signTransaction',
      'solana:signMessage',
      'solana:signIn',
    ] as const;
    super({ address: key.toBase58(), publicKey: key.toBytes(), chains: CHAINS, features });
    // Vue wraps what isn't frozen, and its fields are private.
    Object.freeze(this);
  }
}

/**
 * Holds one account or none. The array is replaced and not changed in place, so a list that a page
 * has kept stays as it was.
 */
let accounts: readonly QuendalionWalletAccount[] = [];
const listeners = new Set<(changes: object) => void>();

function follow(): void {
  const { publicKey } = provider;
  // Stops if the address is the same, or if there is neither an account nor a key. After a first
  // `accountChanged`, for example, `connect` has already updated the list, so pages hear of it
  // once.
  if (accounts[0]?.address === publicKey?.toBase58()) return;
  accounts = publicKey ? [new QuendalionWalletAccount(publicKey)] : [];
  for (const listener of listeners) listener({ accounts });
}
// Registered before pages can reach the provider, so `accounts` is up to date when their own
// listeners for these events run.
for (const event of ['connect', 'disconnect', 'accountChanged']) provider.on(event, follow);

/** Runs one after another, in order. */
async function each<Input, Output>(inputs: readonly Input[], run: (input: Input) => Promise<Output>) {
  const outputs: Output[] = [];
  // The next input waits for this one. If one fails, the whole call rejects and the later ones
  // aren't run.
  for (const input of inputs) outputs.push(await run(input));
  return outputs;
}

interface Asked {
  account: { address: string };
  chain?: string;
}

/** A page may name an account that was connected before. */
function requireConnected({ account }: Asked): void {
  // Without a connection `accounts[0]` is undefined, so a named address is refused.
  if (account.address !== accounts[0]?.address)
    throw new Error('The requested account has not been authorized.');
}

/** Some pages name the main network by its first block, as CAIP-2 does. */
const MAIN_NETWORK: readonly string[] = [...CHAINS, 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp'];

/** For transactions: messages belong to no chain, though some pages name one there, too. */
function requireOffered(asked: Asked): void {
  const { chain } = asked;
  // A missing chain is accepted, while "solana:devnet" throws before the account is looked at.
  if (chain !== undefined && !MAIN_NETWORK.includes(chain))
    throw new Error(`This wallet doesn't support ${chain}.`);
  requireConnected(asked);
}

const feature = (parts: object) => ({ version: '1.0.0', ...parts });
const forTransactions = (parts: object) => feature({ supportedTransactionVersions: ['legacy', 0], ...parts });

registerWallet({
  version: '1.0.0',
  name: identity.name,
  icon: identity.icon,
  chains: CHAINS,
  // A getter, because `follow` replaces the array: a plain property would keep the empty one from
  // the start.
  get accounts() {
    return accounts;
  },
  features: {
    'standard:connect': feature({
      async connect({ silent }: { silent?: boolean } = {}) {
        // A silent connect returns the accounts that are already connected. It never fails.
        const answer = provider.connect({ onlyIfTrusted: !!silent });
        // Only a silent connect hides a refusal. Otherwise the page gets the error.
        await (silent ? answer.catch(() => undefined) : answer);
        // Read after the wait, because a first connection fills the list through the `connect`
        // event.
        return { accounts };
      },
    }),
    'standard:disconnect': feature({ disconnect: () => provider.disconnect() }),
    'standard:events': feature({
      on(_event: 'change', listener: (changes: object) => void) {
        listeners.add(listener);
        // Pages unsubscribe by calling the returned function.
        return () => listeners.delete(listener);
      },
    }),
    'solana:signAndSendTransaction': forTransactions({
      signAndSendTransaction: (...inputs: SolanaSignAndSendTransactionInput[]) =>
        each(inputs, async input => {
          // Checked when its turn comes, because the account may change while the input before is
          // being sent.
          requireOffered(input);
          return { signature: base58.decode(await provider.sendBytes(input.transaction)) };
        }),
    }),
    'solana:signTransaction': forTransactions({
      async signTransaction(...inputs: SolanaSignTransactionInput[]) {
        // Checks the whole batch first, so one wrong input throws before the application is asked
        // to sign.
        inputs.forEach(requireOffered);
        const signed = await provider.signBytes(inputs.map(({ transaction }) => transaction));
        return signed.map(signedTransaction => ({ signedTransaction }));
      },
    }),
    'solana:signMessage': feature({
      signMessage: (...inputs: SolanaSignMessageInput[]) =>
        each(inputs, async input => {
          requireConnected(input);
          const { message } = input;
          return { signedMessage: message, signature: (await provider.signMessage(message)).signature };
        }),
    }),
    'solana:signIn': feature({
      // A call without inputs counts as one request with no fields, and so gives one result.
      signIn: (...inputs: SolanaSignInInput[]) =>
        each(inputs.length ? inputs : [{}], async input => {
          const { signature, signedMessage } = await provider.signIn(input);
          return { account: accounts[0], signature, signedMessage };
        }),
    }),
  },
});

window.quendalionSolanaProvider = provider;
window.SolanaQuendalionWalletAccount = QuendalionWalletAccount;
// Each name has its own `try`, so a read-only `solana` doesn't keep `phantom` from being set.
for (const [name, value] of Object.entries({ solana: provider, phantom: { solana: provider } })) {
  try {
    Object.assign(window, { [name]: value });
  } catch {
    // Another wallet has made the property read-only. Pages can still find this one by its announcement.
  }
}
