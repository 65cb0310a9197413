import { MINUTE } from '@/utils/time';

let behind = 0;

/** @param date the header of the maker's backend */
export function noteTime(date: unknown): void {
  const difference = Date.parse(String(date)) - Date.now();
  behind = Math.abs(difference) > MINUTE ? difference : 0;
}

/** For what expires by the clock of a network: the phone's may be wrong. In milliseconds. */
export const networkNow = (): number => Date.now() + behind;
