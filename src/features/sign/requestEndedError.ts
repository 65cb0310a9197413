/** A request ended before it was signed: its price or order ran out, or another wallet was selected. */
export class RequestEndedError extends Error {
  override readonly name = 'RequestEndedError';
}
