/** The kinds of products that earn, as people tell them apart. */
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { ProviderName } from '@/services/staking/providers';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

export enum EarnProductType {
  Staking = 'Staking',
  Lending = 'Lending',
  /** Somebody decides each day where it earns most. */
  ManagedYield = 'ManagedYield',
}

const NAMES: Readonly<Record<EarnProductType, TextKey>> = {
  [EarnProductType.Staking]: 'earn_type_staking',
  [EarnProductType.Lending]: 'earn_type_lending',
  [EarnProductType.ManagedYield]: 'earn_type_managedYield',
};

export const getEarnProductTypeName = (type: EarnProductType): string => i18n.t(NAMES[type]);

export function getEarnProductType(coinType: CoinType, providerName: string): EarnProductType {
  if (providerName === ProviderName.Gauntlet || providerName === ProviderName.Doppler)
    return EarnProductType.ManagedYield;
  return isToken(coinType) ? EarnProductType.Lending : EarnProductType.Staking;
}
