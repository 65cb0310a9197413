/**
 * TON. Its real virtual machine runs the published contracts of wallets and tokens, and so checks and executes signed
 * messages. The ledger provides the balances before each run.
 */
import { createHash } from 'node:crypto';
import { Address, beginCell, Cell, contractAddress, Dictionary, loadMessage, type Message } from '@ton/core';
import {
  Blockchain,
  createShardAccount,
  defaultConfig,
  EmulationError,
  LocalBlockchainStorage,
  loadConfig,
  updateConfig,
} from '@ton/sandbox';
import { tokensOf } from '../coin/assets';
import type { Ledger } from '../nodes/ledger';
import type { Move, RpcMethods, SimulatedChains } from './chain';
import { TOKEN_CODE, TOKEN_WALLET_CODE, WALLET_CODE } from './tonContracts.table';

/**
 * Decoded once, since these cells are also compared with the code of accounts to tell tokens,
 * token wallets and wallets apart.
 */
const [tokenCode, tokenWalletCode, walletCode] = [TOKEN_CODE, TOKEN_WALLET_CODE, WALLET_CODE].map(code =>
  Cell.fromBase64(code),
) as [Cell, Cell, Cell];

/** The minimum balance of a contract. */
const RENT = 50_000_000n;

/** As the ledger has it. */
const nameOf = (address: Address) => address.toString({ bounceable: false });

interface Holding {
  units: bigint;
  owner: string;
  tokenId: string;
}

/** A token's metadata on the chain (TEP-64). */
function describeToken(facts: Record<string, string>): Cell {
  // Keys are the SHA-256 hashes of the field names, not the names themselves. Each value starts
  // with a zero byte, which announces text that may run on through further cells.
  const table = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Cell());
  for (const [name, fact] of Object.entries(facts))
    table.set(
      createHash('sha256').update(name).digest(),
      beginCell().storeUint(0, 8).storeStringTail(fact).endCell(),
    );
  // This leading zero byte marks the metadata as stored on the chain.
  return beginCell().storeUint(0, 8).storeDict(table).endCell();
}

/**
 * An account that first appears in `after` counts from zero, so its whole balance is its gain.
 */
const differences = (before: Map<string, bigint>, after: Map<string, bigint>) =>
  [...after].map(([key, value]) => [key, value - (before.get(key) ?? 0n)] as const);

/** The library's prices for gas and messages are older: they have fallen to a sixth since. */
const lower = <Prices extends object>(prices: Prices): Prices =>
  Object.fromEntries(
    Object.entries(prices).map(([name, value]) => {
      if (typeof value === 'object') return [name, lower(value)];
      // Limits and other figures keep their values; a price of 600 becomes 100. The prices have to
      // be bigints, as `6n` divides no plain number.
      return [name, name.endsWith('price') ? value / 6n : value];
    }),
  ) as Prices;
const { 21: gasPrices, 25: messagePrices } = loadConfig(defaultConfig);
const config = updateConfig(Cell.fromBase64(defaultConfig), lower(gasPrices), lower(messagePrices));

/**
 * Joins a ledger to a virtual chain. The ledger is the authority on balances, the chain on
 * contract code and data. `send` copies balances in, runs the message, and books the differences
 * back to the ledger.
 */
class World {
  readonly #storage = new LocalBlockchainStorage();
  /**
   * Shares its storage with this class, because `#look` lists the accounts straight from there.
   */
  readonly #chain = Blockchain.create({ storage: this.#storage, config });
  /** Hashes of the messages that each wallet has taken. */
  readonly #taken: { wallet: string; hash: string; sent: number }[] = [];
  /**
   * The end of the queue: each new task waits for this promise and then takes its place.
   */
  #last: Promise<unknown> = Promise.resolve();

  constructor(private readonly ledger: Ledger) {
    // Tokens come first in the queue, so that tasks find their contracts in place.
    this.#last = this.#makeTokens();
  }

