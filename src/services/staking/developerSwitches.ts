/** What the developers' pages can change about the partners' products, in builds that show these pages. */
import { Config } from '@/platform/config/config';
import { getMmkv } from '@/platform/keyValueStore';
import { FeatureKey, selectFeatureFlag } from '@/state/remoteConfig';
import { getStore } from '@/state/store';

/** Any amount can be deposited. */
export const GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY = 'test.gauntlet.minStakeAmount.isZero';
/** An order stands for so many minutes. */
export const GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY = 'test.gauntlet.requestDeadline.minutes';

export const LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY = 'test.lombard.minStakeAmount.isZero';
/** Any amount of LBTC can become Bitcoin again, and no fee is shown for it. */
export const LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY = 'test.lombard.minUnstakeAmount.isZero';
/** Every deposit on its way can be asked to give its LBTC now. */
export const LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY = 'test.lombard.forceShowingMintLbtcBtn';

const isTesting = (): boolean =>
  Config.isTestingEnabled() || !!selectFeatureFlag(getStore().getState(), FeatureKey.FeaturesOnForTesting);

export const isSwitchedOn = (key: string): boolean => isTesting() && !!getMmkv().getBoolean(key);

/** Nothing where the order stands as long as the backend has it. */
export function getTestedDeadlineMinutes(): number | undefined {
  if (!isTesting()) return undefined;
  const minutes = Number(getMmkv().getString(GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY));
  return minutes > 0 ? minutes : undefined;
}
