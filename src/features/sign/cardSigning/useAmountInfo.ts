/*
 * Gives a component the amount that the card shows for a request, read asynchronously and
 * formatted for the phone.
 */
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { stringToLocal } from '@/ui/numbers/localNumbers';
import { readAmountOnCard } from './detailItems';

const NOTHING = { coin: '', amount: '0', symbol: '' };

export function useAmountInfo(coinType: CoinType, wallet: Wallet, rawData: RawData) {
  const { data } = useAnswer(() => readAmountOnCard(coinType, wallet, rawData), [coinType, wallet, rawData], {
    initialData: NOTHING,
    keepsData: true,
  });
  const { coin, amount, symbol } = data;
  // An empty amount stays empty, so no symbol stands alone. The trim removes the space left while
  // the symbol is still empty.
  return { coin, amount, amountWithSymbol: amount && `${stringToLocal(amount)} ${symbol}`.trim() };
}
