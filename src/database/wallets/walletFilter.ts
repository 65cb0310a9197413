import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isSameText } from '@/utils/texts';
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

/** Whether a wallet of the right card matches. Coin types and addresses are compared ignoring case. */
export function matcherOf(filter: WalletFilter): (wallet: WalletRecord) => boolean {
  const { walletEnabled, coinType, coinTypes, address, isMainCoin, sameNetworkCoinType } = filter;
  const wanted = coinTypes?.length && new Set(coinTypes.map(one => one.toLowerCase()));
  const network = sameNetworkCoinType && getMainCoin(sameNetworkCoinType);
  return wallet =>
    // A record that lost its coin type can't be shown.
    !!wallet.coinType &&
    (walletEnabled === undefined || !!wallet.enabled === walletEnabled) &&
    (!coinType || isSameText(wallet.coinType, coinType)) &&
    (!wanted || wanted.has(wallet.coinType.toLowerCase())) &&
    (isMainCoin === undefined || isToken(wallet.coinType) !== isMainCoin) &&
    (!network || getMainCoin(wallet.coinType) === network) &&
    (!address || wallet.addresses.some(one => isSameText(one.address, address)));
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
