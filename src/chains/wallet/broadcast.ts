import { getApiCoinSymbol } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { sendTransaction } from '@/services/backend/transactionParameters';
import { messageOf } from '@/utils/texts';
import { type RefusalReason, TransactionRefusedError } from './errors';

/** What a node says when it doesn't take a transaction, and why. */
export type Refusals = readonly (readonly [words: RegExp, reason: RefusalReason])[];

/**
 * Hands a signed transaction to its network by the maker's backend. Only words that the chain's nodes are known for count
 * as a refusal: after all others the network may have the transaction.
 */
export async function broadcast(
  mainCoinType: CoinType,
  { fromAddress }: { fromAddress: string },
  signedTx: string,
  refusals: Refusals,
): Promise<string> {
  try {
    return await sendTransaction({ coinSymbol: getApiCoinSymbol(mainCoinType), fromAddress, signedTx });
  } catch (error) {
    const refusal = refusals.find(([words]) => words.test(messageOf(error)));
    throw refusal ? new TransactionRefusedError(messageOf(error), refusal[1]) : error;
  }
}
