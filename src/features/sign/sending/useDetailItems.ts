/*
 * Provides the detail rows of a request that was signed or sent, by taking those of the
 * confirmation and adding one for the transaction ID if there is one.
 */
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { i18n } from '@/ui/i18n/i18n';
import { usePrepDetailItems } from '../confirmation/details/usePrepDetailItems';

interface Request {
  wallet: Wallet;
  mainCoinType: CoinType;
  coinType: CoinType;
  rawData: RawData;
  /** Undefined or empty if the request was only signed. */
  txId?: string;
}

/** The same rows as in the confirmation, and the ID. */
export function useDetailItems({ wallet, mainCoinType, coinType, rawData, txId }: Request): UiDetailItem[] {
  // As a hook, it has to run on every render, so it comes before the check of the ID.
  const confirmed = usePrepDetailItems({ coinType, wallet, defaultRawData: rawData });
  return txId ? [...confirmed, txIdItem(mainCoinType, txId)] : confirmed;
}

/**
 * An empty link becomes undefined, so the row has no URL then.
 */
export const txIdItem = (coinType: CoinType, txId: string): UiDetailItem => ({
  title: i18n.t('tx_detail_id'),
  content: txId,
  isAddress: true,
  url: CoinUtils.getTxExploreUrlByCoinType(coinType, txId) || undefined,
});
