/** How requests on TON are decoded and presented. */
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { CardDisplayType, TxFlow } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import type { TonRawData } from './tonRawData';
import { getTonAddress, TonTxMapper } from './tonTxMapper';

export class TonRawDataParser extends DefaultRawDataParser {
  override getTxFlow = ({ tokenInfo }: TonRawData): TxFlow => (tokenInfo ? TxFlow.Token : TxFlow.Coin);

  override getTokenTransferToAddress = ({ tokenInfo, toAddress }: TonRawData): string =>
    tokenInfo ? toAddress : '';
}

export class TonDisplayAdapter extends BaseDisplayAdapter {
  override getCardDisplayType({ tokenInfo }: TonRawData): CardDisplayType {
    return tokenInfo ? CardDisplayType.TokenSymbol : CardDisplayType.CoinSymbol;
  }

  /** An address has a bounceable and a non-bounceable form. The card displays the one that is used. */
  override findAccountOnCard({ toAddress, tokenInfo, fee }: TonRawData): string | undefined {
    const shown = getTonAddress(
      toAddress,
      tokenInfo ? TonTxMapper.IS_TOKEN_TRANSFER_BOUNCEABLE : fee?.revealed,
    );
    return shown === toAddress ? undefined : shown;
  }
}
