/** Runs a transaction on the real node without keeping its effects, and returns how balances would change. */
import { messageOf } from '@/utils/texts';
import { findAsset } from '../coin/assets';
import type { EvmNode } from '../nodes/evmNode';
import { word } from '../nodes/words';

/**
 * Tries a call against the latest block and reports what each address would gain or lose. A first
 * simulation yields the transfer events, which tell whose token balances to ask for; a second one
 * reads these balances before and after the call. Changes of the chain's coin come from a trace,
 * and NFTs directly from the events. The three sources are merged into one record by owner, and a
 * failure at any step becomes a trial with an error instead of an exception.
 */
export interface Call {
  from: string;
  to?: string;
  data?: string;
  value?: string;
}

export interface Asset {
  type: 'NATIVE' | 'ERC20' | 'ERC721';
  symbol: string;
  decimals?: number;
  address?: string;
}

/** All numbers are hexadecimal. */
export interface Movement {
  raw_value?: string;
  token_id?: string;
}

export interface AssetDiff {
  asset: Asset;
  in: Movement[];
  out: Movement[];
}

export interface Trial {
  /** Why it would fail. */
  error?: string;
  /** By the address in lower case. */
  diffs: Record<string, AssetDiff[]>;
  /** The sender has nothing left of a token. */
  isEmptied: boolean;
  /** All addresses involved, in lower case. */
  touched: string[];
}

interface Log {
  /**
   * The contract that emitted the event, which for a transfer is the token.
   */
  address: string;
  topics: string[];
  data: string;
}

interface SimulatedCall {
  returnData: string;
  logs: Log[];
  status: string;
  error?: { message: string };
}

/**
 * ERC-20 and ERC-721 share this event. The number of topics tells them apart: an ERC-721 transfer
 * indexes the token's ID as well, so it has four instead of three.
 */
const TRANSFER = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';
/**
 * Stands on one side of a transfer when tokens are minted or burnt. It also fills in for a missing
 * recipient.
 */
const NOBODY = `0x${'0'.repeat(40)}`;

/**
 * A topic is 32 bytes with the address at its end, so the last 40 digits are the address.
 */
const addressOf = (topic = ''): string => `0x${topic.slice(-40)}`.toLowerCase();

const toHex = (value: bigint): string => `0x${value.toString(16)}`;

/**
 * A difference of -5n gives an "out" of 0x5 and an empty "in". Zero leaves both empty, which makes
 * add() skip the entry.
 */
const move = (difference: bigint): Pick<AssetDiff, 'in' | 'out'> => ({
  in: difference > 0n ? [{ raw_value: toHex(difference) }] : [],
  out: difference < 0n ? [{ raw_value: toHex(-difference) }] : [],
});

