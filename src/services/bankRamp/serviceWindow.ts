import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { isCampaignBeforeEnd } from '@/utils/campaign';

/** When new customers are taken and the entries are open. Who has an account reaches it afterwards too. */
export const BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL = {
  startTimeMillis: 0,
  endTimeMillis: Date.parse('2026-06-15T00:00:00+08:00'),
};

/** Asked at every entry, at the moment of the press. */
export const isBridgeXyzServiceActive = (): boolean =>
  isCampaignBeforeEnd(BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL);

/** Who has an account finds the way to its money afterwards too. */
export const isBankRampOpen = (): boolean =>
  isBridgeXyzServiceActive() || !!selectCustomerId(getStore().getState());
