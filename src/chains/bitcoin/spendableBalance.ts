import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { fetchBtcUtxos, sumUtxoBalance } from './unspent';

/** Fetches and stores an address's spendable balance, with and without outputs that carry inscriptions. */
export async function refreshSpendableBalance(
  cardId: string,
  coinType: CoinType,
  address: string,
): Promise<void> {
  const { all, withoutInscription } = await fetchBtcUtxos(address);
  getWalletRepository().updateAddressPayload(cardId, coinType, address, {
    utxoBalance: sumUtxoBalance(all),
    utxoBalanceWithoutInscription: sumUtxoBalance(withoutInscription),
  });
}
