/**
 * Solana. Its real runtime checks and executes signed transactions, including signatures, balances, rent, and the
 * programs for tokens and stakes. The ledger provides the balances before each run.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import {
  type Address,
  address as addressOf,
  type CompiledTransactionMessage,
  type EncodedAccount,
  getAddressEncoder,
  getCompiledTransactionMessageDecoder,
  getProgramDerivedAddress,
  getTransactionDecoder,
  lamports as lamportsOf,
} from '@solana/kit';
import { FailedTransactionMetadata, LiteSVM } from 'litesvm';
import { PYUSD, tokensOf } from '../coin/assets';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { RpcError } from '../nodes/nodeError';
import {
  type AccountTransaction,
  countSince,
  type Move,
  type RpcMethods,
  type SimulatedChains,
} from './chain';
import { SolanaStakes } from './solanaStakes';

const SYSTEM_PROGRAM = addressOf('11111111111111111111111111111111');
const TOKEN_PROGRAM = addressOf('TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA');
const TOKEN_2022 = addressOf('TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb');
const ASSOCIATED_PROGRAM = addressOf('ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL');
const COMPUTE_BUDGET = addressOf('ComputeBudget111111111111111111111111111111');
const TOKEN_ACCOUNT_BYTES = 165;
const MINT_BYTES = 82;

const programOf = (mint: string): Address => (mint === PYUSD ? TOKEN_2022 : TOKEN_PROGRAM);
const isTokenProgram = (program: string | undefined): boolean =>
  program === TOKEN_PROGRAM || program === TOKEN_2022;

/** What the newer program puts behind an account of the older kind: first its sort, then type, length and data of each. */
const withExtensions = (data: Uint8Array, sort: number, ...extensions: [type: number, length: number][]) => {
  const parts = extensions.map(
    ([type, length]) => new Uint8Array([type, 0, length, 0, ...Array(length).fill(0)]),
  );
  const base = new Uint8Array(TOKEN_ACCOUNT_BYTES + 1);
  base.set(data);
  base[TOKEN_ACCOUNT_BYTES] = sort;
  return Uint8Array.from(Buffer.concat([base, ...parts]));
};
/** The token may take a fee of each transfer, and takes none. */
const asMint = (data: Uint8Array) => withExtensions(data, 1, [1, 108]);
const asTokenAccount = (data: Uint8Array) => withExtensions(data, 2, [7, 0], [2, 8]);

// Blocks

const SLOT_SECONDS = 0.2;
/** So many slots a transaction may come after the block that it names. */
const LIFETIME = 150;
/** From sending a transaction until a vote confirms its block. For the first half, nodes don't know it. */
const CONFIRMED_MS = 400;
/** When each transaction was sent, by a clock that tests can't stop. */
const taken = new Map<string, number>();
/** How often each was asked for. `npm run phone` skips idle time: by its clock, it asks for a minute within a moment. */
const questions = new Map<string, number>();
const QUESTION_MS = 20;

/** How many slots each is behind. A node knows no block hash that is newer than what it is asked for. */
const BEHIND = { processed: 0, confirmed: 2, finalized: 32 };
type Commitment = keyof typeof BEHIND;

const getSlot = (commitment: Commitment = 'processed') =>
  countSince('2020-03-16', SLOT_SECONDS) - BEHIND[commitment];
/** The block hashes that were requested, by slot. */
const issued = new Map<string, number>();

function issueHash(slot: number): string {
  const hash = base58.encode(hexToBytes(seededHash(`solana ${slot}`)));
  issued.set(hash, slot);
  return hash;
}

const isRecent = (hash: string, commitment?: Commitment) => {
  const age = getSlot(commitment) - (issued.get(hash) ?? -Infinity);
  return age >= 0 && age <= LIFETIME;
};

// Accounts

/** The runtime's own check of block hashes is off: this file checks them, by the clock. */
const runtime = new LiteSVM().withBlockhashCheck(false);
const stakes = new SolanaStakes(runtime);

