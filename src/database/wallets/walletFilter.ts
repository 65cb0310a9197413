import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { SqlValue } from '@/platform/database/sqlDatabase';
import { isAnyOf, type Selection } from '../realm';
import type { RealmWallet } from '../records';
import type { RecordOf } from '../schema';

/** Which wallets are wanted. All given fields apply together. */
export interface WalletFilter {
  cardId: string;
  walletEnabled?: boolean;
  coinType?: CoinType;
  coinTypes?: CoinType[];
  /** Wallets that have this address. */
  address?: string;
  /** True for main coins only, false for tokens only. */
  isMainCoin?: boolean;
  /** True for the user's own networks only, false for all others. */
  isCustomEvm?: boolean;
  /** False leaves hidden addresses out. */
  includeAllAddresses?: boolean;
  /** The main coin and the tokens of this coin type's network. */
  sameNetworkCoinType?: CoinType;
  /** Every wallet keeps only these addresses. */
  filterAddresses?: string[];
}

type WalletRecord = RecordOf<typeof RealmWallet>;

/** What the database itself can narrow by. Coin types and addresses are compared without regard to case. */
export function toSelection({
  cardId,
  walletEnabled,
  coinType,
  coinTypes,
  address,
}: WalletFilter): Selection {
  const conditions = ['cardId = ?'];
  const args: SqlValue[] = [cardId];
  const add = (condition: string, value: SqlValue) => {
    conditions.push(condition);
    args.push(value);
  };
  if (walletEnabled !== undefined) add('enabled = ?', Number(walletEnabled));
  if (coinType) add('lower(coinType) = lower(?)', coinType);
  if (coinTypes?.length) add(isAnyOf('coinType'), JSON.stringify(coinTypes));
  if (address) {
    add(
      "EXISTS (SELECT 1 FROM json_each(addresses) WHERE lower(json_extract(value, '$.address')) = lower(?))",
      address,
    );
  }
  return { where: conditions.join(' AND '), args };
}

/** What only the coin types tell. A record without a coin type passes none of these. */
export function matches({ coinType }: WalletRecord, filter: WalletFilter): boolean {
  if (filter.isMainCoin !== undefined && (!coinType || isToken(coinType) === filter.isMainCoin)) return false;
  if (filter.sameNetworkCoinType && getMainCoin(coinType) !== getMainCoin(filter.sameNetworkCoinType))
    return false;
  return true;
}

/** Honoured where cards are compared side by side. */
export function matchesCustomEvm(
  { coinType }: WalletRecord,
  { isCustomEvm: wanted }: Partial<WalletFilter>,
): boolean {
  return wanted === undefined || (!!coinType && isCustomEvm(coinType) === wanted);
}

export function withoutHidden(
  wallet: WalletRecord,
  { includeAllAddresses }: Partial<WalletFilter>,
): WalletRecord {
  if (includeAllAddresses !== false) return wallet;
  return { ...wallet, addresses: wallet.addresses.filter(({ hidden }) => !hidden) };
}
