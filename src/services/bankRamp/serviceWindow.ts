import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { isCampaignBeforeEnd } from '@/utils/campaign';

/**
 * While new customers are accepted and the feature is open. Existing customers can reach their accounts afterwards too.
 */
export const BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL = {
  startTimeMillis: 0,
  endTimeMillis: Date.parse('2026-06-15T00:00:00+08:00'),
};

/** Checked at each entry point, when it is pressed. */
export const isBridgeXyzServiceActive = (): boolean =>
  isCampaignBeforeEnd(BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL);

/** Existing customers always reach their money. */
export const isBankRampOpen = (): boolean =>
  isBridgeXyzServiceActive() || !!selectCustomerId(getStore().getState());
