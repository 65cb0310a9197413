/**
 * Path, then a message without its header: the number of its keys, the keys filled up to a number that the kind has, the
 * block's hash, and the instructions. Token and maker's signature stand at the end. The card knows what each instruction
 * changes, writes the message from that, and signs it.
 */
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { splitAtToken, type Token } from '../maker/token';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

/**
 * Keys, the block's hash and the token's mint all have this length.
 */
const KEY_BYTES = 32;

interface Instruction {
  /** Found by the program's key and the first bytes of the data. */
  name: string;
  /**
   * Public keys in base58, in the instruction's own order. An index beyond the message's keys
   * gives ''.
   */
  accounts: string[];
  data: Uint8Array;
  /** The whole instruction, as it arrived. */
  bytes: Uint8Array;
}

/**
 * An operation is recognized by the key of its program together with the number in the first bytes
 * of its data.
 */
interface Kind {
  program: string;
  /** How many bytes name the operation. */
  tagBytes: number;
  /**
   * Compared with the leading bytes read as a little-endian number.
   */
  tag: number;
  /** Which of its accounts it changes. */
  writable: number[];
}

const SYSTEM = '11111111111111111111111111111111';
/**
 * Both token programs use the same number and the same account order for a checked transfer, so
 * `transferToken` has one entry for each.
 */
const TOKENS = ['TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA', 'TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb'];
const ASSOCIATED = 'ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL';
const STAKE = 'Stake11111111111111111111111111111111111111';
const BUDGET = 'ComputeBudget111111111111111111111111111111';

/**
 * `writable` holds positions in the instruction's account list. A checked token transfer has
 * source, mint, destination and owner, so 0 and 2 change. The signer needs no entry for its own
 * sake, since `form` counts the first key as writable from the start.
 */
const KINDS: Record<string, Kind[]> = {
  transfer: [{ program: SYSTEM, tagBytes: 4, tag: 2, writable: [0, 1] }],
  createWithSeed: [{ program: SYSTEM, tagBytes: 4, tag: 3, writable: [0, 1] }],
  transferToken: TOKENS.map(program => ({ program, tagBytes: 1, tag: 12, writable: [0, 2] })),
  createTokenAccount: [{ program: ASSOCIATED, tagBytes: 1, tag: 1, writable: [0, 1] }],
  initialize: [{ program: STAKE, tagBytes: 4, tag: 0, writable: [0] }],
  delegate: [{ program: STAKE, tagBytes: 4, tag: 2, writable: [0] }],
  withdraw: [{ program: STAKE, tagBytes: 4, tag: 4, writable: [0, 1] }],
  deactivate: [{ program: STAKE, tagBytes: 4, tag: 5, writable: [0] }],
  unitLimit: [{ program: BUDGET, tagBytes: 1, tag: 2, writable: [] }],
  unitPrice: [{ program: BUDGET, tagBytes: 1, tag: 3, writable: [] }],
};

/**
 * `slice` makes a copy first, because `reverse` works in place and would otherwise turn round
 * bytes of the argument that are still to be signed. The bytes 02 00 00 00 give 2.
 */
const little = (bytes: Uint8Array): bigint => toNumber(bytes.slice().reverse());

/** Splits off one instruction. All its lengths have one byte. */
function cutInstruction(area: Uint8Array, keys: string[], writable: Set<string>): [Instruction, Uint8Array] {
  // An instruction is the index of its program, the number of accounts, their indexes, the length
  // of the data and the data. With two accounts and 12 bytes of data, `dataAt` is 5 and `end` is
  // 17.
  const [program = 0, count = 0] = area;
  const dataAt = 3 + count;
  const end = dataAt + (area[dataAt - 1] ?? 0);
  // Solana's compact lengths continue in a second byte from 128 on, which this reader doesn't
  // handle. The check of `end` is needed because `subarray` would silently return less.
  if (count > 127 || (area[dataAt - 1] ?? 0) > 127 || end > area.length) throw new Error('No instruction');
  const accounts = [...area.subarray(2, 2 + count)].map(at => keys[at] ?? '');
  const data = area.subarray(dataAt, end);
  for (const [name, kinds] of Object.entries(KINDS)) {
    const kind = kinds.find(
      ({ program: id, tagBytes, tag }) =>
        id === keys[program] && little(data.subarray(0, tagBytes)) === BigInt(tag),
    );
    if (!kind) continue;
    // The set is shared by all instructions of the message, so an account that several of them
    // change counts once in the header.
    for (const at of kind.writable) writable.add(accounts[at] ?? '');
    // `bytes` includes the indexes and lengths, so that `form` can join the instructions again
    // without encoding them.
    return [{ name, accounts, data, bytes: area.subarray(0, end) }, area.subarray(end)];
  }
  throw new Error('An instruction that this script does not know');
}

