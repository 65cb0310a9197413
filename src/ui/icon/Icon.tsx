import { type ComponentType, memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { type SolidColorRole, useColors } from '@/ui/theme/useColors';
import { type IconName, icons, turnsWithReading } from './icons.table';

/** The weight of every line in a 24 by 24 box. */
export const ICON_LINE = 1.75;

interface IconProps {
  name: IconName;
  size?: number;
  color?: SolidColorRole;
  style?: StyleProp<ViewStyle>;
}

/** A drawing beside a text or in a button. Screen readers pass over it: what it stands for is said by its holder. */
export function Icon({ name, size = 24, color = 'text1', style }: IconProps) {
  return <Drawing name={name} width={size} height={size} stroke={useColors(color)} style={style} />;
}

/** What components pass to a drawing that they were handed. */
export interface DrawingProps {
  width?: number;
  height?: number;
  /** The colour; `stroke` when both are given. */
  fill?: string;
  stroke?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
}

const Drawing = (props: DrawingProps & { name: IconName }) => (
  <Lines {...props} isTurned={turnsWithReading.has(props.name) && isLaidOutRightToLeft()} />
);

/** Some ten components each, on every screen: they are drawn anew only for what they show. */
const Lines = memo(function Lines({
  name,
  isTurned,
  width = 24,
  height = 24,
  fill,
  stroke = fill,
  opacity,
  style,
}: DrawingProps & { name: IconName; isTurned: boolean }) {
  const Paths = icons[name];
  return (
    <Paths
      width={width}
      height={height}
      color={stroke}
      strokeWidth={ICON_LINE}
      opacity={opacity}
      style={[isTurned && { transform: [{ scaleX: -1 }] }, style]}
      aria-hidden
    />
  );
});

/** A drawing as a component of its own, for action items, tabs and others that take one. */
export function drawing(name: IconName): ComponentType<DrawingProps> {
  return props => <Drawing {...props} name={name} />;
}

export const icInfo = drawing('info');
export const icHelp = drawing('circle-question-mark');
export const icOpenBrowser = drawing('external-link');
