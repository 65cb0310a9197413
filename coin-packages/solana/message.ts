/** Messages and transactions of Solana, as its network has them, and as the scripts of a card want to read them. */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { SDKError } from 'card-sdk/error';
import { compact, decodeLength, PACKET_DATA_SIZE, take } from './bytes';
import { COMPUTE_BUDGET_PROGRAM_ID, PUBLIC_KEY_LENGTH, toHex } from './keys';

/**
 * The constructor of `VersionedTransaction` insists on this length, and its `deserialize` cuts the
 * leading signatures out by it.
 */
export const SIGNATURE_LENGTH_IN_BYTES = 64;
/** A first byte above it marks a versioned message. */
export const VERSION_PREFIX_MASK = 0x7f;
/** Fills up the keys of a card's form. */
export const PADDING_PUBLICKEY = 'ff'.repeat(PUBLIC_KEY_LENGTH);

/**
 * Caps the part before the instructions in `Message`, the whole of a `MessageV0`, and a whole
 * serialized transaction.
 */
const MAX_MESSAGE_BYTES = 2048;

export interface MessageHeader {
  numRequiredSignatures: number;
  numReadonlySignedAccounts: number;
  numReadonlyUnsignedAccounts: number;
}

export interface CompiledInstruction {
  /** Indexes of program and accounts in the message's list of keys. */
  programIdIndex: number;
  accounts: number[];
  /** In hex. */
  data: string;
}

interface Content {
  header: MessageHeader;
  /** In hex. */
  accountKeys: string[];
  /** In hex. */
  recentBlockhash: string;
  instructions: CompiledInstruction[];
}

/**
 * Hands the same bytes back if they fit, so that it can wrap an expression. The limit is
 * inclusive: 2048 bytes pass a limit of 2048, and 2049 throw.
 */
function within(bytes: Uint8Array, limit: number): Uint8Array {
  if (bytes.length > limit) throw new RangeError(`${bytes.length} bytes do not fit ${limit}`);
  return bytes;
}

/**
 * Serves block hashes as well as keys, since both have the same length. It takes hex only; a
 * base58 text has to go through `toHex` first.
 */
function key(hex: string): Uint8Array {
  const bytes = hexToBytes(hex);
  if (bytes.length !== PUBLIC_KEY_LENGTH) throw new RangeError(`${hex} is not ${PUBLIC_KEY_LENGTH} bytes`);
  return bytes;
}

/**
 * Without this check a `Uint8Array` would silently wrap the number: 256 would become 0 and point
 * to the payer's account.
 */
const index = (value: number): number => {
  if (!Number.isInteger(value) || value < 0 || value > 0xff)
    throw new RangeError(`${value} does not fit a byte`);
  return value;
};

const encodeHeader = (header: MessageHeader): Uint8Array =>
  Uint8Array.of(
    index(header.numRequiredSignatures),
    index(header.numReadonlySignedAccounts),
    index(header.numReadonlyUnsignedAccounts),
  );

/**
 * Writes the program's index, then the accounts and the data, each after its own length. Program 2
 * with accounts [0, 1] and data "0a0b" becomes 02, 02 00 01, 02 0a 0b.
 */
function encodeInstruction({ programIdIndex, accounts, data }: CompiledInstruction): Uint8Array {
  const bytes = hexToBytes(data);
  return concatBytes(
    Uint8Array.of(index(programIdIndex)),
    compact(accounts.length),
    Uint8Array.from(accounts.map(index)),
    compact(bytes.length),
    bytes,
  );
}

/**
 * Leaves out the number of instructions: `Message.serialize` and `MessageV0.serialize` write it
 * themselves, while the card's forms go without it. The size limit holds for all instructions
 * together.
 */
const encodeInstructions = (instructions: CompiledInstruction[]): Uint8Array =>
  within(concatBytes(...instructions.map(encodeInstruction)), PACKET_DATA_SIZE);

/**
 * Like the other readers here, it consumes bytes from the front of a shared array. There is no
 * offset, so the order of the calls decides what each of them gets.
 */
function readHeader(bytes: number[]): MessageHeader {
  const [numRequiredSignatures = 0, numReadonlySignedAccounts = 0, numReadonlyUnsignedAccounts = 0] = take(
    bytes,
    3,
  );
  return { numRequiredSignatures, numReadonlySignedAccounts, numReadonlyUnsignedAccounts };
}