interface Form {
  /**
   * The number of key slots before the block's hash. A message with fewer keys leaves the other
   * slots unused.
   */
  keyCount: number;
  /** The names of its instructions, in their order. */
  instructions: string[];
  /** Widths of leading parts that are filled up with zeros. */
  parts?: number[];
  /**
   * If set, the token's data is split off the end before any instruction is read.
   */
  hasToken?: boolean;
  /**
   * Gets the instructions without those for the compute budget and returns the lines for the
   * screen. It may throw if the details don't fit together.
   */
  show(instructions: Instruction[], token?: Token): string[];
}

const BUDGET_NAMES = ['unitLimit', 'unitPrice'];

const form = ({ keyCount, instructions: expected, parts = [], hasToken, show }: Form): Program => ({
  argument(argument) {
    const [path, whole] = splitAtPath(argument);
    // This has to come first: `readAll` takes everything that isn't zero for an instruction and
    // would run into the token's data.
    const [rest, token] = hasToken ? splitAtToken(whole, KEY_BYTES) : [whole];
    const count = rest[0] ?? 0;
    // The hash stands after all slots, not after the last key. With 3 keys and 6 slots the keys
    // end at byte 97, but the hash begins at 193. If there are more keys than slots, it follows
    // them directly.
    const hashAt = 1 + Math.max(count, keyCount) * KEY_BYTES;
    const keyBytes = rest.subarray(1, 1 + count * KEY_BYTES);
    const keys = Array.from({ length: count }, (_, at) =>
      base58.encode(keyBytes.subarray(at * KEY_BYTES, (at + 1) * KEY_BYTES)),
    );
    // The first key pays the fee, so it is writable whatever the instructions do.
    const writable = new Set([keys[0] ?? '']);
    const found: Instruction[] = [];
    const readAll = (area: Uint8Array) => {
      // Zeros to the end mean that nothing is left. Each pass takes at least three bytes or
      // throws, so the loop ends.
      for (let left = area; left.some(byte => byte !== 0); ) {
        const [instruction, after] = cutInstruction(left, keys, writable);
        found.push(instruction);
        left = after;
      }
    };
    let at = hashAt + KEY_BYTES;
    // Each filled part is read by itself. In one go, the zeros at the end of a part would be taken
    // for the start of the next instruction.
    for (const width of parts) {
      readAll(rest.subarray(at, at + width));
      at += width;
    }
    readAll(rest.subarray(at));

    const own = found.filter(({ name }) => !BUDGET_NAMES.includes(name));
    const names = found.map(({ name }) => name).join();
    // The names must match in number and order. Both budget instructions may stand in front, limit
    // before price; one of them alone is refused.
    if (names !== expected.join() && names !== [...BUDGET_NAMES, ...expected].join())
      throw new Error(`Another transaction: ${names}`);
    // The header says: one signer, no read-only signer, then how many other keys are read-only,
    // then the number of keys. A transfer with sender, recipient and system program has two
    // writable keys of three, so it starts with 1, 0, 1, 3. On the network a key's position
    // decides whether it is writable, so writable keys must come before read-only ones.
    const message = concatBytes(
      Uint8Array.of(1, 0, count - writable.size, count),
      keyBytes,
      rest.subarray(hashAt, hashAt + KEY_BYTES),
      Uint8Array.of(found.length),
      ...found.map(({ bytes }) => bytes),
    );
    return { path, curve: SignCurve.ED25519, data: message, screen: show(own, token) };
  },
});

const sol = (lamports: Uint8Array) => `${formatUnits(little(lamports), 9).replace(/\.0$/, '')} SOL`;

/**
 * After four bytes for the operation come eight for the lamports: 1500000000 is shown as "1.5
 * SOL". The second account receives them.
 */
const transfer = form({
  keyCount: 6,
  instructions: ['transfer'],
  show: ([{ accounts, data } = nothing]) => [sol(data.subarray(4, 12)), `to ${accounts[1]}`],
});
/**
 * The default for `show`, evaluated when `show` runs, so it can stand below `transfer`. By then
 * `form` has checked that the expected instructions are there.
 */
const nothing: Instruction = { name: '', accounts: [], data: new Uint8Array(), bytes: new Uint8Array() };

/** @param to the recipient on the screen: a token account, or the owner of a newly created one */
function showToken(
  { accounts, data }: Instruction,
  to: string | undefined,
  token: Token | undefined,
): string[] {
  const [, mint = ''] = accounts;
  // The token's data has the mint as hex and the instruction has it in base58, so both are
  // compared as hex.
  const isSame = token && token.contract === `0x${bytesToHex(base58.decode(mint))}`;
  // The data is the operation, eight bytes of amount, then the decimals at byte 9. They must agree
  // with the token's, or the amount on the screen would be wrong by powers of ten.
  if (!isSame || token.decimals !== data[9]) throw new Error('The token is another one');
  const units = formatUnits(little(data.subarray(1, 9)), token.decimals).replace(/\.0$/, '');
  return [`${units} ${token.symbol}`, `to ${to}`, ...(token.isKnown ? [] : [`token ${mint}`])];
}

