/** A request ended before it was signed: its price or order ran out, or another wallet was selected. */
export class RequestEndedError extends Error {
  override readonly name: string = 'RequestEndedError';
}

/** The network would refuse it by now, so there is nothing left to sign. The message is for its sender, who can make a new one. */
export class RequestExpiredError extends RequestEndedError {
  override readonly name = 'RequestExpiredError';
}
