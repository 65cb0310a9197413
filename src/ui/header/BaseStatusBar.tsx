import { NavigationBar } from 'expo-navigation-bar';
import { use } from 'react';
import { StatusBar } from '@/platform/statusBar';
import { CoveredContext } from '@/ui/overlay/coveredContext';
import { isNearDark } from '@/ui/theme/isNearDark';
import { type SolidColorRole, useColors } from '@/ui/theme/useColors';

/** Only Android has it. No page may fail because the colour of a bar can't be set. */
const hasNavigationBar = () => !!globalThis.expo?.modules?.ExpoNavigationBar;

interface Props {
  color?: SolidColorRole;
  animated?: boolean;
}

/** Sets the colours of the system's bars, above and (on Android) below the page, for its background. */
export function BaseStatusBar({ color = 'background', animated = false }: Props) {
  const background = useColors('background', color);
  const isDark = isNearDark(background);
  // What covers the page sets its own.
  if (use(CoveredContext)) return null;
  return (
    <>
      <StatusBar
        animated={animated}
        backgroundColor={background}
        barStyle={isDark ? 'light-content' : 'dark-content'}
      />
      {hasNavigationBar() && <NavigationBar style={isDark ? 'light' : 'dark'} />}
    </>
  );
}
