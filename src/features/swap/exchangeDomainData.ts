import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import type { OrderedSwap } from '@/services/swap/swapOrder';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';
import { MINUTE } from '@/utils/time';

/** An amount of a token that a contract may take. */
export interface TakenToken {
  symbol: string;
  amount: string;
  /** More than is paid. */
  isMore: boolean;
}

/** An order with everything that is needed to pay it. */
export interface ExchangeDomainData extends OrderedSwap {
  /** The paying address. */
  fromAddresses: ChosenAddress[];
  /** The amount that the user entered. The quote and the order must not exceed it. */
  askedAmount: string;
  /** What the provider's contract could take by its allowances. Undefined if that is unknown. */
  mostTaken?: readonly TakenToken[];
  toAddressSource?: ToAddressSource;
  /** Leaves outputs with inscriptions unspent. */
  excludeInscription: boolean;
  /** When the provider accepted the order, by the steady clock. */
  orderedAt: number;
}

/** How long the provider keeps the price of an order. */
export const ORDER_LIFE_MS = 10 * MINUTE;
