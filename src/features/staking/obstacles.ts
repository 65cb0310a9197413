/** Reasons why an action isn't possible, by coin. The first matching row is used. */
import { CoinType } from '@/coins/coinType.table';
import { isOldStake, StakingStatus } from '@/database/delegations/userDelegation';
import type { StakeRule } from '@/state/stakingInfo';
import type { TextKey } from '@/ui/i18n/translations';
import { hasReward, type UserStakingDelegation } from './positions';

export type StakingPress = 'stake' | 'unstake' | 'takeBack';

export interface Obstacle {
  title: TextKey;
  message: TextKey;
  /** What the user can do about it right away. */
  remedy?: { textKey: TextKey; press: 'unstake' | 'vote' };
}

interface Situation {
  coinType: CoinType;
  positions: readonly UserStakingDelegation[];
  stakeRule?: StakeRule;
  /** No validator accepts new stakes. */
  isClosed: boolean;
}

/**
 * The order decides which text is shown if several rows hold. A full DOT network is reported as
 * such even if no validator is open, because its row comes before the general one for `isClosed`.
 */
const OBSTACLES: readonly (Obstacle & {
  press: StakingPress;
  /**
   * Left out if the row applies to all coins.
   */
  coinType?: CoinType;
  holds: (situation: Situation) => boolean;
})[] = [
  {
    press: 'stake',
    // Looks at the first position only. Without positions, nothing is in the way.
    holds: ({ positions: [first] }) => !!first && isOldStake(first),
    title: 'staking_alert_oldTrx_title',
    message: 'staking_alert_oldTrx_des',
  },
  {
    press: 'stake',
    coinType: CoinType.DOT,
    // A rule that hasn't been loaded counts as no obstacle.
    holds: ({ stakeRule }) => !!stakeRule?.hasTooManyNominators,
    title: 'staking_alert_nominators_title',
    message: 'staking_alert_nominators_des',
  },
  {
    press: 'stake',
    holds: ({ isClosed }) => isClosed,
    title: 'staking_alert_nominators_title',
    message: 'staking_validator_none',
  },
  {
    press: 'takeBack',
    coinType: CoinType.SOL,
    // Also holds if there are no positions at all. A single inactive one is enough to go on,
    // whatever the state of the others.
    holds: ({ positions }) => !positions.some(({ status }) => status === StakingStatus.INACTIVE),
    title: 'staking_alert_solFirst_title',
    message: 'staking_alert_solFirst_des',
    remedy: { textKey: 'staking_btn_unstake', press: 'unstake' },
  },
  {
    press: 'takeBack',
    coinType: CoinType.ADA,
    // One position without a vote blocks this for all of them, and the remedy leads to voting.
    holds: ({ positions }) => positions.some(({ status }) => status === StakingStatus.NOTVOTE),
    title: 'staking_alert_adaVote_title',
    message: 'staking_alert_adaVote_des',
    remedy: { textKey: 'staking_alert_adaVote_btn', press: 'vote' },
  },
  {
    press: 'unstake',
    coinType: CoinType.ADA,
    // Any reward above zero blocks unstaking. A missing reward counts as none.
    holds: ({ positions }) => positions.some(hasReward),
    title: 'staking_alert_adaReward_title',
    message: 'staking_alert_adaReward_des',
  },
];

/**
 * Undefined means that the action may go ahead. Both `press` and the coin are compared before
 * `holds` is called, so a condition can rely on them.
 */
export const findStakingObstacle = (press: StakingPress, situation: Situation): Obstacle | undefined =>
  OBSTACLES.find(
    row =>
      row.press === press && (!row.coinType || row.coinType === situation.coinType) && row.holds(situation),
  );
