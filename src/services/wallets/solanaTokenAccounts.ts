/** Whose the accounts are that tokens on Solana lie in: for each token, what has been learnt while the application runs. */
import type { CoinType } from '@/coins/coinType.table';

const owners = new Map<string, string>();
const keyOf = (coinType: CoinType, tokenAccount: string) => `${coinType} ${tokenAccount}`;

export function rememberTokenAccount(coinType: CoinType, owner: string, tokenAccount: string): void {
  owners.set(keyOf(coinType, tokenAccount), owner);
}

/** The address that people know; the account's own where its owner is unknown. */
export const convertTokenAddressToSolAddress = (coinType: CoinType, tokenAccount: string): string =>
  owners.get(keyOf(coinType, tokenAccount)) ?? tokenAccount;