/**
 * The count is decoded before the first `read`, and then `read` runs that many times in sequence,
 * each time on what the previous call has left over.
 */
const readList = <T>(bytes: number[], read: () => T): T[] =>
  Array.from({ length: decodeLength(bytes) }, read);
const readKey = (bytes: number[]): string => bytesToHex(take(bytes, PUBLIC_KEY_LENGTH));

const readInstruction = (bytes: number[]): CompiledInstruction => {
  const [programIdIndex = 0] = take(bytes, 1);
  // The argument is evaluated first: `decodeLength` consumes the length, and only then does `take`
  // remove that many bytes.
  const accounts = [...take(bytes, decodeLength(bytes))];
  return { programIdIndex, accounts, data: bytesToHex(take(bytes, decodeLength(bytes))) };
};

/**
 * Pads with zeros at the end. Content longer than the field makes `set` throw a RangeError, so
 * nothing is cut off silently.
 */
const filled = (bytes: Uint8Array, length: number): Uint8Array => {
  const field = new Uint8Array(length);
  field.set(bytes);
  return field;
};

/** Unit limit and unit price, as instructions of 8 and 12 bytes. */
const COMPUTE_BUDGET_BYTES = 20;
/** The instruction that makes an account with the longest seed there is. */
const SEED_INSTRUCTION_BYTES = 129;

/** The legacy message format, which every Solana network supports. */
export class Message {
  readonly header: MessageHeader;
  readonly accountKeys: string[];
  /**
   * Hex here but base58 in `MessageV0`, so code that handles both classes has to convert.
   */
  readonly recentBlockhash: string;
  readonly instructions: CompiledInstruction[];

  constructor({ header, accountKeys, recentBlockhash, instructions }: Content) {
    this.header = header;
    this.accountKeys = accountKeys;
    this.recentBlockhash = recentBlockhash;
    this.instructions = instructions;
  }

  serializeHeader = (): string => bytesToHex(encodeHeader(this.header));

  /**
   * The part up to the block hash and the instructions are checked against separate limits; the
   * sum of both is checked only when a transaction is serialized.
   */
  serialize(): Uint8Array {
    const head = concatBytes(
      encodeHeader(this.header),
      compact(this.accountKeys.length),
      ...this.accountKeys.map(key),
      key(this.recentBlockhash),
    );
    const count = compact(this.instructions.length);
    return concatBytes(within(head, MAX_MESSAGE_BYTES), count, encodeInstructions(this.instructions));
  }

  /**
   * With 3 keys and a length of 6 it appends three padding keys. A list that is already longer
   * stays as it is and is not cut.
   */
  reservePaddingAccountKeys = (length: number): string[] => [
    ...this.accountKeys,
    ...Array<string>(Math.max(0, length - this.accountKeys.length)).fill(PADDING_PUBLICKEY),
  ];

  // As a card's scripts read it: the number of keys, the keys filled up, the block hash, the instructions.

  serializeTransferMessage = (): string => this.#encodeSignData(6, this.#encodeFirst(3, 1));

  /**
   * Nine key places. Four instructions are the two of the compute budget plus creation and
   * transfer, and all are encoded; with any other number only the first two are.
   */
  serializeCreateAndTransferSPLToken = (): string => this.#encodeSignData(9, this.#encodeFirst(4, 2));

