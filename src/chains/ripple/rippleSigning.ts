/** Builds what is signed on the XRP Ledger: the same records for the software wallet and all cards. */
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { cutIouValue } from 'coin-packages/ripple/iouAmount';
import {
  type IouPayment,
  type Memo,
  type Payment,
  serialize,
  type TrustSet,
  toSigned,
} from 'coin-packages/ripple/transaction';
import { isXrpToken } from '@/coins/coinType';
import { toXrplCurrencyHex } from '@/coins/tokenId';
import type { SignedFacts } from '@/services/payments/paymentFacts';
import { assertHexMemos, toDestinationTag } from './memos';
import { SupportedXrpTransactionType, type XrplFee, type XrplMemo, type XrplRawData } from './xrplRawData';
import { addShare, parseXrpContractAddress, xrpToDrops } from './xrplUtils';

/** Disables rippling through this trust line. */
export const TRUST_SET_FLAGS_TF_SET_NO_RIPPLE = 131_072;
/** Older cards always sign this flag. */
export const PAYMENT_FLAGS_TF_FULLY_CANONICALSIG = 2_147_483_648;

/**
 * Absent memos stay undefined, so that the record gets no list at all. An empty list stays an
 * empty list.
 */
export const mapMemos = (memos?: XrplMemo[]): Memo[] | undefined =>
  memos?.map(({ memoData, memoType, memoFormat }) => ({
    Memo: { MemoData: memoData, MemoType: memoType, MemoFormat: memoFormat },
  }));

/**
 * Sequence 0 passes, but an empty fee amount or a last ledger of 0 throws. The fee goes from XRP
 * to drops: 0.000012 becomes 12.
 */
export function validateCommonFields(fee: Partial<XrplFee>, caller: string) {
  const { amount, sequence, lastLedgerSequence } = fee;
  if (!amount) throw new Error(`${caller} >>> TxFee is invalid.`);
  if (sequence === undefined) throw new Error(`${caller} >>> sequence is invalid.`);
  if (!lastLedgerSequence) throw new Error(`${caller} >>> lastLedgerSequence is invalid.`);
  return { Fee: xrpToDrops(amount), Sequence: sequence, LastLedgerSequence: lastLedgerSequence };
}

/**
 * Serves both payments and trust lines: the value is the amount for the former and the limit for
 * the latter. It is cut to what a token amount can hold, and the contract address must have a code
 * and an issuer joined by a dot.
 */
const toToken = ({ tokenInfo }: Partial<XrplFee>, value: string, caller: string) => {
  if (!tokenInfo) throw new Error(`${caller} >>> tokenInfo is missing.`);
  const { code, issuer } = parseXrpContractAddress(tokenInfo.contractAddress);
  return { name: tokenInfo.symbol, code: toXrplCurrencyHex(code), issuer, value: cutIouValue(value) };
};

export function toPayment(
  { toAddress, amount, memoOrTag, sourceTag, memos, coinType, fee = {} }: XrplRawData,
  caller: string,
) {
  // Without token info, a token payment would be sent as the same amount of XRP.
  if (isXrpToken(coinType)) throw new Error(`${caller} >>> tokenInfo is missing.`);
  // There is no Account in this record, so callers must add it before signing. Flags stay
  // undefined unless the fee has them.
  return {
    TransactionType: SupportedXrpTransactionType.Payment,
    Flags: fee.flags,
    ...validateCommonFields(fee, caller),
    SourceTag: sourceTag,
    DestinationTag: toDestinationTag(memoOrTag, caller),
    Amount: xrpToDrops(amount),
    Destination: toAddress,
    Memos: mapMemos(memos),
  };
}

