/** Balances and transactions of an address, from the chain's node or its ledger. */

import { confirmationsOf } from '../chains/chain';
import type { Holding } from '../nodes/accounts.table';
import { findCollectible } from '../nodes/collectibles';
import { type EvmNode, type EvmTransaction, fundOnEvm, getEvmNode } from '../nodes/evmNode';
import { type Entry, getLedger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';
import { type Asset, findAsset } from './assets';

/**
 * An asset without a `chainId` lives in the ledger of its chain, and the others on an EVM node.
 * The same test decides in the functions below, so coins are read from where they were put. An
 * unknown asset throws before anything is credited.
 */
export async function fund(holding: Holding): Promise<void> {
  const { chain, tokenId, address, amount } = holding;
  const asset = findAsset(chain, tokenId);
  if (!asset) throw new Error(`Nobody knows ${tokenId ?? chain}.`);
  if (asset.chainId === undefined) getLedger(chain).fund(address, amount, tokenId);
  else await fundOnEvm(holding);
}

/**
 * EVM addresses may differ in upper and lower case, which is only a checksum. A null address, as
 * in a transaction that creates a contract, matches nothing.
 */
const isSame = (a: string | null, b: string) => a?.toLowerCase() === b.toLowerCase();

export async function getBalance(asset: Asset, address: string): Promise<string> {
  const { chain, chainId, tokenId, decimals } = asset;
  if (chainId === undefined)
    return toCoinUnit(getLedger(chain).asListed(address).getBalance(address, tokenId), decimals);
  const node = await getEvmNode(chain);
  // Without a token's address, the balance is that of the chain's own coin.
  const balance = tokenId ? await node.getTokenBalance(tokenId, address) : await node.getBalance(address);
  return toCoinUnit(balance, decimals);
}

/**
 * `from` is included and `to` is not. From 20 to 100 gives the entries 20 to 69, or 20 to 29 on
 * Optimism.
 */
interface Pagination {
  from?: number;
  to?: number;
}

/** No page is longer than this, however many entries are asked for. Optimism's history is slow. */
const takePage = <T>(found: T[], { chain }: Asset, { from = 0, to = 50 }: Pagination = {}): T[] =>
  found.slice(from, Math.min(to, from + (chain === 'OETH' ? 10 : 50)));

/**
 * Fees are paid in the chain's main coin, even when a token moves. So the amount takes its
 * decimals and symbol from `asset`, and the fee from `mainAsset`.
 */
export async function getTransactions(
  asset: Asset,
  mainAsset: Asset,
  address: string,
  pagination?: Pagination,
) {
  const found =
    asset.chainId === undefined
      ? getLedger(asset.chain)
          .asListed(address)
          .getEntries(address, asset.tokenId)
          // What moves a token on Tron is only known from the block.
          .filter(entry => asset.chain !== 'TRX' || !asset.tokenId || confirmationsOf(entry) > 0)
          .map(entry => fromLedger(entry, asset, mainAsset, address))
      : await getEvmTransactions(await getEvmNode(asset.chain), asset, address);
  // Cut only after filtering, so entries that are left out don't make a page shorter.
  return takePage(found, asset, pagination).map(({ amount, fee, txId, ...transaction }) => ({
    ...transaction,
    txId,
    amount,
    amountInfo: { value: amount, symbol: asset.symbol },
    fee,
    feeInfo: { value: fee, symbol: mainAsset.symbol },
    explorerUrl: asset.explorerTxUrl + txId,
  }));
}

/**
 * Amounts are in whole coins, the timestamp is in seconds, and 0 confirmations mean that the
 * transaction is still waiting.
 */
interface Transaction {
  txId: string;
  type: 'SEND' | 'RECEIVE' | 'SMART_CONTRACT';
  amount: string;
  fee: string;
  sender: string[];
  receiver: string[];
  confirmation: number;
  timestamp: string;
  error?: string;
  isRBF?: boolean;
}

/**
 * Tells a ledger entry from the view of one address, so the same entry is a payment for one side
 * and an income for the other. Addresses are compared exactly here, unlike on EVM chains.
 */
function fromLedger(
  entry: Entry,
  { chain, decimals }: Asset,
  { decimals: feeDecimals }: Asset,
  address: string,
): Transaction {
  const isSender = entry.senders.some(party => party.address === address);
  // A sender counts what went to others, a receiver what came to itself. If A pays 6 to B and gets
  // 3 back as change, both see an amount of 6. Outputs without an address don't count, and a
  // sender with nothing left to count gets the type `SMART_CONTRACT`.
  const counted = entry.receivers.filter(party => party.address && (party.address === address) !== isSender);
  const confirmation = confirmationsOf(entry);
  return {
    txId: entry.txId,
    type: isSender ? (counted.length ? 'SEND' : 'SMART_CONTRACT') : 'RECEIVE',
    amount: toCoinUnit(
      counted.reduce((sum, { amount }) => sum + amount, 0n),
      decimals,
    ),
    fee: toCoinUnit(entry.fee, feeDecimals),
    sender: [...new Set(entry.senders.map(party => party.address))],
    // All of them: strangers whom the same transaction has paid, and the change.
    receiver: [...new Set(entry.receivers.flatMap(party => party.address || []))],
    confirmation,
    timestamp: String(Math.floor(entry.time / 1000)),
    error: entry.failure,
    isRBF: chain === 'BTC' && confirmation === 0,
  };
}

/** What all parts of a transaction share. */
const stateOf = (transaction: EvmTransaction, latestBlock: number) => ({
  txId: transaction.hash,
  confirmation: transaction.block === undefined ? 0 : latestBlock - transaction.block + 1,
  timestamp: String(transaction.timestamp ?? Math.floor(Date.now() / 1000)),
});

/**
 * The main coin of EVM chains has 18 decimals, whichever asset is asked for. A transaction without
 * a known fee shows 0.
 */
const feeOf = ({ fee = 0n }: EvmTransaction) => toCoinUnit(fee, 18);

/** The NFTs that have come to an address, or left it. */
export async function getNftTransactions(asset: Asset, address: string, pagination?: Pagination) {
  // NFTs are listed under the main coin of an EVM chain only; for tokens and other chains the list
  // is empty.
  if (asset.chainId === undefined || asset.tokenId) return [];
  const node = await getEvmNode(asset.chain);
  // The latest block comes together with the transactions, and confirmations are counted from it:
  // one in block 100 has 3 when the latest is 102.
  const { latestBlock, transactions } = await node.getTransactions();
  // A transaction can move several NFTs, and each of them becomes an entry of its own with the
  // same hash and the whole fee.
  const found = transactions.flatMap(transaction =>
    transaction.collectibles
      .filter(moved => isOf(moved, address))
      .map(({ contract, tokenId, value, ...moved }) => ({
        ...stateOf(transaction, latestBlock),
        from: isNobody(moved.from) ? '' : moved.from,
        to: isNobody(moved.to) ? '' : moved.to,
        contractAddress: contract,
        tokenId,
        tokenName: findCollectible(contract, tokenId)?.collection,
        tokenValue: String(value),
        explorerUrl: asset.explorerTxUrl + transaction.hash,
        feeInfo: { value: feeOf(transaction), symbol: asset.symbol },
      })),
  );
  return takePage(found, asset, pagination);
}

/**
 * The zero address is the other side when a token is created or destroyed. Comparing the number
 * works for any count of zeros.
 */
const isNobody = (address: string) => BigInt(address) === 0n;

async function getEvmTransactions(node: EvmNode, asset: Asset, address: string): Promise<Transaction[]> {
  const { latestBlock, transactions } = await node.getTransactions();
  return transactions.flatMap(transaction => {
    // Only an explicit `false` is a failure: while the outcome is undefined, no error is shown.
    const shared = {
      ...stateOf(transaction, latestBlock),
      fee: feeOf(transaction),
      error: transaction.succeeded === false ? 'failure' : undefined,
    };
    // Each movement repeats the whole fee of its transaction, so fees must not be added up over
    // entries with the same `txId`.
    return movementsOf(transaction, asset, address).map(({ type, from, to, value }) => ({
      ...shared,
      type,
      amount: toCoinUnit(value, asset.decimals),
      sender: [from],
      receiver: to ? [to] : [],
    }));
  });
}

interface Movement {
  type: Transaction['type'];
  from: string;
  to: string | null;
  value: bigint;
}

/**
 * For a token, each matching transfer counts, whoever sent the transaction. For the main coin,
 * only the transaction's own sender, receiver and value do.
 */
function movementsOf(transaction: EvmTransaction, { tokenId }: Asset, address: string): Movement[] {
  const { from, to, value, input, transfers } = transaction;
  if (tokenId) {
    // A transfer from an address to itself gives a single entry, as `SEND`.
    return transfers
      .filter(({ contract, ...transfer }) => isSame(contract, tokenId) && isOf(transfer, address))
      .map(transfer => ({ ...transfer, type: isSame(transfer.from, address) ? 'SEND' : 'RECEIVE' }));
  }
  if (!isOf({ from, to }, address)) return [];
  // Call data other than the bare `0x` makes it a contract call for the sender. Sending a token
  // therefore appears among the main coin's transactions too, as `SMART_CONTRACT` with the
  // transaction's own value, usually 0.
  const type = isSame(from, address) ? (input === '0x' ? 'SEND' : 'SMART_CONTRACT') : 'RECEIVE';
  return [{ type, from, to, value }];
}

const isOf = ({ from, to }: { from: string; to: string | null }, address: string) =>
  isSame(from, address) || isSame(to, address);
