/**
 * The Cosmos SDK messages that cards sign, in Protocol Buffers. Zeros and empty strings are written too, unlike in most
 * encoders: the cards' scripts write them, and the signature covers those bytes.
 */

/** How to encode and decode one type of value. The message writes the tag. */
interface Wire<T> {
  /** The wire type of Protocol Buffers: 0 for numbers, 2 for values with their length in front. */
  type: 0 | 2;
  /**
   * Must match what encode writes: buffers are allocated from this sum, and a Uint8Array silently
   * ignores single bytes written past its end.
   */
  encodingLength(value: T): number;
  /**
   * Returns the offset behind the last byte written, where the next tag goes.
   */
  encode(value: T, buffer: Uint8Array, offset: number): number;
  /** Never reads beyond `end`. */
  decode(buffer: Uint8Array, offset: number, end: number): [value: T, next: number];
}

/**
 * Returns never, so that it can stand in any expression, such as behind `??` in skip.
 */
const invalid = (): never => {
  throw new Error('Decoded message is not valid');
};

/**
 * Seven bits per byte, the lowest first; 128 is added to each byte that has a successor. Division
 * replaces shifts because JavaScript's bit operators cut numbers to 32 bits. Exact up to
 * Number.MAX_SAFE_INTEGER.
 */
const varint: Wire<number> = {
  type: 0,
  encodingLength(value) {
    let length = 1;
    for (let rest = value; rest >= 128; rest = Math.floor(rest / 128)) length += 1;
    return length;
  },
  encode(value, buffer, offset) {
    let at = offset;
    let rest = value;
    // For 300, the loop writes 300 % 128 + 128 = 172 and leaves 2, which gives ac02.
    for (; rest >= 128; rest = Math.floor(rest / 128)) buffer[at++] = (rest % 128) + 128;
    buffer[at++] = rest;
    return at;
  },
  decode(buffer, offset, end) {
    let value = 0;
    for (let at = offset, scale = 1; at < end; at += 1, scale *= 128) {
      const byte = buffer[at] ?? 0;
      value += (byte & 127) * scale;
      if (byte < 128) return [value, at + 1];
    }
    // Reached when the range ends while the last byte still announces another, or when the range
    // is empty.
    return invalid();
  },
};

const bytes: Wire<Uint8Array> = {
  type: 2,
  encodingLength: value => varint.encodingLength(value.length) + value.length,
  encode(value, buffer, offset) {
    const at = varint.encode(value.length, buffer, offset);
    buffer.set(value, at);
    return at + value.length;
  },
  decode(buffer, offset, end) {
    const [length, start] = varint.decode(buffer, offset, end);
    // Must come before the slice, which would quietly return fewer bytes than announced.
    if (start + length > end) return invalid();
    return [buffer.slice(start, start + length), start + length];
  },
};

const string: Wire<string> = {
  type: 2,
  // The length counts UTF-8 bytes, not characters: "é" takes two.
  encodingLength: value => bytes.encodingLength(new TextEncoder().encode(value)),
  encode: (value, buffer, offset) => bytes.encode(new TextEncoder().encode(value), buffer, offset),
  decode(buffer, offset, end) {
    const [value, next] = bytes.decode(buffer, offset, end);
    return [new TextDecoder().decode(value), next];
  },
};

/** Skips the value of an unknown field. Wire types 1 and 5 are fixed 64-bit and 32-bit numbers. */
function skip(type: number, buffer: Uint8Array, offset: number, end: number): number {
  if (type === 0) return varint.decode(buffer, offset, end)[1];
  if (type === 2) return bytes.decode(buffer, offset, end)[1];
  // Other wire types, such as the old groups, have no length that could be skipped, so the message
  // is refused.
  const next = offset + ({ 1: 8, 5: 4 }[type] ?? invalid());
  return next <= end ? next : invalid();
}

interface Field {
  name: string;
  number: number;
  /**
   * `never` lets wires of different value types share one list; the casts in this module go with
   * it.
   */
  wire: Wire<never>;
  required?: boolean;
  repeated?: boolean;
  /** The value after decoding if the input doesn't contain the field. */
  absent: unknown;
}

/**
 * The `bytes` counters belong to the message type, not to a call. Read them right after the call,
 * since the next one, even as part of an outer message, overwrites them.
 */
