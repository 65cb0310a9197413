/** The backend's responses about staking offers and stakes. The data comes from each chain. */
import type { Material, StakedCoin, Stakes } from '../chains/chain';
import { openChain } from '../chains/chains';
import { findEvmStakedCoin } from '../chains/evmStakes';
import { getLedger } from '../nodes/ledger';
import type { Asset } from './assets';

const findStakedCoin = async ({
  chain,
  tokenId,
}: Pick<Asset, 'chain' | 'tokenId'>): Promise<StakedCoin | undefined> =>
  findEvmStakedCoin(chain, tokenId) ??
  (tokenId ? undefined : (await openChain(chain))?.staking?.(getLedger(chain)));

const NONE: Stakes = { delegations: [], unbondings: [] };

export const getStakes = async (asset: Asset, address: string) =>
  (await findStakedCoin(asset))?.stakesOf(address) ?? NONE;

export const getStakingOffer = async (asset: Asset) =>
  (await findStakedCoin(asset))?.offer() ?? { stakeRule: {}, validator: [] };

/** The call of a staking or vault contract; nothing for any other transaction. */
export const prepareStakingCall = async (
  { chain, tokenId }: Asset,
  material: Material,
  from: string,
): Promise<string | undefined> => findEvmStakedCoin(chain, tokenId)?.prepare(material, from);

export interface PassingDays {
  chain: string;
  /** Of a token. */
  tokenId?: string;
  address: string;
  days: number;
}

/** For one address alone. */
export async function passDays({ address, days, ...coin }: PassingDays): Promise<void> {
  const staked = await findStakedCoin(coin);
  if (!staked) throw new Error(`Nobody stakes ${coin.tokenId ?? 'the coin'} on ${coin.chain}.`);
  await staked.passDays(address, days);
}
