/*
 * Fetches an address's outputs, sums them and writes both sums to the address's payload in one
 * update. All calls share one NewestAnswers, which decides for each card, coin and address whether
 * an answer may still be stored.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { NewestAnswers } from '@/utils/newestAnswers';
import { fetchBtcUtxos, sumUtxoBalance } from './unspent';

const answers = new NewestAnswers();

/** Fetches and stores an address's spendable balance, with and without outputs that carry inscriptions. */
export async function refreshSpendableBalance(
  cardId: string,
  coinType: CoinType,
  address: string,
): Promise<void> {
  // Taken before the request and checked after it, so that an overtaken answer is dropped. The
  // promise then still resolves, and the caller sees no error.
  const question = answers.ask();
  const { all, withoutInscription } = await fetchBtcUtxos(address);
  if (!answers.accept(question, `${cardId}/${coinType}/${address}`)) return;
  getWalletRepository().updateAddressPayload(cardId, coinType, address, {
    utxoBalance: sumUtxoBalance(all),
    utxoBalanceWithoutInscription: sumUtxoBalance(withoutInscription),
  });
}