const rentOf = (bytes: number) => runtime.minimumBalanceForRentExemption(BigInt(bytes));

const keyOf = (owner: string) => new Uint8Array(getAddressEncoder().encode(addressOf(owner)));

interface Place {
  owner: string;
  mint: string;
}

/** The token accounts of all known owners, by address. */
const places = new Map<string, Place>();
const loading = new Map<string, Promise<void>>();

/** Concurrent requests wait for the same promise: an account that isn't loaded yet would look empty. */
function loadPlaces(owner: string): Promise<void> {
  const known = loading.get(owner) ?? findPlaces(owner);
  loading.set(owner, known);
  return known;
}

/** Where an owner's units of a token lie. */
export async function findPlace(owner: string, mint: string): Promise<string> {
  const seeds = [owner, programOf(mint), mint].map(keyOf);
  const [place] = await getProgramDerivedAddress({ programAddress: ASSOCIATED_PROGRAM, seeds });
  return place;
}

async function findPlaces(owner: string): Promise<void> {
  for (const { contractAddress: mint } of tokensOf('SOL'))
    places.set(await findPlace(owner, mint), { owner, mint });
}

const find = (address: string): EncodedAccount | undefined => {
  const account = runtime.getAccount(addressOf(address));
  return account.exists ? account : undefined;
};

function put(address: string, programAddress: Address, lamports: bigint, data = new Uint8Array()): void {
  runtime.setAccount({
    address: addressOf(address),
    programAddress,
    lamports: lamportsOf(lamports),
    data,
    executable: false,
    space: BigInt(data.length),
  });
}

function writeMint(decimals: number): Uint8Array<ArrayBuffer> {
  const data = new Uint8Array(MINT_BYTES);
  new DataView(data.buffer).setBigUint64(36, 2n ** 60n, true);
  data.set([decimals, 1], 44);
  return data;
}

function writeTokenAccount({ mint, owner }: Place, units: bigint): Uint8Array<ArrayBuffer> {
  const data = new Uint8Array(TOKEN_ACCOUNT_BYTES);
  data.set(keyOf(mint));
  data.set(keyOf(owner), 32);
  new DataView(data.buffer).setBigUint64(64, units, true);
  data[108] = 1;
  return programOf(mint) === TOKEN_2022 ? asTokenAccount(data) : data;
}

/** Copies the balances of an address from the ledger to the runtime. */
function prepare(address: string, ledger: Ledger): EncodedAccount | undefined {
  const current = find(address);
  const token = tokensOf('SOL').find(({ contractAddress }) => contractAddress === address);
  if (token && !current) {
    const program = programOf(address);
    const mint = writeMint(Number(token.unit));
    const data = program === TOKEN_2022 ? asMint(mint) : mint;
    put(address, program, rentOf(data.length), data);
  }
  const place = places.get(address);
  const lamports = ledger.getBalance(address);
  if (place && (current?.data.length || ledger.getEntries(address, place.mint).length)) {
    const data = writeTokenAccount(place, ledger.getBalance(address, place.mint));
    // Token accounts that a test has funded have no rent in the ledger yet.
    put(address, programOf(place.mint), lamports || rentOf(data.length), data);
  } else if (!token && lamports && (!current || current.programAddress === SYSTEM_PROGRAM)) {
    put(address, SYSTEM_PROGRAM, lamports);
  }
  return find(address);
}

// Transactions

interface Holding {
  lamports: bigint;
  mint?: string;
  units: bigint;
}

function look(address: string): Holding {
  const { lamports = 0n, data = new Uint8Array(), programAddress } = find(address) ?? {};
  const isHolding = data.length === TOKEN_ACCOUNT_BYTES || data[TOKEN_ACCOUNT_BYTES] === 2;
  if (!isTokenProgram(programAddress) || !isHolding) return { lamports, units: 0n };
  const units = new DataView(data.buffer, data.byteOffset).getBigUint64(64, true);
  return { lamports, mint: base58.encode(data.slice(0, 32)), units };
}

