/** Staking and lending on EVM chains: a pool for Ether, and two vaults for USDC. Real contracts on the real node. */
import { AbiCoder, Interface, id, keccak256, type TransactionDescription } from 'ethers';
import { TxType } from '@/services/backend/txType.table';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { DAY, MINUTE, SECOND } from '@/utils/time';
import { ETHEREUM, tokensOf } from '../coin/assets';
import { ETHER_POOL_CODE, LENDING_VAULT_CODE, PROVISIONER_CODE } from '../nodes/earningCode';
import { type EvmNode, getEvmNode } from '../nodes/evmNode';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { word } from '../nodes/words';
import type { Material, StakedCoin, Stakes } from './chain';
import { LENDING_VAULT, ETHER_POOL as POOL, PROVISIONERS } from './earning.table';

/**
 * Used in the calls below and for the key of an order. The fields must keep the order of Values,
 * since they are encoded by position.
 */
const REQUEST =
  '(uint8 requestType, address user, address receiver, uint256 units, uint256 tokens, uint256 solverTip, uint256 deadline, uint256 maxPriceAge)';

const getContracts = lazy(
  () =>
    new Interface([
      'function requestExit(uint256 amount)',
      'function multiClaim(address[] exitQueues, uint256[][] ticketIds, uint32[][] caskIds)',
      'function staked(address) view returns (uint256)',
      'function earned(address) view returns (uint256)',
      'function aged(address) view returns (uint256)',
      'function exitsOf(address) view returns (uint256[] amounts, uint256[] waits)',
      'function balanceOf(address) view returns (uint256)',
      'function convertToAssets(uint256) view returns (uint256)',
      'function deposit(uint256 assets, address receiver)',
      'function withdraw(uint256 assets, address receiver, address owner)',
      'function redeem(uint256 shares, address receiver, address owner)',
      'function requestDeposit(address token, uint256 tokensIn, uint256 minUnitsOut, uint256 solverTip, uint256 deadline, uint256 maxPriceAge, bool isFixedPrice)',
      'function requestRedeem(address token, uint256 unitsIn, uint256 minTokensOut, uint256 solverTip, uint256 deadline, uint256 maxPriceAge, bool isFixedPrice)',
      `function refundRequest(address token, ${REQUEST} request)`,
      `function solve(address token, ${REQUEST} request)`,
      'function toTokens(uint256) view returns (uint256)',
      'function toUnits(uint256) view returns (uint256)',
      'function open(bytes32) view returns (uint256)',
      'function passDays(address owner, uint256 count)',
    ]),
);

/**
 * Gives the call as hex: the selector of the function, then its arguments. An unknown name or a
 * wrong count of values throws.
 */
const encode = (name: string, ...values: unknown[]): string =>
  getContracts().encodeFunctionData(name, values);

/**
 * A function with one result gives the bare value. With several, as for exitsOf, the whole result
 * is returned, and callers take it apart by position.
 */
async function read<T = bigint>(
  node: EvmNode,
  contract: string,
  name: string,
  ...values: unknown[]
): Promise<T> {
  const answer = getContracts().decodeFunctionResult(
    name,
    await node.read(contract, encode(name, ...values)),
  );
  return (answer.length === 1 ? answer[0] : answer) as T;
}

async function send(node: EvmNode, to: string, data: string): Promise<void> {
  const receipt = await node.sendFromTreasury(to, data);
  // A transaction that reverts still has a receipt, so the status must be looked at. The error
  // shows the selector, which is "0x" and eight digits.
  if (receipt.status !== '0x1') throw new Error(`${to} refused ${data.slice(0, 10)}`);
}

/** Functions of the simulated vault that set its deposit token and its share token. */
const OPEN = id('open(address)').slice(0, 10);
/**
 * The first four bytes of the signature's hash. openNode puts the argument behind it by hand, as
 * one word.
 */
const SERVE = id('serve(address)').slice(0, 10);

function findToken(chain: string, symbol: string): string {
  const token = tokensOf(chain).find(one => one.symbol === symbol);
  if (!token) throw new Error(`There is no ${symbol} on ${chain}.`);
  return token.contractAddress;
}

/**
 * Keeps the promises instead of the nodes. Callers that arrive while a chain is being set up wait
 * for the same setup, and the contracts are installed once.
 */
const nodes = new Map<string, Promise<EvmNode>>();

