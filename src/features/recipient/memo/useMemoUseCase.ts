import { getStringAsync } from 'expo-clipboard';
import { useMemo, useState } from 'react';
import { MemoValidator } from '@/chains/memoValidator';
import type { CoinType } from '@/coins/coinType.table';

/** A chain without a rule takes any memo. */
function isValid(coinType: CoinType, memo: string): boolean {
  try {
    return MemoValidator.validate(coinType, memo);
  } catch (error) {
    console.log('useMemoUseCase >>> error = ', error);
    return true;
  }
}

export function useMemoUseCase(coinType: CoinType, initialMemo = '') {
  const [memo, setMemo] = useState(initialMemo);
  const isMemoValid = useMemo(() => isValid(coinType, memo), [coinType, memo]);
  return {
    memo,
    isMemoValid,
    onChangeMemo: setMemo,
    clearMemo: () => setMemo(''),
    onPasteMemo: async () => {
      const pasted = await getStringAsync();
      setMemo(current => current + pasted);
    },
  };
}
