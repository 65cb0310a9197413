import { AddressEntityFactory } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { openDatabase, prepareDatabase } from '@/platform/database';
import { openRealm } from './getRealm';
import type { Realm } from './realm';
import type { NewWallet } from './wallets/walletRepository';

/** An empty database of its own for each test. */
export async function createTestRealm(): Promise<Realm> {
  await prepareDatabase();
  return openRealm(openDatabase());
}

/** A wallet to be stored, with what a test doesn't care about filled in. */
export const newTestWallet = (
  coinType: CoinType,
  addresses: readonly string[] = [],
  changes: Partial<NewWallet> = {},
): NewWallet => ({
  coinType,
  coinName: coinType,
  symbol: coinType,
  decimals: 18,
  explorerUrl: '',
  enabled: true,
  extendedKey: '',
  addresses: addresses.map((address, index) =>
    AddressEntityFactory.createAddressEntity(coinType, index, address),
  ),
  ...changes,
});
