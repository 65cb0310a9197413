import type { CoinType } from '@/coins/coinType.table';
import { findStakingInfoByCoinType } from '@/coins/lists';
import { getProviderBrandName } from '@/services/staking/providers';
import { selectStakingInfoMap } from '@/state/staking';
import { getStore } from '@/state/store';
import { foreignText } from '@/utils/foreignText';
import { isSameText } from '@/utils/texts';

/** Validators of the Cosmos Hub, for which the backend has no staking offer. */
const ATOM_VALIDATORS: Readonly<Record<string, string>> = {
  cosmosvaloper1we6knm8qartmmh2r0qfpsz6pq0s7emv3e0meuw: 'Staked',
  cosmosvaloper1tflk30mq5vgqjdly92kkhhq3raev2hnz6eete3: 'Everstake',
};

/** The validator's name in the coin's staking offer. Undefined if it isn't listed. */
export function useStakeValidatorName(coinType: CoinType, address: string): string | undefined {
  const offer = findStakingInfoByCoinType(selectStakingInfoMap(getStore().getState()), coinType);
  const known = offer?.validators.find(validator => validator.address.some(own => isSameText(own, address)));
  return known ? foreignText(getProviderBrandName(known)) : ATOM_VALIDATORS[address];
}
