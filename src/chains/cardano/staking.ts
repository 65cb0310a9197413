import { bytesToHex } from '@noble/hashes/utils.js';
import { bech32 } from '@scure/base';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { AdaDataType, type AdaRawData } from './adaRawData';

/** Pools are known by an address ("pool1…") and signed by its 28 bytes. */
function toPoolId(address: string): string {
  if (!address.startsWith('pool1')) return address;
  return bytesToHex(bech32.fromWords(bech32.decode(address as `pool1${string}`, 100).words));
}

/** Only an address with a stake key can be staked: the first half of its first byte tells. */
function requireStakeKey(address: string): void {
  const [header = 0xf0] = bech32.fromWords(bech32.decode(address as `addr1${string}`, 200).words);
  if (header >> 4 > 3) throw new Error(`cardanoStaking >>> ${address} has no stake key`);
}

/** All that an address holds is staked, and stays at hand: only the deposit leaves, and comes back at the end. */
export const cardanoStaking: StakingRoad = {
  stake({ coinType, holder, validator, offer }) {
    requireStakeKey(holder.address);
    const rawData: AdaRawData = {
      ...fromHolder(coinType, holder),
      dataType: AdaDataType.registerAndDelegate,
      stakePoolId: toPoolId(validator.address[0] ?? ''),
      depositFee: offer.stakeRule.depositFee,
    };
    return { action: StakeAction.Staking, rawData };
  },
  unstake: held => ({
    action: StakeAction.Undelegating,
    rawData: requestOf<AdaRawData>(held, { dataType: AdaDataType.deregister }),
  }),
  claim: held => ({
    action: StakeAction.Withdrawing,
    rawData: requestOf<AdaRawData>(held, {
      dataType: AdaDataType.withdraw,
      // Exactly what there is, or the network refuses it.
      withdrawAmount: held.position.reward ?? '0',
    }),
  }),
  vote: held => ({
    action: StakeAction.Voting,
    rawData: requestOf<AdaRawData>(held, { dataType: AdaDataType.alwaysAbstain }),
  }),
};
