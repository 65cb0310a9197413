/** A provider asks for something else than the person does. Nothing of it is signed. */
export class OrderMismatchError extends Error {
  override readonly name = 'OrderMismatchError';
}
