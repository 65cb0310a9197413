/**
 * Rentals that are signed and whose transfer has not gone out: each is paid once, also when the application ends in
 * between.
 */
import type { RawData } from '@/chains/wallet/rawData';
import { getMmkv } from '@/platform/keyValueStore';
import { DAY } from '@/utils/time';
import type { TronifyOrder } from './records';

export interface Rental {
  /** The transfer that it is for. */
  key: string;
  order: TronifyOrder;
  /** The order's payment, signed. Only the service sends it. */
  tx1: string;
  /** The transfer as it was confirmed, and signed. */
  tx2?: { rawData: RawData; signedData: string };
}

const KEY = 'energyRental.signed';

/** Also kept in memory: when the disk is full, a rental must still not be paid twice. */
let known: readonly Rental[] | undefined;

function read(): readonly Rental[] {
  if (known) return known;
  let stored: unknown;
  try {
    stored = JSON.parse(getMmkv().getString(KEY) ?? '[]');
  } catch (error) {
    console.error('keptRentals >>> unreadable:', error);
  }
  known = Array.isArray(stored) ? stored : [];
  return known;
}

function write(rentals: readonly Rental[]): void {
  // A day of tolerance: the network's clock decides when an order expires, and this phone's may be hours off.
  known = rentals.filter(({ order }) => order.tronFee.expiration + DAY > Date.now());
  try {
    getMmkv().set(KEY, JSON.stringify(known));
  } catch (error) {
    console.error('keptRentals >>> not stored:', error);
  }
}

const othersThan = (key: string) => read().filter(rental => rental.key !== key);

export const keptRentals = {
  find: (key: string): Rental | undefined => read().find(rental => rental.key === key),
  keep: (rental: Rental): void => write([...othersThan(rental.key), rental]),
  forget: (key: string): void => write(othersThan(key)),
  eraseAll(): void {
    known = undefined;
    getMmkv().remove(KEY);
  },
};