const splToken = form({
  keyCount: 6,
  instructions: ['transferToken'],
  hasToken: true,
  show: ([moved = nothing], token) => showToken(moved, moved.accounts[2], token),
});
const createAndSplToken = form({
  keyCount: 9,
  instructions: ['createTokenAccount', 'transferToken'],
  hasToken: true,
  show([created = nothing, moved = nothing], token) {
    // The new account must be the one that gets the tokens. Only then does its owner, the third
    // account of the creation, truthfully name the recipient.
    if (created.accounts[1] !== moved.accounts[2]) throw new Error('Another account than the new one');
    return showToken(moved, created.accounts[2], token);
  },
});

/**
 * Both budget instructions fill this exactly. Without accounts each has three bytes around its
 * data, so the limit takes 3 + 5 and the price 3 + 9.
 */
const BUDGET_PART = 20;
/**
 * A creation with two accounts and a seed of 32 bytes fills this: 5 bytes around 124 bytes of
 * data. A shorter seed leaves zeros at the end.
 */
const SEED_PART = 129;

const SIGN_IN = ' wants you to sign in with your Solana account:\n';

/** Whether this "message" is really a transaction of the signer, which must not be signed as a message. */
const isTransaction = (data: Uint8Array, signer: Uint8Array): boolean => {
  // A message with a version starts with a byte whose highest bit is set, and the header follows
  // it. So the first key is at byte 4 without a version and at byte 5 with one.
  const start = (data[0] ?? 0) >= 0x80 ? 1 : 0;
  // The first header byte is the number of signers, whose keys come first in the list. No others
  // are compared. If it is 0 or the data is empty, the result is false.
  const signers = data[start] ?? 0;
  return Array.from({ length: signers }, (_, at) => start + 4 + at * KEY_BYTES).some(
    at => bytesToHex(data.subarray(at, at + KEY_BYTES)) === bytesToHex(signer),
  );
};

/**
 * Names with and without a compute budget share one program, since `form` accepts both sets of
 * instructions.
 */
export const programs: Programs = {
  TRANSFER: transfer,
  TRANSFER_WITH_COMPUTE_BUDGET: transfer,
  SPL_TOKEN: splToken,
  SPL_TOKEN_WITH_COMPUTE_BUDGET: splToken,
  CREATE_AND_SPL_TOKEN: createAndSplToken,
  CREATE_AND_SPL_TOKEN_WITH_COMPUTE_BUDGET: createAndSplToken,
  UNDELEGATE: form({
    keyCount: 5,
    instructions: ['deactivate'],
    parts: [BUDGET_PART],
    show: ([{ accounts } = nothing]) => ['Stop staking', `of ${accounts[0]}`],
  }),
  DELEGATE_AND_CREATE_ACCOUNT_WITH_SEED: form({
    keyCount: 10,
    instructions: ['createWithSeed', 'initialize', 'delegate'],
    parts: [BUDGET_PART, SEED_PART],
    show([{ data } = nothing, , { accounts } = nothing]) {
      // The data is the operation (4), the base key (32), the seed's length (8), the seed, then
      // the lamports. A seed of 10 bytes puts them at 54.
      const lamportsAt = 44 + Number(little(data.subarray(36, 44)));
      return [`Stake ${sol(data.subarray(lamportsAt, lamportsAt + 8))}`, `with ${accounts[1]}`];
    },
  }),
  STAKING_WITHDRAW: form({
    keyCount: 7,
    instructions: ['withdraw'],
    parts: [BUDGET_PART],
    show: ([{ accounts, data } = nothing]) => [`Withdraw ${sol(data.subarray(4, 12))}`, `to ${accounts[1]}`],
  }),
  SIGN_IN: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      // The text before the fixed sentence is the domain, and what follows is the account. Without
      // the sentence, `account` is undefined and the request is refused.
      const [domain, account] = new TextDecoder().decode(data).split(SIGN_IN);
      if (!domain || !account) throw new Error('This is no request to sign in');
      return { path, curve: SignCurve.ED25519, data, screen: ['Sign in', `to ${domain}`] };
    },
  },
  SIGN_MESSAGE: {
    argument(argument, card) {
      const [path, data] = splitAtPath(argument);
      // The card has to supply the key, because the argument has just the path and the text.
      if (isTransaction(data, card.publicKeyAt(path))) throw new Error('This is a transaction');
      return {
        path,
        curve: SignCurve.ED25519,
        data,
        screen: ['Sign message', new TextDecoder().decode(data)],
      };
    },
  },
  SMART_CONTRACT: {
    uvoVersion: 336,
    // The bytes are signed as they arrive without being read, so the screen can give no more than
    // their length.
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      return { path, curve: SignCurve.ED25519, data, screen: ['Sign transaction', `${data.length} bytes`] };
    },
  },
};
