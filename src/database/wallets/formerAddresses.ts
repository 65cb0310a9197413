/**
 * Remembers the addresses of deleted coins, with their names and whether they were hidden. When the coin is added
 * again, they come back; its key alone would only restore the first address.
 */
import * as v from 'valibot';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { listOf, recordOf } from '@/utils/schema';
import { isSameText } from '@/utils/texts';
import { CardEntries } from './cardEntries';

type FormerAddress = Pick<AddressEntity, 'index' | 'address' | 'label' | 'hidden'>;

class FormerAddressEntries extends CardEntries<Readonly<Record<CoinType, readonly FormerAddress[]>>> {
  remember(cardId: string, coinType: CoinType, addresses: readonly FormerAddress[]): void {
    const kept = addresses.map(({ index, address, label, hidden }) => ({ index, address, label, hidden }));
    this.write(cardId, { ...this.read(cardId), [coinType]: kept });
  }

  /**
   * The former addresses of a coin or its network. Undefined if the first address differs, because they belong to
   * another key.
   */
  recall(cardId: string, coinType: CoinType, first: string): readonly FormerAddress[] | undefined {
    const former = this.read(cardId);
    return [former[getMainCoin(coinType)], former[coinType]]
      .filter(addresses => addresses !== undefined)
      .filter(([address]) => isSameText(address?.address ?? '', first))
      .sort((a, b) => b.length - a.length)[0];
  }

  /** The name that the user gave an address of this coin. */
  findLabel(cardId: string, coinType: CoinType, address: string): string | undefined {
    return this.read(cardId)[coinType]?.find(former => isSameText(former.address, address))?.label;
  }
}

const formerAddress = v.object({
  index: v.number(),
  address: v.string(),
  label: v.fallback(v.string(), ''),
  hidden: v.fallback(v.boolean(), false),
});

export const FormerAddresses = new FormerAddressEntries(
  'wallet.formerAddresses.',
  {},
  recordOf('former addresses', listOf('former addresses', formerAddress)),
);
