/**
 * The name of one address key: the coin code, then in hex the account (2 digits), the chain (2) and the
 * address index (4). Accounts and chains other than 0 are not in use.
 */
export function addressIndexToKeyId(coinType: string, addressIndex: number): string {
  return `${coinType}0000${addressIndex.toString(16).padStart(4, '0')}`;
}