  async #makeTokens(): Promise<void> {
    const chain = await this.#chain;
    for (const { contractAddress, name, symbol, unit } of tokensOf('TON')) {
      const address = Address.parse(contractAddress);
      // The order of the fields is the layout that the token's code reads: supply, admin,
      // metadata, wallet code. The token is its own admin here.
      const data = beginCell()
        .storeCoins(2n ** 60n)
        .storeAddress(address)
        .storeRef(describeToken({ name, symbol, decimals: unit }))
        .storeRef(tokenWalletCode)
        .endCell();
      // Puts the contract in place directly, without a message that deploys it.
      const account = createShardAccount({ address, code: tokenCode, data, balance: RENT });
      await chain.setShardAccount(address, account);
    }
  }

  /** Runs tasks one after the other. */
  inTurn<T>(run: (chain: Blockchain) => Promise<T>): Promise<T> {
    // A task must not wait for another `inTurn`: the inner one would wait for the outer to end,
    // and neither would. That is why the helpers for use within a task take `chain` as a
    // parameter.
    const result = this.#last.then(async () => run(await this.#chain));
    // Only the queue forgets the error, so that one failed task doesn't block the next. The caller
    // still gets it through `result`.
    this.#last = result.catch(() => {});
    return result;
  }

  /**
   * Asks the token's own contract, so the address is the one that its transfers will use.
   */
  async findTokenWallet(chain: Blockchain, token: Address, owner: Address): Promise<Address> {
    const cell = beginCell().storeAddress(owner).endCell();
    const { stackReader } = await chain.runGetMethod(token, 'get_wallet_address', [{ type: 'slice', cell }]);
    return stackReader.readAddress();
  }

  /** Copies an owner's balances from the ledger to the virtual machine. */
  async prepare(chain: Blockchain, owner: Address): Promise<void> {
    const name = nameOf(owner);
    const wallet = await chain.getContract(owner);
    // Overwrites whatever earlier runs left, so money that the ledger received in the meantime can
    // be spent.
    wallet.balance = this.ledger.getBalance(name);
    for (const { contractAddress } of tokensOf('TON')) {
      // Skips tokens that the owner has never had. One whose balance has returned to zero still
      // has entries, and is written as zero.
      if (!this.ledger.getEntries(name, contractAddress).length) continue;
      const token = Address.parse(contractAddress);
      const address = await this.findTokenWallet(chain, token, owner);
      const { balance } = await chain.getContract(address);
      // Units, owner, token, wallet code: `#look` and `readTokenWallet` load the fields in this
      // same order, so a change here has to be made there too.
      const data = beginCell()
        .storeCoins(this.ledger.getBalance(name, contractAddress))
        .storeAddress(owner)
        .storeAddress(token)
        .storeRef(tokenWalletCode)
        .endCell();
      // Keeps the coins that the token wallet already has. A new one gets the minimum, as it has
      // to pay for its own work.
      const account = createShardAccount({ address, code: tokenWalletCode, data, balance: balance || RENT });
      await chain.setShardAccount(address, account);
    }
  }

  /** All balances, in coins and in tokens. */
  #look() {
    const coins = new Map<string, bigint>();
    const tokens = new Map<string, bigint>();
    const holdings = new Map<string, Holding>();
    for (const { address, balance, accountState: state } of this.#storage.knownContracts()) {
      // Accounts that aren't active have neither code nor data. They land among the coins below,
      // so a transfer to a fresh address is seen.
      const { code, data } = state?.type === 'active' ? state.state : {};
      if (code?.equals(tokenWalletCode) && data) {
        const slice = data.beginParse();
        const units = slice.loadCoins();
        const owner = nameOf(slice.loadAddress());
        holdings.set(address.toString(), { units, owner, tokenId: slice.loadAddress().toString() });
        // Coins held by token contracts and token wallets are left out. What a transfer leaves
        // there therefore counts as part of the payer's fee.
        tokens.set(address.toString(), units);
      } else if (!code?.equals(tokenCode)) coins.set(nameOf(address), balance);
    }
    return { coins, tokens, holdings };
  }

  /** Reads the owner and the token of a token wallet. */
  readTokenWallet = (address: Address) =>
    this.inTurn(async chain => {
      const { accountState } = await chain.getContract(address);
      const { code, data } = accountState?.type === 'active' ? accountState.state : {};
      // Any other account gives `undefined`, which the node method turns into an error code.
      if (!code?.equals(tokenWalletCode) || !data) return undefined;
      const slice = data.beginParse();
      // The owner comes first, then the token, as they are stored.
      return { units: slice.loadCoins(), of: [slice.loadAddress(), slice.loadAddress()] };
    });

  async send(boc: string): Promise<{ hash: string }> {
    const root = Cell.fromBase64(boc);
    const message = loadMessage(root.beginParse());
    // Wallets take signed messages from outside. Internal ones come from other contracts, and
    // can't be submitted this way.
    if (message.info.type !== 'external-in') throw new Error('This is no message from outside');
    const wallet = message.info.dest;
    await this.inTurn(async chain => {
      // Has to come before the first look. Otherwise the refreshed balances would pass for results
      // of the message.
      await this.prepare(chain, wallet);
      const before = this.#look();
      const sent = await deliver(chain, message);
      const after = this.#look();
      const payer = nameOf(wallet);
      const moves: Move[] = [];
      let fee = 0n;
      // What all accounts lose together is the fee. If the payer goes down by 1,050 and a
      // recipient up by 1,000, then 1,050 − 1,000 = 50 is left, with one move of 1,000.
      for (const [to, amount] of differences(before.coins, after.coins)) {
        fee -= amount;
        if (to !== payer && amount > 0n) moves.push({ from: payer, to, amount });
      }
      // Only gains become moves, because the sender's loss is the other side of the same transfer.
      for (const [address, amount] of differences(before.tokens, after.tokens)) {
        const { owner: to = '', tokenId } = after.holdings.get(address) ?? {};
        if (amount > 0n) moves.push({ from: payer, to, amount, tokenId });
      }
      // Reached only if the wallet took the message; a refusal throws in `deliver` and leaves the
      // ledger as it was. The ledger gets the hash in hex, the caller in base64.
      this.ledger.apply({ txId: root.hash().toString('hex'), payer, fee, moves });
      // Puts the newest first, so that `messagesOf` can simply cut the list at its limit.
      this.#taken.unshift({ wallet: payer, hash: root.hash().toString('base64'), sent });
    });
    return { hash: root.hash().toString('base64') };
  }

  /**
   * Tells only how many messages went out: each is an empty object, and the length of the list is
   * the information.
   */
  messagesOf = (wallet: string, limit: number) =>
    this.#taken
      .filter(taken => taken.wallet === nameOf(Address.parse(wallet)))
      .slice(0, limit)
      .map(({ hash, sent }) => ({ in_msg: { hash }, out_msgs: Array.from({ length: sent }, () => ({})) }));
}

