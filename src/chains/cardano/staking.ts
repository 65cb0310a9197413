import { bytesToHex } from '@noble/hashes/utils.js';
import { bech32 } from '@scure/base';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { AdaDataType, type AdaRawData } from './adaRawData';

/** Converts a pool's bech32 ID ("pool1…") to the 28 bytes that are signed. */
function toPoolId(address: string): string {
  if (!address.startsWith('pool1')) return address;
  return bytesToHex(bech32.fromWords(bech32.decode(address as `pool1${string}`, 100).words));
}

/** Throws for addresses without a stake key. The address type is in the upper half of the first byte. */
function requireStakeKey(address: string): void {
  const [header = 0xf0] = bech32.fromWords(bech32.decode(address as `addr1${string}`, 200).words);
  if (header >> 4 > 3) throw new Error(`cardanoStaking >>> ${address} has no stake key`);
}

/** The whole balance is staked, but can still be spent. Only a refundable deposit leaves the wallet. */
export const cardanoStaking: StakingRoad = {
  stake({ coinType, holder, validator, offer }) {
    requireStakeKey(holder.address);
    const rawData: AdaRawData = {
      ...fromHolder(coinType, holder),
      dataType: AdaDataType.registerAndDelegate,
      stakePoolId: toPoolId(validator.address[0] ?? ''),
      depositFee: offer.stakeRule.depositFee,
      // By another wallet with the same phrase, which has chosen no pool: only the network knows that.
      ifRegistered: { dataType: AdaDataType.delegate, depositFee: undefined },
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
      // The network only accepts a withdrawal of the exact reward.
      withdrawAmount: held.position.reward ?? '0',
    }),
  }),
  vote: held => ({
    action: StakeAction.Voting,
    rawData: requestOf<AdaRawData>(held, { dataType: AdaDataType.alwaysAbstain }),
  }),
};
