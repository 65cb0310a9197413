/** Settings of the developer pages for the partners' products. Only in builds that have these pages. */
import { Config } from '@/platform/config/config';
import { getMmkv } from '@/platform/keyValueStore';
import { FeatureKey, selectFeatureFlag } from '@/state/remoteConfig';
import { getStore } from '@/state/store';

/** Removes the minimum deposit. */
export const GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY = 'test.gauntlet.minStakeAmount.isZero';
/** How many minutes an order is valid. */
export const GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY = 'test.gauntlet.requestDeadline.minutes';

export const LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY = 'test.lombard.minStakeAmount.isZero';
/** Removes the minimum for changing LBTC back to Bitcoin, and hides the fee. */
export const LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY = 'test.lombard.minUnstakeAmount.isZero';
/** Shows the button to claim LBTC for every pending deposit. */
export const LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY = 'test.lombard.forceShowingMintLbtcBtn';

const isTesting = (): boolean =>
  Config.isTestingEnabled() || !!selectFeatureFlag(getStore().getState(), FeatureKey.FeaturesOnForTesting);

export const isSwitchedOn = (key: string): boolean => isTesting() && !!getMmkv().getBoolean(key);

/** Undefined if the backend's own deadline applies. */
export function getTestedDeadlineMinutes(): number | undefined {
  if (!isTesting()) return undefined;
  const minutes = Number(getMmkv().getString(GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY));
  return minutes > 0 ? minutes : undefined;
}
