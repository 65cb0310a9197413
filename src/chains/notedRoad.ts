import { isToken } from '@/coins/coinType';
import { mapSentClaim, mapSentDeposit, type SentRow } from '@/services/staking/sentPositions';
import { StakeAction } from './wallet/stakeAction';
import { type HeldPosition, isPreparation, type StakingRoad, type StakingStep } from './wallet/stakingRoad';

/** The row stands for the payment until the other side lists it. Preparations have none, and orders bring their own. */
const note = (step: StakingStep, position: SentRow): StakingStep =>
  isPreparation(step) ? step : { ...step, rawData: { position, ...step.rawData } };

/** What is taken out of a position isn't shown in it any more, though the other side may still list it. */
const taken = ({ position }: HeldPosition, more?: Partial<Parameters<typeof mapSentClaim>[0]>): SentRow =>
  mapSentClaim({ position, amount: position.amount, isOut: true, ...more });

/** For the step that a position lacked. Until its new status is listed, the position waits, and isn't asked about again. */
const lastStep = (held: HeldPosition): SentRow => taken(held, { part: 'status' });

/** Each step says what it changes, so that nothing is counted or offered twice. */
export function noteSteps(road: StakingRoad): StakingRoad {
  const { finish, withdraw, claim, vote } = road;
  return {
    ...road,
    async stake(order, prepare) {
      const { coinType, holder, amount, validator } = order;
      const deposit = mapSentDeposit({ coinType, address: holder.address, amount, validator });
      return note(await road.stake(order, prepare), deposit);
    },
    async unstake(held, amount, prepare) {
      const step = await road.unstake(held, amount, prepare);
      // Ending a nomination takes nothing out yet. Until that is listed, it can't be ended again.
      if (step.action === StakeAction.Chilling) return note(step, lastStep(held));
      return note(step, taken(held, { amount, isOut: isToken(held.position.coinType) }));
    },
    ...(finish && {
      finish: async (held, validator) => note(await finish(held, validator), lastStep(held)),
    }),
    ...(vote && { vote: async held => note(await vote(held), lastStep(held)) }),
    ...(withdraw && {
      withdraw: async (held, prepare) => note(await withdraw(held, prepare), taken(held)),
    }),
    ...(claim && {
      claim: async held =>
        note(await claim(held), taken(held, { part: 'reward', amount: held.position.reward ?? '0' })),
    }),
  };
}
