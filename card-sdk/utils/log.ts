/** Shorter texts show too much of themselves in eight digits. */
const SHORTEST_SHOWN = 32;

/** The console ends up in files that users send in: only a build for testing shows whole payloads. */
const showsPayloads = process.env.EXPO_PUBLIC_TESTING_ENABLED === 'true';

function mask(hex: string): string {
  const length = `${hex.length / 2} bytes`;
  return hex.length < SHORTEST_SHOWN ? length : `${hex.slice(0, 4)}…${hex.slice(-4)} (${length})`;
}

/** The one way in which anything that a card gets or gives reaches a log. */
export function logPayload(label: string, hex: string, log: typeof console.debug = console.debug): void {
  log(label, showsPayloads ? hex : mask(hex));
}
