import { readCashAddress } from 'coin-packages/bitcoin/chains';
import { getMainCoin } from '@/coins/coinType';
import { satoshiToBtc } from '@/coins/dust';
import { getCardRepository } from '@/database/cards/cardRepository';
import type { ChangeOnCard } from '../wallet/displayAdapter';
import { BitcoinDisplayAdapter } from './bitcoinDisplayAdapter';
import type { BtcRawData } from './btcRawData';
import { showsChange } from './mBitcoinSdkAdapter';
import { toPayment } from './payment';

/** The M card may display the change like a second payment, so the phone explains it. */
export class MBitcoinDisplayAdapter extends BitcoinDisplayAdapter {
  /** Legacy addresses are displayed unchanged. */
  override findAccountOnCard(rawData: BtcRawData): string | undefined {
    return readCashAddress(rawData.toAddress) && super.findAccountOnCard(rawData);
  }

  override findChangeOnCard(rawData: BtcRawData): ChangeOnCard | undefined {
    const seVersion = getCardRepository().findOneById(this.cardId)?.seVersion;
    if (!showsChange(getMainCoin(rawData.coinType), seVersion)) return undefined;
    try {
      const { change } = toPayment(rawData, rawData.index ?? 0);
      return change && { amount: satoshiToBtc(String(change.value)).toFixed(), address: rawData.fromAddress };
    } catch {
      // Signing will fail with the same error and show it.
      return undefined;
    }
  }
}
