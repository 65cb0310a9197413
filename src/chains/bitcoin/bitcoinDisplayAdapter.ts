/*
 * Answers what the screens need to know about a Bitcoin-family payment: whether its fee can be
 * changed, how the card writes the recipient, and what to add for tokens.
 */
import { toCashAddress } from 'coin-packages/bitcoin/chains';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { satoshiToBtc } from '@/coins/dust';
import { i18n } from '@/ui/i18n/i18n';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import { type BtcRawData, isBtcOrderTx } from './btcRawData';
import { getSatoshiAmountIncludeDust } from './payment';

export class BitcoinDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility(rawData: BtcRawData): FeeAccessibility {
    return isBtcOrderTx(rawData) ? FeeAccessibility.NONE : FeeAccessibility.BASED;
  }

  override findAccountOnCard({ coinType, toAddress }: BtcRawData): string | undefined {
    const shown = getMainCoin(coinType) === CoinType.BCH ? toCashAddress(toAddress) : undefined;
    // Undefined means that the card shows the address as entered, which covers the other coins and
    // a Bitcoin Cash address already in this form.
    return shown === toAddress ? undefined : shown;
  }

  override async fetchNote({ coinType, amount }: BtcRawData): Promise<string | undefined> {
    if (!isToken(coinType)) return undefined;
    // The coins that travel with the token, not the token's amount.
    const value = satoshiToBtc(String(getSatoshiAmountIncludeDust(coinType, amount))).toFixed();
    return i18n.t('tx_des_btcWithToken', { amount: value });
  }
}
