import { useLayoutEffect, useState } from 'react';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { errorOf } from '@/utils/texts';

export type AmountWish = ReturnType<typeof useAmountWish>;

interface Options {
  /** Shares are taken of this. */
  balance: string | undefined;
  /** Shares are rounded down to these. */
  decimals: number;
  /** Calculates what "Max" gives, if it isn't the whole balance. Not rounded. */
  findMaximum?: () => Promise<string | undefined>;
  onError?: (error: Error) => void;
  /** What the maximum is calculated for: plain data, compared by content. */
  request?: unknown;
  /** Nothing is recalculated meanwhile: the amount is being paid. */
  isResting?: boolean;
}

/** The delay after the last change while the user fills in the rest of the form. */
const PAUSE_MS = 300;

/**
 * An amount that is typed, or wished as a share of what there is. A share stays a wish: its amount follows
 * whatever it depends on, until the user types another one. The text itself is kept by the caller.
 */
export function useAmountWish(
  [text, setText]: readonly [text: string, setText: (text: string) => void],
  options: Options,
) {
  const { balance, decimals, request, isResting = false } = options;
  const latest = useLatestRef({ ...options, setText });
  // A new object for each press, so that pressing again calculates again.
  const [wish, setWish] = useState<{ share: number }>();
  const [answered, setAnswered] = useState<{ wish: object; question: string; visit: number }>();
  const question = JSON.stringify([balance, decimals, request]);
  const isFollowing = !!wish && answered?.wish === wish;
  const isKnown = isFollowing && answered.question === question;
  const latestIs = useLatestRef({ isFollowing, isKnown });

  // The network may ask for another fee by the time that somebody comes back to the form, or closes a sheet above it.
  const [visit, setVisit] = useState(0);
  const begin = () => {
    setVisit(last => last + 1);
    return () => {};
  };
  useInSightEffect(begin, isResting ? undefined : '');
  const isAnswered = isKnown && answered.visit === visit;

  // A layout effect, so that no outdated amount is visible or can be used.
  useLayoutEffect(() => {
    if (!wish || isAnswered || isResting) return undefined;
    const { findMaximum } = latest.current;
    const isRepeated = latestIs.current.isKnown;
    let isOver = false;
    const answer = (amount: string | undefined) => {
      if (isOver) return;
      const value = readDecimal(amount);
      if (!value && !isRepeated) return setWish(undefined);
      if (value) latest.current.setText(BigNumber.max(value, 0).toFixed());
      setAnswered({ wish, question, visit });
    };
    const { balance, decimals } = latest.current;
    const all = readDecimal(balance);
    // Of nothing, nothing can go. Some chains would say that it's still on its way.
    if (wish.share < 1 || !findMaximum || all?.isZero()) {
      const part = all?.times(wish.share);
      answer(part?.decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed());
      return undefined;
    }
    const ask = async () => {
      try {
        answer(await latest.current.findMaximum?.());
      } catch (error) {
        if (!isOver && !isRepeated) latest.current.onError?.(errorOf(error));
        answer(undefined);
      }
    };
    const timer = setTimeout(() => void ask(), latestIs.current.isFollowing ? PAUSE_MS : 0);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [wish, question, visit, isAnswered, isResting, latest, latestIs]);

  const type = (typed: string) => {
    setWish(undefined);
    setText(typed);
  };
  const take = (share: number) => setWish({ share });
  const isWaiting = !!wish && !isAnswered && !isResting;
  return {
    type,
    take,
    /** The amount is everything that can go. */
    isMax: wish?.share === 1,
    /** The text isn't the wished amount yet. */
    isWaiting,
    /** For `AmountField`. */
    field: {
      value: text,
      onChange: type,
      onPressShare: take,
      share: wish?.share,
      isWaiting,
      /** There is something, but the fee or what must stay takes all of it. */
      isUsedUp:
        wish?.share === 1 && isAnswered && !!readDecimal(text)?.isZero() && !!readDecimal(balance)?.gt(0),
    },
  };
}
