/**
 * Rentals that are signed and whose transfer has not gone out: each is paid once, also when the application ends in
 * between.
 */
import type { RawData } from '@/chains/wallet/rawData';
import { StoredList } from '@/platform/keyValueStore/storedList';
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

const rentals = new StoredList<Rental>('energyRental.signed', 'keptRentals');

/** A day of tolerance: the network's clock decides when an order expires, and this phone's may be hours off. */
const isAlive = ({ order }: Rental): boolean => order.tronFee.expiration + DAY > Date.now();

const othersThan = (key: string) => rentals.read().filter(rental => rental.key !== key);

export const keptRentals = {
  find: (key: string): Rental | undefined => rentals.read().find(rental => rental.key === key),
  keep: (rental: Rental): void => rentals.write([...othersThan(rental.key), rental].filter(isAlive)),
  forget: (key: string): void => rentals.write(othersThan(key).filter(isAlive)),
  eraseAll: (): void => rentals.erase(),
};