export async function tryOut(node: EvmNode, chain: string, call: Call): Promise<Trial> {
  // Calls passed together run one after the other in the same simulated block, and each sees the
  // effects of those before it. The second use below relies on this.
  const simulate = async (...calls: Partial<Call>[]): Promise<SimulatedCall[]> => {
    const [block] = await node.call<{ calls: SimulatedCall[] }[]>(
      'eth_simulateV1',
      { blockStateCalls: [{ calls }] },
      'latest',
    );
    return block?.calls ?? [];
  };
  // The sender comes first; the check for an emptied balance relies on that position.
  const parties = [call.from, call.to ?? NOBODY].map(address => address.toLowerCase());
  try {
    const [outcome] = await simulate(call);
    if (outcome?.status !== '0x1') {
      // Alone, it fails with the contract's own words.
      await node.call('eth_call', call, 'latest');
      // Reached only if the call passes on its own although the simulation didn't succeed.
      throw new Error('execution reverted');
    }
    const transfers = outcome.logs.filter(({ topics }) => topics[0] === TRANSFER);
    // Both sides of each transfer are asked about. Token and owner are joined into one string
    // because a Set compares arrays by identity and would keep duplicates.
    const owners = transfers.flatMap(({ address, topics }) =>
      topics.length === 3 ? topics.slice(1).map(topic => `${address.toLowerCase()} ${addressOf(topic)}`) : [],
    );
    const pairs = [...new Set(owners)].map(pair => pair.split(' ') as [string, string]);
    // Contracts can report false transfers in their events. So compare the balances before and after.
    const questions = pairs.map(([to, owner]) => ({ to, data: `0x70a08231${word(owner)}` }));
    // The same questions stand on both sides of the call. With two pairs, answers 0 and 1 are the
    // balances before, 2 is the call itself, and 3 and 4 are the balances after.
    const answers = pairs.length ? await simulate(...questions, call, ...questions) : [];
    const balanceAt = (index: number) => BigInt(answers[index]?.returnData || 0);

    let isEmptied = false;
    const diffs: Record<string, AssetDiff[]> = {};
    const add = (owner: string, diff: AssetDiff) => {
      if (owner === NOBODY || !(diff.in.length || diff.out.length)) return;
      diffs[owner] = [...(diffs[owner] ?? []), diff];
    };
    for (const [owner, difference] of await readCoinChanges(node, call))
      add(owner, { asset: describeCoin(chain), ...move(difference) });
    for (const [index, [token, owner]] of pairs.entries()) {
      const left = balanceAt(pairs.length + 1 + index);
      const difference = left - balanceAt(index);
      // Only the sender counts, and only if something was there: going from 100 to 0 sets it,
      // staying at 0 doesn't. Once set by one token, it stays set.
      isEmptied ||= owner === parties[0] && difference < 0n && left === 0n;
      add(owner, { asset: await describeToken(node, chain, token), ...move(difference) });
    }
    // Unlike the amounts above, these are taken from the events without comparing balances.
    for (const { address, topics } of transfers.filter(log => log.topics.length === 4)) {
      const asset: Asset = { type: 'ERC721', symbol: 'NFT', address };
      const nft = { token_id: toHex(BigInt(topics[3] ?? 0)) };
      add(addressOf(topics[1]), { asset, in: [], out: [nft] });
      add(addressOf(topics[2]), { asset, in: [nft], out: [] });
    }
    return { diffs, isEmptied, touched: [...new Set([...parties, ...Object.keys(diffs)])] };
  } catch (error) {
    // The sender and the recipient are still named, so classify() can recognise a known address
    // even when the transaction fails.
    return { error: messageOf(error), diffs: {}, isEmptied: false, touched: parties };
  }
}

type Accounts = Record<string, { balance?: string }>;

/** Without the fee. */
async function readCoinChanges(node: EvmNode, call: Call): Promise<[string, bigint][]> {
  const { pre, post } = await node.call<{ pre: Accounts; post: Accounts }>(
    'debug_traceCall',
    call,
    'latest',
    { tracer: 'prestateTracer', tracerConfig: { diffMode: true } },
  );
  // In this mode, the tracer's "post" holds only what changed, so an account without a balance
  // there kept its own. One that has no balance in "pre" started from zero.
  return Object.entries(post).flatMap(([address, { balance }]) =>
    balance === undefined
      ? []
      : [[address.toLowerCase(), BigInt(balance) - BigInt(pre[address]?.balance ?? 0)]],
  );
}

function describeCoin(chain: string): Asset {
  const coin = findAsset(chain);
  return { type: 'NATIVE', symbol: coin?.symbol ?? 'Coin', decimals: coin?.decimals ?? 18 };
}

async function describeToken(node: EvmNode, chain: string, address: string): Promise<Asset> {
  const known = findAsset(chain, address);
  // The contract is asked only if the table of assets doesn't know the token. If that read throws,
  // tryOut() catches it and the whole trial counts as failed.
  const decimals = known?.decimals ?? Number(BigInt(await node.read(address, '0x313ce567')));
  return { type: 'ERC20', symbol: known?.symbol ?? 'Token', decimals, address };
}