  /**
   * Expects the instruction that creates the account to be the first one outside the compute
   * budget, as `compileTransaction` arranges it. That one gets a field of fixed length, so the
   * instructions after it start at the same place whatever the length of the seed.
   */
  serializeDelegateAndCreateAccountWithSeed(): string {
    const [create, ...others] = this.#otherInstructions();
    // Without any such instruction the field consists of zeros only.
    const seedPart = create ? encodeInstruction(create) : new Uint8Array();
    return this.#encodeSignData(
      10,
      this.#encodeComputeBudget(),
      filled(seedPart, SEED_INSTRUCTION_BYTES),
      encodeInstructions(others),
    );
  }

  serializeUndelegate = (): string =>
    this.#encodeSignData(5, this.#encodeComputeBudget(), encodeInstructions(this.#otherInstructions()));

  serializeWithdraw = (): string =>
    this.#encodeSignData(7, this.#encodeComputeBudget(), encodeInstructions(this.#otherInstructions()));

  /**
   * The count in front is that of the real keys, not of the padded ones, which lets a reader tell
   * them apart. Padding keeps the later parts in place: for a transfer with up to 6 keys, the
   * instructions start after 1 + 6 × 32 + 32 = 225 bytes. The message header is not included;
   * `serializeHeader` gives it separately.
   */
  #encodeSignData(keyCount: number, ...instructionArea: Uint8Array[]): string {
    const keys = this.reservePaddingAccountKeys(keyCount).map(key);
    const head = concatBytes(compact(this.accountKeys.length), ...keys, key(this.recentBlockhash));
    return bytesToHex(concatBytes(within(head, MAX_MESSAGE_BYTES), ...instructionArea));
  }

  /** Some scripts take the compute budget's instructions, too: `complete` is the number of instructions with these. */
  #encodeFirst(complete: number, otherwise: number): Uint8Array {
    // For `serializeTransferMessage`, with 3 and 1, three instructions are encoded in full, while
    // a lone payment takes the other branch and is encoded by itself.
    const { instructions } = this;
    return encodeInstructions(
      instructions.length === complete ? instructions : instructions.slice(0, otherwise),
    );
  }

  /**
   * Compares in hex, the form of `accountKeys`. It has to be an arrow function because `filter`
   * receives it detached from its object.
   */
  #isComputeBudget = ({ programIdIndex }: CompiledInstruction): boolean =>
    this.accountKeys[programIdIndex] === toHex(COMPUTE_BUDGET_PROGRAM_ID);

  #otherInstructions = () => this.instructions.filter(instruction => !this.#isComputeBudget(instruction));

  /**
   * Without a compute budget the area is still there, as 20 zeros, so whatever follows keeps its
   * position.
   */
  #encodeComputeBudget = () =>
    filled(encodeInstructions(this.instructions.filter(this.#isComputeBudget)), COMPUTE_BUDGET_BYTES);

  static from(buffer: Uint8Array): Message {
    // The readers use this copy up; the caller's buffer stays intact.
    const bytes = [...buffer];
    if (VersionedMessage.deserializeMessageVersion(buffer) !== 'legacy')
      throw new Error('Versioned messages must be deserialized with VersionedMessage.deserialize()');
    // The properties are evaluated from top to bottom, and that is the order of the parts in the
    // bytes. Rearranging them would misread the message.
    return new Message({
      header: readHeader(bytes),
      accountKeys: readList(bytes, () => readKey(bytes)),
      recentBlockhash: readKey(bytes),
      instructions: readList(bytes, () => readInstruction(bytes)),
    });
  }
}

export interface AddressTableLookup {
  /**
   * In hex, like the keys in the message itself.
   */
  accountKey: string;
  writableIndexes: number[];
  readonlyIndexes: number[];
}

/** Version 0: more accounts, which it looks up in tables of the chain. */
export class MessageV0 {
  readonly header: MessageHeader;
  /** Only the keys in the message itself, without those from lookup tables. */
  readonly accountKeys: string[];
  /** In base58. */
  readonly recentBlockhash: string;
  readonly instructions: CompiledInstruction[];
  readonly addressTableLookups: AddressTableLookup[];

  constructor(content: Content & { addressTableLookups: AddressTableLookup[] }) {
    this.header = content.header;
    this.accountKeys = content.accountKeys;
    this.recentBlockhash = content.recentBlockhash;
    this.instructions = content.instructions;
    this.addressTableLookups = content.addressTableLookups;
  }

  serialize(): Uint8Array {
    const indexes = (list: number[]) => [compact(list.length), Uint8Array.from(list.map(index))];
    // Each table becomes its key, then the writable and then the read-only indexes, both with
    // their count in front.
    const lookups = this.addressTableLookups.flatMap(({ accountKey, writableIndexes, readonlyIndexes }) => [
      key(accountKey),
      ...indexes(writableIndexes),
      ...indexes(readonlyIndexes),
    ]);
    // The first byte, 0x80, is the versioned mark with version 0 in its lower seven bits. The
    // block hash goes from base58 to hex so that `key` can check its length.
    const bytes = concatBytes(
      Uint8Array.of(0x80),
      encodeHeader(this.header),
      compact(this.accountKeys.length),
      ...this.accountKeys.map(key),
      key(toHex(this.recentBlockhash)),
      compact(this.instructions.length),
      encodeInstructions(this.instructions),
      compact(this.addressTableLookups.length),
      ...lookups,
    );
    return within(bytes, MAX_MESSAGE_BYTES);
  }

  /**
   * Skips the version byte without looking at it, so the caller must have established version 0,
   * as `VersionedMessage.deserialize` does.
   */
  static deserialize(buffer: Uint8Array): MessageV0 {
    const bytes = [...buffer.subarray(1)];
    return new MessageV0({
      header: readHeader(bytes),
      accountKeys: readList(bytes, () => readKey(bytes)),
      recentBlockhash: base58.encode(take(bytes, PUBLIC_KEY_LENGTH)),
      instructions: readList(bytes, () => readInstruction(bytes)),
      addressTableLookups: readList(bytes, () => ({
        accountKey: readKey(bytes),
        writableIndexes: [...take(bytes, decodeLength(bytes))],
        readonlyIndexes: [...take(bytes, decodeLength(bytes))],
      })),
    });
  }
}

export type AnyMessage = Message | MessageV0;

export const VersionedMessage = {
  // A legacy message starts with its number of signers, which stays below 128. So 0x01 is
  // unchanged by the mask and means legacy, whereas 0x80 gives version 0 and 0x81 version 1. Empty
  // input counts as legacy.
  deserializeMessageVersion([first = 0]: Uint8Array): 'legacy' | number {
    const version = first & VERSION_PREFIX_MASK;
    return version === first ? 'legacy' : version;
  },

  deserialize(bytes: Uint8Array): AnyMessage {
    const version = VersionedMessage.deserializeMessageVersion(bytes);
    if (version === 'legacy') return Message.from(bytes);
    if (version === 0) return MessageV0.deserialize(bytes);
    throw new Error(`Transaction message version ${version} deserialization is not supported`);
  },

  /** @param recentBlockhash in base58 */
  withRecentBlockhash(message: AnyMessage, recentBlockhash: string): AnyMessage {
    // Returns a new message and leaves the given one as it was, though both share their keys and
    // instructions.
    if (message instanceof MessageV0) return new MessageV0({ ...message, recentBlockhash });
    if (message instanceof Message)
      return new Message({ ...message, recentBlockhash: toHex(recentBlockhash) });
    // Message objects of another library end up here too, because they are instances of neither
    // class.
    throw new SDKError(
      'VersionedMessage.withRecentBlockhash',
      'unsupported message version, cannot set its recent blockhash',
    );
  },
};

export class VersionedTransaction {
  /** One for each required signer, in the order of the keys; a missing signature is all zeros. */
  readonly signatures: Uint8Array[];

  constructor(
    readonly message: AnyMessage,
    signatures: Uint8Array[],
  ) {
    if (!signatures) throw new Error('Signatures are required');
    // Signatures belong to signers by position alone, so a list of another length could not be
    // assigned to the keys.
    if (signatures.length !== message.header.numRequiredSignatures)
      throw new Error('Expected signatures length to be equal to the number of required signatures');
    if (signatures.some(({ length }) => length !== SIGNATURE_LENGTH_IN_BYTES))
      throw new RangeError(`A signature has ${SIGNATURE_LENGTH_IN_BYTES} bytes`);
    this.signatures = signatures;
  }

  serialize = (): Uint8Array =>
    within(
      concatBytes(compact(this.signatures.length), ...this.signatures, this.message.serialize()),
      MAX_MESSAGE_BYTES,
    );

  static deserialize(buffer: Uint8Array): VersionedTransaction {
    const bytes = [...buffer];
    const signatures = readList(bytes, () => take(bytes, SIGNATURE_LENGTH_IN_BYTES));
    // Runs after the signatures have been taken off the front; what remains in `bytes` is exactly
    // the message.
    return new VersionedTransaction(VersionedMessage.deserialize(Uint8Array.from(bytes)), signatures);
  }
}
