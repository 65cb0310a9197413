import { useState, useSyncExternalStore } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { i18n } from '@/ui/i18n/i18n';
import { createListeners, type Listeners } from '@/utils/listeners';
import { usePrepDetailItems } from '../confirmation/details/usePrepDetailItems';

interface Request {
  wallet: Wallet;
  mainCoinType: CoinType;
  coinType: CoinType;
  rawData: RawData;
  signedData: string;
  /** Once the result is shown. Empty if the request was only signed. */
  sentTxId?: string;
}

/** A store of its own, so that it is there before the first frame: its row would move all others. */
function useSignedTxId(wallet: Wallet, rawData: RawData, signedData: string): string | undefined {
  const [known] = useState(() => {
    const known: Listeners & { txId?: string } = createListeners();
    const note = (txId?: string) => {
      known.txId = txId;
      known.tell();
    };
    wallet.getTransactionId(rawData, signedData).then(note, () => {});
    return known;
  });
  return useSyncExternalStore(known.subscribe, () => known.txId);
}

/** The same rows as in the confirmation, and the ID, which follows from the signed bytes. */
export function useDetailItems(request: Request): UiDetailItem[] {
  const { wallet, mainCoinType, coinType, rawData, signedData, sentTxId } = request;
  const confirmed = usePrepDetailItems({ coinType, wallet, defaultRawData: rawData });
  const signedTxId = useSignedTxId(wallet, rawData, signedData);
  const txId = sentTxId ?? signedTxId;
  return txId ? [...confirmed, txIdItem(mainCoinType, txId)] : confirmed;
}

export const txIdItem = (coinType: CoinType, txId: string): UiDetailItem => ({
  title: i18n.t('tx_detail_id'),
  content: txId,
  isAddress: true,
  url: CoinUtils.getTxExploreUrlByCoinType(coinType, txId) || undefined,
});