/** The chain's node, with the contracts on it. */
function openNode(chain: string): Promise<EvmNode> {
  const known = nodes.get(chain);
  if (known) return known;
  // The order matters: each contract needs its code before it can be called with OPEN or SERVE.
  // The node is handed out after the last step, so callers never meet a half-prepared chain.
  const opened = getEvmNode(chain).then(async node => {
    await node.call('anvil_setCode', POOL, ETHER_POOL_CODE);
    // Rewards come from here.
    await node.call('anvil_setBalance', POOL, `0x${(10n ** 22n).toString(16)}`);
    await node.call('anvil_setCode', LENDING_VAULT, LENDING_VAULT_CODE);
    await send(node, LENDING_VAULT, OPEN + word(findToken(chain, 'USDC')));
    const provisioner = PROVISIONERS[chain] ?? '';
    await node.call('anvil_setCode', provisioner, PROVISIONER_CODE);
    await send(node, provisioner, SERVE + word(findToken(chain, 'gtLPQD')));
    return node;
  });
  nodes.set(chain, opened);
  return opened;
}

/** A token or coin that earns, with the calls that its contracts take. */
export interface EvmStakedCoin extends StakedCoin {
  /** Undefined for a call that these contracts don't have. */
  prepare(material: Material, from: string): Promise<string | undefined>;
}

const ETHER_DECIMALS = 18;
const DECIMALS = 6;
/**
 * In whole seconds, as contracts count time.
 */
const now = () => Math.floor(Date.now() / SECOND);

const etherPool: EvmStakedCoin = {
  offer: () => ({
    stakeRule: { entryAmount: '0.01' },
    validator: [{ name: 'Kiln', address: [POOL], estAPY: '3.1', lockedDays: 5, supportStake: true }],
  }),

  async stakesOf(owner) {
    const node = await openNode(ETHEREUM);
    // The two lists of exitsOf belong together by position, and that position is also the number
    // of the ticket.
    const [staked, earned, [amounts, waits]] = await Promise.all([
      read(node, POOL, 'staked', owner),
      read(node, POOL, 'earned', owner),
      read<[bigint[], bigint[]]>(node, POOL, 'exitsOf', owner),
    ]);
    const tell = (value: bigint) => toCoinUnit(value, ETHER_DECIMALS);
    const exits = amounts.map((amount, index) => ({ amount, wait: Number(waits[index]) }));
    // All that is free is claimed with one call.
    const free = exits.reduce((sum, { amount, wait }) => (wait ? sum : sum + amount), 0n);
    const leaving = exits.filter(({ amount, wait }) => amount && wait);
    return {
      delegations: staked
        ? [{ validator: POOL, amount: tell(staked), reward: tell(earned), status: 'CONFIRMED' }]
        : [],
      unbondings: [
        ...(free ? [{ validator: POOL, amount: tell(free), status: 'Unlock' }] : []),
        ...leaving.map(({ amount, wait }) => ({
          validator: POOL,
          amount: tell(amount),
          expiration: String(now() + wait),
          status: 'lock',
        })),
      ],
    };
  },

  async passDays(owner, days) {
    await send(await openNode(ETHEREUM), POOL, encode('passDays', owner, days));
  },

  async prepare({ txType, amountStr = '' }, from) {
    // The amount is needed only here. A withdrawal takes every free exit, whatever amount the
    // request names.
    if (txType === TxType.undelegate) return encode('requestExit', toSmallestUnit(amountStr, ETHER_DECIMALS));
    if (txType !== TxType.withdraw) return undefined;
    const node = await openNode(ETHEREUM);
    const [amounts, waits] = await read<[bigint[], bigint[]]>(node, POOL, 'exitsOf', from);
    // Filters the positions and not the amounts, because the contract wants ticket numbers. The
    // condition is the same as for the free sum in stakesOf, so the claim covers what is shown as
    // "Unlock".
    const tickets = [...amounts.keys()].filter(index => amounts[index] && !waits[index]);
    // The lists are nested by queue: one queue, its tickets, and a cask for each ticket. Tickets 0
    // and 2 give [[0, 2]] and [[0, 0]].
    return encode('multiClaim', [POOL], [tickets], [tickets.map(() => 0)]);
  },
};

/**
 * The part of a staked coin that concerns the lending vault. usdcOf joins it with the orders, and
 * adds the offer and the passing of days.
 */
