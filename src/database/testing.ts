import { AddressEntityFactory } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { openDatabase, prepareDatabase } from '@/platform/database';
import { openRealm } from './getRealm';
import type { Realm } from './realm';
import type { NewWallet } from './wallets/walletRepository';

/** A new, empty database for each test. */
export async function createTestRealm(): Promise<Realm> {
  await prepareDatabase();
  return openRealm(openDatabase());
}

/** A wallet to store, with defaults for everything that a test doesn't care about. */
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
