import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { SqlValue } from '@/platform/database/sqlDatabase';
import { isAnyOf, type Selection } from '../realm';
import type { RealmWallet } from '../records';
import type { RecordOf } from '../schema';
import type { WalletDTO } from './walletDTO';

/** A wallet must match all given fields. */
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
  /** False removes hidden addresses. */
  includeAllAddresses?: boolean;
  /** The main coin and all tokens on this coin's network. */
  sameNetworkCoinType?: CoinType;
  /** Removes all other addresses from every wallet. */
  filterAddresses?: string[];
}

type WalletRecord = RecordOf<typeof RealmWallet>;

/** The part of a filter that SQL can handle. Coin types and addresses are compared ignoring case. */
export function toSelection({
  cardId,
  walletEnabled,
  coinType,
  coinTypes,
  address,
  isMainCoin,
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
  // Nearly all tokens, so that a long list of them isn't read for its few main coins.
  if (isMainCoin) conditions.push("instr(coinType, ':') = 0");
  if (address) {
    add(
      "EXISTS (SELECT 1 FROM json_each(iif(json_valid(addresses), addresses, '[]')) WHERE lower(json_extract(value, '$.address')) = lower(?))",
      address,
    );
  }
  return { where: conditions.join(' AND '), args };
}

/** The part of a filter that depends on the kind of coin. Records without a coin type never match. */
export function matches({ coinType }: WalletRecord, filter: WalletFilter): boolean {
  if (filter.isMainCoin !== undefined && (!coinType || isToken(coinType) === filter.isMainCoin)) return false;
  if (filter.sameNetworkCoinType && getMainCoin(coinType) !== getMainCoin(filter.sameNetworkCoinType))
    return false;
  return true;
}

/** Only used by `findCardWalletsByCardIds`. */
export function matchesCustomEvm(
  { coinType }: WalletRecord,
  { isCustomEvm: wanted }: Partial<WalletFilter>,
): boolean {
  return wanted === undefined || (!!coinType && isCustomEvm(coinType) === wanted);
}

export function withoutHidden(wallet: WalletDTO, { includeAllAddresses }: Partial<WalletFilter>): WalletDTO {
  if (includeAllAddresses !== false) return wallet;
  return { ...wallet, addresses: wallet.addresses.filter(({ hidden }) => !hidden) };
}
