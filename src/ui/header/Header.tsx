/*
 * Narrows `BaseHeader` to a header with a button on the left and an optional element on the right.
 * The props for the two sides, the divider and the styles are mapped here, while titles,
 * `titleTestId` and `centerComponent` pass through untouched.
 */
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { face } from '@/ui/theme/scale';
import { BaseHeader } from './BaseHeader';
import { HeaderButton, type PressOf } from './HeaderButton';
import { HEADER_HEIGHT } from './headerSizes';

export type HeaderProps = {
  title?: string;
  titleKey?: TextKey;
  /** Shown instead of the left button. */
  headerButton?: ReactElement;
  /**
   * Gets a wrapping `View`, which carries `rightButtonTestId`. Without a right button, that id
   * isn't rendered.
   */
  rightButton?: ReactNode;
  rightButtonTestId?: string;
  /** Shown above the title. */
  centerComponent?: ReactNode;
  /**
   * Merged last, so a `backgroundColor` here wins over `background2`.
   */
  headerStyle?: StyleProp<ViewStyle>;
  headerButtonStyle?: StyleProp<ViewStyle>;
  rightButtonStyle?: StyleProp<ViewStyle>;
  /**
   * A `color` here has no effect, because `BaseHeader` puts its own title colour last.
   */
  titleStyle?: StyleProp<TextStyle>;
  titleNumberOfLines?: number;
  titleTestId?: string;
  /**
   * Changes only the line's colour. Its width of 1 stays, so the layout doesn't move.
   */
  showBottomDivider?: boolean;
} & PressOf<'headerBtnType', 'onPressed'>;

/** The base of `ThemeHeader`. */
export function Header({
  headerButton,
  headerBtnType,
  onPressed,
  rightButton,
  rightButtonTestId,
  headerStyle,
  headerButtonStyle,
  rightButtonStyle,
  titleStyle,
  showBottomDivider = false,
  ...rest
}: HeaderProps) {
  return (
    <BaseHeader
      {...rest}
      color="background2"
      divider={showBottomDivider ? 'divider2' : 'transparent'}
      // Titles with two lines may need more height.
      style={[{ minHeight: HEADER_HEIGHT }, headerStyle]}
      titleStyle={[{ ...face.medium, fontSize: 20, lineHeight: 28 }, titleStyle]}
      leftStyle={headerButtonStyle}
      leftComponent={headerButton ?? <HeaderButton btnType={headerBtnType} onPressed={onPressed} />}
      rightStyle={rightButtonStyle}
      rightComponent={rightButton && <View testID={rightButtonTestId}>{rightButton}</View>}
    />
  );
}
