/** How requests on the XRP Ledger are decoded and presented. */
import { i18n } from '@/ui/i18n/i18n';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BaseDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { CardDisplayType, FeeAccessibility, TxFlow, UiDisplayType } from '../wallet/kinds';
import type { Kind, Kinds } from '../wallet/presentation';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { isOrderMemo, toDisplayMemoField } from './memos';
import { SupportedXrpTransactionType, TRUST_LINE_LIMIT_ENABLE, type XrplRawData } from './xrplRawData';
import { addShare } from './xrplUtils';

/**
 * Trust sets carry token info just as token payments do, so the transaction type is what tells
 * them apart.
 */
const isTrustSet = ({ transactionType }: XrplRawData) =>
  transactionType === SupportedXrpTransactionType.TrustSet;

const KINDS: Kinds<SupportedXrpTransactionType, XrplRawData> = {
  [SupportedXrpTransactionType.Payment]: TRANSFER,
  [SupportedXrpTransactionType.TrustSet]: { ui: UiDisplayType.Transfer, card: CardDisplayType.TrustSet },
};

export class RippleDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility(_rawData: XrplRawData): FeeAccessibility {
    return FeeAccessibility.BASED;
  }

  protected override findKind({ transactionType, tokenInfo }: XrplRawData): Kind {
    // A type without an entry is shown as a plain transfer.
    const kind = KINDS[transactionType] ?? TRANSFER;
    const isTokenPayment = transactionType === SupportedXrpTransactionType.Payment && tokenInfo;
    // The spread makes a new object, because TRANSFER is shared and must not be changed here.
    // Trust sets keep their own card even though they have token info.
    return isTokenPayment ? { ...kind, card: CardDisplayType.TokenSymbol } : kind;
  }

  /** The tag and the data of memos, without their types and formats. */
  override getDisplayMemos(rawData: XrplRawData): string[] {
    // Memos with missing or empty data vanish here: flatMap flattens the empty array to nothing.
    const texts = (rawData.memos ?? []).flatMap(({ memoData }) => memoData || []);
    return [...super.getDisplayMemos(rawData), ...texts.map(toDisplayMemoField)];
  }

  override async readMovedAssets(...args: Parameters<BaseDisplayAdapter['readMovedAssets']>) {
    const { dappInfo, memos = [] }: XrplRawData = args[0].rawData as XrplRawData;
    const moved = await super.readMovedAssets(...args);
    // Both conditions are needed: a memo that passes isOrderMemo doesn't make a request opaque
    // unless it came with dappInfo.
    return { ...moved, isOpaque: !!dappInfo && memos.some(isOrderMemo) };
  }

  override async fetchNote(rawData: XrplRawData): Promise<string | undefined> {
    const { amount, fee, tokenInfo } = rawData;
    const tokenSymbol = tokenInfo?.symbol ?? '';
    if (!isTrustSet(rawData)) {
      if (!fee?.transferRate) return undefined;
      // Shows what leaves the sender, not what arrives: 100 tokens at a rate of 1002000000 give
      // 100.2.
      const spent = `${toShownAmount(addShare(amount, fee.transferRate))} ${tokenSymbol}`;
      return i18n.t('tx_des_xrplTransferFee', { amount: spent, tokenSymbol });
    }
    // The limit is compared as text, so whatever differs from the enabling constant, including an
    // absent limit, gets the note for disabling.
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
    // The toAddress of a trust set is the token's issuer, who receives nothing, so it yields an
    // empty string like a payment of XRP.
    return !isTrustSet(rawData) && rawData.tokenInfo ? rawData.toAddress : '';
  }

  override getTxFlow({ tokenInfo, fee }: XrplRawData): TxFlow {
    // Token info may be in the request or in its fee, and either one is enough.
    return tokenInfo || fee?.tokenInfo ? TxFlow.Token : TxFlow.Coin;
  }
}
