/** Tells what a transaction would do to the signer's assets. */
import {
  ASSOCIATED_TOKEN_PROGRAM_ID,
  COMPUTE_BUDGET_PROGRAM_ID,
  MEMO_PROGRAM_ID,
  OLD_MEMO_PROGRAM_ID,
  STAKE_PROGRAM_ID,
  SYSTEM_PROGRAM_ID,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
} from 'coin-packages/solana/keys';
import type { VersionedTransaction } from 'coin-packages/solana/message';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { findCoin } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import { type Allowance, type AssetChange, AssetChangeType, type Receiver } from '../../wallet/assetChange';
import { findCoinFacts } from '../../wallet/coinFacts';
import { feeOfMessage } from '../readBack';
import { toLamport } from '../solanaUnits';
import {
  AssetChangeCalculator,
  CurrentUserAssetsParser,
  findTokenAccount,
  type SimulatedAccount,
  SimulatedUserAssetsParser,
  SimulateTxResultMapper,
} from './assets';
import { findDelegate, hasGivenRights, isHandedOn, readOwnStake, readOwnTokenAccount } from './rights';
import { simulateAccounts } from './simulatedAccounts';

type Account = SimulatedAccount | null | undefined;

export interface Trial {
  assetChanges: AssetChange[];
  /** Whose balances rise, besides the signer's. */
  receivers: Receiver[];
  allowances: Allowance[];
  givesRights: boolean;
  mayTakeMore: boolean;
}

/** The highest number in an account: an allowance without a limit. */
const UNLIMITED = 2n ** 64n - 1n;

/** Who has more in an account than before. Tokens are in accounts of their own, which name their owner. */
function findReceiver(address: string, before: Account, after: Account): Receiver | undefined {
  const token = findTokenAccount(after);
  if (!token)
    return (after?.lamports ?? 0) > (before?.lamports ?? 0) ? { coinType: CoinType.SOL, address } : undefined;
  return BigInt(token.amount) > BigInt(findTokenAccount(before)?.amount ?? 0)
    ? { coinType: getTokenType(CoinType.SOL, token.mint), address: token.owner }
    : undefined;
}

/** All that these take is in the accounts of the transaction. */
const TRANSPARENT = [
  SYSTEM_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
  TOKEN_2022_PROGRAM_ID,
  ASSOCIATED_TOKEN_PROGRAM_ID,
  STAKE_PROGRAM_ID,
  COMPUTE_BUDGET_PROGRAM_ID,
  MEMO_PROGRAM_ID,
  OLD_MEMO_PROGRAM_ID,
];

const isOnlyFee = (fee: string, changes: readonly AssetChange[]): boolean =>
  changes.every(
    ({ coinType, amount, changeType }) =>
      coinType === CoinType.SOL && changeType === AssetChangeType.Send && new BigNumber(amount).lte(fee),
  );

/** In the smallest units, by token. SOL goes by the system program. */
type Gains = ReadonlyMap<string, bigint>;

/** 0.01 SOL or 10 USDC: more than the deposit for a program's new account. */
const LITTLE = 10_000_000n;

const givesNothing = (gains: Gains): boolean =>
  [...gains].every(([token, gain]) => gain >= 0n || (token === SYSTEM_PROGRAM_ID && gain > -LITTLE));

/** What everybody gains or loses, in all accounts together. Wrapped SOL and deposits are in an account's lamports. */
function sumGains(
  addresses: readonly string[],
  before: readonly Account[],
  after: readonly Account[],
  signer: string,
): ReadonlyMap<string, Gains> {
  const sums = new Map<string, Map<string, bigint>>();
  // Whoever launches a coin gives it to a pool. No program can have kept it for him.
  const isNew = (mint: string) => addresses.includes(mint) && !before[addresses.indexOf(mint)];
  const add = (address: string, account: Account, sign: bigint) => {
    if (!account) return;
    const token = findTokenAccount(account);
    const owner = token?.owner ?? (readOwnStake(account, signer) ? signer : address);
    const gains = sums.get(owner) ?? new Map<string, bigint>();
    const count = (key: string, amount: bigint) => gains.set(key, (gains.get(key) ?? 0n) + sign * amount);
    count(SYSTEM_PROGRAM_ID, BigInt(account.lamports));
    if (token?.deposit === account.lamports && !isNew(token.mint)) count(token.mint, BigInt(token.amount));
    sums.set(owner, gains);
  };
  for (const [index, address] of addresses.entries()) {
    add(address, before[index], -1n);
    add(address, after[index], 1n);
  }
  return sums;
}

/**
 * The signer gives next to nothing, and somebody else gets more for nothing: perhaps what a program has kept for the signer. Of
 * every transaction, that can't be asked: many honest ones pay somebody more than the signer.
 */
function isPaidAside(sums: ReadonlyMap<string, Gains>, signer: string): boolean {
  const own: Gains = sums.get(signer) ?? new Map();
  const getsMore = (gains: Gains) =>
    [...gains].some(([token, gain]) => gain > LITTLE && gain > (own.get(token) ?? 0n));
  return (
    givesNothing(own) &&
    [...sums].some(([owner, gains]) => owner !== signer && givesNothing(gains) && getsMore(gains))
  );
}

