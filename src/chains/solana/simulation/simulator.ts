import { base58 } from '@scure/base';
import { toBase58 } from 'coin-packages/solana/keys';
import { type AnyMessage, MessageV0, type VersionedTransaction } from 'coin-packages/solana/message';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { type AssetChange, AssetChangeType } from '../../wallet/assetChange';
import { findCoinFacts } from '../../wallet/coinFacts';
import { getSolanaNode } from '../connection';
import {
  AssetChangeCalculator,
  CurrentUserAssetsParser,
  readTokenAccount,
  SimulatedUserAssetsParser,
  SimulateTxResultMapper,
  type TokenInformation,
} from './assets';

const TABLE_HEAD_BYTES = 56;
const KEY_BYTES = 32;

/** All accounts that a transaction touches, with those that it looks up in tables of the chain. */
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

/** Decimals are the chain's own: an amount that is written with others would be another one. */
async function describeToken(address: string): Promise<TokenInformation> {
  const facts = findCoinFacts(getTokenType(CoinType.SOL, address));
  const decimals = facts?.decimals ?? (await getSolanaNode().getAccountInfo(address))?.data[44] ?? 0;
  return { address, decimals: String(decimals), symbol: facts?.symbol ?? 'Token' };
}

/** Has the node try a transaction, and compares what the signer has before and after it. */
export async function simulateTransaction(
  transaction: VersionedTransaction,
  signer: string,
): Promise<{ assetChanges: AssetChange[] }> {
  const node = getSolanaNode();
  const addresses = await readAccounts(transaction.message);
  const userIndex = addresses.indexOf(signer);
  const [after, before] = await Promise.all([
    node.simulateTransaction(transaction.serialize(), addresses),
    node.getParsedAccounts(addresses),
  ]);

  // What others get is theirs.
  const ownAfter = after.flatMap(account => {
    try {
      return account && readTokenAccount(account).owner === signer ? account : [];
    } catch {
      return [];
    }
  });
  const ownBefore = before.flatMap(account => {
    const info = account?.data && 'parsed' in account.data ? account.data.parsed?.info : undefined;
    return account && info?.owner === signer && info.mint ? { ...account, mint: info.mint } : [];
  });
  const left = SimulatedUserAssetsParser.parseTokenAssets(ownAfter);
  // Whoever takes all there is must not go unseen.
  const gone = [...new Set(ownBefore.map(({ mint }) => mint))]
    .filter(mint => !left.some(({ tokenAddress }) => tokenAddress === mint))
    .map(tokenAddress => ({ tokenAddress, value: '0' }));
  const tokens = [...left, ...gone];
  const simulated = [...SimulatedUserAssetsParser.parseNativeAssets(after, userIndex), ...tokens];
  const information = await Promise.all(tokens.map(({ tokenAddress }) => describeToken(tokenAddress)));
  const current = [
    ...CurrentUserAssetsParser.parseNativeAssets(before, userIndex),
    ...CurrentUserAssetsParser.parseTokenAssets(ownBefore, simulated, information),
  ];
  return SimulateTxResultMapper.fromUserAssets(AssetChangeCalculator.calculate(simulated, current));
}

const signed = ({ amount, changeType }: AssetChange) =>
  new BigNumber(amount).times(changeType === AssetChangeType.Send ? -1 : 1);

/** What several transactions do together. */
export function multipleSimulationAggregator(results: readonly { assetChanges: AssetChange[] }[]) {
  const sums = new Map<string, AssetChange>();
  for (const change of results.flatMap(({ assetChanges }) => assetChanges)) {
    const known = sums.get(change.coinType);
    const sum = signed(change).plus(known ? signed(known) : 0);
    const changeType = sum.isNegative() ? AssetChangeType.Send : AssetChangeType.Receive;
    sums.set(change.coinType, { ...change, amount: sum.abs().toFixed(), changeType });
  }
  return { assetChanges: [...sums.values()].filter(({ amount }) => amount !== '0') };
}
