/**
 * Older payments have fields of fixed widths. Everything else is an RLP list with the same order for all kinds: flags,
 * sequence, tag, last ledger, amount, fee, key, sender, recipient, memo, token. The ledger's own library encodes what
 * is signed.
 */
import { sha256, sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base58xrp } from '@scure/base';
import { SignCurve } from 'card-sdk/commands.table';
import { decodeRlp, formatUnits } from 'ethers/utils';
import { encodeForSigning } from 'ripple-binary-codec';
import { splitAtPath } from '../keys/path';
import { cutFields, toNumber } from './fields';
import type { Program, Signing } from './program';
import type { Programs } from './programs';

/**
 * One decoded item is a hex string with "0x" in front or a nested list. The type is asserted after
 * decoding, so `hexOf` does the real check when a field is read.
 */
type Items = (string | string[])[];

/**
 * Used when a list has no token item. The code has 40 hex digits, which is the same 20 bytes that
 * `readToken` cuts out for any other token.
 */
const RLUSD = {
  symbol: 'RLUSD',
  code: '524C555344000000000000000000000000000000',
  issuer: 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
};

function toAddress(account: Uint8Array): string {
  // The leading 0 is the address type. It has to be in place before the hash, because the four
  // check bytes cover it as well as the account.
  const bytes = Uint8Array.of(0, ...account);
  return base58xrp.encode(Uint8Array.of(...bytes, ...sha256(sha256(bytes)).subarray(0, 4)));
}

/**
 * The default makes a missing item equal to an empty one: both give ''. An item "0x0a" gives "0A".
 * A nested list throws, so it can't slip into a plain field.
 */
const hexOf = (item: string | string[] = '0x'): string => {
  if (typeof item !== 'string') throw new Error('A list where a field should be');
  return item.slice(2).toUpperCase();
};
/** Undefined for an empty field. */
const numberOf = (item: string | string[] | undefined) => {
  // RLP writes the integer zero as an empty string, so an empty item and a missing one both end as
  // undefined, and `withoutGaps` then drops the field. An item "0x2a" gives 42.
  const hex = hexOf(item);
  return hex ? Number.parseInt(hex, 16) : undefined;
};
const addressOf = (item: string | string[] | undefined) => toAddress(hexToBytes(hexOf(item)));

/**
 * Removes undefined fields at the top level, while 0 and '' stay. Nested objects are left alone,
 * which is why `readMemos` filters its own parts.
 */
const withoutGaps = (record: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));

/**
 * The encoder puts the ledger's signing prefix before the fields and sorts them itself, so the
 * order of keys in `transaction` doesn't matter. The digest is the first half of SHA-512, 32
 * bytes, as the ledger expects.
 */
const sign = (path: Uint8Array, transaction: Record<string, unknown>, screen: string[]): Signing => ({
  path,
  curve: SignCurve.SECP256K1,
  data: sha512(hexToBytes(encodeForSigning(withoutGaps(transaction)))).subarray(0, 32),
  screen,
});

function readToken(item: string | string[] | undefined) {
  // A list that is one item shorter has nothing at the token's place, and that selects the
  // built-in token. Its issuer needs no line on the screen of a transfer.
  if (item === undefined) return { ...RLUSD, isKnown: true };
  // The item holds 48 bytes: the length of the symbol, seven bytes for the symbol, the currency
  // code and the issuer's account. With a length of 4, the last three symbol bytes are filler and
  // don't reach the screen.
  const [length, symbol, code, issuer] = cutFields(hexToBytes(hexOf(item)), 1, 7, 20, 20);
  return {
    symbol: new TextDecoder().decode(symbol?.subarray(0, Number(toNumber(length)))),
    code: bytesToHex(code ?? new Uint8Array()).toUpperCase(),
    issuer: toAddress(issuer ?? new Uint8Array()),
    isKnown: false,
  };
}

/**
 * The memo item is itself a list of type, data and format. An empty list gives undefined, so the
 * transaction has no Memos field. Inside a memo, parts without content are left out.
 */
