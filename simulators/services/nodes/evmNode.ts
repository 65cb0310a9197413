/** The EVM chains of the simulated world. Each has a real node, which starts with its first request. */
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { Interface } from 'ethers';
import { delay } from '@/utils/delay';
import { DAY } from '@/utils/time';
import { findSentAhead, noteSentAhead, runAhead } from '../clock';
import { ETHEREUM, findAsset, tokensOf } from '../coin/assets';
import { HOLDINGS, type Holding } from './accounts.table';
import { startAnvil } from './anvil';
import { mintCollectibles } from './collectibles';
import { ASSET_ROUTER, ASSET_ROUTER_CODE, BASCULE, BASCULE_CODE, LBTC_CODE } from './lbtcCode';
import { SEVERAL_CODE } from './severalCode';
import { TOKEN_CODE, USDT_CODE } from './tokenCode';
import { toSmallestUnit } from './units';
import { word } from './words';

export interface EvmTransaction {
  hash: string;
  from: string;
  /** Null when it creates a contract. */
  to: string | null;
  value: bigint;
  input: string;
  /** Everything below is absent until it is mined. */
  block?: number;
  /** Seconds since 1970. */
  timestamp?: number;
  fee?: bigint;
  succeeded?: boolean;
  transfers: TokenTransfer[];
  collectibles: (TokenTransfer & { tokenId: string })[];
}

export interface TokenTransfer {
  contract: string;
  from: string;
  to: string;
  value: bigint;
}

interface RpcTransaction {
  hash: string;
  from: string;
  to: string | null;
  value: string;
  input: string;
}

interface RpcReceipt {
  transactionHash: string;
  status: string;
  gasUsed: string;
  effectiveGasPrice: string;
  logs: { address: string; topics: string[]; data: string }[];
}

/** The first account of every node of this kind. It has more than it can spend. */
const TREASURY = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';
const SOMEBODY = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';
/** Looks like somebody, where it is shortened. */
const THIEF = '0x709979706b1fd0a1c5e7349c62f3a7d1b2dc79c8';
const TRANSFER_EVENT = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';

const SEVERAL = '0x1111111111111111111111111111111111115e7e';
const several = new Interface(['function run(address to, bytes[] calls)']);

/** Of ERC-1155. */
const SINGLE_EVENT = '0xc3d58168c5ae7397731d063d5bbf3d657854427343f4c083240f7aacaa2d0f62';

const toHex = (value: bigint | number): string => `0x${value.toString(16)}`;
const addressOf = (topic = ''): string => `0x${topic.slice(-40)}`;

export class EvmNode {
  readonly #url: string;
  /** Mined blocks never change: each is read once. */
  readonly #mined: EvmTransaction[] = [];
  #blocksRead = 0;
  #reading: Promise<void> = Promise.resolve();
  #spending: Promise<unknown> = Promise.resolve();

  constructor(url: string) {
    this.#url = url;
  }

