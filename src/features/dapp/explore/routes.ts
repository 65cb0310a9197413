import { lateScreen } from '@/features/navigation/screens';

/** A tab on the home. */
export const ExploreTab = lateScreen(async () => (await import('./ExploreScreen')).ExploreScreen);
