import { useMemo, useState } from 'react';
import { MemoValidator } from '@/chains/memoValidator';
import type { CoinType } from '@/coins/coinType.table';
import { paste } from '@/platform/clipboard';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { removeLabel, trimMemo } from './trimMemo';

/** Chains without a rule accept any memo. */
function isValid(coinType: CoinType, memo: string): boolean {
  try {
    return MemoValidator.validate(coinType, memo);
  } catch (error) {
    console.log('useMemoUseCase >>> error = ', error);
    return true;
  }
}

interface Entry {
  memo: string;
  /** It came with its address or a label, or from the clipboard: what is pasted next is another one, and no part of it. */
  isWhole: boolean;
}

/** What has a label is whole, too: it isn't the rest of a typed one. */
function add(coinType: CoinType, last: Entry, text: string): Entry {
  const code = removeLabel(coinType, text);
  const pasted = trimMemo(code);
  if (!pasted) return last;
  const isOther = last.isWhole || code !== text || pasted.startsWith(trimMemo(last.memo));
  return { memo: isOther ? pasted : last.memo + pasted, isWhole: true };
}

export function useMemoUseCase(coinType: CoinType, initialMemo = '') {
  const [entry, setEntry] = useState<Entry>({ memo: initialMemo, isWhole: true });
  const { memo } = entry;
  const trimmedMemo = trimMemo(memo);
  const isMemoValid = useMemo(() => isValid(coinType, trimmedMemo), [coinType, trimmedMemo]);
  // It may add to what is there, so a double tap would make it another memo.
  const onPasteMemo = useThrottle(
    () => void paste(text => setEntry(last => add(coinType, last, text))),
    ON_CLICK_THROTTLE_MS,
  );
  return {
    /** The text in the field, where a space may still be followed by a word. */
    memo,
    /** The memo to send, to save and to compare. */
    trimmedMemo,
    isMemoValid,
    /**
     * A whole one stays whole while it is corrected, until nothing is left of it. A label and a number that come into the
     * empty field at once are pasted: what is typed comes letter by letter, or word by word.
     */
    onChangeMemo: (text: string) =>
      setEntry(({ memo, isWhole }) => {
        if (memo) return { memo: text, isWhole };
        const code = removeLabel(coinType, text);
        return { memo: code, isWhole: code !== text };
      }),
    /** For one that comes with its address. Without a text, the one that is there stays, and counts as whole from now on. */
    setWholeMemo: (text?: string) => setEntry(last => ({ memo: text ?? last.memo, isWhole: true })),
    clearMemo: () => setEntry({ memo: '', isWhole: true }),
    onPasteMemo,
  };
}
