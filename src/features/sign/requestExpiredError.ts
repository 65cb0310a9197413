/** The price or order of a request ran out before it was signed. */
export class RequestExpiredError extends Error {
  override readonly name = 'RequestExpiredError';
}
