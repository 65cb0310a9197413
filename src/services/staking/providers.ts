import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import type { StakingValidator } from '@/state/stakingInfo';
import { isSameText } from '@/utils/texts';

/** The providers' names, as the data sources write them. */
export enum ProviderName {
  Lombard = 'Lombard',
  Doppler = 'Doppler',
  Gauntlet = 'Gauntlet',
}

const PARTNERS = Object.values(ProviderName);

/** A vault may be run by another company than the protocol's. */
export const getProviderBrandName = ({
  name,
  protocol = '',
}: Pick<StakingValidator, 'name' | 'protocol'>): string =>
  PARTNERS.find(partner => isSameText(partner, protocol)) ??
  PARTNERS.find(partner => isSameText(partner, name)) ??
  name;

/** Whether the coin has its partner's own screens instead of the general ones. */
export const isV2StakingProduct = (coinType: CoinType, brandName: string): boolean =>
  includes(StakingSupport.NEW_STAKE, coinType) && PARTNERS.some(partner => partner === brandName);
