/** The provider's order differs from what the user asked for. It must not be signed. */
export class OrderMismatchError extends Error {
  override readonly name = 'OrderMismatchError';
}
