/** How requests on the XRP Ledger are read and shown. */
import { i18n } from '@/ui/i18n/i18n';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { CardDisplayType, FeeAccessibility, TxFlow } from '../wallet/kinds';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { toDisplayMemoField } from './memos';
import { SupportedXrpTransactionType, TRUST_LINE_LIMIT_ENABLE, type XrplRawData } from './xrplRawData';

const isTrustSet = ({ transactionType }: XrplRawData) =>
  transactionType === SupportedXrpTransactionType.TrustSet;

export class RippleDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility(_rawData: XrplRawData): FeeAccessibility {
    return FeeAccessibility.BASED;
  }

  override getCardDisplayType(rawData: XrplRawData): CardDisplayType {
    if (isTrustSet(rawData)) return CardDisplayType.TrustSet;
    const isPayment = rawData.transactionType === SupportedXrpTransactionType.Payment;
    return isPayment && rawData.tokenInfo ? CardDisplayType.TokenSymbol : CardDisplayType.CoinSymbol;
  }

  /** The tag, and what memos say; neither their types nor their formats. */
  override getDisplayMemos(rawData: XrplRawData): string[] {
    const texts = (rawData.memos ?? []).flatMap(({ memoData }) => memoData || []);
    return [...super.getDisplayMemos(rawData), ...texts.map(toDisplayMemoField)];
  }

  override shouldGenAssetChanges = (rawData: XrplRawData): boolean => !isTrustSet(rawData);

  override async fetchNote(rawData: XrplRawData): Promise<string | undefined> {
    if (!isTrustSet(rawData)) return undefined;
    const tokenSymbol = rawData.tokenInfo?.symbol ?? '';
    return i18n.t(
      rawData.limitAmount === TRUST_LINE_LIMIT_ENABLE
        ? 'tx_des_xrplEnableTrustSetNote'
        : 'tx_des_xrplDisableTrustSetNote',
      { tokenSymbol },
    );
  }
}

export class XrplRawDataParser extends DefaultRawDataParser {
  override getTokenTransferToAddress(rawData: XrplRawData): string {
    return !isTrustSet(rawData) && rawData.tokenInfo ? rawData.toAddress : '';
  }

  override getTxFlow({ tokenInfo, fee }: XrplRawData): TxFlow {
    return tokenInfo || fee?.tokenInfo ? TxFlow.Token : TxFlow.Coin;
  }
}
