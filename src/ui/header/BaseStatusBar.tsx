import { StatusBar } from 'react-native';
import { isNearDark } from '@/ui/theme/isNearDark';
import { type SolidColorRole, useColors } from '@/ui/theme/useColors';

interface Props {
  color?: SolidColorRole;
  animated?: boolean;
}

/** Sets the status bar's colours for the background below it. */
export function BaseStatusBar({ color = 'background', animated = false }: Props) {
  const background = useColors('background', color);
  return (
    <StatusBar
      animated={animated}
      backgroundColor={background}
      barStyle={isNearDark(background) ? 'light-content' : 'dark-content'}
    />
  );
}
