/**
 * The addresses of deleted coins, with their names and what was hidden. Whoever adds such a coin again sees all that was
 * there before, where its key alone would bring back the first address.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isSameText } from '@/utils/texts';
import { CardEntries } from './cardEntries';

type FormerAddress = Pick<AddressEntity, 'index' | 'address' | 'label' | 'hidden'>;

class FormerAddressEntries extends CardEntries<Readonly<Record<CoinType, readonly FormerAddress[]>>> {
  remember(cardId: string, coinType: CoinType, addresses: readonly FormerAddress[]): void {
    const kept = addresses.map(({ index, address, label, hidden }) => ({ index, address, label, hidden }));
    this.write(cardId, { ...this.read(cardId), [coinType]: kept });
  }

  /** A coin's former addresses, or its network's. Undefined if the first one differs: they belong to another key. */
  recall(cardId: string, coinType: CoinType, first: string): readonly FormerAddress[] | undefined {
    const former = this.read(cardId);
    return [former[getMainCoin(coinType)], former[coinType]]
      .filter(addresses => addresses !== undefined)
      .filter(([address]) => isSameText(address?.address ?? '', first))
      .sort((a, b) => b.length - a.length)[0];
  }

  /** What the person called an address of this coin. */
  findLabel(cardId: string, coinType: CoinType, address: string): string | undefined {
    return this.read(cardId)[coinType]?.find(former => isSameText(former.address, address))?.label;
  }
}

export const FormerAddresses = new FormerAddressEntries('wallet.formerAddresses.', {});
