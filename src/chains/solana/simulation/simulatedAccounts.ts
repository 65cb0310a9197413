/** Has a node simulate a transaction, and gets the accounts before and after it. */
import { base58, base64 } from '@scure/base';
import { toBase58 } from 'coin-packages/solana/keys';
import { type AnyMessage, MessageV0, type VersionedTransaction } from 'coin-packages/solana/message';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { findCoin } from '@/services/coins/coinLookup';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { FailedSimulationError, getSolanaNode } from '../connection';
import { isTokenProgram, readMintDecimals } from '../tokenAccounts';
import type { SimulatedAccount } from './assets';
import { isNamed, readOwnTokenAccount } from './rights';

type Account = SimulatedAccount | null | undefined;

const TABLE_HEAD_BYTES = 56;
const KEY_BYTES = 32;
/** A table has up to 256 addresses. Other accounts, which a page can name in its place, are longer. */
const TABLE_BYTES = TABLE_HEAD_BYTES + 256 * KEY_BYTES;

interface Place {
  address: string;
  /** Whether the transaction can change it. */
  isWritable: boolean;
}

/** All accounts in a transaction, including those from lookup tables. */
async function readPlaces(message: AnyMessage): Promise<Place[]> {
  const { accountKeys, header } = message;
  const signers = header.numRequiredSignatures;
  const own = accountKeys.map((key, index) => {
    const firstReadonly =
      index < signers
        ? signers - header.numReadonlySignedAccounts
        : accountKeys.length - header.numReadonlyUnsignedAccounts;
    return { address: toBase58(key), isWritable: index < firstReadonly };
  });
  if (!(message instanceof MessageV0) || !message.addressTableLookups.length) return own;
  const lookups = message.addressTableLookups;
  const tables = await getSolanaNode().getAccounts(
    lookups.map(({ accountKey }) => toBase58(accountKey)),
    TABLE_BYTES,
  );
  const found = lookups.flatMap(({ writableIndexes, readonlyIndexes }, at) => {
    const data = base64.decode(tables[at]?.data[0] ?? '');
    return [...writableIndexes, ...readonlyIndexes].map((index, position) => {
      const start = TABLE_HEAD_BYTES + index * KEY_BYTES;
      const key = data.slice(start, start + KEY_BYTES);
      // A page can add it while the simulation runs, which would then hide what that account loses.
      if (key.length !== KEY_BYTES) throw new FailedSimulationError('address table is incomplete');
      return { address: base58.encode(key), isWritable: position < writableIndexes.length };
    });
  });
  return [...own, ...found];
}

/** Larger than NFTs. Others can write the signer's name into accounts of megabytes, but not into token accounts. */
const LARGE_BYTES = 4096;

const isOwn = (address: string, account: Account, signer: string): boolean =>
  address === signer ||
  !!readOwnTokenAccount(account, signer) ||
  (isNamed(account, signer) && (account?.space ?? 0) < LARGE_BYTES);

/** After this time, the result could come too late: the user can soon confirm without it. */
const SLOW_MS = 2 * SECOND;

/** What comes is worth a short wait, but what leaves has to be shown in time. */
const NEW_MS = SECOND;

/**
 * The accounts after the transaction. Those of strangers can have megabytes: if the reply is late or refused for that,
 * another request asks for the signer's own accounts alone. Accounts that don't exist yet can be his, as with the first
 * purchase of a token, or a stranger's large ones, so a third request asks for them.
 */
async function simulate(
  transaction: VersionedTransaction,
  places: readonly Place[],
  current: Promise<Account[]>,
  signer: string,
): Promise<Account[]> {
  const bytes = transaction.serialize();
  const abort = new AbortController();
  const run = async (asked: readonly Place[]): Promise<Account[]> => {
    const addresses = asked.map(({ address }) => address);
    const after = await getSolanaNode().simulateTransaction(bytes, addresses, abort.signal);
    const before = await current;
    return places.map((place, index) =>
      asked.includes(place) ? after[asked.indexOf(place)] : before[index],
    );
  };
  const all = run(places.filter(({ isWritable }) => isWritable));
  const isDone = all.then(
    () => true,
    error => error instanceof FailedSimulationError,
  );
  const few = Promise.race([isDone, delay(SLOW_MS)]).then(async done => {
    if (done) return all;
    const before = await current;
    const added = places.filter(({ isWritable }, index) => isWritable && !before[index]);
    const [own, others] = await Promise.all([
      run(places.filter(({ address }, index) => isOwn(address, before[index], signer))),
      added.length ? Promise.race([run(added).catch(() => undefined), delay(NEW_MS)]) : undefined,
    ]);
    return places.map((place, index) => (others && added.includes(place) ? others : own)[index]);
  });
  try {
    return await Promise.race([all.catch(() => few), few]);
  } finally {
    abort.abort();
  }
}

/** The tokens of the signer whose decimals are neither known nor in the transaction. */
async function fetchMints(
  addresses: readonly string[],
  accounts: readonly Account[],
  signer: string,
): Promise<[mint: string, account: Account][]> {
  const mints = accounts
    .flatMap(account => readOwnTokenAccount(account, signer)?.mint ?? [])
    .filter(mint => !addresses.includes(mint) && !findCoin(getTokenType(CoinType.SOL, mint)));
  const found = mints.length ? await getSolanaNode().getAccounts(mints) : [];
  return mints.map((mint, index) => [mint, found[index]]);
}

/** Of a token. Undefined if it isn't there yet, or no longer. */
const readDecimals = (account: Account): number | undefined =>
  account && isTokenProgram(account.owner) ? readMintDecimals(base64.decode(account.data[0])) : undefined;

/** All lists have the same order. The decimals are those of tokens, by address. */
export async function simulateAccounts(transaction: VersionedTransaction, signer: string) {
  const places = await readPlaces(transaction.message);
  const addresses = places.map(({ address }) => address);
  const current = getSolanaNode().getAccounts(addresses);
  const [before, after, mints] = await Promise.all([
    current,
    simulate(transaction, places, current, signer),
    current.then(accounts => fetchMints(addresses, accounts, signer)),
  ]);
  const decimals = new Map(mints.map(([mint, account]) => [mint, readDecimals(account)]));
  for (const accounts of [before, after])
    for (const [index, address] of addresses.entries()) {
      const found = readDecimals(accounts[index]);
      if (found !== undefined) decimals.set(address, found);
    }
  return { addresses, before, after, decimals };
}