const lendingVault = (chain: string) => ({
  async stakesOf(owner: string): Promise<Stakes> {
    const node = await openNode(chain);
    const shares = await read(node, LENDING_VAULT, 'balanceOf', owner);
    if (!shares) return {};
    // Shares are converted because their number isn't the amount of USDC that they stand for.
    const amount = toCoinUnit(await read(node, LENDING_VAULT, 'convertToAssets', shares), DECIMALS);
    const reward = toCoinUnit(await read(node, LENDING_VAULT, 'earned', owner), DECIMALS);
    return { delegations: [{ validator: LENDING_VAULT, amount, reward, status: 'CONFIRMED' }] };
  },

  async prepare({ txType, amountStr = '' }: Material, from: string): Promise<string | undefined> {
    const assets = toSmallestUnit(amountStr, DECIMALS);
    if (txType === TxType.deposit) return encode('deposit', assets, from);
    if (txType === TxType.withdraw) return encode('withdraw', assets, from, from);
    if (txType !== TxType.redeem) return undefined;
    // Redeeming takes shares, where withdrawing takes an amount of USDC. Reading the whole balance
    // of shares empties the stake without the caller knowing its worth.
    return encode('redeem', await read(await openNode(chain), LENDING_VAULT, 'balanceOf', from), from, from);
  },
});

/**
 * In the order of the fields in REQUEST: type, user, receiver, units, tokens, tip, deadline and
 * the greatest age of a price.
 */
type Values = readonly [number, string, string, bigint, bigint, bigint, bigint, bigint];

/**
 * A request that the contract still holds. Units are shares of the vault and tokens are USDC, both
 * in their smallest unit. For a deposit the units are the least to be received, and for a
 * redemption the tokens are.
 */
interface Order {
  txId: string;
  isDeposit: boolean;
  /** As the contract has it. */
  values: Values;
  units: bigint;
  tokens: bigint;
  /**
   * When the request got into its block, in seconds, so that fill can compare it with now().
   */
  placed: number;
  /** In seconds since 1970. */
  expiration: number;
  /**
   * False once the order has expired. The contract still holds it then, so it can be refunded, but
   * fill passes over it.
   */
  isOpen: boolean;
}

/** How long an order is valid, and how soon the vault fills it on its own. */
const ORDER_SECONDS = (3 * DAY) / SECOND;
/**
 * The least age at which stakesOf has an order filled. Until then, a new deposit is seen waiting.
 */
const KEEPERS_SECONDS = MINUTE / SECOND;

/**
 * Rebuilds the request that the contract made from a call. Every field has to match, because the
 * key of the order is a hash over all of them.
 */
function toValues({ name, args }: TransactionDescription, from: string): Values {
  const [, paid, least, tip, deadline, maxPriceAge, isFixedPrice] = args;
  const isDeposit = name === 'requestDeposit';
  // A deposit is 0 and a redemption 1, and a fixed price adds 2. So even types are deposits, which
  // #ordersOf relies on.
  const type = (isDeposit ? 0 : 1) + (isFixedPrice ? 2 : 0);
  // The call names what is paid first and what is wanted second. Which of them is units and which
  // is tokens depends on the direction.
  const [units, tokens] = isDeposit ? [least, paid] : [paid, least];
  return [type, from, from, units, tokens, tip, deadline, maxPriceAge];
}

class OrderVault {
  readonly #chain: string;
  readonly #provisioner: string;
  /**
   * Orders that fill has already taken up, by transaction. It is kept as long as the vault object
   * lives.
   */
  readonly #filled = new Set<string>();

  constructor(chain: string, provisioner: string) {
    this.#chain = chain;
    this.#provisioner = provisioner;
  }

  get #token(): string {
    return findToken(this.#chain, 'USDC');
  }

