/*
 * Decides when the app may ask for a store review and shows the request later, on a screen that
 * comes into focus. The two halves meet in one stored flag: a request sets it, and a focused
 * screen that uses the effect reads and clears it.
 */
import { useCallback } from 'react';
import { storeReview } from '@/platform/storeReview';
import {
  useAppReviewedTime,
  useDispatchChangeAppReviewVisibility,
  useIsAppReviewShown,
} from '@/state/featureVersion';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { delay } from '@/utils/delay';

const SECONDS_BETWEEN_REVIEWS = 30 * 24 * 60 * 60;
const PROMPT_DELAY_MS = 500;

/** A request only marks the prompt as due. It appears on the next screen that supports it. */
export function useRequestAppReviewUseCase() {
  const { data: isRequestAvaliable } = useAnswer(storeReview.isAvailable, [], { initialData: false });
  const showAppReview = useShowAppReview();
  const reviewedAt = useAppReviewedTime();
  const changeVisibility = useDispatchChangeAppReviewVisibility();

  /** Ask at most once in 30 days. */
  const requestAppReview = useCallback(() => {
    // `reviewedAt` counts in seconds, so the milliseconds of `Date.now()` are divided first. With
    // 1,000,000,000 stored, requests are dropped until 1,002,592,000.
    if (Date.now() / 1000 - reviewedAt >= SECONDS_BETWEEN_REVIEWS) changeVisibility(true);
  }, [reviewedAt, changeVisibility]);

  return { isRequestAvaliable, requestAppReview, showAppReview };
}

function useShowAppReview(): () => Promise<void> {
  const isShown = useIsAppReviewShown();
  const changeVisibility = useDispatchChangeAppReviewVisibility();
  return useCallback(async () => {
    if (!isShown) return;
    // Clear the flag before waiting. Otherwise another focus during the delay would ask a second
    // time. A request that fails is therefore logged and not repeated.
    changeVisibility(false);
    await delay(PROMPT_DELAY_MS);
    try {
      const requestResult = await storeReview.request();
      console.log(`useRequestAppReview.requestAppReview >>> requestResult=${requestResult}`);
    } catch (error) {
      console.error('useRequestAppReviewUseCase.requestAppReview >>> error = ', error);
    }
  }, [isShown, changeVisibility]);
}

export function useShowAppReviewEffect(): void {
  const showAppReview = useShowAppReview();
  useScreenFocusEffect(isFocused => {
    if (isFocused) void showAppReview();
  });
}
