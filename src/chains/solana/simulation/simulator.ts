import { base58 } from '@scure/base';
import { toBase58 } from 'coin-packages/solana/keys';
import { type AnyMessage, MessageV0, type VersionedTransaction } from 'coin-packages/solana/message';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { findCoin } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import type { Allowance, AssetChange, Receiver } from '../../wallet/assetChange';
import { findCoinFacts } from '../../wallet/coinFacts';
import { getSolanaNode } from '../connection';
import { fetchMintDecimals } from '../tokenAccounts';
import {
  AssetChangeCalculator,
  CurrentUserAssetsParser,
  findTokenAccount,
  type SimulatedAccount,
  SimulatedUserAssetsParser,
  SimulateTxResultMapper,
  type TokenInformation,
} from './assets';
import { findDelegate, hasGivenRights, readOwnStake, readOwnTokenAccount } from './rights';

const TABLE_HEAD_BYTES = 56;
const KEY_BYTES = 32;

/** All accounts in a transaction, including those from lookup tables. */
async function readAccounts(message: AnyMessage): Promise<string[]> {
  const own = message.accountKeys.map(toBase58);
  if (!(message instanceof MessageV0)) return own;
  const found = await Promise.all(
    message.addressTableLookups.map(async ({ accountKey, writableIndexes, readonlyIndexes }) => {
      const { data } = (await getSolanaNode().getAccountInfo(toBase58(accountKey))) ?? {};
      if (!data) throw new Error(`readAccounts >>> no table ${toBase58(accountKey)}`);
      return [...writableIndexes, ...readonlyIndexes].map(index => {
        const start = TABLE_HEAD_BYTES + index * KEY_BYTES;
        return base58.encode(data.slice(start, start + KEY_BYTES));
      });
    }),
  );
  return [...own, ...found.flat()];
}

/** Decimals of unknown tokens are read from the mint. */
async function describeToken(address: string): Promise<TokenInformation> {
  const coinType = getTokenType(CoinType.SOL, address);
  const decimals = findCoin(coinType)?.decimals ?? (await fetchMintDecimals(address));
  return { address, decimals: String(decimals), symbol: findCoinFacts(coinType)?.symbol ?? 'Token' };
}

export interface Trial {
  assetChanges: AssetChange[];
  /** Whose balances rise, besides the signer's. */
  receivers: Receiver[];
  allowances: Allowance[];
  givesRights: boolean;
}

/** The highest number in an account: an allowance without a limit. */
const UNLIMITED = 2n ** 64n - 1n;

/** Who has more in an account than before. Tokens are in accounts of their own, which name their owner. */
function findReceiver(
  address: string,
  before: SimulatedAccount | null | undefined,
  after: SimulatedAccount | null | undefined,
): Receiver | undefined {
  const token = findTokenAccount(after);
  if (!token)
    return (after?.lamports ?? 0) > (before?.lamports ?? 0) ? { coinType: CoinType.SOL, address } : undefined;
  return BigInt(token.amount) > BigInt(findTokenAccount(before)?.amount ?? 0)
    ? { coinType: getTokenType(CoinType.SOL, token.mint), address: token.owner }
    : undefined;
}

/** Simulates a transaction at the node, and compares the signer's accounts before and after it. */
export async function simulateTransaction(transaction: VersionedTransaction, signer: string): Promise<Trial> {
  const node = getSolanaNode();
  const addresses = await readAccounts(transaction.message);
  const [after, before] = await Promise.all([
    node.simulateTransaction(transaction.serialize(), addresses),
    node.getAccounts(addresses),
  ]);

  // Only the signer's own accounts count.
  const readTokens = (accounts: typeof before) =>
    SimulatedUserAssetsParser.parseTokenAssets(
      accounts.flatMap(account => (account && readOwnTokenAccount(account, signer) ? account : [])),
    );
  const [held, left] = [readTokens(before), readTokens(after)];
  // A token whose balance drops to zero is missing from the result: it is added with zero.
  const gone = held
    .filter(({ tokenAddress }) => !left.some(asset => asset.tokenAddress === tokenAddress))
    .map(({ tokenAddress }) => ({ tokenAddress, value: '0' }));
  const tokens = [...left, ...gone];
  const information = await Promise.all(tokens.map(({ tokenAddress }) => describeToken(tokenAddress)));

  const delegates = addresses.flatMap((_, index) => findDelegate(before[index], after[index], signer) ?? []);
  const allowances = await Promise.all(
    delegates.map(async ({ mint, spender, amount }) => {
      const { decimals, symbol } = await describeToken(mint);
      return {
        spender,
        symbol,
        amount: amount === UNLIMITED ? undefined : moveDecimal(String(amount), -Number(decimals)),
      };
    }),
  );

  // Stakes that are paid out to others never pass through the signer's own account.
  const readStakes = (accounts: typeof before) =>
    accounts.reduce(
      (sum, account) => sum + (readOwnStake(account, signer) ? (account?.lamports ?? 0) : 0),
      0,
    );
  const unstaked = Math.max(readStakes(before) - readStakes(after), 0);
  const userIndex = addresses.indexOf(signer);
  const coins = SimulatedUserAssetsParser.parseNativeAssets(after, userIndex).map(asset => ({
    ...asset,
    value: new BigNumber(asset.value).minus(unstaked).toFixed(),
  }));
  const simulated = [...coins, ...tokens];
  const current = [
    ...CurrentUserAssetsParser.parseNativeAssets(before, userIndex),
    ...CurrentUserAssetsParser.parseTokenAssets(held, simulated, information),
  ];
  return {
    ...SimulateTxResultMapper.fromUserAssets(AssetChangeCalculator.calculate(simulated, current)),
    receivers: addresses
      .flatMap((address, index) => findReceiver(address, before[index], after[index]) ?? [])
      .filter(({ address }) => address !== signer),
    allowances,
    givesRights: hasGivenRights(addresses, before, after, signer),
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
  };
}
