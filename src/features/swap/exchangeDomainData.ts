import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import type { OrderedSwap } from '@/services/swap/swapOrder';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';

/** An order with everything that is needed to pay it. */
export interface ExchangeDomainData extends OrderedSwap {
  /** The paying address. */
  fromAddresses: ChosenAddress[];
  /** The amount that the user entered. The quote and the order must not exceed it. */
  askedAmount: string;
  /** Set if an older allowance would let the provider take more than that. */
  mostTaken?: string;
  toAddressSource?: ToAddressSource;
  /** Leaves outputs with inscriptions unspent. */
  excludeInscription: boolean;
  /** When the provider accepted the order, in milliseconds since 1970. */
  orderedAt: number;
}
