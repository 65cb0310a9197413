/*
 * Finds the type of an earning product and its translated name. A known partner's own type comes
 * first; otherwise tokens count as lending and other coins as staking.
 */
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { EarnProductType, STAKING_PARTNERS } from '@/services/staking/partners';
import type { ProviderName } from '@/services/staking/providers';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/**
 * The record must cover each product type, so a new one doesn't compile until it has a name here.
 */
const NAMES: Readonly<Record<EarnProductType, TextKey>> = {
  [EarnProductType.Staking]: 'earn_type_staking',
  [EarnProductType.Lending]: 'earn_type_lending',
  [EarnProductType.ManagedYield]: 'earn_type_managedYield',
};

export const getEarnProductTypeName = (type: EarnProductType): string => i18n.t(NAMES[type]);

/** `providerName` is empty for the chain's own validators and for lending vaults. */
export const getEarnProductType = (coinType: CoinType, providerName: string): EarnProductType =>
  STAKING_PARTNERS[providerName as ProviderName]?.productType ??
  (isToken(coinType) ? EarnProductType.Lending : EarnProductType.Staking);
