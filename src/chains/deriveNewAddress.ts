import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { WalletMode, WalletModeMapper } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import { findChain } from './chains';
import { WalletFactory } from './walletFactory';

/** The next address of a card on a chain. Its index comes after all that are stored, hidden ones included. */
export async function deriveNewAddress(coinType: CoinType, cardId: string): Promise<string> {
  const mainCoinType = getMainCoin(coinType);
  const findMain = () => getWalletRepository().findOneByFilter({ cardId, coinType: mainCoinType });
  const main = findMain();
  if (!main) {
    throw new Error(`requireMainCoinWalletEntity not found mainCoinWalletEntity. coinType=${mainCoinType}`);
  }
  const wallet = WalletFactory.createWallet(mainCoinType, cardId);
  const index = main.addresses.length;
  const { protocols } = findChain(mainCoinType) ?? {};
  const address = await (main.extendedKey
    ? wallet.getAddressByExtendedKey({ extendedKey: main.extendedKey, index })
    : wallet.getAddressBySeed(index, protocols?.[index] ?? protocols?.at(-1)));
  // The search for earlier addresses may have added this one meanwhile.
  return findMain()?.addresses.length === index ? address : deriveNewAddress(coinType, cardId);
}

/** Since the start, by coin, account key and index: derivation is slow, and every page of an old history asks for them. */
const derived = new Map<string, string>();

/** Addresses from index `start` to `end` (exclusive), as far as they are known without the card. */
export async function deriveAddresses(
  cardId: string,
  { coinType, extendedKey }: Pick<WalletDTO, 'coinType' | 'extendedKey'>,
  start: number,
  end: number,
): Promise<string[]> {
  const mainCoinType = getMainCoin(coinType);
  const indexes = Array.from({ length: end - start }, (_, position) => start + position);
  const wallet = WalletFactory.createWallet(mainCoinType, cardId);
  if (extendedKey) {
    const addresses: string[] = [];
    for (const index of indexes) {
      const key = `${mainCoinType} ${extendedKey} ${index}`;
      let address = derived.get(key);
      if (!address) {
        // Give the screen a chance to draw.
        await delay(0);
        address = await wallet.getAddressByExtendedKey({ extendedKey, index });
        derived.set(key, address);
      }
      addresses.push(address);
    }
    return addresses;
  }
  // The Stellar family has two addresses, which every new wallet begins with.
  if (findChain(mainCoinType)?.protocols) return [];
  if (WalletModeMapper.mapFromCardId(cardId) === WalletMode.Software)
    return wallet.getAddressesBySeed(indexes);
  return AddressSearches.read(cardId).addresses[mainCoinType]?.slice(start - 1, end - 1) ?? [];
}
