/*
 * Sorts a coin's positions into those that can be unstaked, taken back or claimed, and runs the
 * matching transaction. A press first looks for an obstacle, then opens a page, asks through
 * `question`, or goes straight to `execute`. Questions, obstacles and follow-up steps are kept as
 * separate states, which the caller renders and answers by calling `execute`, `finish` or
 * `addMissing`. `toHeld` gives the transactions their position together with the paying address.
 */
import { useState } from 'react';
import { getStakingRoad } from '@/chains/stakingRoads';
import type { HeldPosition } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { isFree, isLocal, StakingStatus } from '@/database/delegations/userDelegation';
import { followLink } from '@/platform/links';
import { isStakedTogether, missingToEarn } from './amountRules';
import type { PositionAction, PositionQuestion } from './DelegationSelectorModal';
import { findStakingObstacle, type Obstacle, type StakingPress } from './obstacles';
import {
  findRichest,
  hasReward,
  isStaked,
  joinAll,
  joinByAddress,
  type UserStakingDelegation,
} from './positions';
import { trackStakingManageActionEvent } from './stakingTracking';
import type { StakedCoin } from './useStakedCoin';
import { useStakingNavigation } from './useStakingNavigation';
import { useStakingRun } from './useStakingRun';

const { SOL, TRX, DOT, KSM } = CoinType;

