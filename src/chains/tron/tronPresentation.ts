/** How requests on Tron are read, shown and counted. */
import { isToken } from '@/coins/coinType';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { CardDisplayType, TxFlow } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import type { TronRawData } from './tronRawData';

const NAME = 'TronRawDataParser';

export class TronRawDataParser extends DefaultRawDataParser {
  override getTxFlow({ coinType }: TronRawData): TxFlow {
    if (!coinType) throw new Error(`${NAME}.getTxFlow >>> tronRawData.coinType is undefined`);
    return isToken(coinType) ? TxFlow.Token : TxFlow.Coin;
  }

  override getTokenTransferToAddress({ coinType, tokenTransferToAddress }: TronRawData): string {
    const caller = `${NAME}.getTokenTransferToAddress >>> tronRawData`;
    if (!coinType) throw new Error(`${caller}.coinType is undefined`);
    if (!isToken(coinType)) return '';
    if (!tokenTransferToAddress) throw new Error(`${caller}.tokenTransferToAddress is undefined`);
    return tokenTransferToAddress;
  }
}

export class TronDisplayAdapter extends BaseDisplayAdapter {
  override getCardDisplayType({ coinType }: TronRawData): CardDisplayType {
    return isToken(coinType) ? CardDisplayType.TokenSymbol : CardDisplayType.CoinSymbol;
  }
}

export class TronEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'TronEventAdapter';
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Frozen]: ServiceAction.NEW_STAKING,
    [StakeAction.Voting]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.UNSTAKING,
  };
}
