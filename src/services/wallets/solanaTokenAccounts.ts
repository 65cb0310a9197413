/** The owners of Solana token accounts, as far as they became known since the app started. */
import type { CoinType } from '@/coins/coinType.table';

const owners = new Map<string, string>();
const keyOf = (coinType: CoinType, tokenAccount: string) => `${coinType} ${tokenAccount}`;

export function rememberTokenAccount(coinType: CoinType, owner: string, tokenAccount: string): void {
  owners.set(keyOf(coinType, tokenAccount), owner);
}

/** The owner's address; the account's own if the owner is unknown. */
export const convertTokenAddressToSolAddress = (coinType: CoinType, tokenAccount: string): string =>
  owners.get(keyOf(coinType, tokenAccount)) ?? tokenAccount;