export interface Message<T> {
  encodingLength(message: T): number;
  encode: {
    (message: T, buffer?: Uint8Array, offset?: number): Uint8Array;
    /** How many bytes the last call has written. */
    bytes: number;
  };
  decode: {
    (buffer: Uint8Array, start?: number, end?: number): T;
    /** How many bytes the last call has read. */
    bytes: number;
  };
}

/**
 * Zero and the empty string count as present and are written. NaN counts as missing, like
 * undefined and null.
 */
const isPresent = (value: unknown): boolean =>
  value !== undefined && value !== null && !(typeof value === 'number' && Number.isNaN(value));

/**
 * Turns a list of fields into a codec. Both encodingLength and encode walk through valuesOf, so
 * they count and write the same values in the same order.
 */
function createMessage<T extends object>(fields: Field[]): Message<T> {
  /** Each value that will be written, behind its tag. */
  function* valuesOf(message: T): Generator<[Field, never]> {
    // The order of the field list decides the order of the bytes, whatever the order of the
    // object's keys. Reordering a list changes what is signed.
    for (const field of fields) {
      const value = (message as Record<string, unknown>)[field.name];
      if (!isPresent(value)) {
        if (field.required) throw new Error(`${field.name} is required`);
        continue;
      }
      // Each item of a list gets its own tag, and an empty list writes nothing.
      for (const item of field.repeated ? (value as unknown[]) : [value])
        if (isPresent(item)) yield [field, item as never];
    }
  }

  const encodingLength = (message: T) => {
    let length = 0;
    // The 1 is the tag, which fits into one byte only for field numbers up to 15. A higher one
    // would need changes here and in encode.
    for (const [{ wire }, value] of valuesOf(message)) length += 1 + wire.encodingLength(value);
    return length;
  };

  // Without a buffer, one of the exact size is created. With one, the whole buffer is returned,
  // not just the part written.
  const encode: Message<T>['encode'] = (
    message,
    buffer = new Uint8Array(encodingLength(message)),
    offset = 0,
  ) => {
    let at = offset;
    for (const [{ number, wire }, value] of valuesOf(message)) {
      // Field 2 with wire type 2 gives (2 << 3) | 2 = 0x12.
      buffer[at] = (number << 3) | wire.type;
      at = wire.encode(value, buffer, at + 1);
    }
    encode.bytes = at - offset;
    return buffer;
  };
  encode.bytes = 0;

  const decode: Message<T>['decode'] = (buffer, start = 0, end = buffer.length) => {
    if (end > buffer.length || start > buffer.length) return invalid();
    // Lists are created anew for each call; a shared one would collect items from earlier
    // messages.
    const found: Record<string, unknown> = Object.fromEntries(
      fields.map(({ name, absent, repeated }) => [name, repeated ? [] : absent]),
    );
    // The defaults can't show whether a field was sent, since an empty string may also have been
    // in the input.
    const seen = new Set<string>();
    let at = start;
    while (at < end) {
      const [tag, valueAt] = varint.decode(buffer, at, end);
      const field = fields.find(({ number }) => number === tag >> 3);
      const type = tag & 7;
      if (!field) {
        at = skip(type, buffer, valueAt, end);
        continue;
      }
      if (field.wire.type !== type) return invalid();
      const [value, next] = field.wire.decode(buffer, valueAt, end);
      at = next;
      seen.add(field.name);
      // A field that isn't a list but occurs twice keeps its last value.
      if (field.repeated) (found[field.name] as unknown[]).push(value);
      else found[field.name] = value;
    }
    if (fields.some(({ name, required }) => required && !seen.has(name))) return invalid();
    // Set only on success; after a refusal the count of an earlier call remains.
    decode.bytes = at - start;
    return found as T;
  };
  decode.bytes = 0;

  return { encodingLength, encode, decode };
}

/** A message inside another message. */
const nested = <T>(message: Message<T>): Wire<T> => ({
  type: 2,
  // The array is only a carrier for its length, so that the rule for the length prefix stays in
  // `bytes`.
  encodingLength: value => bytes.encodingLength(new Uint8Array(message.encodingLength(value))),
  // The inner message is first encoded into a buffer of its own, then copied behind its length.
  encode: (value, buffer, offset) => bytes.encode(message.encode(value), buffer, offset),
  decode(buffer, offset, end) {
    const [value, next] = bytes.decode(buffer, offset, end);
    return [message.decode(value), next];
  },
});

type Options = Partial<Pick<Field, 'required' | 'repeated'>>;
/**
 * Takes the wire and its default first and returns a function that describes single fields.
 */
