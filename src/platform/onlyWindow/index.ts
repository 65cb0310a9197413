import type { Farewell } from './farewell';

/** Nothing to do: phones run the app only once. */
export async function claimOnlyWindow(): Promise<void> {}

export const isOnlyWindow = (): boolean => true;

export function setFarewell(_: () => Promise<Farewell>): void {}
