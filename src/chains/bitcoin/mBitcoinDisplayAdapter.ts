import { readCashAddress } from 'coin-packages/bitcoin/chains';
import { getMainCoin } from '@/coins/coinType';
import { satoshiToBtc } from '@/coins/dust';
import { getCardRepository } from '@/database/cards/cardRepository';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import type { ChangeOnCard } from '../wallet/displayAdapter';
import { BitcoinDisplayAdapter } from './bitcoinDisplayAdapter';
import type { BtcRawData } from './btcRawData';
import { showsChange } from './mBitcoinSdkAdapter';
import { toPayment } from './payment';

/** An M card asks for some change as if it were a second payment: its owner has to know whose it is. */
export class MBitcoinDisplayAdapter extends BitcoinDisplayAdapter {
  /** It writes an old address as it stands. */
  override findAccountOnCard(rawData: BtcRawData): string | undefined {
    return readCashAddress(rawData.toAddress) && super.findAccountOnCard(rawData);
  }

  override findChangeOnCard(rawData: BtcRawData): ChangeOnCard | undefined {
    const cardId = selectCurrentCardId(getStore().getState()) ?? '';
    const seVersion = getCardRepository().findOneById(cardId)?.seVersion;
    if (!showsChange(getMainCoin(rawData.coinType), seVersion)) return undefined;
    try {
      const { change } = toPayment(rawData, rawData.index ?? 0);
      return change && { amount: satoshiToBtc(String(change.value)).toFixed(), address: rawData.fromAddress };
    } catch {
      // The signing fails for the same reason, and tells it.
      return undefined;
    }
  }
}
