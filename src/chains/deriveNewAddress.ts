import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { findChain } from './chains';
import { WalletFactory } from './walletFactory';

/** The next address of the current card on a chain. Its index comes after all that are stored, hidden ones included. */
export async function deriveNewAddress(coinType: CoinType): Promise<string> {
  const cardId = requireCurrentCardId(getStore().getState(), 'deriveNewAddress');
  const mainCoinType = getMainCoin(coinType);
  const main = getWalletRepository().findOneByFilter({ cardId, coinType: mainCoinType });
  if (!main) {
    throw new Error(`requireMainCoinWalletEntity not found mainCoinWalletEntity. coinType=${mainCoinType}`);
  }
  const wallet = WalletFactory.createWallet(mainCoinType, cardId);
  const index = main.addresses.length;
  const { account, protocols } = findChain(mainCoinType) ?? {};
  return account || main.extendedKey
    ? wallet.getAddressByExtendedKey({ extendedKey: main.extendedKey ?? '', index })
    : wallet.getAddressBySeed(index, protocols?.[index] ?? protocols?.at(-1));
}
