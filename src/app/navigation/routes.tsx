import type { ComponentType } from 'react';
import { WelcomeContainer } from '@/features/welcome/WelcomeContainer';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import type { RouteName } from '@/utils/routeName.table';

/**
 * Every screen of the root stack. A feature adds a line here for each of its own; a screen that few people open comes
 * as `lazy(() => import(…))`, so that the start of the application doesn't wait for it.
 */
export const routes: Partial<Record<RouteName, ComponentType>> = {
  WELCOME: WelcomeContainer,
};

/** The tabs of the wallet home, in their order from the start edge. */
export interface HomeTab {
  routeName: RouteName;
  labelKey: TextKey;
  icon: IconName;
  component: ComponentType;
}

export const homeTabs: HomeTab[] = [];
