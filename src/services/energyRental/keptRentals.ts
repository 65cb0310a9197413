/**
 * Signed rentals whose transfer hasn't been sent yet. Stored so that each is paid only once, even if the app is closed
 * in between.
 */
import type { RawData } from '@/chains/wallet/rawData';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { DAY } from '@/utils/time';
import type { TronifyOrder } from './records';

export interface Rental {
  /** Identifies the transfer: its coin, sender, recipient and amount, with commas between them. */
  key: string;
  order: TronifyOrder;
  /** The signed payment for the order. Only the service broadcasts it. */
  tx1: string;
  /** The service may have the payment. Until then, it is only on this phone. */
  isHandedOver?: boolean;
  /** The service found no energy. Stays until the payment can't be made any more, or has been made for nothing. */
  isGivenUp?: boolean;
  /** The signed transfer, as it was confirmed. */
  tx2?: { rawData: RawData; signedData: string };
}

const rentals = new StoredList<Rental>('energyRental.signed', 'keptRentals');

/** With a day of tolerance: orders expire by the network's clock, and the phone's may be hours off. */
const isAlive = ({ order }: Rental): boolean => order.tronFee.expiration + DAY > Date.now();

const othersThan = (key: string) => rentals.read().filter(rental => rental.key !== key);

export const keptRentals = {
  find: (key: string): Rental | undefined => rentals.read().find(rental => rental.key === key),
  keep: (rental: Rental): void => rentals.write([...othersThan(rental.key), rental].filter(isAlive)),
  forget: (key: string): void => rentals.write(othersThan(key).filter(isAlive)),
  /** Forgets all rentals for transfers from these addresses. */
  forgetOf: (addresses: readonly string[]): void =>
    rentals.write(rentals.read().filter(({ key }) => !addresses.includes(key.split(',')[1] ?? ''))),
  eraseAll: (): void => rentals.erase(),
};
