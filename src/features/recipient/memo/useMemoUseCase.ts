import { getStringAsync } from 'expo-clipboard';
import { useMemo, useState } from 'react';
import { MemoValidator } from '@/chains/memoValidator';
import type { CoinType } from '@/coins/coinType.table';

/** White space and invisible characters, which often come with copied text. Exchanges need an exact match. */
const UNSEEN = '[\\s\\u00ad\\u034f\\u061c\\u180e\\u200b-\\u200f\\u202a-\\u202e\\u2060-\\u206f]+';
const UNSEEN_ENDS = new RegExp(`^${UNSEEN}|${UNSEEN}$`, 'g');

export const trimMemo = (memo: string): string => memo.replace(UNSEEN_ENDS, '');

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
  return {
    /** The text in the field, where a space may still be followed by a word. */
    memo,
    /** The memo to send, to save and to compare. */
    trimmedMemo,
    isMemoValid,
    onChangeMemo: setMemo,
    clearMemo: () => setMemo(''),
    onPasteMemo: async () => {
      const pasted = await getStringAsync();
      setMemo(current => current + trimMemo(pasted));
    },
  };
}
