/** How requests on Sui are decoded and presented. */
import { BigNumber } from '@/utils/decimal';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { CardDisplayType, TxFlow } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import type { SuiRawData } from './suiRawData';

export class SuiRawDataParser extends DefaultRawDataParser {
  override getTxFlow = ({ tokenInfo }: SuiRawData): TxFlow => (tokenInfo ? TxFlow.Token : TxFlow.Coin);

  /**
   * Coins leave this empty even when the request names a recipient; a token request passes its
   * address on unchanged.
   */
  override getTokenTransferToAddress = ({ tokenInfo, toAddress }: SuiRawData): string =>
    tokenInfo ? toAddress : '';
}

/** Cards can't display token amounts from here on. In coin units. */
const TOO_LARGE_FOR_CARD = 100_000_000;

export class SuiDisplayAdapter extends BaseDisplayAdapter {
  /**
   * The limit itself already counts as too large: 99999999.99 of a token gives TokenSymbol,
   * 100000000 gives Smart. A request without tokenInfo is answered before the comparison, so its
   * amount plays no part.
   */
  override getCardDisplayType({ tokenInfo, amount }: SuiRawData): CardDisplayType {
    if (!tokenInfo) return CardDisplayType.CoinSymbol;
    return new BigNumber(amount).gte(TOO_LARGE_FOR_CARD)
      ? CardDisplayType.Smart
      : CardDisplayType.TokenSymbol;
  }
}
