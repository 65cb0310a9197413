import { countedAmount } from '@/services/staking/stakeAssets';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type HeldPosition, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { getSolanaNode } from './connection';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { toSol } from './solanaUnits';

const stakeRequestOf = (held: HeldPosition, fields: Partial<SolanaRawData>) =>
  requestOf<SolanaRawData>(held, { stakeAccount: held.position.extra?.stakeAccount, ...fields });

/** Tips come to the account at any time, and the network pays nothing out if a part of them would stay. */
async function fetchBalance({ position: { extra, amount } }: HeldPosition): Promise<string> {
  const listed = extra?.stakeAccountBalance || amount;
  const answer = getSolanaNode().getAccountInfo(extra?.stakeAccount ?? '');
  const account = await timeout(answer, LONGEST_COVER_MS).catch(() => undefined);
  return account ? toSol(account.lamports) : listed;
}

/** Each stake has an account of its own. It is always withdrawn as a whole, including its rent. */
export const solanaStaking: StakingRoad = {
  stake: ({ coinType, holder, amount, validator }) => ({
    action: StakeAction.Staking,
    rawData: {
      ...fromHolder(coinType, holder),
      dataType: SolDataType.delegate,
      toAddress: validator.address[0] ?? '',
      amount,
    },
  }),
  unstake: held => ({
    action: StakeAction.Undelegating,
    rawData: stakeRequestOf(held, {
      dataType: SolDataType.undelegate,
      // Including the reward, because everything in the account is returned.
      amount: countedAmount(held.position),
    }),
  }),
  withdraw: async held => ({
    action: StakeAction.Withdrawing,
    rawData: stakeRequestOf(held, {
      dataType: SolDataType.withdraw,
      withdrawAmount: await fetchBalance(held),
    }),
  }),
};
