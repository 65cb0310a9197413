import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import type { OrderedSwap } from '@/services/swap/swapOrder';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';

/** An order with all that its payment is made of. */
export interface ExchangeDomainData extends OrderedSwap {
  /** The one that pays. */
  fromAddresses: ChosenAddress[];
  /** What the person has asked to pay. Neither the quote nor the order may make it more. */
  askedAmount: string;
  /** More than that, where an older allowance lets the provider take it. */
  mostTaken?: string;
  toAddressSource?: ToAddressSource;
  /** Leaves outputs alone that carry inscriptions. */
  excludeInscription: boolean;
  /** When the provider took it, in milliseconds since 1970. */
  orderedAt: number;
}
