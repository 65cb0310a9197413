/*
 * Draws one option of an action sheet as a card with an optional icon, a title and a description.
 * A press anywhere on the card passes the item's key to the parent, which decides what happens;
 * the card itself keeps no state.
 */
import type { ComponentType } from 'react';
import { Pressable, View } from 'react-native';
import type { DrawingProps } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { makeStyles } from '@/ui/theme/useTheme';
import { BaseIcon } from './BaseIcon';

export interface ActionSheetItem {
  /**
   * Must be unique within a sheet: it is the React key in the list and the only thing the click
   * handler receives.
   */
  key: string;
  Icon?: ComponentType<DrawingProps>;
  /** The colour role of the circle around the icon. */
  bgColor?: SolidColorRole;
  size?: number;
  iconSize?: number;
  title?: string;
  description?: string;
  /** For actions that can't be undone. */
  isDestructive?: boolean;
  testID?: string;
}

interface Props {
  action: ActionSheetItem;
  onClicked: (key: string) => void;
}

export function ActionItem({ action, onClicked }: Props) {
  const styles = useStyles();
  // Defaults replace only undefined values. A 32-unit icon in a 48-unit circle leaves 8 units on
  // each side.
  const { Icon, bgColor = 'surface2Legacy', size = 48, iconSize = 32, title = '', description = '' } = action;
  return (
    <Pressable
      role="button"
      testID={action.testID}
      onPress={() => onClicked(action.key)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {Icon && <BaseIcon Icon={Icon} color={bgColor} onColor="highlight" size={size} iconSize={iconSize} />}
      <View style={styles.texts}>
        <Text color={action.isDestructive ? 'error' : 'text1'} style={styles.title}>
          {title}
        </Text>
        <Text color="text3" style={styles.description}>
          {description}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * The texts take the width left beside the icon, so long ones wrap inside the card.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.divider2,
    borderRadius: 12,
    backgroundColor: colors.surface2Legacy,
  },
  pressed: { backgroundColor: colors.surface3 },
  texts: { flex: 1, gap: 2 },
  title: { ...face.medium, fontSize: 16, lineHeight: 22 },
  description: { fontSize: 14, lineHeight: 20 },
}));
