import { base58 } from '@scure/base';
import { isValidPublicKey, SYSTEM_PROGRAM_ID } from 'coin-packages/solana/keys';
import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { WalletAddressRequiredError } from '../wallet/errors';
import { getSolanaNode } from './connection';
import { findTokenAccount, getTokenProgramId, isTokenProgram } from './tokenAccounts';

export interface RecipientAccount {
  /** Whether the recipient's account exists. */
  revealed: boolean;
  /** The address is itself an account of this token. */
  isToAddressTokenAccount: boolean;
  /** The recipient's token account. */
  tokenAccount?: string;
}

/** Finds the account that a payment goes to. Throws for addresses from which the money could never be moved again. */
export async function findRecipientAccount(coinType: CoinType, address: string): Promise<RecipientAccount> {
  const node = getSolanaNode();
  if (!isToken(coinType)) {
    const account = await node.getAccountInfo(address);
    return { revealed: account?.owner === SYSTEM_PROGRAM_ID, isToAddressTokenAccount: false };
  }
  const refusal = new WalletAddressRequiredError(`${address} is no address of a wallet`);
  // Program-derived addresses have no private key.
  if (!isValidPublicKey(address)) throw refusal;
  const mint = getTokenAddress(coinType);
  const programId = await getTokenProgramId(mint);
  const associated = await findTokenAccount(coinType, address);
  const [entered, account] = await Promise.all([
    node.getAccountInfo(address),
    node.getAccountInfo(associated),
  ]);
  if (!isTokenProgram(entered?.owner))
    return {
      revealed: account?.owner === programId,
      isToAddressTokenAccount: false,
      tokenAccount: associated,
    };
  // A token account's data begin with the token's address.
  if (base58.encode(entered?.data.slice(0, 32) ?? new Uint8Array()) !== mint) throw refusal;
  return { revealed: true, isToAddressTokenAccount: true, tokenAccount: address };
}

/** Whether an account is a token's, a program's or the like. Hardly any of them can return coins. */
export async function belongsToProgram(address: string): Promise<boolean> {
  const account = await getSolanaNode().getAccountInfo(address);
  return !!account && account.owner !== SYSTEM_PROGRAM_ID;
}
