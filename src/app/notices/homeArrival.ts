/**
 * Notices cover the home screen. If one appears just before a press, it takes the press. So they open together with the
 * home screen, and later only if the user hasn't touched anything since.
 */
import { lastPressAt } from '@/ui/gestures/lastPress';
import { useMountEffect } from '@/utils/hooks/lifecycle';

let arrivedAt: number | undefined;

/** On the first visit, the home screen is visible before the notices are loaded, so any press was made on it. */
const noteArrival = () => {
  arrivedAt = arrivedAt === undefined ? 0 : Date.now();
};

export const isHomeUntouched = (): boolean => lastPressAt() <= (arrivedAt ?? 0);

/** Mounted with the home screen, before its notices. */
export function HomeArrival() {
  useMountEffect(noteArrival);
  return null;
}
