import { useOnboardedCards } from '@/database/cards/cardHooks';
import { useIsUserSkippedOnboarding } from '@/state/setup';

/** Who has neither a card nor a software wallet starts at the welcome screen, unless they chose to look around. */
export function useIsInitialRouteWelcome(): boolean {
  const cards = useOnboardedCards();
  const skipped = useIsUserSkippedOnboarding();
  return cards.length === 0 && !skipped;
}
