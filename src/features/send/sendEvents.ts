/*
 * Reports that the send form was seen and that the user went on from it to the confirmation. The
 * first goes through trackViewedEvent, the second straight to the event tracker, so its route
 * names are turned into pages here.
 */
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import { pageOf, trackViewedEvent } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';

/**
 * Apart from the route names, whatever is passed is sent unchanged as a property, the memo
 * included.
 */
interface ReviewedTransfer {
  currentRouteName: string;
  toRouteName?: string;
  symbol: string;
  network?: string;
  memo?: string;
}

/** Tracks the step from the form to the confirmation. */
export function trackNormalTxReviewDetailEvent({
  currentRouteName,
  toRouteName,
  ...transfer
}: ReviewedTransfer): void {
  getEventTracker().track({
    name: ActionEventName.SEND_REVIEW_DETAIL_ENTER_TX_CONFIRMATION,
    properties: {
      current_page: pageOf(currentRouteName),
      to_page: pageOf(toRouteName),
      ...transfer,
    },
  });
}

interface ViewedForm {
  currentRouteName?: string;
  fromRouteName?: string;
  symbol: string;
  network?: string;
}

export const trackNormalTransferViewEvent = ({ symbol, network, ...routes }: ViewedForm): void =>
  trackViewedEvent({
    eventName: ViewedEventName.SEND_REVIEW_DETAIL_VIEW,
    ...routes,
    extraProperties: { network, symbol },
  });
