/** Balance, decimals, symbol and price of a coin, even if it isn't in the wallet. */
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import {
  BalanceNotAvailableError,
  DecimalNotAvailableError,
  SymbolNotAvailableError,
} from '@/coins/transactionErrors';
import { messageOf } from '@/utils/texts';
import { WalletUtils } from './walletUtils';

/**
 * Narrowed to the three calls made here, so anything that offers these methods will do, not just a
 * full wallet.
 */
type CoinWallet = Pick<Wallet, 'getBalance' | 'getDecimals' | 'getSymbol'>;

export const TxInfoUtils = {
  async getBalanceInfo(
    coinType: CoinType | undefined,
    address: string | undefined,
    wallet: CoinWallet,
    options?: unknown,
  ): Promise<string> {
    if (!coinType || !address) {
      throw new BalanceNotAvailableError('Invalid coin type or amount for get fiat info.');
    }
    try {
      // The `await` has to stay: without it, a rejected promise would leave the `try` unhandled
      // and reach the caller without being turned into a BalanceNotAvailableError.
      return await wallet.getBalance(coinType, address, options);
    } catch (error) {
      throw new BalanceNotAvailableError(`Balances is not available. ${messageOf(error)}`, { cause: error });
    }
  },

  async getDecimal(coinType: CoinType | undefined, wallet: CoinWallet): Promise<number> {
    if (!coinType) throw new DecimalNotAvailableError('Invalid coin type for get decimal.');
    let decimals: number | undefined;
    try {
      decimals = await wallet.getDecimals(coinType);
    } catch (error) {
      throw new DecimalNotAvailableError(`Get decimal failed. error=${error}`, { cause: error });
    }
    // Placed after the `try`, so that this error isn't caught and wrapped a second time as a
    // failed request.
    if (!decimals) throw new DecimalNotAvailableError('Invalid coin type to get decimal.');
    console.log(`getDecimal >>> decimal = ${decimals}.`);
    return decimals;
  },

  /** The fallback is only used if the request fails: a coin without a price is worth "0". */
  async getFiatRate(coinType: CoinType, fallback: string): Promise<string> {
    try {
      // `true` asks the market data service instead of reading the stored price. That path throws
      // when the service reports an error, which is what leads to the fallback.
      return await WalletUtils.getCryptocurrencyRate(coinType, true);
    } catch (error) {
      console.warn('useTxInfoUseCase getFiatRate >> error=', error);
      return fallback;
    }
  },

  async getSymbol(coinType: CoinType | undefined, wallet: CoinWallet): Promise<string> {
    if (!coinType) throw new SymbolNotAvailableError('Invalid coin type for get symbol.');
    // A rejection becomes a SymbolNotAvailableError that keeps the first error as its cause.
    // Unlike the decimals, the result isn't checked, so an empty symbol is returned as it is.
    const symbol = await wallet.getSymbol(coinType).catch(error => {
      throw new SymbolNotAvailableError(`Get symbol failed. error=${error}`, { cause: error });
    });
    console.log(`getSymbol >>> symbol = ${symbol}.`);
    return symbol;
  },
};
