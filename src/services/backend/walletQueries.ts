/** Balances, histories and rates, as the coin backend answers them for many coins at once. */
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { readForeignAmount } from '@/utils/amounts';
import { ask } from './call';
import { type GqlDocument, gql } from './gql';
import { requireData } from './gqlErrors';
import { GET_HISTORY_TIMEOUT } from './request';

/** One coin or token of one wallet. */
export interface Asset {
  /** The backend's symbol of the chain. */
  cryptoCurrency: string;
  /** Null for a chain's own coin. */
  tokenId?: string | null;
  addresses?: string[];
  currencyType?: 'TOKEN' | 'COIN';
  pagination?: { from: number; to: number };
}

/** What `getWallets` answers, one entry for each asset in their order. */
export interface WalletsData<Info> {
  getWallets: ({ cryptoCurrency: string; tokenId?: string | null; infoList?: Info[] | null } | null)[];
}

export interface BalanceInfo {
  address: string;
  balance?: string | number | null;
}

export interface GqlAmount {
  value?: string | null;
  symbol: string;
}

/** One item of a history, from the view of the address that was asked for. */
export interface GqlTransaction {
  amount?: string | null;
  amountInfo?: GqlAmount | null;
  confirmation: number;
  fee?: string | null;
  feeInfo?: GqlAmount | null;
  receiver: string[];
  sender: string[];
  timestamp: string;
  txId: string;
  type: string;
  explorerUrl: string;
  error?: string | null;
}

export interface TransactionsInfo {
  address: string;
  txs?: GqlTransaction[] | null;
}

const BALANCES: GqlDocument<
  WalletsData<BalanceInfo>,
  { arg: Asset[]; options: { dataUsage: { isInternalAddress: boolean } } }
> = gql`query getBalances($arg: [Asset], $options: Options) {
  getWallets(assetList: $arg, options: $options) { cryptoCurrency tokenId infoList { address balance } }
}`;

/** `isInternalAddress`: the addresses are the user's own. */
export const getBalances = (assets: Asset[], isInternalAddress = true) =>
  ask({
    name: 'getBalances',
    document: BALANCES,
    variables: { arg: assets, options: { dataUsage: { isInternalAddress } } },
    pick: reply => requireData(reply).getWallets,
  });

/** What a `GqlTransaction` is made of. */
export const TRANSACTION_FIELDS = `
  amount
  amountInfo { value symbol }
  confirmation
  fee
  feeInfo { value symbol }
  receiver
  sender
  timestamp
  txId
  type
  explorerUrl
  error
`;

export const TRANSACTIONS: GqlDocument<
  WalletsData<TransactionsInfo>,
  { arg: Asset[] }
> = gql`query ($arg: [Asset]) {
  getWallets(assetList: $arg) {
    cryptoCurrency
    tokenId
    infoList {
      address
      txs { ${TRANSACTION_FIELDS} }
    }
  }
}`;

export const getTransactionHistory = (assets: Asset[]) =>
  ask({
    name: 'getTransactionHistory',
    document: TRANSACTIONS,
    variables: { arg: assets },
    pick: reply => requireData(reply).getWallets,
    timeoutMs: GET_HISTORY_TIMEOUT,
  });

interface RatesData {
  getWallets: {
    cryptoCurrency: string;
    tokenId?: string | null;
    marketData?: { priceUsd?: string | null };
  }[];
}

const USD_RATES: GqlDocument<RatesData, { arg: Asset[] }> = gql`query ($arg: [Asset]) {
  getWallets(assetList: $arg) { cryptoCurrency tokenId marketData { priceUsd } }
}`;

export interface UsdRate {
  cryptoCurrency: string;
  exchangeRate: string;
  usdRateStatus: UsdRateStatus;
}

export const getExchangeRates = (assets: Asset[]): Promise<UsdRate[]> =>
  ask({
    name: 'getExchangeRates',
    document: USD_RATES,
    variables: { arg: assets },
    pick: reply =>
      requireData(reply).getWallets.map(({ cryptoCurrency, marketData }) => ({
        cryptoCurrency,
        exchangeRate: readForeignAmount(marketData?.priceUsd) ?? '0',
        usdRateStatus: readForeignAmount(marketData?.priceUsd)
          ? UsdRateStatus.HaveData
          : UsdRateStatus.NotSupported,
      })),
  });

interface FiatRatesData {
  getFiatExchangeRate: { base: string; rates: { fiatCurrency: string; rate: string }[] };
}

const FIAT_RATES: GqlDocument<FiatRatesData, { arg: string }> = gql`query ($arg: String!) {
  getFiatExchangeRate(base: $arg) { base rates { fiatCurrency rate } }
}`;

/** What one unit of the base currency is in others. Empty when the answer holds no data. */
export const getFiatExchangeRates = (base: string): Promise<Record<string, string>> =>
  ask({
    name: 'getFiatExchangeRates',
    document: FIAT_RATES,
    variables: { arg: base },
    pick: ({ data }) =>
      Object.fromEntries(
        data?.getFiatExchangeRate.rates.flatMap(({ fiatCurrency, rate }) => {
          const read = readForeignAmount(rate);
          return read && Number(read) > 0 ? [[fiatCurrency, read]] : [];
        }) ?? [],
      ),
  });