export const toTrustSet = ({ fromAddress, limitAmount, fee = {} }: XrplRawData, caller: string) => {
  const common = validateCommonFields(fee, caller);
  // A limit of '0' is a non-empty string and passes, which is needed to remove a trust line. Flags
  // given in the fee replace the default, even if they are 0.
  if (!limitAmount) throw new Error(`${caller} >>> limitAmount is invalid.`);
  return {
    TransactionType: SupportedXrpTransactionType.TrustSet,
    Account: fromAddress,
    Flags: fee.flags ?? TRUST_SET_FLAGS_TF_SET_NO_RIPPLE,
    ...common,
    Token: toToken(fee, limitAmount, caller),
  };
};

/**
 * Token holds what should arrive, and SendMax caps what may leave the sender, so it must include
 * the issuer's share. An amount of 250 at a rate of 1005000000 gives a SendMax of 251.25. Without
 * a rate, SendMax stays undefined.
 */
export const toTokenPayment = (
  { fromAddress, toAddress, amount, memoOrTag, sourceTag, memos, fee = {} }: XrplRawData,
  caller: string,
) => ({
  TransactionType: SupportedXrpTransactionType.Payment,
  Account: fromAddress,
  Destination: toAddress,
  ...validateCommonFields(fee, caller),
  Flags: fee.flags,
  Token: toToken(fee, amount, caller),
  SendMax: fee.transferRate ? addShare(cutIouValue(amount), fee.transferRate) : undefined,
  SourceTag: sourceTag,
  DestinationTag: toDestinationTag(memoOrTag, caller),
  Memos: mapMemos(memos),
});

/**
 * Runs before the records are built, since those default a missing fee to an empty object. No
 * memos, an empty list or a single memo are accepted.
 */
export function assertRequest({ fee, memos }: XrplRawData, caller: string): void {
  if (!fee) throw new Error(`${caller} >>> Fee is invalid.`);
  if (memos && memos.length > 1)
    throw new Error(`${caller} >>> transaction with multiple memos is not supported.`);
  assertHexMemos(memos, caller);
}

/**
 * The first 32 bytes of SHA-512, used both for the digest to sign and for the transaction ID.
 */
const half = (data: Uint8Array) => sha512(data).subarray(0, 32);

/** The bytes to sign, and a function that adds the signature. For the software wallet and the Ro card. */
export function toSignable(rawData: XrplRawData, publicKey: string, caller: string) {
  assertRequest(rawData, caller);
  // Spread last into each record, which also gives toPayment's result its account. The public key
  // is part of the signed bytes, so it must be there before toSigned runs.
  const key = { Account: rawData.fromAddress, SigningPubKey: publicKey.toUpperCase() };
  // Trust sets are tested first: they need token info in the fee too, and the next test would turn
  // them into token payments.
  const transaction: Payment | IouPayment | TrustSet =
    rawData.transactionType === SupportedXrpTransactionType.TrustSet
      ? { ...toTrustSet(rawData, caller), ...key }
      : rawData.fee?.tokenInfo
        ? { ...toTokenPayment(rawData, caller), ...key }
        : { ...toPayment(rawData, caller), ...key };
  const message = toSigned(transaction);
  // attach serialises the very object that the message was made from. Changing a field in between
  // would make the signature invalid.
  return {
    message,
    digest: half(message),
    /** @param signature in DER */
    attach: (signature: Uint8Array): string => serialize(transaction, bytesToHex(signature)),
  };
}

/**
 * Goes before the signed bytes when the ID is hashed.
 */
const TX_ID_PREFIX = hexToBytes('54584e00');

/** ID and sequence of a signed transaction. */
export function readSigned(signed: string, { fee }: XrplRawData): SignedFacts {
  // The hash covers the signature as well, so the input must be the final signed hex. The ID is
  // thus known without asking a node.
  const txId = bytesToHex(half(concatBytes(TX_ID_PREFIX, hexToBytes(signed)))).toUpperCase();
  // The sequence comes from the request, not from the signed bytes, and is undefined if there is
  // no fee.
  return { txId, sequence: fee?.sequence };
}
