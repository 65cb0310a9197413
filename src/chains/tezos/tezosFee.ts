/** What an operation takes beside what it sends: the fee that is signed, and what the network burns for storage. */
import { moveDecimal } from '@/coins/units';

const DECIMALS = 6;

export const toMutez = (amount: string): string => moveDecimal(amount, DECIMALS);
export const toXtz = (mutez: string): string => moveDecimal(mutez, -DECIMALS);

/** In mutez, for each byte. */
const BYTE_PRICE = 250n;

/** A new account takes so many bytes, and nothing else that is signed here takes any. */
export const NEW_ACCOUNT_BYTES = 257;

/** In mutez: the most that an operation with this limit can burn. */
export const burnOf = (storageLimit: bigint): bigint => storageLimit * BYTE_PRICE;