const getLoss = (
  before: readonly Account[],
  after: readonly Account[],
  read: (account: Account) => number | undefined,
): number => {
  const [had, has] = [before, after].map(accounts =>
    accounts.reduce((sum, account) => sum + (read(account) ?? 0), 0),
  ) as [number, number];
  return Math.max(had - has, 0);
};

/** Compares the signer's accounts before and after a transaction. */
export async function simulateTransaction(
  transaction: VersionedTransaction,
  signer: string,
  cardId: string,
): Promise<Trial> {
  const { addresses, before, after, decimals } = await simulateAccounts(transaction, signer);
  const describeToken = (address: string) => {
    const coinType = getTokenType(CoinType.SOL, address);
    return {
      address,
      decimals: String(findCoin(coinType)?.decimals ?? decimals.get(address) ?? 0),
      symbol: findCoinFacts(coinType, cardId)?.symbol ?? 'Token',
    };
  };

  // Only the signer's own accounts count.
  const readTokens = (accounts: readonly Account[]) =>
    SimulatedUserAssetsParser.parseTokenAssets(
      accounts.flatMap(account => (account && readOwnTokenAccount(account, signer) ? account : [])),
    );
  const [held, left] = [readTokens(before), readTokens(after)];
  // A token whose balance drops to zero is missing from the result: it is added with zero.
  const gone = held
    .filter(({ tokenAddress }) => !left.some(asset => asset.tokenAddress === tokenAddress))
    .map(({ tokenAddress }) => ({ tokenAddress, value: '0' }));
  const tokens = [...left, ...gone];

  const allowances = addresses
    .flatMap((_, index) => findDelegate(before[index], after[index], signer) ?? [])
    .map(({ mint, spender, amount }) => {
      const { decimals: places, symbol } = describeToken(mint);
      return {
        spender,
        symbol,
        amount: amount === UNLIMITED ? undefined : moveDecimal(String(amount), -Number(places)),
      };
    });

  const programs = addresses.filter((_, index) => before[index]?.executable);
  const userIndex = addresses.indexOf(signer);
  // What is paid out to others from stakes and closed accounts never passes through the signer's own account.
  const unstaked = getLoss(before, after, account =>
    readOwnStake(account, signer) ? account?.lamports : undefined,
  );
  const isOwn = (_: Account, index: number) =>
    [before[index], after[index]].some(account => readOwnTokenAccount(account, signer));
  const deposits = getLoss(
    before.filter(isOwn),
    after.filter(isOwn),
    account => findTokenAccount(account)?.deposit,
  );
  const gain = (after[userIndex]?.lamports ?? 0) - (before[userIndex]?.lamports ?? 0) - unstaked;
  const fee = feeOfMessage(transaction.message);
  // A high fee, which the first account pays, is no deposit that somebody else got.
  const returned = gain + (userIndex ? 0 : Number(toLamport(fee)));
  const missing = unstaked + (returned > deposits / 2 ? 0 : deposits);
  const coins = SimulatedUserAssetsParser.parseNativeAssets(after, userIndex).map(asset => ({
    ...asset,
    value: new BigNumber(asset.value).minus(missing).toFixed(),
  }));
  const simulated = [...coins, ...tokens];
  const current = [
    ...CurrentUserAssetsParser.parseNativeAssets(before, userIndex),
    ...CurrentUserAssetsParser.parseTokenAssets(
      held,
      simulated,
      tokens.map(({ tokenAddress }) => describeToken(tokenAddress)),
    ),
  ];
  const { assetChanges } = SimulateTxResultMapper.fromUserAssets(
    AssetChangeCalculator.calculate(simulated, current),
  );
  return {
    assetChanges,
    receivers: addresses
      .flatMap((address, index) => findReceiver(address, before[index], after[index]) ?? [])
      .filter(({ address }) => address !== signer),
    allowances,
    givesRights: hasGivenRights(addresses, before, after, signer),
    mayTakeMore:
      // Other programs take part, perhaps called by a token. They can hold assets that no account names.
      (programs.some(program => !TRANSPARENT.includes(program)) &&
        (isOnlyFee(fee, assetChanges) || isPaidAside(sumGains(addresses, before, after, signer), signer))) ||
      before.some((account, index) => isHandedOn(account, after[index], signer)),
  };
}

/**
 * Combines several transactions. Each of them could be sent alone, so incoming amounts aren't deducted from outgoing
 * ones.
 */
export function multipleSimulationAggregator(results: readonly Trial[]): Trial {
  const sums = new Map<string, AssetChange>();
  for (const change of results.flatMap(({ assetChanges }) => assetChanges)) {
    const key = `${change.changeType} ${change.coinType}`;
    const amount = new BigNumber(change.amount).plus(sums.get(key)?.amount ?? 0).toFixed();
    sums.set(key, { ...change, amount });
  }
  return {
    assetChanges: [...sums.values()],
    receivers: results.flatMap(({ receivers }) => receivers),
    allowances: results.flatMap(({ allowances }) => allowances),
    givesRights: results.some(({ givesRights }) => givesRights),
    mayTakeMore: results.some(trial => trial.mayTakeMore),
  };
}
