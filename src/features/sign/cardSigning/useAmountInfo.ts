import { useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { stringToLocal } from '@/ui/numbers/localNumbers';
import { useAnswerEffect } from '@/utils/hooks/useAnswerEffect';

/** What a request moves, as the card tells it. */
export function useAmountInfo(coinType: CoinType, wallet: Wallet, rawData: RawData) {
  const [info, setInfo] = useState({ amount: '0', amountSymbol: '' });
  useAnswerEffect(
    {
      ask: () =>
        Promise.all([
          wallet.getDisplayAmount(rawData, coinType),
          rawData.tokenInfo?.symbol || wallet.getSymbol(coinType),
        ]),
      onAnswer: ([amount, amountSymbol]) => setInfo({ amount, amountSymbol }),
      onError: error => console.log('useAmountInfo >>> error= ', error),
    },
    [coinType, wallet, rawData],
  );
  return { ...info, amountWithSymbol: `${stringToLocal(info.amount)} ${info.amountSymbol}`.trim() };
}
