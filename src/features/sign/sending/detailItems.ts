import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';

/** One line of the sent result. Its title is a key. */
export interface SentDetailItem {
  titleKey: string;
  content: string;
  /** What the person calls the address. */
  contentLabel?: string;
  isFromAddress?: boolean;
  /** Where the whole of it can be seen. */
  url?: string;
}

interface Sent {
  wallet: Wallet;
  mainCoinType: CoinType;
  rawData: RawData;
  txId?: string;
  /** What the person calls the two addresses. */
  fromLabel?: string;
  toLabel?: string;
}

/** Who gets something: never the contract of a token, and nobody for a message. */
export function getRecipient(wallet: Wallet, rawData: RawData): string {
  const isMessage = wallet.getUiDisplayType(rawData) === UiDisplayType.Message;
  return wallet.getTokenTransferToAddress(rawData) || (isMessage ? '' : rawData.toAddress);
}

/** From whom, to whom, and the name of the transaction. */
export function getSentDetailItems(sent: Sent): SentDetailItem[] {
  const { wallet, mainCoinType, rawData, txId, fromLabel, toLabel } = sent;
  const { fromAddress, toAddress, memoOrTag } = rawData;
  const items: SentDetailItem[] = [];
  if (fromAddress) {
    items.push({
      titleKey: 'tx_detail_from',
      content: fromAddress,
      contentLabel: fromLabel,
      isFromAddress: true,
    });
  }
  if (wallet.getTokenTransferToAddress(rawData))
    items.push({ titleKey: 'tx_detail_contract', content: toAddress });
  const recipient = getRecipient(wallet, rawData);
  if (recipient) {
    items.push({
      titleKey: 'tx_detail_to',
      content: recipient,
      contentLabel: toLabel,
      isFromAddress: false,
    });
  }
  if (memoOrTag) {
    items.push({
      titleKey: mainCoinType === CoinType.XRP ? 'tx_detail_tag' : 'tx_detail_memo',
      content: String(memoOrTag),
    });
  }
  if (txId) {
    const url = CoinUtils.getTxExploreUrlByCoinType(mainCoinType, txId);
    items.push({ titleKey: 'tx_detail_id', content: txId, url: url || undefined });
  }
  return items;
}
