/** The rows of a wallet list, and their order. */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { SortType } from '@/database/cards/cardV2';
import type { AssetTag, UsdRateStatus } from '@/database/prices/coinPrice';
import {
  convertAmountToFiat,
  convertToFiatPrice,
  DISPLAY_CRYPTO_DECIMALS,
  readDecimal,
} from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { mapPriceChange, type PriceChange } from '@/utils/priceChange';
import type { WalletEntity } from './walletEntity';

export interface UiWalletItem {
  coinType: CoinType;
  coinName: string;
  symbol: string;
  /** By ascending index. */
  addresses: readonly AddressEntity[];
  /** The sum of all addresses whose balance is known. Absent if none is. */
  balance?: string;
  fiatBalance?: string;
  /** The price of one unit in the person's currency. */
  fiatRate?: string;
  usdRateStatus: UsdRateStatus;
  priceChange?: PriceChange;
  assetTags: AssetTag[];
}

export interface RowOrder {
  sortType?: SortType;
  /** The user's own order. */
  sortedCoinTypes: readonly CoinType[];
  /** Networks in the order of the add-coin page. */
  chainOrder: readonly CoinType[];
}

type Balances = readonly Pick<AddressEntity, 'balance'>[];
type Holding = Pick<WalletEntity, 'lacksAddresses'> & { addresses: Balances };

/** A wallet's list of addresses stays the same object until one of them changes, so its sum is cached. */
const sums = new WeakMap<Balances, { sum: BigNumber | undefined }>();

/**
 * Undefined if no balance is known. An address that was just added has none yet, and is left out: the coin and the total
 * would be unknown until the next refresh has ended.
 */
export function sumBalances({ addresses, lacksAddresses }: Holding): BigNumber | undefined {
  if (lacksAddresses) return undefined;
  const known = sums.get(addresses);
  if (known) return known.sum;
  const balances = addresses.map(({ balance }) => readDecimal(balance));
  const answered = balances.filter(balance => balance !== undefined);
  const sum = answered.length || !balances.length ? BigNumber.sum(0, ...answered) : undefined;
  sums.set(addresses, { sum });
  return sum;
}

export const getTotalBalance = (wallet: Holding): string | undefined => {
  const sum = sumBalances(wallet);
  if (!sum || !wallet.addresses.length) return sum?.toFixed();
  const rounded = sum.toFixed(DISPLAY_CRYPTO_DECIMALS);
  // Of some tokens, the smallest parts are worth something. Nobody could send them if they counted as nothing.
  return Number(rounded) || sum.isZero() ? rounded : sum.toFixed();
};

/** The position of each entry; the first one for duplicates. */
const placesOf = (coinTypes: readonly CoinType[]): Map<CoinType, number> =>
  new Map(coinTypes.map((coinType, place): [CoinType, number] => [coinType, place]).reverse());

export const CoinSortMapper = {
  /** Returns a new list. Rows of equal rank keep their order. */
  sort<Row extends { coinType: CoinType }>(
    rows: readonly Row[],
    {
      sortType,
      sortedCoinTypes,
      chainOrder,
      getFiatValue,
    }: RowOrder & { getFiatValue: (row: Row) => string },
  ): Row[] {
    const values = new Map(rows.map(row => [row, new BigNumber(getFiatValue(row))]));
    const byFiatValue = (a: Row, b: Row) => values.get(b)?.comparedTo(values.get(a) ?? 0) ?? 0;
    const byPlace = (places: Map<CoinType, number>, keyOf: (coinType: CoinType) => CoinType) => {
      const placeOf = ({ coinType }: Row) => places.get(keyOf(coinType)) ?? Number.MAX_SAFE_INTEGER;
      return (a: Row, b: Row) => placeOf(a) - placeOf(b) || byFiatValue(a, b);
    };
    switch (sortType) {
      case SortType.CUSTOM_SORT:
        return [...rows].sort(byPlace(placesOf(sortedCoinTypes), coinType => coinType));
      case SortType.BLOCKCHAIN_SORT:
        return [...rows].sort(
          byPlace(placesOf(chainOrder.map(getNetworkChipCoinType)), getNetworkChipCoinType),
        );
      default:
        return [...rows].sort(byFiatValue);
    }
  },
};

/** Unchanged wallets keep their row object, so that lists don't render them again. */
const known = new WeakMap<WalletEntity, { exchangeRate?: string; row: UiWalletItem }>();

/** `exchangeRate`: the value of one US dollar in the user's currency. */
function toRow(wallet: WalletEntity, exchangeRate: string | undefined): UiWalletItem {
  const former = known.get(wallet);
  if (former && former.exchangeRate === exchangeRate) return former.row;
  const balance = getTotalBalance(wallet);
  const row: UiWalletItem = {
    coinType: wallet.coinType,
    coinName: wallet.coinName,
    symbol: wallet.symbol,
    addresses: UiWalletMapper.ensureAscendingAddressOrder(wallet.addresses),
    balance,
    fiatBalance: convertAmountToFiat(balance, wallet.usdRate, exchangeRate),
    fiatRate: convertToFiatPrice(wallet.usdRate, exchangeRate),
    usdRateStatus: wallet.usdRateStatus,
    priceChange: mapPriceChange(wallet.priceChange24h),
    assetTags: wallet.assetTags,
  };
  known.set(wallet, { exchangeRate, row });
  return row;
}

export const UiWalletMapper = {
  mapWallets: ({
    wallets,
    fiatRate,
    ...order
  }: RowOrder & { wallets: readonly WalletEntity[]; fiatRate?: string }): UiWalletItem[] =>
    CoinSortMapper.sort(
      wallets.map(wallet => toRow(wallet, fiatRate)),
      { ...order, getFiatValue: row => row.fiatBalance ?? '0' },
    ),

  /** Some chains return their addresses in descending order. */
  ensureAscendingAddressOrder(addresses: readonly AddressEntity[]): AddressEntity[] {
    const [first, second] = addresses;
    return first && second && first.index > second.index ? [...addresses].reverse() : [...addresses];
  },
};
