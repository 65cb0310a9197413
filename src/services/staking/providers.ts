import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import type { StakingValidator } from '@/state/stakingInfo';
import { isSameText } from '@/utils/texts';

/** The names of the partners that products are from, as sources write them. */
export enum ProviderName {
  Lombard = 'Lombard',
  Doppler = 'Doppler',
  Gauntlet = 'Gauntlet',
}

const PARTNERS = Object.values(ProviderName);

/** A vault may be run by somebody else under the name of its protocol. */
export const getProviderBrandName = ({
  name,
  protocol = '',
}: Pick<StakingValidator, 'name' | 'protocol'>): string =>
  PARTNERS.find(partner => isSameText(partner, protocol)) ??
  PARTNERS.find(partner => isSameText(partner, name)) ??
  name;

/** Whether a partner's own screens serve the coin, and not those of the validators. */
export const isV2StakingProduct = (coinType: CoinType, brandName: string): boolean =>
  includes(StakingSupport.NEW_STAKE, coinType) && PARTNERS.some(partner => partner === brandName);
