/** In shorter texts, eight digits would reveal too much. */
const SHORTEST_SHOWN = 32;

/** Users can send log files to support, so only test builds log whole payloads. */
const showsPayloads = process.env.EXPO_PUBLIC_TESTING_ENABLED === 'true';

function mask(hex: string): string {
  const length = `${hex.length / 2} bytes`;
  return hex.length < SHORTEST_SHOWN ? length : `${hex.slice(0, 4)}…${hex.slice(-4)} (${length})`;
}

/** All data sent to or received from a card must be logged with this function. */
export function logPayload(label: string, hex: string, log: typeof console.debug = console.debug): void {
  log(label, showsPayloads ? hex : mask(hex));
}
