/** What can be staked, and what is, as the backend tells it. Each chain brings its own. */
import type { StakedCoin, Stakes } from '../chains/chain';
import { simulatedChains } from '../chains/chains';
import { getLedger } from '../nodes/ledger';
import type { Asset } from './assets';

const findStakedCoin = ({ chain, tokenId }: Pick<Asset, 'chain' | 'tokenId'>): StakedCoin | undefined =>
  tokenId ? undefined : simulatedChains[chain]?.staking?.(getLedger(chain));

const NONE: Stakes = { delegations: [], unbondings: [] };

export const getStakes = (asset: Asset, address: string) => findStakedCoin(asset)?.stakesOf(address) ?? NONE;

export const getStakingOffer = (asset: Asset) =>
  findStakedCoin(asset)?.offer() ?? { stakeRule: {}, validator: [] };

export interface PassingDays {
  chain: string;
  address: string;
  days: number;
}

/** For one address alone. */
export async function passDays({ chain, address, days }: PassingDays): Promise<void> {
  const staked = findStakedCoin({ chain });
  if (!staked) throw new Error(`Nobody stakes on ${chain}.`);
  await staked.passDays(address, days);
}
