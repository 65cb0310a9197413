/**
 * Notices stand over the home. One that came while somebody is about to press something would take the press, so they come
 * as the home does, and later only to who has touched nothing since.
 */
import { lastPressAt } from '@/ui/gestures/lastPress';
import { useMountEffect } from '@/utils/hooks/lifecycle';

let arrivedAt: number | undefined;

/** The first time, the home is there before the notices are loaded: any press was made on it. */
const noteArrival = () => {
  arrivedAt = arrivedAt === undefined ? 0 : Date.now();
};

export const isHomeUntouched = (): boolean => lastPressAt() <= (arrivedAt ?? 0);

/** Comes and goes with the home, ahead of its notices. */
export function HomeArrival() {
  useMountEffect(noteArrival);
  return null;
}
