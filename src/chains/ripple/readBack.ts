/*
 * Decodes a signed XRP Ledger transaction and sets its fields beside those of the request it was
 * made from. The signed bytes become a map from field ID to hex value, and the request is encoded
 * into the same hex form, so that each pair can be compared directly. The fee is returned in XRP,
 * as read from the signed bytes.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { decodeAccount } from 'coin-packages/ripple/address';
import { cutIouValue, encodeIouAmount } from 'coin-packages/ripple/iouAmount';
import { toXrplCurrencyHex } from '@/coins/tokenId';
import { ByteReader } from '@/utils/byteReader';
import type { RawDataTokenInfo } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { SupportedXrpTransactionType, type XrplRawData } from './xrplRawData';
import { addShare, dropsToXrp, parseXrpContractAddress, xrpToDrops } from './xrplUtils';

/** Field IDs in hex: type and number. */
const Field = {
  type: '12',
  sourceTag: '23',
  tag: '2e',
  amount: '61',
  limit: '63',
  fee: '68',
  sendMax: '69',
  sender: '81',
  recipient: '83',
};
const TYPES = {
  [SupportedXrpTransactionType.Payment]: '0000',
  [SupportedXrpTransactionType.TrustSet]: '0014',
};
const MEMOS = 0xf9;

/** Reads all fields up to the memos, which come last. A field's type gives its length. */
function readFields(bytes: ByteReader): Map<string, string> {
  const fields = new Map<string, string>();
  while (!bytes.isAtEnd) {
    const [id = 0] = bytes.take(1);
    if (id === MEMOS) break;
    // Field numbers above 15 are in a byte of their own.
    const name = id.toString(16) + (id & 15 ? '' : bytes.hex(1));
    // The high half of the ID byte is the type. For `20` followed by `1b`, the name is `201b` and
    // the type 2, so four bytes follow.
    fields.set(name, readValue(bytes, id >> 4));
  }
  return fields;
}

/**
 * An unknown type has to throw: without its length, the start of the next field can't be found.
 */
function readValue(bytes: ByteReader, type: number): string {
  if (type === 1) return bytes.hex(2);
  if (type === 2) return bytes.hex(4);
  if (type === 6) {
    const amount = bytes.hex(8);
    // With the highest bit set, this is a token amount, followed by currency code and issuer.
    return Number.parseInt(amount.slice(0, 1), 16) & 8 ? amount + bytes.hex(40) : amount;
  }
  if (type === 7 || type === 8) return bytes.hex(Number(bytes.big(1)));
  throw new Error(`A field of type ${type}`);
}

/**
 * XRP amounts carry this bit as their positive sign. 12.5 XRP is 12500000 drops, or `bebc20`, and
 * becomes `4000000000bebc20`.
 */
const POSITIVE = 1n << 62n;
const drops = (xrp: string): string => (BigInt(xrpToDrops(xrp)) | POSITIVE).toString(16).padStart(16, '0');

function ofToken({ contractAddress }: RawDataTokenInfo, value = ''): string {
  const { code, issuer } = parseXrpContractAddress(contractAddress);
  const { encoded } = encodeIouAmount(cutIouValue(value));
  return (encoded + toXrplCurrencyHex(code) + bytesToHex(decodeAccount(issuer))).toLowerCase();
}

const moved = ({ fee, amount, limitAmount }: XrplRawData, isTrustSet: boolean): string =>
  fee?.tokenInfo ? ofToken(fee.tokenInfo, isTrustSet ? limitAmount : amount) : drops(amount);

/**
 * Without a transfer rate no `SendMax` is expected, so one in the signed bytes shows as a
 * difference. For 2.5 tokens at 0.2%, it is 2.505.
 */
const mostSent = ({ fee, amount }: XrplRawData): string | undefined =>
  fee?.tokenInfo && fee.transferRate
    ? ofToken(fee.tokenInfo, addShare(cutIouValue(amount), fee.transferRate))
    : undefined;

export function readBack(rawData: XrplRawData, signed: string): ReadBack {
  const { transactionType, fromAddress, toAddress, memoOrTag, sourceTag } = rawData;
  const fields = readFields(new ByteReader(hexToBytes(signed)));
  const isTrustSet = transactionType === SupportedXrpTransactionType.TrustSet;
  const accountOf = (address: string) => bytesToHex(decodeAccount(address));
  // Each pair holds the signed value first and the requested one second. A trust line has no
  // recipient, and its limit takes the place of the amount.
  return {
    fee: dropsToXrp(String(BigInt(`0x${fields.get(Field.fee)}`) ^ POSITIVE)),
    said: {
      type: [fields.get(Field.type), TYPES[transactionType]],
      sender: [fields.get(Field.sender), accountOf(fromAddress)],
      recipient: [fields.get(Field.recipient), isTrustSet ? undefined : accountOf(toAddress)],
      amount: [fields.get(isTrustSet ? Field.limit : Field.amount), moved(rawData, isTrustSet)],
      sendMax: [fields.get(Field.sendMax), mostSent(rawData)],
      sourceTag: [fields.get(Field.sourceTag), sourceTag?.toString(16).padStart(8, '0')],
      // Older cards write tag 0 when there is none.
      tag: [Number.parseInt(fields.get(Field.tag) ?? '0', 16), Number(memoOrTag || 0)],
    },
  };
}
