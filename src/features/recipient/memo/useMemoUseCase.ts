import { useMemo, useState } from 'react';
import { MemoValidator } from '@/chains/memoValidator';
import type { CoinType } from '@/coins/coinType.table';
import { paste } from '@/platform/clipboard';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { trimMemo } from './trimMemo';

/** Chains without a rule accept any memo. */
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
  const trimmedMemo = trimMemo(memo);
  const isMemoValid = useMemo(() => isValid(coinType, trimmedMemo), [coinType, trimmedMemo]);
  // It adds to what is there, so a double tap would make it another memo.
  const onPasteMemo = useThrottle(
    () => void paste(pasted => setMemo(current => current + trimMemo(pasted))),
    ON_CLICK_THROTTLE_MS,
  );
  return {
    /** The text in the field, where a space may still be followed by a word. */
    memo,
    /** The memo to send, to save and to compare. */
    trimmedMemo,
    isMemoValid,
    onChangeMemo: setMemo,
    clearMemo: () => setMemo(''),
    onPasteMemo,
  };
}
