/** The token's contract refuses to move what this address holds. */
export class AddressBlacklistedError extends Error {
  override readonly name = 'AddressBlacklistedError';

  constructor(
    /** The token's name or symbol, where it says one. */
    readonly tokenName?: string,
  ) {
    super(`The address is blacklisted by ${tokenName ?? 'the token'}.`);
  }
}
