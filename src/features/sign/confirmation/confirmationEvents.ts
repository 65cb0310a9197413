/*
 * Reports that the confirmation was viewed, confirmed or rejected. The hooks add the routes and
 * the tracking data of the request, then pass one flat event to the track functions, which turn it
 * into the tracker's properties. Both kinds of event share the part that describes the request.
 */
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { PropertiesMapper, pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useCurrentRoute } from '@/state/route';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import type { TxTrackingData } from '../txTrackingData';

interface ConfirmationEvent extends Partial<TxTrackingData> {
  fromRouteName?: RouteName;
  currentRouteName?: RouteName;
  toRouteName?: RouteName;
}

/**
 * Without a staking action the event says `NONE`, so `action` is never left undefined. The other
 * fields may be.
 */
const sourceOf = ({ serviceType, action, txMethod, dappName, url }: ConfirmationEvent): EventProperties => ({
  service_type: serviceType,
  action: action ?? ServiceAction.NONE,
  tx_method: txMethod,
  dapp_name: dappName,
  url,
});

export function trackTxConfirmationViewedEvent(event: ConfirmationEvent): void {
  getEventTracker().track({
    name: ViewedEventName.TX_CONFIRMATION_VIEW,
    properties: {
      from_page: pageOf(event.fromRouteName),
      current_page: pageOf(event.currentRouteName),
      ...sourceOf(event),
    },
  });
}

/**
 * `eventName` is taken out of the rest, since it names the event and isn't one of its properties.
 */
export function trackTxConfirmationActionEvent({
  eventName,
  ...event
}: ConfirmationEvent & { eventName: ActionEventName }): void {
  getEventTracker().track({
    name: eventName,
    properties: {
      current_page: { name: PropertiesMapper.mapPageNameFromRouteName(event.currentRouteName) },
      to_page: pageOf(event.toRouteName),
      ...sourceOf(event),
    },
  });
}

/** The current route. If it is unknown, the error names the caller. */
function useRequireRoute(caller: string): () => RouteName {
  // The ref lets the returned function read the route at the moment of the event, not the one from
  // the render that created it.
  const latest = useLatestRef(useCurrentRoute());
  // Throws only when called. Rendering without a route is therefore harmless.
  return () => ObjectUtils.checkNotNil(latest.current, `${caller} >>> no current route`).routeName;
}

interface Source {
  trackingData: TxTrackingData;
}

export function useTrackTxConfirmationViewedEventHooks({ trackingData }: Source) {
  const requireRoute = useRequireRoute('useTrackTxConfirmationViewedEventHooks');
  return {
    // The current route is needed only if the caller passes none. The confirmation itself is
    // reported as `CONFIRM_CARD`, whatever the route is.
    trackTxConfirmationViewed: (fromRouteName?: RouteName) =>
      trackTxConfirmationViewedEvent({
        fromRouteName: fromRouteName ?? requireRoute(),
        currentRouteName: RouteName.CONFIRM_CARD,
        ...trackingData,
      }),
  };
}

export function useTrackTxConfirmationActionEventHooks({ trackingData }: Source) {
  const requireRoute = useRequireRoute('useTrackTxConfirmationActionEventHooks');
  const track = (eventName: ActionEventName, toRouteName: RouteName) =>
    trackTxConfirmationActionEvent({
      eventName,
      currentRouteName: RouteName.CONFIRM_CARD,
      toRouteName,
      ...trackingData,
    });
  return {
    // The target is fixed, so this works without a current route.
    trackTxConfirmed: () => track(ActionEventName.TX_CONFIRMATION_CONFIRM, RouteName.SENT_COMPLETE),
    // Rejecting leads back to the current route. It is looked up before `track` runs, so if it is
    // unknown, this throws and nothing is reported.
    trackTxRejected: () => track(ActionEventName.TX_CONFIRMATION_REJECT, requireRoute()),
  };
}