/** How many messages the wallet has sent because of this one. Refuses in the words of a node. */
async function deliver(chain: Blockchain, message: Message): Promise<number> {
  try {
    const { transactions } = await chain.sendMessage(message);
    // The first transaction is the wallet's own. Those after it belong to contracts that its
    // messages reached.
    return transactions[0]?.outMessagesCount ?? 0;
  } catch (error) {
    // Only a refusal by the virtual machine is put in a node's words. Other errors pass unchanged,
    // so that they aren't taken for a rejected message.
    if (!(error instanceof EmulationError)) throw error;
    const reason = `Cannot run message on account: inbound external message rejected by transaction: exitcode=${error.exitCode}`;
    throw new Error(
      `LITE_SERVER_UNKNOWN: cannot apply external message to current state : External message was not accepted\n${reason}`,
    );
  }
}

interface State {
  code: Cell;
  data: Cell;
}

/** The balance for estimates: nodes also estimate fees that the wallet couldn't pay. */
const ENOUGH = 10n ** 19n;

/** The fee of a message, found by running it on a throw-away chain. A wallet without a contract yet gets it from `init`. */
async function estimate(wallet: Address, state: State | undefined, body: Cell, init?: State) {
  // A new chain for each estimate keeps the real world untouched, so this needs no place in the
  // queue.
  const chain = await Blockchain.create({ config });
  // With `init`, the address follows from code and data in workchain 0, and `wallet` isn't used.
  const address = init ? contractAddress(0, init) : wallet;
  const contract = await chain.getContract(address);
  // An existing wallet gets its code and data here. A new one gets only money, as its code arrives
  // with the message.
  if (state) contract.account = createShardAccount({ address, ...state, balance: ENOUGH });
  else contract.balance = ENOUGH;
  // Signature checks count as passed, so a draft can be estimated before it is signed.
  const { transactions } = await chain.sendMessage(
    { info: { type: 'external-in', dest: address, importFee: 0n }, init, body },
    { ignoreChksig: true },
  );
  const [transaction] = transactions;
  const description = transaction?.description;
  // Fees can be read only if the contract's code ran. A skipped compute phase has no gas figures.
  if (description?.type !== 'generic' || description.computePhase.type !== 'vm')
    throw new Error('Nothing was run');
  const { computePhase, storagePhase, actionPhase } = description;
  const parts = {
    storage_fee: storagePhase?.storageFeesCollected ?? 0n,
    gas_fee: computePhase.gasFees,
    fwd_fee: actionPhase?.totalFwdFees ?? 0n,
  };
  const others = parts.storage_fee + parts.gas_fee + (actionPhase?.totalActionFees ?? 0n);
  // The import fee has no field of its own, so it is the rest of the total: 1,000 in all, less 700
  // for storage, gas and actions, leaves 300.
  const fees = { ...parts, in_fwd_fee: (transaction?.totalFees.coins ?? 0n) - others };
  return Object.fromEntries(Object.entries(fees).map(([name, fee]) => [name, Number(fee)]));
}

