/** Where an account's deposits are sent. A new wallet or coin clears the selections that depend on it. */
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { AddressType } from '@/services/bankRamp/apiRecords';
import type { Destination } from '@/services/bankRamp/createVirtualAccount';
import type { BridgeXyzCurrencyOption } from '@/services/bankRamp/currencyOptions';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { CardTypeMapper } from '@/utils/cardId';

export interface DestinationChoice {
  /** The ID of a card or of the software wallet. */
  cardId?: string;
  coinType?: CoinType;
  address?: string;
}

export const choose = {
  /** Another wallet has other addresses and may not support the coin. */
  wallet: (cardId: string): DestinationChoice => ({ cardId }),
  /** Coins that are sent to an address of another chain are lost. */
  coin: ({ cardId }: DestinationChoice, coinType: CoinType): DestinationChoice => ({ cardId, coinType }),
  address: (choice: DestinationChoice, address: string): DestinationChoice => ({ ...choice, address }),
};

/** Undefined unless the selected wallet currently has this address for this coin. */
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
