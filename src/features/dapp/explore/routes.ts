import { lateScreen } from '@/features/navigation/screens';

/** A tab of the home. */
export const ExploreTab = lateScreen(async () => (await import('./ExploreScreen')).ExploreScreen);
