import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { formatUnits } from 'ethers/utils';
import { decode } from 'ripple-binary-codec';

/** The prefix of the signed bytes: "STX" and a zero. */
const HASH_PREFIX = '53545800';

/** Reads a payment in XRP, with or without a tag. Everything else is refused, since the card couldn't display it. */
export function readPayment(payload: Uint8Array): { data: Uint8Array; screen: string[] } {
  const hex = bytesToHex(payload);
  if (!hex.startsWith(HASH_PREFIX)) throw new Error('Nothing that the ledger has signed');
  const transaction = decode(hex.slice(HASH_PREFIX.length).toUpperCase()) as { [field: string]: unknown };
  const { TransactionType, Amount, Destination, DestinationTag, Memos, Paths, SendMax } = transaction;
  if (TransactionType !== 'Payment' || typeof Amount !== 'string' || Memos || Paths || SendMax)
    throw new Error('No plain payment');
  const screen = [
    `${formatUnits(Amount, 6)} XRP`,
    `to ${Destination}`,
    ...(DestinationTag === undefined ? [] : [`tag ${DestinationTag}`]),
  ];
  return { data: sha512(payload).subarray(0, 32), screen };
}
