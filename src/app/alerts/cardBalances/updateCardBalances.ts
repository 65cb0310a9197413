/** The balances that cards with a screen display. */
import type { CoinBalance } from 'card/services/commandManager';
import { isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { BigNumber } from '@/utils/decimal';

type Holding = Pick<WalletDTO, 'coinType' | 'lacksAddresses'> & { addresses: readonly { balance: string }[] };

/** The coins that a card can display. All types of Bitcoin addresses count as one. */
const SHOWN: readonly CoinType[] = [CoinType.BTC, CoinType.ETH, CoinType.LTC, CoinType.XRP];

const toCardCoin = (coinType: CoinType): CoinType => (isBtcCoin(coinType) ? CoinType.BTC : coinType);

export const UpdateCardBalancesUtils = {
  filterSupportedWalletEntites: <T extends Holding>(wallets: readonly T[]): T[] =>
    wallets.filter(({ coinType }) => SHOWN.includes(toCardCoin(coinType))),

  /** A card can't display an unknown balance: it would show 0. */
  isAnyUnknown: (wallets: readonly Holding[]): boolean =>
    UpdateCardBalancesUtils.filterSupportedWalletEntites(wallets).some(
      ({ addresses, lacksAddresses }) => lacksAddresses || addresses.some(({ balance }) => balance === ''),
    ),

  mapUpdateBalanceInputsFromWalletEntities(wallets: readonly Holding[]): CoinBalance[] {
    const totals = new Map<CoinType, BigNumber>();
    for (const { coinType, addresses } of UpdateCardBalancesUtils.filterSupportedWalletEntites(wallets)) {
      const key = toCardCoin(coinType);
      const start = totals.get(key) ?? new BigNumber(0);
      totals.set(
        key,
        addresses.reduce((total, { balance }) => total.plus(balance), start),
      );
    }
    return [...totals].map(([coinType, total]) => ({ coinType, balance: total.toFixed() }));
  },
};