function readMemos(item: string | string[] | undefined) {
  const [MemoType, MemoData, MemoFormat] = (item ?? []) as string[];
  if (MemoType === undefined) return undefined;
  const Memo = { MemoType: hexOf(MemoType), MemoData: hexOf(MemoData), MemoFormat: hexOf(MemoFormat) };
  return [{ Memo: Object.fromEntries(Object.entries(Memo).filter(([, hex]) => hex)) }];
}

/**
 * Does the shared work for each kind of list: it takes off the path, checks the length and reads
 * the first four items. `read` turns the rest into the kind's own fields and its lines for the
 * screen.
 */
const list = (
  read: (items: Items) => [transaction: Record<string, unknown>, screen: string[]],
  count: number,
): Program => ({
  uvoVersion: 345,
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const items = decodeRlp(data) as Items;
    // The count has to match exactly. Without this check, a list that lacks its token item would
    // be read by `readToken` as a payment in the built-in token.
    if (items.length !== count) throw new Error(`A list of ${items.length}, not ${count}`);
    // Items from the fifth on are skipped here, because the memo among them is a list and
    // `numberOf` would throw for it.
    const [Flags, Sequence, DestinationTag, LastLedgerSequence] = items.map((_, at) =>
      at < 4 ? numberOf(items[at]) : undefined,
    );
    const [own, screen] = read(items);
    return sign(path, { Flags, Sequence, DestinationTag, LastLedgerSequence, ...own }, screen);
  },
});

/**
 * An empty item counts as zero, since `0x` alone can't be parsed. The result is a decimal string,
 * the form in which the ledger's JSON has XRP amounts: "0x0f4240" becomes "1000000".
 */
const dropsOf = (item: string | string[] | undefined) => String(BigInt(`0x${hexOf(item) || 0}`));
const tagLine = (item: string | string[] | undefined) =>
  numberOf(item) === undefined ? [] : [`tag ${numberOf(item)}`];

/**
 * The amount is one integer in drops, so the fee is item 5. With 1500000 drops, six decimals give
 * "1.5 XRP" on the screen.
 */
const payment = list(
  items => [
    {
      TransactionType: 'Payment',
      Amount: dropsOf(items[4]),
      Fee: dropsOf(items[5]),
      SigningPubKey: hexOf(items[6]),
      Account: addressOf(items[7]),
      Destination: addressOf(items[8]),
      Memos: readMemos(items[9]),
    },
    [`${formatUnits(dropsOf(items[4]), 6)} XRP`, `to ${addressOf(items[8])}`, ...tagLine(items[2])],
  ],
  10,
);

/** The decimal number for a mantissa and a power of ten. */
function decimalOf(mantissa: bigint, exponent: number): string {
  // A negative exponent is a number of decimals: 125 with -2 gives "1.25". Otherwise zeros are
  // added: 5 with 2 gives "500".
  const text = exponent < 0 ? formatUnits(mantissa, -exponent) : String(mantissa * 10n ** BigInt(exponent));
  // `formatUnits` writes whole numbers with ".0", which is cut off here. The same text is signed
  // as the value and shown.
  return text.replace(/\.0$/, '');
}

/**
 * The amount takes two items here, mantissa and decimals, so everything from the fee on stands one
 * place later than in `payment`. `namesToken` sets the expected count, and through it whether item
 * 11 exists.
 */
const transfer = (namesToken: boolean) =>
  list(
    items => {
      const { code, issuer, symbol, isKnown } = readToken(items[11]);
      // The list has the number of decimals as a positive number, hence the minus; an empty item
      // means none. An empty amount throws, because `0x` alone is no number.
      const value = decimalOf(BigInt(`0x${hexOf(items[4])}`), -(numberOf(items[5]) ?? 0));
      return [
        {
          TransactionType: 'Payment',
          Amount: { value, currency: code, issuer },
          Fee: dropsOf(items[6]),
          SigningPubKey: hexOf(items[7]),
          Account: addressOf(items[8]),
          Destination: addressOf(items[9]),
          Memos: readMemos(items[10]),
        },
        [
          `${value} ${symbol}`,
          `to ${addressOf(items[9])}`,
          ...tagLine(items[2]),
          ...(isKnown ? [] : [`issued by ${issuer}`]),
        ],
      ];
    },
    namesToken ? 12 : 11,
  );

