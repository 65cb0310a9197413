/** Balances, histories and rates from the coin backend, many coins per request. */
import * as v from 'valibot';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { readForeignAmount } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { amount, decimal, figure, id, listOf, maybe, name, placesOf, readAnswer } from '@/utils/schema';
import { ask } from './call';
import { type GqlDocument, gql } from './gql';
import { GqlErrors, requireData } from './gqlErrors';
import { GET_HISTORY_TIMEOUT } from './request';

/** One coin or token of a wallet. */
export interface Asset {
  /** The backend's symbol of the chain. */
  cryptoCurrency: string;
  /** Null for a chain's own coin. */
  tokenId?: string | null;
  addresses?: string[];
  currencyType?: 'TOKEN' | 'COIN';
  pagination?: { from: number; to: number };
}

/** Schema of a `getWallets` response. Entries follow the order of the requested assets and addresses. */
export const walletsOf = <Info extends v.GenericSchema>(info: Info) =>
  v.object({
    getWallets: placesOf(v.object({ cryptoCurrency: maybe(id), infoList: maybe(placesOf(info)) })),
  });

/**
 * JSON's numbers are only exact to 15 digits: what follows may be rounded up, and nobody can send more than there is. Texts have
 * all their digits.
 */
function readBalance(told: string | number): string | undefined {
  const text = readForeignAmount(told);
  return text && typeof told === 'number'
    ? new BigNumber(text).precision(15, BigNumber.ROUND_DOWN).toFixed()
    : text;
}

const balance = v.pipe(v.union([v.string(), v.number()]), v.transform(readBalance));

const balances = walletsOf(v.object({ balance: maybe(balance) }));

/** The direction is told by the type, though some amounts have a sign, too. */
const size = v.pipe(
  decimal,
  v.transform(text => text.replace('-', '')),
);

export const amountInfo = v.object({ value: maybe(size), symbol: maybe(name) });

/** Senders or receivers: a single address, a list, or null. */
const people = v.optional(
  v.pipe(
    v.unknown(),
    v.transform(told => [told ?? []].flat().filter((one): one is string => !!one && typeof one === 'string')),
  ),
  null,
);

/** What some nodes say of a payment that has gone through. */
const NO_FAILURE = /^(false|0|(tes)?success)$/i;

/** Why a payment has failed. Empty if it hasn't. */
const failure = v.pipe(
  v.union([v.string(), v.number(), v.boolean()]),
  v.transform(told => (NO_FAILURE.test(String(told)) ? '' : String(told))),
);

/** One history item, as seen from the queried address. */
export const transaction = v.object({
  amount: maybe(size),
  amountInfo: maybe(amountInfo),
  confirmation: maybe(figure),
  fee: maybe(size),
  feeInfo: maybe(amountInfo),
  receiver: people,
  sender: people,
  timestamp: maybe(figure),
  txId: id,
  type: maybe(v.string()),
  explorerUrl: maybe(v.string()),
  error: maybe(failure),
});

const histories = walletsOf(v.object({ txs: maybe(listOf('getTransactionHistory', transaction)) }));

const BALANCES: GqlDocument<{ arg: Asset[]; options: { dataUsage: { isInternalAddress: boolean } } }> =
  gql`query getBalances($arg: [Asset], $options: Options) {
  getWallets(assetList: $arg, options: $options) { cryptoCurrency tokenId infoList { address balance } }
}`;

/** `isInternalAddress`: the addresses are the user's own. */
export const getBalances = (assets: Asset[], isInternalAddress = true) =>
  ask({
    name: 'getBalances',
    document: BALANCES,
    variables: { arg: assets, options: { dataUsage: { isInternalAddress } } },
    isArgumentSilent: true,
    pick: reply => readAnswer(balances, requireData(reply), 'getBalances').getWallets,
  });

/** What a `transaction` is made of. */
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

/** Whether older transactions may follow a page. A backend may give fewer than it was asked for: a round number, from 10. */
export const mayGoOn = (page: readonly unknown[], size: number): boolean =>
  page.length >= size || (page.length >= 10 && page.length % 5 === 0);

export const TRANSACTIONS: GqlDocument<{ arg: Asset[] }> = gql`query ($arg: [Asset]) {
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
    pick(reply) {
      // A payment that is missing counts as never sent: a part of the history is none.
      if (reply.errors?.length) throw new GqlErrors(reply.errors);
      return readAnswer(histories, requireData(reply), 'getTransactionHistory').getWallets;
    },
    timeoutMs: GET_HISTORY_TIMEOUT,
  });

const usdRates = v.object({
  getWallets: listOf(
    'getExchangeRates',
    v.object({ cryptoCurrency: id, marketData: maybe(v.object({ priceUsd: maybe(amount) })) }),
  ),
});

const USD_RATES: GqlDocument<{ arg: Asset[] }> = gql`query ($arg: [Asset]) {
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
      readAnswer(usdRates, requireData(reply), 'getExchangeRates').getWallets.map(
        ({ cryptoCurrency, marketData }) => ({
          cryptoCurrency,
          exchangeRate: marketData?.priceUsd ?? '0',
          usdRateStatus: marketData?.priceUsd ? UsdRateStatus.HaveData : UsdRateStatus.NotSupported,
        }),
      ),
  });

const fiatRates = v.object({
  getFiatExchangeRate: v.object({
    rates: listOf(
      'getFiatExchangeRates',
      v.object({
        fiatCurrency: id,
        rate: v.pipe(
          amount,
          v.check(rate => Number(rate) > 0, 'a rate'),
        ),
      }),
    ),
  }),
});

const FIAT_RATES: GqlDocument<{ arg: string }> = gql`query ($arg: String!) {
  getFiatExchangeRate(base: $arg) { base rates { fiatCurrency rate } }
}`;

/** What one unit of the base currency is in others. Empty when the answer holds no data. */
export const getFiatExchangeRates = (base: string): Promise<Record<string, string>> =>
  ask({
    name: 'getFiatExchangeRates',
    document: FIAT_RATES,
    variables: { arg: base },
    pick({ data }) {
      if (!data) return {};
      const { rates } = readAnswer(fiatRates, data, 'getFiatExchangeRates').getFiatExchangeRate;
      return Object.fromEntries(rates.map(({ fiatCurrency, rate }) => [fiatCurrency, rate]));
    },
  });