/** Turns changes of balances into payments: from the addresses that lost something to those that gained. */
function toMoves(changes: [address: string, change: bigint][], tokenId?: string): Move[] {
  const givers = changes.flatMap(([address, change]) => (change < 0n ? { address, left: -change } : []));
  return changes.flatMap(([to, change]) => {
    let missing = change;
    return givers.flatMap(giver => {
      if (missing <= 0n || !giver.left) return [];
      const [amount = 0n] = [giver.left, missing].sort((a, b) => Number(a - b));
      giver.left -= amount;
      missing -= amount;
      return { from: giver.address, to, amount, tokenId };
    });
  });
}

/** For each signature, and for the units that it may use, at the price that it names. */
function feeOf({ header, staticAccounts, instructions }: Message): bigint {
  let limit = 200_000n * BigInt(instructions.length);
  let price = 0n;
  for (const { programAddressIndex, data = new Uint8Array() } of instructions) {
    if (staticAccounts[programAddressIndex] !== COMPUTE_BUDGET) continue;
    const view = new DataView(data.buffer, data.byteOffset, data.length);
    if (data[0] === 2) limit = BigInt(view.getUint32(1, true));
    if (data[0] === 3) price = view.getBigUint64(1, true);
  }
  return 5000n * BigInt(header.numSignerAccounts) + (limit * price + 999_999n) / 1_000_000n;
}

type Message = Extract<CompiledTransactionMessage, { version: 'legacy' | 0 }> & { lifetimeToken?: string };

const readMessage = (bytes: ArrayLike<number>) =>
  getCompiledTransactionMessageDecoder().decode(Uint8Array.from(bytes)) as Message;

const TABLE_HEAD_BYTES = 56;

/** The accounts in the message itself, and those that its tables name. */
function accountsOf(message: Message): Address[] {
  const lookups = 'addressTableLookups' in message ? (message.addressTableLookups ?? []) : [];
  const named = lookups.flatMap(({ lookupTableAddress, writableIndexes, readonlyIndexes }) => {
    const table = find(lookupTableAddress)?.data.subarray(TABLE_HEAD_BYTES) ?? new Uint8Array();
    return [...writableIndexes, ...readonlyIndexes]
      .map(index => table.slice(index * 32, index * 32 + 32))
      .filter(({ length }) => length === 32)
      .map(key => addressOf(base58.encode(key)));
  });
  return [...message.staticAccounts, ...named];
}

const WORDS: Record<string, string> = {
  AlreadyProcessed: 'This transaction has already been processed',
  AccountNotFound: 'Attempt to debit an account but found no record of a prior credit.',
  InsufficientFundsForFee: 'Insufficient funds for fee',
  SignatureFailure: 'Transaction did not pass signature verification',
};

/** The runtime's name for it: "InstructionError(0, Custom(1))". */
const nameOf = (failure: FailedTransactionMetadata) =>
  /err: (.*?), meta:/s.exec(failure.toString())?.[1] ?? '';

