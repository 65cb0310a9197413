/** What the developers' page can change about the vaults, in builds that show it. */

import { Config } from '@/platform/config/config';
import { getMmkv } from '@/platform/keyValueStore';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';

/** Any amount can be deposited. */
export const GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY = 'test.gauntlet.minStakeAmount.isZero';
/** An order stands for so many minutes. */
export const GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY = 'test.gauntlet.requestDeadline.minutes';

export const isMinStakeAmountZero = (): boolean => isTestSwitchOn(GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY);

/** Nothing where the order stands as long as the backend has it. */
export function getTestedDeadlineMinutes(): number | undefined {
  if (!Config.isTestingEnabled()) return undefined;
  const minutes = Number(getMmkv().getString(GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY));
  return minutes > 0 ? minutes : undefined;
}
