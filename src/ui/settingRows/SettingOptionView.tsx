import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export enum SettingIconType {
  /** A check mark, drawn while it is selected. */
  CHECK = 'check',
  /** Leads to another page. */
  ARROW = 'arrow',
}

export interface SettingOption<Key extends string = string> {
  key: Key;
  title?: string;
  titleKey?: TextKey;
  content?: string;
  contentKey?: TextKey;
  rightIcon?: { iconType: SettingIconType; isSelected?: boolean };
  disabled?: boolean;
  hidden?: boolean;
}

interface Props {
  item: SettingOption;
  onPress: () => void;
}

export function SettingOptionView({ item, onPress }: Props) {
  const styles = useStyles();
  const { disabled = false, rightIcon } = item;
  const title = useText(item.title, item.titleKey);
  const content = useText(item.content, item.contentKey);
  const isChoice = rightIcon?.iconType === SettingIconType.CHECK;
  return (
    <Touchable
      role={isChoice ? 'radio' : 'button'}
      aria-checked={isChoice ? !!rightIcon.isSelected : undefined}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text color={disabled ? 'onSecondaryDisabled' : 'text1'}>{title}</Text>
        {!!content && (
          <Text variant="support" color="text3">
            {content}
          </Text>
        )}
      </View>
      {isChoice && rightIcon.isSelected && <Icon name="check" size={20} color="highlight" />}
      {rightIcon?.iconType === SettingIconType.ARROW && (
        <Icon name="chevron-right" size={20} color={disabled ? 'onSecondaryDisabled' : 'text3'} />
      )}
    </Touchable>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.input,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  texts: { flex: 1 },
}));
