import { steadyNow } from '@/platform/steadyClock';
import { now, SECOND } from '@/utils/time';

/** The network's time when the steady clock was at zero. Undefined until an answer tells it. */
let start: number | undefined;

const readPhone = (): number => now() - steadyNow();

/**
 * @param date the header of the maker's backend: a full second between question and answer
 * @param askedAt by the steady clock
 */
export function noteTime(date: unknown, askedAt: number): void {
  const told = Date.parse(String(date));
  if (Number.isNaN(told)) return;
  // A slow answer says little: what is known, at first from the phone's clock, changes only as far as it can't be right.
  start = Math.max(told - steadyNow(), Math.min(start ?? readPhone(), told + SECOND - askedAt));
}

/** When something happened by the clock of the network, in milliseconds. */
export const toNetworkTime = (steadyTime: number): number => Math.round(steadyTime + (start ?? readPhone()));

/** For what expires by the clock of a network: the phone's may be wrong, and may be set meanwhile. In milliseconds. */
export const networkNow = (): number => toNetworkTime(steadyNow());

/** What the steady clock shows at a time of the network. */
export const toSteadyTime = (networkTime: number): number => networkTime - toNetworkTime(0);