/** The limit of a trust line, which has sign, exponent and mantissa in 64 bits. */
function readLimit(item: string | string[] | undefined): string {
  // The lowest 54 bits are the mantissa and the next eight the exponent, stored with 97 added. A
  // mantissa of 10^15 with a stored 91 has the exponent -6 and gives "1000000000". The two highest
  // bits are not used.
  const bits = BigInt(`0x${hexOf(item)}`);
  const mantissa = bits & ((1n << 54n) - 1n);
  // Zero is handled apart, since its exponent bits have no meaning and would otherwise lead to an
  // exponent as low as -97. `trustSet` compares with exactly this '0'.
  return mantissa ? decimalOf(mantissa, Number((bits >> 54n) & 255n) - 97) : '0';
}

/**
 * A limit of zero gives up the trust line, so the screen says "Stop holding". The list has neither
 * recipient nor memo, which puts the token at item 8.
 */
const trustSet = (namesToken: boolean) =>
  list(
    items => {
      const { code, issuer, symbol } = readToken(items[8]);
      const value = readLimit(items[4]);
      return [
        {
          TransactionType: 'TrustSet',
          LimitAmount: { value, currency: code, issuer },
          Fee: dropsOf(items[5]),
          SigningPubKey: hexOf(items[6]),
          Account: addressOf(items[7]),
        },
        [value === '0' ? `Stop holding ${symbol}` : `Hold ${symbol}`, `issued by ${issuer}`],
      ];
    },
    namesToken ? 9 : 8,
  );

export const programs: Programs = {
  PAYMENT_LEGACY: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      // The widths add up to 105 bytes. Sender and recipient are bare accounts, and `toAddress`
      // makes addresses of them.
      const fields = cutFields(data, 20, 33, 20, 8, 8, 4, 4, 4, 4);
      const [sender, key, recipient, amount, fee, ...numbers] = fields;
      // The last four fields stand in this order in the argument. A field of zeros becomes 0, not
      // undefined, so `withoutGaps` keeps all four in the transaction.
      const [Sequence, LastLedgerSequence, DestinationTag, Flags] = numbers.map(it => Number(toNumber(it)));
      const Destination = toAddress(recipient ?? new Uint8Array());
      const Amount = String(toNumber(amount));
      return sign(
        path,
        {
          TransactionType: 'Payment',
          ...{ Flags, Sequence, LastLedgerSequence, DestinationTag, Amount, Destination },
          Fee: String(toNumber(fee)),
          Account: toAddress(sender ?? new Uint8Array()),
          SigningPubKey: bytesToHex(key ?? new Uint8Array()).toUpperCase(),
        },
        [
          `${formatUnits(Amount, 6)} XRP`,
          `to ${Destination}`,
          ...(DestinationTag ? [`tag ${DestinationTag}`] : []),
        ],
      );
    },
  },
  PAYMENT: payment,
  TRUST_SET: trustSet(true),
  TRUST_SET_RLUSD: trustSet(false),
  IOU_TRANSFER: transfer(true),
  IOU_TRANSFER_RLUSD: transfer(false),
  /** The argument is a path and the text to sign. */
  MESSAGE: {
    // Takes the same half of SHA-512 as `sign`, but over the bytes as they arrive, since a text
    // has no ledger encoding.
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      const screen = ['Message', new TextDecoder().decode(data)];
      return { path, curve: SignCurve.SECP256K1, data: sha512(data).subarray(0, 32), screen };
    },
  },
};
