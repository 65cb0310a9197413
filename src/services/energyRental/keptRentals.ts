/**
 * Signed rentals whose transfer hasn't been sent yet. Stored so that each is paid only once, even if the app is closed
 * in between.
 */
import * as v from 'valibot';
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
  /** By the phone's clock. */
  storedAt?: number;
}

const keptRental = v.looseObject({
  key: v.string(),
  order: v.looseObject({ orderId: v.string(), tronFee: v.looseObject({ expiration: v.number() }) }),
  tx1: v.string(),
});

const rentals = new StoredList<Rental>('energyRental.signed', 'keptRentals', keptRental);

/** Orders expire by the network's clock, and the phone's may be days off: it only tells for how long one was kept. */
const isRecent = ({ storedAt, order }: Rental): boolean =>
  (storedAt ?? order.tronFee.expiration) + DAY > Date.now();

const othersThan = (...keys: string[]) =>
  rentals.read().filter(rental => !keys.includes(rental.key) && isRecent(rental));

export const senderOf = ({ key }: Pick<Rental, 'key'>): string => key.split(',')[1] ?? '';

/** What its transfer needs in all. */
export const energyOf = ({ order }: Rental): number => Number(order.trxFeeInfo?.txCostEnergy);

export const keptRentals = {
  find: (key: string): Rental | undefined => rentals.read().find(rental => rental.key === key),
  /** What the service may have been paid for: the energy belongs to the address, whatever transfer it was rented for. */
  findHandedOver: (sender: string): Rental[] =>
    rentals.read().filter(rental => rental.isHandedOver && senderOf(rental) === sender),
  /** @param instead the keys of rentals that it replaces */
  keep: (rental: Rental, ...instead: string[]): void =>
    rentals.write([...othersThan(rental.key, ...instead), { ...rental, storedAt: Date.now() }]),
  forget: (key: string): void => rentals.write(othersThan(key)),
  /** Once a transfer is sent. Energy that had come for other ones was its address's own, so it isn't lost. */
  forgetUsed(key: string, ownEnergy = 0): void {
    const used = keptRentals.findHandedOver(senderOf({ key })).filter(other => energyOf(other) <= ownEnergy);
    rentals.write(othersThan(key, ...used.map(other => other.key)));
  },
  /** Forgets all rentals for transfers from these addresses. */
  forgetOf: (addresses: readonly string[]): void =>
    rentals.write(rentals.read().filter(rental => !addresses.includes(senderOf(rental)))),
  eraseAll: (): void => rentals.erase(),
};
