/** The app's trackers. Until they are started, events are dropped. */
import { ObjectUtils } from '@/utils/objects';
import { ActionEventName, BridgeEventName, ViewedEventName } from './eventNames.table';
import { CompositeEventTracker } from './eventTracker';
import { MrvLogServiceTracker, ServiceName } from './logServiceTracker';
import { MixpanelTracker } from './mixpanelTracker';

let eventTracker: CompositeEventTracker | undefined = new CompositeEventTracker();
let bridgeTracker: MrvLogServiceTracker | undefined;

export function initEventTracker(): void {
  const mixpanel = new MixpanelTracker();
  const appLog = new MrvLogServiceTracker(ServiceName.APP_LOG);
  appLog.setEventWhitelist([ViewedEventName.TX_SENT_VIEW, ViewedEventName.TX_SIGNED_VIEW]);
  bridgeTracker = new MrvLogServiceTracker(ServiceName.BRIDGE);
  bridgeTracker.setEventWhitelist([
    BridgeEventName.CUSTOMER_KYC_STATUS_LOG,
    ActionEventName.BRIDGE_EMAIL_VERIFY_REGISTER,
  ]);
  eventTracker = new CompositeEventTracker();
  for (const tracker of [mixpanel, appLog, bridgeTracker]) eventTracker.addTracker(tracker);
}

export function getEventTracker(): CompositeEventTracker {
  return ObjectUtils.checkNotNil(eventTracker, 'eventTracker is not initialized');
}

/** Used directly by the bank ramp, to log a customer's state. */
export function getBridgeLogServiceEventTracker(): MrvLogServiceTracker {
  return ObjectUtils.checkNotNil(
    bridgeTracker,
    'getBridgeLogServiceEventTracker >>> bridgeLogServiceEventTracker is undefined.',
  );
}

export function releaseEventTracker(): void {
  getEventTracker().release();
}

/** For tests, which start without trackers. */
export function resetEventTracker(): void {
  eventTracker = new CompositeEventTracker();
}