/** In the words of a node. */
function refuse(failure: FailedTransactionMetadata): Error {
  const told = nameOf(failure);
  const [, at, code] = /InstructionError\((\d+), Custom\((\d+)\)/.exec(told) ?? [];
  const [, poor] = /InsufficientFundsForRent \{ account_index: (\d+)/.exec(told) ?? [];
  const words =
    (code && `Error processing Instruction ${at}: custom program error: 0x${Number(code).toString(16)}`) ||
    (poor && `Transaction results in an account (${poor}) with insufficient funds for rent`) ||
    (WORDS[told] ?? told);
  return new Error(`Transaction simulation failed: ${words}`);
}

/** As a simulation's reply has it: {"InstructionError":[0,{"Custom":1}]}. */
const tellError = (failure: FailedTransactionMetadata): unknown =>
  JSON.parse(
    nameOf(failure)
      .replace(/^InstructionError\((\d+), (.*)\)$/, '{"InstructionError":[$1,$2]}')
      .replace(/(\w+)\((\d+)\)/, '{"$1":$2}')
      .replace(/^(\w+) \{ (\w+): (\d+) \}$/, '{"$1":{"$2":$3}}')
      .replace(/(?<!")\b[A-Z]\w+\b(?!")/, '"$&"'),
  );

/** Without its accounts, a transaction isn't even simulated. */
const UNLOADED: Record<string, string> = {
  AddressLookupTableNotFound: "Transaction loads an address table account that doesn't exist",
  InvalidAddressLookupTableIndex: 'Transaction address table lookup uses an invalid index',
  InvalidAddressLookupTableOwner: 'Transaction loads an address table account with an invalid owner',
  InvalidAddressLookupTableData: 'Transaction loads an address table account with invalid data',
};

function requireRecent({ lifetimeToken = '' }: Message, commitment?: Commitment): void {
  if (!isRecent(lifetimeToken, commitment))
    throw new Error('Transaction simulation failed: Blockhash not found');
}

async function read(signed: string, ledger: Ledger): Promise<AccountTransaction> {
  const transaction = getTransactionDecoder().decode(hexToBytes(signed));
  const message = readMessage(transaction.messageBytes);
  requireRecent(message);
  const addresses = accountsOf(message);
  await Promise.all(addresses.map(loadPlaces));
  for (const address of addresses) prepare(address, ledger);
  const before = addresses.map(look);
  // Simulate first: the runtime remembers what is sent, and a refused transaction may be sent again.
  const trial = runtime.simulateTransaction(transaction);
  if (trial instanceof FailedTransactionMetadata) throw refuse(trial);
  const result = runtime.sendTransaction(transaction);
  if (result instanceof FailedTransactionMetadata) throw refuse(result);
  // What is added to a lookup table counts from the next slot.
  runtime.warpToSlot(runtime.getClock().slot + 1n);
  const after = addresses.map(look);
  stakes.noteStakes(addresses);

  const fee = feeOf(message);
  const [payer = SYSTEM_PROGRAM] = addresses;
  const changesOf = (tell: (holding: Holding | undefined) => bigint) =>
    addresses.map((address, at): [string, bigint] => [address, tell(after[at]) - tell(before[at])]);
  const coins = changesOf(holding => holding?.lamports ?? 0n).map(([address, change]): [string, bigint] => [
    address,
    address === payer ? change + fee : change,
  ]);
  const mints = new Set(after.flatMap(({ mint }) => mint ?? []));
  const tokens = [...mints].flatMap(mint =>
    toMoves(
      changesOf(holding => (holding?.mint === mint ? holding.units : 0n)),
      mint,
    ),
  );
  const txId = base58.encode(new Uint8Array(transaction.signatures[payer] ?? []));
  taken.set(txId, performance.now());
  return { txId, moves: [...toMoves(coins), ...tokens], payer, fee };
}

// The node

const answer = <T>(value: T, slot = getSlot()) => ({ context: { slot }, value });

interface Asked {
  commitment?: Commitment;
}

interface Sending {
  encoding?: 'base58' | 'base64';
  skipPreflight?: boolean;
  preflightCommitment?: Commitment;
}

interface Slice {
  offset: number;
  length: number;
}

const tell = (
  account: EncodedAccount | undefined,
  { offset, length }: Slice = { offset: 0, length: Infinity },
) =>
  account && {
    owner: account.programAddress,
    lamports: Number(account.lamports),
    data: [Buffer.from(account.data.slice(offset, offset + length)).toString('base64'), 'base64'],
    executable: account.executable,
    rentEpoch: 0,
    space: account.data.length,
  };

const INVALID_PARAMS = -32602;
const MOST_ACCOUNTS = 100;

const methods = (ledger: Ledger): RpcMethods => ({
  getLatestBlockhash({ commitment = 'finalized' }: Asked = {}) {
    const slot = getSlot(commitment);
    return answer({ blockhash: issueHash(slot), lastValidBlockHeight: slot + LIFETIME }, slot);
  },
  isBlockhashValid: (hash: string, { commitment = 'finalized' }: Asked = {}) =>
    answer(isRecent(hash, commitment), getSlot(commitment)),
  getFeeForMessage(text: string) {
    const message = readMessage(Buffer.from(text, 'base64'));
    return answer(isRecent(message.lifetimeToken ?? '') ? Number(feeOf(message)) : null);
  },
  getMinimumBalanceForRentExemption: (bytes: number) => Number(rentOf(bytes)),
  async getAccountInfo(address: string) {
    await loadPlaces(address);
    const account = prepare(address, ledger);
    return answer(tell(account));
  },
  async simulateTransaction(text: string, { accounts }: { accounts: { addresses: string[] } }) {
    const transaction = getTransactionDecoder().decode(Buffer.from(text, 'base64'));
    const addresses = accountsOf(readMessage(transaction.messageBytes));
    await Promise.all(addresses.map(loadPlaces));
    for (const address of addresses) prepare(address, ledger);
    const result = runtime.withSigverify(false).simulateTransaction(transaction);
    runtime.withSigverify(true);
    if (result instanceof FailedTransactionMetadata) {
      const unloaded = UNLOADED[nameOf(result)];
      if (unloaded) throw new RpcError(`invalid transaction: ${unloaded}`, INVALID_PARAMS);
      return answer({ err: tellError(result), logs: result.meta().logs(), accounts: null });
    }
    const changed = new Map(result.postAccounts().map(account => [String(account.address), account]));
    return answer({
      err: null,
      logs: result.meta().logs(),
      accounts: accounts.addresses.map(address => tell(changed.get(address) ?? find(address)) ?? null),
    });
  },
  async getMultipleAccounts(addresses: string[], { dataSlice }: { dataSlice?: Slice }) {
    if (addresses.length > MOST_ACCOUNTS)
      throw new RpcError(`Too many inputs provided; max ${MOST_ACCOUNTS}`, INVALID_PARAMS);
    await Promise.all(addresses.map(loadPlaces));
    return answer(addresses.map(address => tell(prepare(address, ledger), dataSlice) ?? null));
  },
  getSignatureStatuses: (signatures: string[]) =>
    answer(
      signatures.map(signature => {
        const { time } = ledger.find(signature) ?? {};
        if (time === undefined) return null;
        const count = (questions.get(signature) ?? 0) + 1;
        questions.set(signature, count);
        const sentAt = taken.get(signature) ?? Infinity;
        const age = Math.max(Date.now() - time, performance.now() - sentAt, count * QUESTION_MS);
        if (age < CONFIRMED_MS / 2) return null;
        const confirmationStatus = age < CONFIRMED_MS ? 'processed' : 'confirmed';
        return { slot: getSlot(), err: null, confirmationStatus, confirmations: 0 };
      }),
    ),
  async sendTransaction(
    text: string,
    { encoding, skipPreflight, preflightCommitment = 'finalized' }: Sending = {},
  ) {
    const bytes = encoding === 'base64' ? Buffer.from(text, 'base64') : Buffer.from(base58.decode(text));
    const { messageBytes, signatures } = getTransactionDecoder().decode(bytes);
    if (!skipPreflight) requireRecent(readMessage(messageBytes), preflightCommitment);
    const sent = ledger.send('', bytes.toString('hex'));
    // Without the check, a node takes everything, and the network drops what it can't use.
    const [first] = Object.values(signatures);
    return skipPreflight ? sent.catch(() => base58.encode(new Uint8Array(first ?? []))) : sent;
  },
});

export const solana: SimulatedChains = {
  SOL: { fee: '0.000005', read, node: methods, staking: stakes.of },
};
