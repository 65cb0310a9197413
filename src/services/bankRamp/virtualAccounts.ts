/*
 * Converts the account records of the bank service into the objects that the app works with. For a
 * list, each account's destination is first looked up among the currency options, which yields a
 * minimum and a coin type; both then go into the mapping of the single account, where the fee is
 * worked into the minimum. Status and currency go through lookup tables, and a value that a table
 * lacks becomes an unknown one, not an error. A separate check tells by an account's ID whether it
 * has to be replaced.
 */
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import type { CoinType } from '@/coins/coinType.table';
import {
  type ApiDecimal,
  ApiRailCurrency,
  type ApiVirtualAccount,
  ApiVirtualAccountStatus,
} from './apiRecords';
import { BridgeUtils } from './bridgeUtils';
import type { CurrenciesMap } from './currencyOptions';

export enum BridgeXyzAccountStatus {
  Activated = 'activated',
  Deactivated = 'deactivated',
  Unknown = 'unknown',
}

/** A bank account of the customer. Money paid into it arrives as coins at an address. */
export interface BridgeXyzVirtualAccount {
  id: string;
  status: BridgeXyzAccountStatus;
  customerId: string;
  /** What somebody needs to know to pay into it. */
  fiatInfo: {
    currency: BridgeFiatCurrency;
    /** As people write it, also where we don't know it. */
    currencyCode: string;
    bankName?: string;
    bankAddress?: string;
    paymentRail?: string;
    paymentRails?: string[];
    bankRoutingNumber?: string;
    bankAccountNumber?: string;
    bankBeneficiaryName?: string;
    bankBeneficiaryAddress?: string;
    iban?: string;
    bic?: string;
    accountHolderName?: string;
  };
  /**
   * The names come from the API: the chain is the destination's payment rail and the symbol its
   * currency. The search for an option compares the same two values.
   */
  cryptoInfo: {
    symbol: string;
    chain: string;
    /** Empty for an unknown coin. */
    coinType: CoinType;
    address: string;
  };
  /** In the bank's currency, including the fee. Absent if it's unknown. */
  minimumTransactionAmount?: number;
  createdAt: string;
  /**
   * A percentage, as the API sent it. The minimum above was already calculated with it, so don't
   * add it again.
   */
  developerFee?: ApiDecimal | null;
}

const STATUSES: Readonly<Record<string, BridgeXyzAccountStatus>> = {
  [ApiVirtualAccountStatus.Activated]: BridgeXyzAccountStatus.Activated,
  [ApiVirtualAccountStatus.Deactivated]: BridgeXyzAccountStatus.Deactivated,
};

/**
 * Keys must match exactly, including case. For a currency that is missing here, people still see
 * its code, because that is made from the API's text.
 */
const CURRENCIES: Readonly<Record<string, BridgeFiatCurrency>> = {
  [ApiRailCurrency.USD]: BridgeFiatCurrency.USD,
  [ApiRailCurrency.EUR]: BridgeFiatCurrency.EUR,
};

export const BridgeXyzVirtualAccountMapper = {
  mapVirtualAccounts: (accounts: ApiVirtualAccount[], currencies: CurrenciesMap): BridgeXyzVirtualAccount[] =>
    accounts.map(account => {
      const { source_deposit_instructions: source, destination } = account;
      // Chain and symbol must both match, as a symbol alone doesn't say on which chain the coins
      // arrive.
      const option = currencies[source.currency]?.find(
        ({ chain, symbol }) => chain === destination.payment_rail && symbol === destination.currency,
      );
      // An unlisted source currency gives an undefined minimum, which stays absent. A listed one
      // without a matching option, or whose option has no minimum, gives 0, and the fee
      // calculation still runs.
      return BridgeXyzVirtualAccountMapper.mapVirtualAccount(
        account,
        currencies[source.currency] && (option?.minimumTransactionAmount ?? 0),
        option?.coinType ?? '',
      );
    }),

  mapVirtualAccount(
    account: ApiVirtualAccount,
    minimum: ApiDecimal | undefined,
    coinType: CoinType,
  ): BridgeXyzVirtualAccount {
    const { source_deposit_instructions: source, destination, developer_fee_percent: developerFee } = account;
    return {
      id: account.id,
      status: BridgeXyzVirtualAccountMapper.mapBridgeXyzAccountStatus(account.status),
      customerId: account.customer_id,
      fiatInfo: {
        currency: BridgeXyzVirtualAccountMapper.mapBridgeFiatCurrency(source.currency),
        currencyCode: source.currency.toUpperCase() || '–',
        bankName: source.bank_name,
        bankAddress: source.bank_address,
        paymentRail: source.payment_rail,
        paymentRails: source.payment_rails,
        bankRoutingNumber: source.bank_routing_number,
        bankAccountNumber: source.bank_account_number,
        bankBeneficiaryName: source.bank_beneficiary_name,
        bankBeneficiaryAddress: source.bank_beneficiary_address,
        iban: source.iban,
        bic: source.bic,
        accountHolderName: source.account_holder_name,
      },
      cryptoInfo: {
        symbol: destination.currency,
        chain: destination.payment_rail,
        coinType,
        address: destination.address,
      },
      minimumTransactionAmount:
        minimum === undefined
          ? undefined
          : BridgeUtils.calculateMinimumTransactionAmount(minimum, developerFee),
      createdAt: account.created_at,
      developerFee,
    };
  },

  mapBridgeXyzAccountStatus: (status: string): BridgeXyzAccountStatus =>
    STATUSES[status] ?? BridgeXyzAccountStatus.Unknown,

  mapBridgeFiatCurrency: (currency: string): BridgeFiatCurrency =>
    CURRENCIES[currency] ?? BridgeFiatCurrency.UNKNOWN,
};

/** Euro accounts at the provider's former bank have to be replaced. */
export const EurVaMigrationValidator = {
  // Looks only at the start of the ID and ignores case: "MODR1" has to migrate, "1modr" doesn't,
  // and neither does a missing ID.
  shouldMigrate: (virtualAccountId?: string): boolean => /^modr/i.test(virtualAccountId ?? ''),
};
