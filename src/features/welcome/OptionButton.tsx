/*
 * Shapes a list row into a panel with a picture, a title, a highlighted second text and an arrow.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  style?: StyleProp<ViewStyle>;
  text: string;
  arrowText: string;
  svg: ReactNode;
  onClicked: () => void;
  /**
   * Blocks the press and lets hintMessage appear; while the option is enabled, the hint is
   * ignored.
   */
  disabled?: boolean;
  /** The reason why it is disabled. */
  hintMessage?: string;
  testID?: string;
}

/** One of the two options on the welcome page. */
export function OptionButton({
  style,
  text,
  arrowText,
  svg,
  onClicked,
  disabled,
  hintMessage,
  testID,
}: Props) {
  const styles = useStyles();
  // The caller's style comes after the panel's, so it wins where both set the same property.
  return (
    <Row
      icon={svg}
      title={text}
      detail={
        <Text variant="supportStrong" color="highlight">
          {arrowText}
        </Text>
      }
      note={disabled && hintMessage}
      end={<Icon name="chevron-right" size={16} color="highlight" />}
      disabled={disabled}
      inset={space.m}
      style={[styles.panel, style]}
      testID={testID}
      onPress={onClicked}
    />
  );
}

/**
 * Built from the theme's colors, so the panel follows the theme around it.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: { paddingVertical: space.m, borderRadius: corner.input, backgroundColor: colors.surface3 },
}));