/** The actions for a coin's positions, and the questions to ask first. `StakingQuestions` shows them. */
export function useStakingActions(coinType: CoinType, coin: StakedCoin) {
  const { wallet, offer, validators, isClosed, positions, sent, withNewestReward } = coin;
  const { run, element } = useStakingRun(coinType);
  const navigation = useStakingNavigation();
  const [question, setQuestion] = useState<PositionQuestion>();
  const [obstacle, setObstacle] = useState<Obstacle>();
  const [unfinished, setUnfinished] = useState<UserStakingDelegation>();
  const [small, setSmall] = useState<UserStakingDelegation>();

  const road = getStakingRoad(coinType);
  const held = positions ?? [];
  const stakeRule = offer?.stakeRule;
  const open = validators.filter(({ supportStake }) => supportStake);
  const findObstacle = (what: StakingPress) =>
    findStakingObstacle(what, { coinType, positions: held, stakeRule, isClosed });
  const staked = held.filter(isStaked);
  // Where all addresses share one stake, their rows are joined into what the user sees as one
  // choice.
  const toUnstake = isStakedTogether(coinType) ? joinAll(staked) : staked;
  const free = road.withdraw ? held.filter(isFree) : [];
  const toTakeBack = road.takesBackAll ? joinByAddress(free) : free;
  // Cardano only pays out once the vote is in a block.
  const toClaim = road.claim ? held.filter(one => hasReward(one) && !isLocal(one.status)) : [];
  // Counts what was just sent as well, so a top-up that isn't listed yet isn't asked for again.
  const missingOf = (position: UserStakingDelegation) =>
    missingToEarn(position, [...held, ...sent], stakeRule);

  // `positions` follows the address of the position, even where another address pays as the
  // holder.
  const toHeld = (position: UserStakingDelegation): HeldPosition => ({
    position,
    // If all addresses share one stake, the one with the most money pays: the one that staked may be empty by now.
    holder: (isStakedTogether(coinType) && findRichest(wallet?.addresses ?? [])) || position.holder,
    positions: held.filter(({ address }) => address === position.address),
  });

  const execute = async (action: PositionAction, position: UserStakingDelegation, amount: string) => {
    setQuestion(undefined);
    const { validatorName: validator, reward = '0' } = position;
    const purpose = { validator, amount: action === 'claim' ? reward : amount };
    // A claim refreshes the reward inside the run, right before the step is built. The `purpose`
    // above was made earlier and keeps the reward known at the press.
    const done = await run(async (roads, prepare) => {
      if (action === 'claim') return roads.claim?.(toHeld(await withNewestReward(position)));
      const held = toHeld(position);
      return action === 'takeBack' ? roads.withdraw?.(held, prepare) : roads.unstake(held, amount, prepare);
    }, purpose);
    // On Polkadot and Kusama, ending the nomination is only the first step. The coins must still be unbonded.
    const isHalfway =
      done && [DOT, KSM].includes(coinType as typeof DOT) && position.status !== StakingStatus.NOTFINISH;
    // The copy gets the new status by hand, so the next step can be offered before a refresh
    // brings it. A position that was already NOTFINISH had its nomination ended before, so it
    // doesn't get here.
    if (isHalfway && action === 'unstake') setUnfinished({ ...position, status: StakingStatus.NOTFINISH });
  };

  /** Asks for the position and the amount, unless there is only one choice. */
  const choose = (action: PositionAction, choices: readonly UserStakingDelegation[]) => {
    const [only] = choices;
    // A single claim or withdrawal runs at once with its full amount. Unstaking asks even for a
    // single position, because the amount is open. An empty list does nothing.
    if (only && choices.length === 1 && action !== 'unstake') void execute(action, only, only.amount);
    else if (only) setQuestion({ action, positions: choices });
  };

  const press = (what: StakingPress) => {
    const found = findObstacle(what);
    // Returns before the tracking call, so a press that meets an obstacle isn't counted.
    if (found) return setObstacle(found);
    trackStakingManageActionEvent(coinType, what);
    if (what === 'stake') return navigation.navigate('ADD_STAKING', { coinType });
    if (what === 'unstake') return choose('unstake', toUnstake);
    // Free coins go first: with one free position and one reward, this press takes back the coins,
    // and the reward has to wait until nothing is free.
    return toTakeBack.length ? choose('takeBack', toTakeBack) : choose('claim', toClaim);
  };

  const vote = () => {
    // Takes the first position that lacks a vote; without one, nothing is sent.
    const position = held.find(({ status }) => status === StakingStatus.NOTVOTE);
    if (position) void run(roads => roads.vote?.(toHeld(position)));
  };

  const finish = (position: UserStakingDelegation) => {
    setUnfinished(undefined);
    const { address } = position;
    const [validator, ...others] = open;
    // TRX skips this check and goes to the validator page, however many validators are open.
    const found = coinType === TRX ? undefined : findObstacle('stake');
    if (found) setObstacle(found);
    // With a single validator there is nothing to choose.
    else if (validator && !others.length && coinType !== TRX)
      void run(roads => roads.finish?.(toHeld(position), validator));
    else navigation.navigate('STAKING_SELECT_VALIDATOR', { coinType, address });
  };

  const addMissing = (position: UserStakingDelegation) => {
    const { address } = position;
    // The form starts with this address and amount, so the user only has to confirm the
    // difference.
    navigation.navigate('ADD_STAKING', { coinType, address, amount: missingOf(position) });
  };

  /** What happens when a position is pressed. Undefined if there is nothing to do. */
  const pressOf = (position: UserStakingDelegation): (() => void) | undefined => {
    // The order of the checks matters, as the first match wins: a free position is taken back even
    // if it would also fit a later case.
    const { status, extra } = position;
    // Compares by identity, so callers must pass the row from `positions` itself and not a copy.
    if (free.includes(position)) {
      const isMeant = ({ address }: UserStakingDelegation) => address === position.address;
      // If the chain takes back everything at once, the joined entry of this address replaces the
      // single row, so that the amount covers all of it.
      return () => choose('takeBack', road.takesBackAll ? toTakeBack.filter(isMeant) : [position]);
    }
    // TRX opens the validator page right away, while other coins first show the question kept in
    // `unfinished`.
    if (status === StakingStatus.NOTFINISH && road.finish)
      return () => (coinType === TRX ? finish(position) : setUnfinished(position));
    // Goes through `press`, so that the obstacle check comes before any transaction.
    if (status === StakingStatus.NOTVOTE) return () => press('takeBack');
    if (missingOf(position)) return () => setSmall(position);
    const account = extra?.stakeAccount;
    if (coinType === SOL && account)
      return () => followLink(`https://solscan.io/account/${encodeURIComponent(account)}#rewards`);
    return undefined;
  };

  return {
    element,
    toUnstake,
    toTakeBack,
    toClaim,
    missingOf,
    press,
    pressOf,
    execute,
    vote,
    finish,
    addMissing,
    question,
    setQuestion,
    obstacle,
    setObstacle,
    unfinished,
    setUnfinished,
    small,
    setSmall,
  };
}

export type StakingActions = ReturnType<typeof useStakingActions>;
