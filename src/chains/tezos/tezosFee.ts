/** The cost of an operation: the signed fee, and the storage burn. */
import { moveDecimal } from '@/coins/units';

const DECIMALS = 6;

export const toMutez = (amount: string): string => moveDecimal(amount, DECIMALS);
export const toXtz = (mutez: string): string => moveDecimal(mutez, -DECIMALS);

/** In mutez per byte. */
const BYTE_PRICE = 250n;

/** The storage of a new account. No other operation of this wallet uses storage. */
export const NEW_ACCOUNT_BYTES = 257;

/** The maximum burn for a storage limit, in mutez. */
export const burnOf = (storageLimit: bigint): bigint => storageLimit * BYTE_PRICE;
