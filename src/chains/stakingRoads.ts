/*
 * Finds the road by which a coin is staked. A partner's vault comes first, then lending for
 * tokens, then the table of main coins. Each road is handed out wrapped by noteSteps, so callers
 * never get a bare one.
 */
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { ProviderName } from '@/services/staking/providers';
import { cardanoStaking } from './cardano/staking';
import { gauntlet } from './ethereum/gauntlet';
import { ethereumStaking, lending } from './ethereum/staking';
import { noteSteps } from './notedRoad';
import { polkadotStaking } from './polkadot/staking';
import { solanaStaking } from './solana/staking';
import { tezosStaking } from './tezos/staking';
import { tronStaking } from './tron/staking';
import type { StakingRoad } from './wallet/stakingRoad';

const ROADS: Readonly<Record<CoinType, StakingRoad>> = {
  [CoinType.SOL]: solanaStaking,
  [CoinType.TRX]: tronStaking,
  [CoinType.ADA]: cardanoStaking,
  [CoinType.DOT]: polkadotStaking,
  [CoinType.KSM]: polkadotStaking,
  [CoinType.XTZ]: tezosStaking,
  [CoinType.ETH]: ethereumStaking,
};

/** Tokens on EVM chains are lent or put into a partner's vault; on other chains, only the main coin can be staked. */
export function getStakingRoad(coinType: CoinType, partner?: ProviderName): StakingRoad {
  // Has to come before the token check, which would send the vault's USDC to lending.
  if (partner === ProviderName.Gauntlet) return noteSteps(gauntlet);
  const road = isToken(coinType) ? lending : ROADS[getMainCoin(coinType)];
  // The table lacks most coins in spite of its type, so a missing road is caught here.
  if (!road) throw new Error(`getStakingRoad >>> nobody stakes ${coinType}`);
  return noteSteps(road);
}
