/** Tracking events for staking with a chain's own validators. */
import { StakeAction } from '@/chains/wallet/stakeAction';
import type { StakingStep } from '@/chains/wallet/stakingRoad';
import { CoinType } from '@/coins/coinType.table';
import { UserCancelByCardSigningError } from '@/features/sign/cardSigning/signTxErrors';
import { ServiceType } from '@/features/sign/txTrackingData';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getEventNetworkByCoinType, getSymbol } from '@/services/coins/coinLookup';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { pageOf, trackViewedEvent } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { RouteName } from '@/utils/routeName.table';
import { messageOf } from '@/utils/texts';

/**
 * The properties shared by the action events and the view of the management page.
 */
const factsOf = (coinType: CoinType): EventProperties => ({
  symbol: getSymbol(coinType),
  network: getEventNetworkByCoinType(coinType),
  service_type: ServiceType.Earn,
});

/**
 * Sends the action events of this module. `more` is spread last, so a key in it would replace a
 * page of the same name.
 */
function track(
  name: ActionEventName,
  from: RouteName,
  to: RouteName | undefined,
  more: EventProperties,
): void {
  // Without a target page, `to_page` is left out entirely instead of being sent as undefined.
  const properties = { current_page: pageOf(from), ...(to && { to_page: pageOf(to) }), ...more };
  getEventTracker().track({ name, properties });
}

interface Sent {
  coinType: CoinType;
  validator: string;
  amount: string;
}

/**
 * Short names for the pages used below. They are passed as routes, and `track` turns them into
 * page names.
 */
const { ADD_STAKING, STAKING_MANAGEMENT, STAKING_UNSTAKING, STAKING_CLAIM_REWARD } = RouteName;

/**
 * The amount has a different property name in each of the three events for finished actions:
 * `new_amount` here, `unstaking_amount` and `reward_amount` below. A shared helper would have to
 * keep them apart.
 */
export const trackNewStakingDoneEvent = ({ coinType, validator, amount }: Sent): void =>
  track(ActionEventName.STAKING_NEW_STAKING_DONE, ADD_STAKING, STAKING_MANAGEMENT, {
    ...factsOf(coinType),
    validator,
    new_amount: amount,
  });

/**
 * No target page is given, so this event has only `current_page`. `errorMsg` is sent as it comes,
 * and `trackTransactionFailed` passes the full text with coin and action.
 */
export const trackNewStakingFailEvent = (coinType: CoinType, errorMsg: string): void =>
  track(ActionEventName.STAKING_NEW_STAKING_FAIL, ADD_STAKING, undefined, {
    ...factsOf(coinType),
    error_message: errorMsg,
  });

/** The names of these actions in error reports. */
const CALLERS: Partial<Record<StakeAction, [caller: string, words: string]>> = {
  [StakeAction.Staking]: ['Delegation', 'Delegation failed'],
  [StakeAction.Undelegating]: ['Undelegation', 'Undelegation failed'],
  [StakeAction.Withdrawing]: ['Withdraw', 'Withdraw failed'],
};

/** Cancelling isn't a failure. `isTracked` is true for stakes with the chain's own validators. */
export function trackTransactionFailed(
  coinType: CoinType,
  { action, rawData }: StakingStep,
  error: Error,
  isTracked: boolean,
): void {
  // Actions without an entry, such as approving, give an empty list, so both names are undefined
  // and the next line returns.
  const [caller, words] = CALLERS[action] ?? [];
  // Must come before the report, or each cancelled signature would be filed as an error.
  if (!caller || error instanceof UserCancelByCardSigningError) return;
  // Starts with the coin type itself, not with the symbol from `getSymbol`. A timeout while
  // staking SOL gives "SOL Delegation failed, error message:timeout".
  const message = `${coinType} ${words}, error message:${messageOf(error)}`;
  const details = { domain: SentryDomain.Staking, caller, extras: { rawData } };
  // Wraps the text in a new error, so the report carries the message with coin and action, and the
  // stack of this place instead of the original one.
  SentryWrapper.reportError(new Error(message), details);
  // Only failed stakes have a tracking event. Failed undelegations and withdrawals end with the
  // report above, even if `isTracked` is true.
  if (isTracked && action === StakeAction.Staking) trackNewStakingFailEvent(coinType, message);
}

export const trackUnstakingDoneEvent = ({ coinType, validator, amount }: Sent): void =>
  track(ActionEventName.STAKING_UNSTAKING_DONE, STAKING_UNSTAKING, STAKING_MANAGEMENT, {
    ...factsOf(coinType),
    validator,
    unstaking_amount: amount,
  });

/**
 * Here `amount` is the reward that was claimed, not a stake.
 */
export const trackClaimRewardDoneEvent = ({ coinType, validator, amount }: Sent): void =>
  track(ActionEventName.STAKING_CLAIM_REWARD_DONE, STAKING_CLAIM_REWARD, STAKING_MANAGEMENT, {
    ...factsOf(coinType),
    validator,
    reward_amount: amount,
  });

/**
 * Sends the symbol alone, without the network and service type that the other events get from
 * `factsOf`.
 */
export const trackSelectValidatorViewEvent = (coinType: CoinType, fromRouteName?: string): void =>
  trackViewedEvent({
    eventName: ViewedEventName.STAKING_SELECT_VALIDATOR_VIEW,
    fromRouteName,
    currentRouteName: RouteName.STAKING_SELECT_VALIDATOR,
    extraProperties: { symbol: getSymbol(coinType) },
  });

/**
 * Pairs each button with its event and the page it leads to. The keys are also the type of `press`
 * below, so a new button is accepted as soon as it has a row here.
 */
const MANAGE_ACTIONS = {
  stake: [ActionEventName.STAKING_MANAGE_NEW_STAKING, ADD_STAKING],
  unstake: [ActionEventName.STAKING_MANAGE_UNSTAKING, STAKING_UNSTAKING],
  takeBack: [ActionEventName.STAKING_MANAGE_CLAIM_REWARD, STAKING_CLAIM_REWARD],
} as const;

/** Tracks presses of the buttons on a coin's staking page. */
export function trackStakingManageActionEvent(coinType: CoinType, press: keyof typeof MANAGE_ACTIONS): void {
  const [name, to] = MANAGE_ACTIONS[press];
  track(name, STAKING_MANAGEMENT, to, factsOf(coinType));
}

/** For these coins, amounts aren't tracked. */
const UNTOLD: readonly CoinType[] = [CoinType.DOT, CoinType.XTZ];

/**
 * Both amounts are strings and are sent unchanged, so the caller decides on their format.
 */
interface ManageView {
  total: string;
  reward: string;
  fromRouteName?: string;
}

/**
 * Spreading false adds nothing, so for DOT and XTZ both amounts are absent from the event, not
 * empty or zero. The other facts are still sent.
 */
export const trackStakingManageViewEvent = (coinType: CoinType, view: ManageView): void =>
  trackViewedEvent({
    eventName: ViewedEventName.STAKING_MANAGE_VIEW,
    fromRouteName: view.fromRouteName,
    currentRouteName: STAKING_MANAGEMENT,
    extraProperties: {
      ...factsOf(coinType),
      ...(!UNTOLD.includes(coinType) && { total_staked_amount: view.total, unclaimed_reward: view.reward }),
    },
  });
