import { type ComponentType, memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { type SolidColorRole, useColors } from '@/ui/theme/useColors';
import { type IconName, icons, turnsWithReading } from './icons.table';

/** The width of all lines, in a view box of 24 by 24. */
export const ICON_LINE = 1.75;

interface IconProps {
  name: IconName;
  size?: number;
  color?: SolidColorRole;
  style?: StyleProp<ViewStyle>;
  /** What the icon says, if no text beside it or around it does. */
  label?: string;
}

/** An icon beside a text or in a button. Without a label of its own, screen readers skip it. */
export function Icon({ name, size = 24, color = 'text1', style, label }: IconProps) {
  const picture = <Drawing name={name} width={size} height={size} stroke={useColors(color)} style={style} />;
  if (!label) return picture;
  return (
    <View accessible role="img" aria-label={label}>
      {picture}
    </View>
  );
}

/** The props that components pass to an icon. */
export interface DrawingProps {
  width?: number;
  height?: number;
  /** The colour. If both are set, `stroke` is used. */
  fill?: string;
  stroke?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
}

const Drawing = (props: DrawingProps & { name: IconName }) => (
  <Lines {...props} isTurned={turnsWithReading.has(props.name) && isLaidOutRightToLeft()} />
);

/** Each icon consists of about ten components, so only render it again when its own props change. */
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

/** An icon as a component, for props that need one. */
export function drawing(name: IconName): ComponentType<DrawingProps> {
  return props => <Drawing {...props} name={name} />;
}

export const icInfo = drawing('info');
export const icHelp = drawing('circle-question-mark');
export const icOpenBrowser = drawing('external-link');
