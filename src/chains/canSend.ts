import type { CoinType } from '@/coins/coinType.table';
import { WalletFactory } from './walletFactory';

/** Whether a card or the software wallet can sign payments of a coin. */
export function canSend(coinType: CoinType, cardId: string): boolean {
  try {
    return WalletFactory.createWallet(coinType, cardId).canSend(coinType);
  } catch {
    return false;
  }
}
