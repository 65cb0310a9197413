import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';

/** The addresses under which a coin's stakes are listed. For Bitcoin, these are the Ethereum addresses with the LBTC. */
export function findStakers(cardId: string, coinType: CoinType): string[] {
  const wallet = getWalletRepository().findOneByFilter({
    cardId,
    coinType: coinType === CoinType.BTC86 ? CoinType.ETH : coinType,
    includeAllAddresses: false,
  });
  return wallet?.addresses.map(({ address }) => address) ?? [];
}
