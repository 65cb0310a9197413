/**
 * Notices and hints cover the home screen. If one appears just before a press, it takes the press. So they open together with
 * the home screen, and later only if the user hasn't touched anything since. Whoever comes back from a page, as after a
 * payment, wants to see the home: they wait for the next start, or for the way from another tab.
 */
import { homeTabs } from '@/app/navigation/routes';
import { getRouteState } from '@/state/route';
import { getStore } from '@/state/store';
import { lastPressAt } from '@/ui/gestures/lastPress';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Notices open if nothing was pressed after this time. */
let untouchedSince = 0;

const noteArrival = () => {
  const { previousRoute } = getRouteState(getStore().getState());
  const isFromTab = homeTabs.some(({ routeName }) => routeName === previousRoute?.routeName);
  // At the start, the home screen is visible before the notices are loaded, so any press was made on it.
  untouchedSince = !previousRoute ? 0 : isFromTab ? Date.now() : Number.NEGATIVE_INFINITY;
};

export const mayCoverHome = (): boolean => lastPressAt() <= untouchedSince;

/** Mounted with the home screen, before its notices. */
export function HomeArrival() {
  useMountEffect(noteArrival);
  return null;
}
