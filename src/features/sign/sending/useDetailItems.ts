import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { i18n } from '@/ui/i18n/i18n';
import { DetailItemMapper } from '../confirmation/details/detailItems';
import { useFindAddressEntity, usePrepDetailItems } from '../confirmation/details/usePrepDetailItems';

interface Request {
  wallet: Wallet;
  mainCoinType: CoinType;
  coinType: CoinType;
  rawData: RawData;
  /** Undefined if the request was only signed. */
  txId?: string;
}

/** The same rows as in the confirmation. For messages, at least the account that signed. */
export function useDetailItems({ wallet, mainCoinType, coinType, rawData, txId }: Request): UiDetailItem[] {
  const confirmed = usePrepDetailItems({ coinType, wallet, defaultRawData: rawData });
  const from = useFindAddressEntity(mainCoinType, rawData.fromAddress);
  const explorer = CoinUtils.getExploreAddressUrlByCoinType(mainCoinType);
  const isMessage = wallet.getUiDisplayType(rawData) === UiDisplayType.Message;
  return [
    ...(isMessage ? [DetailItemMapper.mapFromAddressItem(from.address, explorer, from.label)] : confirmed),
    ...(txId ? [txIdItem(mainCoinType, txId)] : []),
  ];
}

export const txIdItem = (coinType: CoinType, txId: string): UiDetailItem => ({
  title: i18n.t('tx_detail_id'),
  content: txId,
  isAddress: true,
  url: CoinUtils.getTxExploreUrlByCoinType(coinType, txId) || undefined,
});
