import type { CoinType } from '@/coins/coinType.table';
import { findStakingInfoByCoinType } from '@/coins/lists';
import { selectStakingInfoMap } from '@/state/staking';
import { getStore } from '@/state/store';
import { foreignText } from '@/utils/foreignText';
import { isSameText } from '@/utils/texts';

/** Of the Cosmos Hub, whose stakes have no offer. */
const ATOM_VALIDATORS: Readonly<Record<string, string>> = {
  cosmosvaloper1we6knm8qartmmh2r0qfpsz6pq0s7emv3e0meuw: 'Staked',
  cosmosvaloper1tflk30mq5vgqjdly92kkhhq3raev2hnz6eete3: 'Everstake',
};

/** What the coin's staking offer calls a validator; nothing for one that it doesn't know. */
export function useStakeValidatorName(coinType: CoinType, address: string): string | undefined {
  const offer = findStakingInfoByCoinType(selectStakingInfoMap(getStore().getState()), coinType);
  const known = offer?.validators.find(validator => validator.address.some(own => isSameText(own, address)));
  return known ? foreignText(known.name) : ATOM_VALIDATORS[address];
}
