import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import { type BtcRawData, isBtcOrderTx } from './btcRawData';

export class BitcoinDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility(rawData: BtcRawData): FeeAccessibility {
    return isBtcOrderTx(rawData) ? FeeAccessibility.NONE : FeeAccessibility.BASED;
  }
}
