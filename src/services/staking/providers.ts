import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { StakingValidator } from '@/state/stakingInfo';
import { isSameText } from '@/utils/texts';

/** The providers' names, as the data sources write them. */
export enum ProviderName {
  Lombard = 'Lombard',
  Doppler = 'Doppler',
  Gauntlet = 'Gauntlet',
}

const PARTNERS = Object.values(ProviderName);

/** By the first word of a provider's or protocol's name. */
const VALIDATOR_WEB_URL: Readonly<Record<string, string>> = {
  everstake: 'https://everstake.one',
  p2p: 'https://p2p.org',
  kiln: 'https://www.kiln.fi',
  aave: 'https://aave.com',
  figment: 'https://figment.io',
};

const findPage = (name: string | undefined): string | undefined =>
  VALIDATOR_WEB_URL[name?.split('_', 1)[0]?.toLowerCase() ?? ''];

type Named = Pick<StakingValidator, 'name' | 'protocol'>;

export const findProviderPage = ({ name, protocol }: Named): string | undefined =>
  findPage(protocol) ?? findPage(name);

/** A provider can lead to the vaults of several protocols: then their names tell them apart. */
export const getProviderBrandName = ({ name, protocol = '' }: Named): string =>
  PARTNERS.find(partner => isSameText(partner, protocol)) ??
  PARTNERS.find(partner => isSameText(partner, name)) ??
  (protocol || name);

/** The same for a position. */
export const getPositionBrandName = (
  position: Pick<UserDelegation, 'validatorName' | 'validatorProtocol'>,
): string => getProviderBrandName({ name: position.validatorName, protocol: position.validatorProtocol });

/** Whether the coin has its partner's own screens instead of the general ones. */
export const isV2StakingProduct = (coinType: CoinType, brandName: string): boolean =>
  includes(StakingSupport.NEW_STAKE, coinType) && PARTNERS.some(partner => partner === brandName);