const field =
  (wire: Wire<never> | Wire<number> | Wire<string> | Wire<Uint8Array>, absent: unknown) =>
  (name: string, number: number, options: Options = {}): Field => ({
    name,
    number,
    wire: wire as Wire<never>,
    absent,
    ...options,
  });
const text = field(string, '');
/**
 * Missing bytes decode to null, which keeps them apart from an empty array.
 */
const raw = field(bytes, null);
const whole = field(varint, 0);
const message = <T>(of: Message<T>) => field(nested(of) as Wire<never>, null);

export enum SignMode {
  SIGN_MODE_UNSPECIFIED = 0,
  SIGN_MODE_DIRECT = 1,
  SIGN_MODE_TEXTUAL = 2,
  SIGN_MODE_LEGACY_AMINO_JSON = 127,
}

/** The amount is decimal text in the smallest unit. */
export interface CoinMessage {
  denom: string;
  amount: string;
}

const required = { required: true };
const repeated = { repeated: true };

export const Coin = createMessage<CoinMessage>([text('denom', 1), text('amount', 2)]);

export const MsgSend = createMessage<{ from_address: string; to_address: string; amount?: CoinMessage[] }>([
  text('from_address', 1, required),
  text('to_address', 2, required),
  message(Coin)('amount', 3, repeated),
]);

interface Delegation {
  delegator_address: string;
  validator_address: string;
  amount?: CoinMessage;
}
const delegation = [text('delegator_address', 1, required), text('validator_address', 2, required)];
export const MsgDelegate = createMessage<Delegation>([...delegation, message(Coin)('amount', 3)]);
/**
 * The same object under a second name, so both share their `bytes` counters.
 */
export const MsgUndelegate = MsgDelegate;
export const MsgWithdrawDelegatorReward = createMessage<Omit<Delegation, 'amount'>>(delegation);

/** A call of a contract; its message is JSON. */
export const MsgExecuteContract = createMessage<{
  sender: string;
  contract: string;
  msg: Uint8Array;
  funds?: CoinMessage[];
}>([
  text('sender', 1, required),
  text('contract', 2, required),
  raw('msg', 3),
  message(Coin)('funds', 5, repeated),
]);

export const Fee = createMessage<{ amount?: CoinMessage[]; gas_limit?: number }>([
  message(Coin)('amount', 1, repeated),
  whole('gas_limit', 2),
]);

/** Names the message that its bytes hold. */
export interface AnyMessage {
  type_url: string;
  value: Uint8Array;
}
export const Any = createMessage<AnyMessage>([text('type_url', 1), raw('value', 2)]);

export const TxBody = createMessage<{ messages?: AnyMessage[]; memo?: string }>([
  message(Any)('messages', 1, repeated),
  text('memo', 2),
]);

export const PublicKey = createMessage<{ value: Uint8Array }>([raw('value', 1)]);

const Single = createMessage<{ mode?: SignMode }>([whole('mode', 1)]);
export const ModeInfo = Object.assign(
  createMessage<{ single?: { mode?: SignMode } }>([message(Single)('single', 1)]),
  { Single },
);

export const SignerInfo = createMessage<{
  public_key?: Uint8Array;
  mode_info?: { single?: { mode?: SignMode } };
  sequence?: number;
}>([raw('public_key', 1), message(ModeInfo)('mode_info', 2), whole('sequence', 3)]);

/**
 * Signer infos and fee are passed already encoded. On the wire this equals nesting the messages,
 * as both are wire type 2 with a length.
 */
export const AuthInfo = createMessage<{ signer_infos?: Uint8Array[]; fee?: Uint8Array }>([
  raw('signer_infos', 1, repeated),
  raw('fee', 2),
]);

/**
 * Takes body and auth info as finished bytes, like SignDoc, so the signed bytes can be sent
 * without encoding them again.
 */
export const TxRaw = createMessage<{
  body_bytes?: Uint8Array;
  auth_info_bytes?: Uint8Array;
  signatures?: Uint8Array[];
}>([raw('body_bytes', 1), raw('auth_info_bytes', 2), raw('signatures', 3, repeated)]);

/** The document that is hashed and signed. */
export const SignDoc = createMessage<{
  body_bytes: Uint8Array;
  auth_info_bytes: Uint8Array;
  chain_id: string;
  /**
   * Zero is written as 2000, while undefined leaves the field out; the two give different hashes.
   */
  account_number?: number | undefined;
}>([raw('body_bytes', 1), raw('auth_info_bytes', 2), text('chain_id', 3), whole('account_number', 4)]);
