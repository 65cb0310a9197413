import type { CoinType } from '@/coins/coinType.table';
import { readForeignAmount } from '@/utils/amounts';
import { messageOf } from '@/utils/texts';

export interface BalanceInput {
  coinType: CoinType;
  /** The response has the same order. */
  addresses: string[];
}

/** For a stored wallet. */
export const toBalanceInput = (wallet: {
  coinType: CoinType;
  addresses: readonly { address: string }[];
}): BalanceInput => ({
  coinType: wallet.coinType,
  addresses: wallet.addresses.map(({ address }) => address),
});

export interface AddressBalance {
  address: string;
  /** In coin units, as a plain decimal text. Absent if it's unknown. */
  balance?: string;
  payload?: Record<string, unknown>;
}

export interface BalanceOutput {
  status: 'success' | 'failed';
  coinType: CoinType;
  balances: AddressBalance[];
  /** Why the request failed. */
  message?: string;
}

export interface BalanceQuery {
  inputs: BalanceInput[];
  /** Whether the addresses are the user's own, as by default. */
  isInternalAddress?: boolean;
  /** The wallet whose balances these are. What else is found at its addresses is added to it. */
  cardId?: string;
}

export interface BalanceDataSource {
  /** One answer for each input, in their order. */
  getBalances(query: BalanceQuery): Promise<BalanceOutput[]>;
}

/** The balance of one address, or why there is none. */
export interface BalanceItem {
  address: string;
  balance?: string | number | null;
  payload?: Record<string, unknown>;
  errorMsg?: string;
}

export const BalanceDataSourceMapper = {
  mapErrMsgs: (items: BalanceItem[]): string[] =>
    items.flatMap(({ address, errorMsg }) => (errorMsg ? [`${address} with error '${errorMsg}'`] : [])),

  /** If one address has no balance, the coin counts as failed: its stored balances are outdated. */
  mapBalanceOutput(coinType: CoinType, items: BalanceItem[]): BalanceOutput {
    const balances = items.map(({ address, balance, payload }) => ({
      address,
      balance: readForeignAmount(balance),
      payload,
    }));
    const isWhole = balances.every(({ balance }) => balance !== undefined);
    return { status: isWhole ? 'success' : 'failed', coinType, balances };
  },
};

function mapFailure({ coinType, addresses }: BalanceInput, message: string | undefined): BalanceOutput {
  return { status: 'failed', coinType, balances: addresses.map(address => ({ address })), message };
}

export const BalanceOutputMapper = {
  mapErrorBalanceOutput: (input: BalanceInput, error?: unknown): BalanceOutput =>
    mapFailure(input, error === undefined ? undefined : String(error)),

  mapDeprecatedBalanceOutput: (input: BalanceInput): BalanceOutput =>
    mapFailure(
      input,
      `Data source for coinType: ${input.coinType} has deprecated, returning undefined balance.`,
    ),
};

/** Queries each address by itself, so that a failure affects only that address. */
export async function readEachAddress(
  { coinType, addresses }: BalanceInput,
  read: (address: string) => Promise<Omit<BalanceItem, 'address'>>,
): Promise<BalanceOutput> {
  const items = await Promise.all(
    addresses.map(
      (address): Promise<BalanceItem> =>
        read(address).then(
          item => ({ address, ...item }),
          error => ({ address, errorMsg: messageOf(error) }),
        ),
    ),
  );
  const errMsgs = BalanceDataSourceMapper.mapErrMsgs(items);
  if (errMsgs.length) console.warn(`getBalances >> coinType=${coinType} has errors:`, errMsgs);
  return BalanceDataSourceMapper.mapBalanceOutput(coinType, items);
}