  /** The treasury sends one transaction after the other: two at a time would take the same nonce. */
  sendFromTreasury(to: string, data: string): Promise<{ status: string }> {
    const sent = this.#spending.then(() =>
      this.call<{ status: string }>('eth_sendTransactionSync', { from: TREASURY, to, data }),
    );
    this.#spending = sent.catch(() => undefined);
    return sent;
  }

  /** Several calls of one contract in one transaction, as exchanges pay and collections are minted. */
  async sendTogether(to: string, calls: string[]): Promise<void> {
    await this.call('anvil_setCode', SEVERAL, SEVERAL_CODE);
    await this.sendFromTreasury(SEVERAL, several.encodeFunctionData('run', [to, calls]));
  }

  /** Forwards a JSON-RPC request and returns the node's response unchanged. */
  async relay(body: unknown): Promise<unknown> {
    const reply = await fetch(this.#url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    const answer = await reply.json();
    if ((body as { method?: string }).method === 'eth_sendRawTransaction' && answer.result) {
      noteSentAhead(answer.result);
      await this.#awaitBlock(answer.result);
    }
    return answer;
  }

  /** The node mines a transaction at once, but reports the new block a moment later. */
  async #awaitBlock(hash: string): Promise<void> {
    for (let turn = 0; turn < 10; turn += 1) {
      if (await this.call('eth_getTransactionReceipt', hash)) return;
      await delay(10);
    }
  }

  async call<T>(method: string, ...params: unknown[]): Promise<T> {
    const reply = (await this.relay({ jsonrpc: '2.0', id: 1, method, params })) as {
      result: T;
      error?: { message: string };
    };
    if (reply.error) throw new Error(reply.error.message);
    return reply.result;
  }

  getBalance = async (address: string): Promise<bigint> =>
    BigInt(await this.call<string>('eth_getBalance', address, 'latest'));

  /** Reads a contract; `data` is the selector and its arguments. */
  read = (contract: string, data: string): Promise<string> =>
    this.call('eth_call', { to: contract, data }, 'latest');

  async getTokenBalance(contract: string, address: string): Promise<bigint> {
    const answer = await this.read(contract, `0x70a08231${word(address)}`);
    return answer === '0x' ? 0n : BigInt(answer);
  }

  async getAllowance(contract: string, owner: string, spender: string): Promise<bigint> {
    const answer = await this.read(contract, `0xdd62ed3e${word(owner)}${word(spender)}`);
    return answer === '0x' ? 0n : BigInt(answer);
  }

  /** All transactions, the newest first. */
  async getTransactions(): Promise<{ latestBlock: number; transactions: EvmTransaction[] }> {
    const latestBlock = Number(await this.call('eth_blockNumber'));
    // Reads run one after the other, so that no caller misses a block that another is still reading.
    this.#reading = this.#reading.catch(() => {}).then(() => this.#readBlocks(latestBlock));
    await this.#reading;
    const pending = await this.call<{ number: string; transactions: RpcTransaction[] }>(
      'eth_getBlockByNumber',
      'pending',
      true,
    );
    const known = new Set(this.#mined.map(({ hash }) => hash));
    const waiting = pending.transactions.filter(({ hash }) => !known.has(hash)).map(fromRpc);
    return { latestBlock, transactions: [...waiting, ...this.#mined] };
  }

  async #readBlocks(latest: number): Promise<void> {
    for (; this.#blocksRead <= latest; this.#blocksRead += 1)
      this.#mined.unshift(...(await this.#readBlock(this.#blocksRead)));
  }

  async #readBlock(number: number): Promise<EvmTransaction[]> {
    const block = await this.call<{ timestamp: string; transactions: RpcTransaction[] }>(
      'eth_getBlockByNumber',
      toHex(number),
      true,
    );
    if (!block.transactions.length) return [];
    const receipts = await this.call<RpcReceipt[]>('eth_getBlockReceipts', toHex(number));
    return block.transactions.reverse().map(transaction => {
      const receipt = receipts.find(({ transactionHash }) => transactionHash === transaction.hash);
      if (!receipt) throw new Error(`No receipt of ${transaction.hash}.`);
      return {
        ...fromRpc(transaction),
        block: number,
        timestamp: Number(block.timestamp) + findSentAhead(transaction.hash) / 1000,
        fee: BigInt(receipt.gasUsed) * BigInt(receipt.effectiveGasPrice),
        succeeded: receipt.status === '0x1',
        transfers: receipt.logs
          .filter(({ topics }) => topics[0] === TRANSFER_EVENT && topics.length === 3)
          .map(({ address, topics, data }) => ({
            contract: address,
            from: addressOf(topics[1]),
            to: addressOf(topics[2]),
            value: BigInt(data),
          })),
        collectibles: receipt.logs.flatMap(readCollectible),
      };
    });
  }
}

function fromRpc({ hash, from, to, value, input }: RpcTransaction): EvmTransaction {
  return { hash, from, to, value: BigInt(value), input, transfers: [], collectibles: [] };
}

function readCollectible({ address: contract, topics, data }: RpcReceipt['logs'][number]) {
  const [event, first, second, third] = topics;
  if (event === TRANSFER_EVENT && third)
    return [
      { contract, from: addressOf(first), to: addressOf(second), tokenId: String(BigInt(third)), value: 1n },
    ];
  if (event !== SINGLE_EVENT) return [];
  const [tokenId = 0n, value = 0n] = [data.slice(0, 66), `0x${data.slice(66)}`].map(BigInt);
  return [{ contract, from: addressOf(second), to: addressOf(third), tokenId: String(tokenId), value }];
}

/**
 * The contract that tells a rollup's fee for publishing a transaction on the parent chain. It exists from the first
 * block on.
 */
export const L1_ORACLE = '0x420000000000000000000000000000000000000f';
const ROLLUPS = ['OETH', 'BASE'];
/** Its answer to any call: length of the input × 16 gas × 0.625 gwei. */
export const L1_ORACLE_CODE = '0x36601002632540be400260005260206000f3';

/** The tokens whose contracts differ from the others. */
const OWN_CODES: Readonly<Record<string, string>> = {
  [`LBTC on ${ETHEREUM}`]: LBTC_CODE,
  [`USDT on ${ETHEREUM}`]: USDT_CODE,
};

/**
 * Deploys the official tokens at their real addresses, and gives the known wallet its balances and some past
 * transactions.
 */
async function populate(node: EvmNode, chain: string): Promise<void> {
  await node.call('anvil_autoImpersonateAccount', true);
  if (ROLLUPS.includes(chain)) await node.call('anvil_setCode', L1_ORACLE, L1_ORACLE_CODE);
  for (const { contractAddress, name, symbol, unit } of tokensOf(chain)) {
    await node.call('anvil_setCode', contractAddress, OWN_CODES[`${symbol} on ${chain}`] ?? TOKEN_CODE);
    const data = describeToken(name, symbol, Number(unit));
    await node.sendFromTreasury(contractAddress, data);
  }
  const holdings = HOLDINGS.filter(holding => holding.chain === chain);
  for (const { tokenId, address, amount } of holdings) {
    if (tokenId) await mint(node, tokenId, address, toSmallestUnit(amount, decimalsOf(chain, tokenId)));
  }
  if (chain === ETHEREUM) {
    await node.call('anvil_setCode', ASSET_ROUTER, ASSET_ROUTER_CODE);
    await node.call('anvil_setCode', BASCULE, BASCULE_CODE);
    await mintCollectibles(node);
    await liveThrough(node);
  }
  // Last, since the past has cost fees.
  for (const { tokenId, address, amount } of holdings) {
    const wei = toSmallestUnit(amount, decimalsOf(chain));
    if (!tokenId) await node.call('anvil_setBalance', address, toHex(wei));
  }
  await node.call('evm_setTime', Math.floor(Date.now() / 1000));
  await node.call('anvil_autoImpersonateAccount', false);
}

function decimalsOf(chain: string, tokenId?: string): number {
  const asset = findAsset(chain, tokenId);
  if (!asset) throw new Error(`Nobody knows ${tokenId} on ${chain}.`);
  return asset.decimals;
}

function describeToken(name: string, symbol: string, decimals: number): string {
  const text = (value: string) =>
    word(value.length) + Buffer.from(utf8ToBytes(value)).toString('hex').padEnd(64, '0');
  return `0x4e48000f${word(0x60)}${word(0xa0)}${word(decimals)}${text(name)}${text(symbol)}`;
}

const minting = (to: string, value: bigint) => `0x40c10f19${word(to)}${word(value)}`;

const mint = (node: EvmNode, contract: string, to: string, value: bigint) =>
  node.sendFromTreasury(contract, minting(to, value));

/** Days ago, sender, recipient, amount, token. */
type Transfer = [day: number, from: string, to: string, amount: string, token?: string];

async function liveThrough(node: EvmNode): Promise<void> {
  const [first, second] = HOLDINGS.filter(({ chain, tokenId }) => chain === ETHEREUM && !tokenId).map(
    ({ address }) => address,
  );
  const [usdt] = tokensOf(ETHEREUM).map(({ contractAddress }) => contractAddress);
  if (!first || !second || !usdt) return;
  // As many tokens come as go.
  const transfers: Transfer[] = [
    [27, TREASURY, first, '2.5'],
    [21, TREASURY, first, '1.9'],
    [16, first, second, '0.75'],
    [9, TREASURY, first, '250', usdt],
    [4, first, SOMEBODY, '250', usdt],
    [1, first, SOMEBODY, '0.042'],
  ];
  const now = Date.now();
  for (const [day, from, to, amount, token] of transfers) {
    const units = toSmallestUnit(amount, decimalsOf(ETHEREUM, token));
    await node.call('evm_setNextBlockTimestamp', Math.floor((now - day * DAY) / 1000));
    // An exchange pays in two parts.
    if (token && from === TREASURY)
      await node.sendTogether(token, [minting(to, units / 5n), minting(to, units - units / 5n)]);
    else {
      const transfer = { to: token, data: `0xa9059cbb${word(to)}${word(units)}` };
      await node.call('eth_sendTransactionSync', {
        from,
        ...(token ? transfer : { to, value: toHex(units) }),
      });
    }
  }
  // Any token lets a stranger move nothing from one address to another.
  await node.sendFromTreasury(usdt, `0x23b872dd${word(first)}${word(THIEF)}${word(0)}`);
}

/** Adds to the balance of the address. */
export async function fundOnEvm({ chain, tokenId, address, amount }: Holding): Promise<void> {
  const node = await getEvmNode(chain);
  const units = toSmallestUnit(amount, decimalsOf(chain, tokenId));
  if (tokenId) await mint(node, tokenId, address, units);
  else await node.call('anvil_setBalance', address, toHex((await node.getBalance(address)) + units));
}

const nodes = new Map<number, Promise<EvmNode>>();

/** The node of a chain, by the backend's symbol. */
export function getEvmNode(chain: string): Promise<EvmNode> {
  const chainId = findAsset(chain)?.chainId;
  if (chainId === undefined) throw new Error(`${chain} is no EVM chain.`);
  const running = nodes.get(chainId);
  if (running) return running;
  const start = async () => {
    const node = new EvmNode(await startAnvil(chainId, new Date(Date.now() - 30 * DAY)));
    await populate(node, chain);
    return node;
  };
  const started = runAhead(0, start);
  nodes.set(chainId, started);
  return started;
}
