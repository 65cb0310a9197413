import type { Farewell } from './farewell';

/** A phone runs the application once. */
export async function claimOnlyWindow(): Promise<void> {}

export const isOnlyWindow = (): boolean => true;

export function setFarewell(_: () => Promise<Farewell>): void {}