const worlds = new WeakMap<Ledger, World>();

/**
 * One world per ledger: a second would have its own contracts and sequence numbers, and would know
 * nothing of messages already taken.
 */
function worldOf(ledger: Ledger): World {
  const world = worlds.get(ledger) ?? new World(ledger);
  worlds.set(ledger, world);
  return world;
}

interface Draft {
  address: string;
  body: string;
  init_code: string;
  init_data: string;
}

const methods = (ledger: Ledger): RpcMethods => {
  const world = worldOf(ledger);
  // Waits its turn, so it sees the state after all messages sent before.
  const stateOf = (address: Address) =>
    world.inTurn(async chain => {
      const { accountState } = await chain.getContract(address);
      return accountState?.type === 'active' ? accountState.state : undefined;
    });
  return {
    async getWalletInformation({ address }: { address: string }) {
      const state = await stateOf(Address.parse(address));
      // Comes from the ledger, because the chain's copy is refreshed only by `prepare`.
      const balance = String(ledger.getBalance(nameOf(Address.parse(address))));
      const account_state = state ? 'active' : 'uninitialized';
      if (!state?.data || !state.code?.equals(walletCode)) return { wallet: false, balance, account_state };
      // The sequence number is the first 32 bits of this wallet's data. Other code may store
      // something else there, so the line above returns first.
      return { wallet: true, balance, account_state, seqno: state.data.beginParse().loadUint(32) };
    },
    async estimateFee({ address, body, init_code, init_data }: Draft) {
      const wallet = Address.parse(address);
      const init = init_code
        ? { code: Cell.fromBase64(init_code), data: Cell.fromBase64(init_data) }
        : undefined;
      // With `init`, the stored state isn't even looked up, and the estimate deploys the wallet.
      const { code, data } = (!init && (await stateOf(wallet))) || {};
      const state = code && data ? { code, data } : undefined;
      if (!state && !init) throw new Error('Failed to unpack account state');
      return { source_fees: await estimate(wallet, state, Cell.fromBase64(body), init) };
    },
    async runGetMethod({ address, method, stack }: { address: string; method: string; stack: string[][] }) {
      const toCell = (of: Address) => [
        'cell',
        { bytes: beginCell().storeAddress(of).endCell().toBoc().toString('base64') },
      ];
      if (method === 'get_wallet_data') {
        const data = await world.readTokenWallet(Address.parse(address));
        if (!data) return { exit_code: -13, stack: [] };
        // The units go out as a hex number, followed by owner and token as cells.
        return { exit_code: 0, stack: [['num', `0x${data.units.toString(16)}`], ...data.of.map(toCell)] };
      }
      if (method === 'get_jetton_data') {
        const isToken = (await stateOf(Address.parse(address)))?.code?.equals(tokenCode);
        if (!isToken) return { exit_code: 11, stack: [] };
        const { stackReader } = await world.inTurn(chain =>
          chain.runGetMethod(Address.parse(address), method),
        );
        // The reader takes values off the stack one by one, so these reads have to stay in the
        // order of the contract's results: supply, mintable flag, admin, then two cells.
        const [supply, isMintable] = [stackReader.readBigNumber(), stackReader.readNumber()];
        const admin = toCell(stackReader.readAddress());
        const cells = [stackReader.readCell(), stackReader.readCell()].map(cell => [
          'cell',
          { bytes: cell.toBoc().toString('base64') },
        ]);
        return {
          exit_code: 0,
          stack: [['num', `0x${supply.toString(16)}`], ['num', `0x${isMintable}`], admin, ...cells],
        };
      }
      if (method !== 'get_wallet_address') return { exit_code: 11, stack: [] };
      const [[, owner = ''] = []] = stack;
      const account = Cell.fromBase64(owner).beginParse().loadAddress();
      // Both steps share one turn. Preparing first also creates the token wallet of an owner known
      // to the ledger, so that a later `get_wallet_data` finds it.
      const wallet = await world.inTurn(async chain => {
        await world.prepare(chain, account);
        return world.findTokenWallet(chain, Address.parse(address), account);
      });
      return { exit_code: 0, stack: [toCell(wallet)] };
    },
    getTransactions: ({ address, limit }: { address: string; limit: number }) =>
      world.messagesOf(address, limit),
    sendBocReturnHash: ({ boc }: { boc: string }) => world.send(boc),
  };
};

export const ton: SimulatedChains = { TON: { node: methods } };