  /** Orders of an address that are neither filled nor cancelled. */
  async #ordersOf(owner: string): Promise<Order[]> {
    const node = await openNode(this.#chain);
    // The contract is asked only whether a given key is open, so the orders themselves are found
    // among the transactions of the node.
    const { transactions } = await node.getTransactions();
    // The seconds by which passDays has moved this owner ahead. They are taken off each deadline
    // below, which makes orders expire sooner by the real clock.
    const aged = Number(await read(node, this.#provisioner, 'aged', owner));
    const own = transactions.filter(
      ({ from, to, succeeded }) =>
        succeeded && isSameText(from, owner) && isSameText(to ?? '', this.#provisioner),
    );
    const orders = own.map(async ({ hash, input, timestamp = 0 }): Promise<Order[]> => {
      const call = getContracts().parseTransaction({ data: input });
      // Leaves out calls that aren't in the interface, and also refundRequest, whose name begins
      // differently.
      if (!call?.name.startsWith('request')) return [];
      const values = toValues(call, owner);
      // Has to be the same hash that the contract uses: the token's address and then the request,
      // in the standard encoding.
      const key = keccak256(AbiCoder.defaultAbiCoder().encode(['address', REQUEST], [this.#token, values]));
      // A key that is no longer open belongs to an order that was filled or cancelled.
      if (!(await read(node, this.#provisioner, 'open', key))) return [];
      const [type, , , units, tokens, , deadline] = values;
      // With a deadline 259,200 seconds away and one day passed, 259,200 − 86,400 = 172,800
      // seconds remain.
      const expiration = Number(deadline) - aged;
      const order = { txId: hash, isDeposit: type % 2 === 0, values, units, tokens, placed: timestamp };
      return [{ ...order, expiration, isOpen: expiration > now() }];
    });
    return (await Promise.all(orders)).flat();
  }

  /** As the vault's keepers do it. */
  async fill(owner: string, age = 0): Promise<void> {
    const node = await openNode(this.#chain);
    for (const { txId, values, isOpen, placed } of await this.#ordersOf(owner)) {
      // With the default age of 0, orders are filled however new they are. Expired ones are
      // skipped in any case.
      if (!isOpen || now() - placed < age || this.#filled.has(txId)) continue;
      // Marked before the wait for the transaction. A second call that runs meanwhile would
      // otherwise try to fill the same order again.
      this.#filled.add(txId);
      await send(node, this.#provisioner, encode('solve', this.#token, values));
    }
  }

  async stakesOf(owner: string): Promise<Stakes> {
    const node = await openNode(this.#chain);
    // Comes before the orders and shares are read, so that an order filled just now appears as
    // shares and no longer as waiting.
    await this.fill(owner, KEEPERS_SECONDS);
    const orders = await this.#ordersOf(owner);
    const shares = await node.getTokenBalance(findToken(this.#chain, 'gtLPQD'), owner);
    // The worth in USDC at the present rate, since the units alone don't tell it.
    const worthOf = async (units: bigint) =>
      toCoinUnit(await read(node, this.#provisioner, 'toTokens', units), DECIMALS);
    const reward = toCoinUnit(await read(node, this.#provisioner, 'earned', owner), DECIMALS);
    const validator = this.#provisioner;
    // Open deposits are shown together as one unconfirmed delegation, with each transaction as a
    // source. Two of 5 and 7 USDC give one entry of 12. Redemptions and expired deposits go to the
    // unbondings instead.
    const waiting = orders.filter(({ isDeposit, isOpen }) => isDeposit && isOpen);
    const sum = waiting.reduce((total, { tokens }) => total + tokens, 0n);
    return {
      delegations: [
        ...(shares ? [{ validator, amount: await worthOf(shares), reward, status: 'CONFIRMED' }] : []),
        ...(waiting.length
          ? [
              {
                validator,
                amount: toCoinUnit(sum, DECIMALS),
                status: 'UNCONFIRMED',
                sourceTxs: waiting.map(({ txId, tokens, placed }) => ({
                  txId,
                  amount: toCoinUnit(tokens, DECIMALS),
                  blockTimestamp: placed,
                })),
              },
            ]
          : []),
      ],
      unbondings: await Promise.all(
        orders
          .filter(({ isDeposit, isOpen }) => !isDeposit || !isOpen)
          .map(async ({ txId, isDeposit, tokens, units, expiration }) => ({
            validator,
            amount: isDeposit ? toCoinUnit(tokens, DECIMALS) : await worthOf(units),
            expiration: String(expiration),
            status: isDeposit ? 'UNCONFIRMED' : 'CONFIRMED',
            txType: 'Refund',
            txId,
          })),
      ),
    };
  }

  async passDays(owner: string, days: number): Promise<void> {
    await send(await openNode(this.#chain), this.#provisioner, encode('passDays', owner, days));
  }

  async prepare({ txType, txId, amountStr = '' }: Material, from: string): Promise<string | undefined> {
    const node = await openNode(this.#chain);
    const token = this.#token;
    if (txType === TxType.refund) {
      // A refund needs the complete request, because the contract knows it only by its hash.
      // Orders that are already filled aren't found, and end in the error below.
      const order = (await this.#ordersOf(from)).find(one => one.txId === txId);
      if (!order) throw new Error(`There is no request ${txId}.`);
      return encode('refundRequest', token, order.values);
    }
    const aged = Number(await read(node, this.#provisioner, 'aged', from));
    const tokens = toSmallestUnit(amountStr, DECIMALS);
    // The tip, the deadline, the greatest age of a price, and no fixed price. The owner's time is
    // ahead by "aged", so this is added: after one day the deadline is 345,600 seconds away, and
    // #ordersOf still sees the full 259,200.
    const terms = [0, now() + aged + ORDER_SECONDS, 3600, false];
    // Accepts a tenth of a percent less than the present rate, in line with the minReceivedRatio
    // of the offer. 1,000,000 becomes 999,000.
    const almost = (value: bigint) => (value * 999n) / 1000n;
    const units = await read(node, this.#provisioner, 'toUnits', tokens);
    if (txType === TxType.deposit) return encode('requestDeposit', token, tokens, almost(units), ...terms);
    // The amount is given in USDC but paid in units, so the converted units are offered and the
    // tokens are the least to be received.
    if (txType === TxType.withdraw) return encode('requestRedeem', token, units, almost(tokens), ...terms);
    if (txType !== TxType.redeem) return undefined;
    // Takes all shares of the owner, and leaves the amount in the request aside.
    const shares = await node.getTokenBalance(findToken(this.#chain, 'gtLPQD'), from);
    const worth = await read(node, this.#provisioner, 'toTokens', shares);
    return encode('requestRedeem', token, shares, almost(worth), ...terms);
  }
}

/**
 * One vault object for each chain, made once. Its record of filled orders must outlast a single
 * request, while usdcOf builds a new coin each time.
 */
const orderVaults = new Map(
  Object.entries(PROVISIONERS).map(([chain, provisioner]) => [chain, new OrderVault(chain, provisioner)]),
);

/**
 * Presents two contracts as one staked coin. Stakes of both are listed together, and the
 * validator's address in each entry tells them apart.
 */
function usdcOf(chain: string, orders: OrderVault): EvmStakedCoin {
  const lending = lendingVault(chain);
  const provisioner = PROVISIONERS[chain] ?? '';
  return {
    offer: () => ({
      stakeRule: { entryAmount: '1' },
      validator: [
        {
          name: 'Gauntlet',
          address: [provisioner],
          estAPY: '6.4',
          lockedDays: 1,
          supportStake: true,
          minReceivedRatio: '0.999',
        },
        {
          name: 'Kiln:Aave',
          address: [LENDING_VAULT],
          estAPY: '4.2',
          lockedDays: 0,
          supportStake: true,
        },
      ],
    }),
    async stakesOf(owner) {
      // The orders come first, and may be filled on the way. The lending vault has no waiting
      // time, so it adds nothing to the unbondings.
      const [ordered, lent] = [await orders.stakesOf(owner), await lending.stakesOf(owner)];
      return {
        delegations: [...(ordered.delegations ?? []), ...(lent.delegations ?? [])],
        unbondings: ordered.unbondings ?? [],
      };
    },
    async passDays(owner, days) {
      // Each contract keeps its own time for an owner, so both have to be moved on.
      await orders.passDays(owner, days);
      await send(await openNode(chain), LENDING_VAULT, encode('passDays', owner, days));
    },
    prepare: (material, from) => {
      // A transaction id refers to an earlier order, and a recipient equal to the provisioner
      // means a new one. Everything else goes to the lending vault.
      const isOrder = material.txId || material.to?.some(to => isSameText(to, provisioner));
      return (isOrder ? orders : lending).prepare(material, from);
    },
  };
}

/** Returns undefined for coins and tokens that can't be staked here. */
export function findEvmStakedCoin(chain: string, tokenId?: string): EvmStakedCoin | undefined {
  // Without a token, the chain's own coin is meant. Among these chains it can be staked on
  // Ethereum alone.
  if (!tokenId) return chain === ETHEREUM ? etherPool : undefined;
  const orders = orderVaults.get(chain);
  // The vault is checked first because findToken throws for a chain without USDC. With this order,
  // such a chain simply gives undefined.
  return orders && isSameText(findToken(chain, 'USDC'), tokenId) ? usdcOf(chain, orders) : undefined;
}

/** Fills all open orders of an address. */
export async function fillOrders({ chain, address }: { chain: string; address: string }): Promise<void> {
  // Passes no age, so even an order placed a moment ago is filled. A chain without a vault is left
  // alone.
  await orderVaults.get(chain)?.fill(address);
}
