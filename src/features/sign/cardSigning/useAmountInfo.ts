import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { stringToLocal } from '@/ui/numbers/localNumbers';

const NOTHING = { amount: '0', amountSymbol: '' };

/** The amount of a request, as the card shows it. */
export function useAmountInfo(coinType: CoinType, wallet: Wallet, rawData: RawData) {
  const { data: info } = useAnswer(
    async () => ({
      amount: await wallet.getDisplayAmount(rawData, coinType),
      amountSymbol: rawData.tokenInfo?.symbol || (await wallet.getSymbol(coinType)),
    }),
    [coinType, wallet, rawData],
    { initialData: NOTHING, keepsData: true },
  );
  const { amount, amountSymbol } = info;
  return { ...info, amountWithSymbol: amount && `${stringToLocal(amount)} ${amountSymbol}`.trim() };
}
