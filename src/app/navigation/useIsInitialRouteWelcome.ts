import { useOnboardedCards } from '@/database/cards/cardHooks';
import { useIsUserSkippedOnboarding } from '@/state/setup';

/** Users without a card or software wallet start at the welcome screen, unless they chose to look around first. */
export function useIsInitialRouteWelcome(): boolean {
  const cards = useOnboardedCards();
  const skipped = useIsUserSkippedOnboarding();
  return cards.length === 0 && !skipped;
}
