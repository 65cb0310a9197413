/** How requests on Cardano are read and shown. */
import { isAdaToken, isToken } from '@/coins/coinType';
import { i18n } from '@/ui/i18n/i18n';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { CardDisplayType, TxFlow, UiDisplayType } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { AdaDataType, type AdaRawData } from './adaRawData';

const UI_TYPES: Partial<Record<string, UiDisplayType>> = {
  [AdaDataType.message]: UiDisplayType.Message,
  [AdaDataType.delegate]: UiDisplayType.Stake,
  [AdaDataType.register]: UiDisplayType.Stake,
  [AdaDataType.registerAndDelegate]: UiDisplayType.Stake,
  [AdaDataType.deregister]: UiDisplayType.Unstake,
  [AdaDataType.withdraw]: UiDisplayType.Withdraw,
  [AdaDataType.alwaysAbstain]: UiDisplayType.Abstain,
};

const CARD_TYPES: Partial<Record<string, CardDisplayType>> = {
  [AdaDataType.message]: CardDisplayType.Message,
  [AdaDataType.delegate]: CardDisplayType.Delegate,
  [AdaDataType.register]: CardDisplayType.Register,
  [AdaDataType.registerAndDelegate]: CardDisplayType.Delegate,
  [AdaDataType.deregister]: CardDisplayType.Deregister,
  [AdaDataType.withdraw]: CardDisplayType.Withdraw,
  [AdaDataType.alwaysAbstain]: CardDisplayType.Abstain,
};

export class CardanoDisplayAdapter extends BaseDisplayAdapter {
  override getUiDisplayType({ dataType = '' }: AdaRawData): UiDisplayType {
    return UI_TYPES[dataType] ?? UiDisplayType.Transfer;
  }

  override getCardDisplayType({ dataType = '', coinType }: AdaRawData): CardDisplayType {
    return (
      CARD_TYPES[dataType] ??
      (isAdaToken(coinType) ? CardDisplayType.TokenSymbol : CardDisplayType.CoinSymbol)
    );
  }

  override getDisplayMessage = ({ signingMessage = '' }: AdaRawData): string => signingMessage;

  override shouldGenAssetChanges = ({ dataType }: AdaRawData): boolean => dataType === AdaDataType.transfer;

  /** No token travels alone: the recipient also gets the coins that the ledger asks to be with it. */
  override async fetchNote({ fee }: AdaRawData): Promise<string | undefined> {
    return fee?.minAda && i18n.t('tx_des_adaWithToken', { amount: toShownAmount(fee.minAda) });
  }
}

export class CardanoRawDataParser extends DefaultRawDataParser {
  override getTxFlow({ coinType }: AdaRawData): TxFlow {
    if (!coinType) throw new Error('CardanoRawDataParser.getTxFlow >>> adaRawData.coinType is undefined');
    return isToken(coinType) ? TxFlow.Token : TxFlow.Coin;
  }
}
