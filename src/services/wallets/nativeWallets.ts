/** Wallets as plain objects, for purchases and swaps. */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { selectFiatRate } from '@/state/setting';
import { getStore } from '@/state/store';
import { DISPLAY_FIAT_DECIMALS } from '@/utils/amounts';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber, multiplyBNByArray } from '@/utils/decimal';
import type { WalletEntity } from './walletEntity';
import { getWalletService } from './walletService';

export interface NativeWallet {
  name: string;
  coinType: CoinType;
  /** The value in the user's currency. */
  currency: string;
  balance: string;
  decimal: string;
  /**
   * US dollars for one unit; "0" also stands for a price that isn't known.
   */
  exchangeRate: string;
  symbol: string;
  isShown: boolean;
}

export interface NativeAddress {
  index: number;
  label: string;
  keyId: string;
  address: string;
  /** The balance, in coin units. */
  currency: string;
}

export const NativeWalletMapper = {
  fromWalletEntity(wallet: WalletEntity, fiatRate = '0'): NativeWallet {
    // The leading 0 gives the sum an argument even if there are no addresses, and an empty balance
    // counts as 0: '1.5', '' and '2' give '3.5'. toFixed without an argument writes all digits and
    // no exponent, also for very small or large sums.
    const balance = BigNumber.sum(0, ...wallet.addresses.map(address => address.balance || 0)).toFixed();
    return {
      name: wallet.coinName,
      coinType: wallet.coinType,
      currency: multiplyBNByArray([balance, wallet.usdRate ?? '0', fiatRate], DISPLAY_FIAT_DECIMALS),
      balance,
      decimal: String(wallet.decimals),
      exchangeRate: wallet.usdRate ?? '0',
      symbol: wallet.symbol,
      isShown: wallet.enabled,
    };
  },

  fromAddressEntity: ({ index, label, keyId, address, balance }: AddressEntity): NativeAddress => ({
    index,
    label,
    keyId,
    address,
    currency: balance,
  }),
};

/** The wallet mode is only passed by older callers. Guests have no wallets. */
export function selectAddressesAsNative(
  cardId: string | undefined,
  _walletMode: WalletMode,
  coinType: CoinType,
  includeAllAddresses = true,
): NativeAddress[] {
  // An empty card ID counts as a missing one. A coin that the card doesn't have gives an empty
  // list too, so callers can't tell the two cases apart.
  if (!cardId) return [];
  const wallet = getWalletRepository().findOneByFilter({ cardId, coinType, includeAllAddresses });
  return wallet?.addresses.map(NativeWalletMapper.fromAddressEntity) ?? [];
}

/**
 * Unlike in selectAddressesAsNative, the wallet mode matters here: it selects the fiat rate. The
 * result is a snapshot that doesn't follow later changes of rates or balances.
 */
export function selectWalletsAsNative(
  cardId: string | undefined,
  walletMode: WalletMode,
  includeAllAddresses = true,
): NativeWallet[] {
  if (!cardId) return [];
  // Read once, so that all wallets of a list are converted at the same rate.
  const fiatRate = selectFiatRate(getStore().getState(), walletMode);
  // The service is asked rather than the repository, because fromWalletEntity needs the price that
  // a WalletEntity has in addition to the stored fields.
  return getWalletService()
    .queryWalletsByFilter({ cardId, includeAllAddresses })
    .map(wallet => NativeWalletMapper.fromWalletEntity(wallet, fiatRate));
}
