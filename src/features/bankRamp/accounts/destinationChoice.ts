/** Where the money of an account shall arrive. What is chosen first rules what follows: nothing of an older choice stays. */
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { AddressType } from '@/services/bankRamp/apiRecords';
import type { Destination } from '@/services/bankRamp/createVirtualAccount';
import type { BridgeXyzCurrencyOption } from '@/services/bankRamp/currencyOptions';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { CardTypeMapper } from '@/utils/cardId';

export interface DestinationChoice {
  /** Of a card, or of the wallet on the phone. */
  cardId?: string;
  coinType?: CoinType;
  address?: string;
}

export const choose = {
  /** Another wallet has other addresses, and perhaps not this coin. */
  wallet: (cardId: string): DestinationChoice => ({ cardId }),
  /** An address of another chain would take the money to nobody. */
  coin: ({ cardId }: DestinationChoice, coinType: CoinType): DestinationChoice => ({ cardId, coinType }),
  address: (choice: DestinationChoice, address: string): DestinationChoice => ({ ...choice, address }),
};

/** Nothing unless the address is, at this moment, one of the chosen wallet for the chosen coin. */
export function toDestination(
  { cardId, coinType, address }: DestinationChoice,
  options: readonly BridgeXyzCurrencyOption[],
  wallet: Pick<WalletEntity, 'cardId' | 'coinType' | 'addresses'> | undefined,
): Destination | undefined {
  const option = options.find(one => one.coinType === coinType);
  const isOwn =
    !!address &&
    wallet?.cardId === cardId &&
    equalIgnoreCase(wallet?.coinType, coinType) &&
    !!wallet?.addresses.some(one => one.address === address);
  if (!cardId || !option || !isOwn) return undefined;
  return {
    chain: option.chain,
    symbol: option.symbol,
    address,
    addressType: CardTypeMapper.isHotWallet(cardId) ? AddressType.HOT : AddressType.COLD,
  };
}
