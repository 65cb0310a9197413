/** Every chain, by its main coin. */
import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { aptos } from './aptos/chain';
import { bitcoin } from './bitcoin/chain';
import { cardano } from './cardano/chain';
import { cosmos } from './cosmos/chain';
import { ethereum } from './ethereum/chain';
import { icon } from './icon/chain';
import { kaspa } from './kaspa/chain';
import { polkadot } from './polkadot/chain';
import { ripple } from './ripple/chain';
import { solana } from './solana/chain';
import { stellar } from './stellar/chain';
import { sui } from './sui/chain';
import { tezos } from './tezos/chain';
import { ton } from './ton/chain';
import { tron } from './tron/chain';
import type { Chain, ChainAccount, Chains } from './wallet/chain';
import { zcash } from './zcash/chain';

/**
 * Each module brings entries keyed by coin. If two modules had the same coin, the later spread
 * would replace the earlier one without an error.
 */
const CHAINS: Chains = {
  ...aptos,
  ...bitcoin,
  ...cardano,
  ...cosmos,
  ...ethereum,
  ...icon,
  ...kaspa,
  ...polkadot,
  ...ripple,
  ...solana,
  ...stellar,
  ...sui,
  ...tezos,
  ...ton,
  ...tron,
  ...zcash,
};

/** Looks up the chain of a coin or token. EVM chains without an entry of their own fall back to Ethereum's. */
export function findByChain<T>(table: Readonly<Record<CoinType, T>>, coinType: CoinType): T | undefined {
  // Tokens need no entries of their own: a type such as LUNC:krw is looked up under LUNC.
  const mainCoin = getMainCoin(coinType);
  // An entry of the chain's own wins over Ethereum's, also for EVM chains. Other chains without an
  // entry give undefined, which the caller has to handle.
  return table[mainCoin] ?? (isEvm(mainCoin) ? table[CoinType.ETH] : undefined);
}

export const findChain = (coinType: CoinType): Chain | undefined => findByChain(CHAINS, coinType);

/**
 * For callers that can't go on without a key path. It throws for an unknown chain, and also for a
 * known one without an account, such as BNB, whose entry just checks addresses and memos.
 */
export function requireAccount(coinType: CoinType): ChainAccount {
  const account = findChain(coinType)?.account;
  if (!account) throw new Error(`requireAccount >>> no account key for coinType=${coinType}`);
  return account;
}
