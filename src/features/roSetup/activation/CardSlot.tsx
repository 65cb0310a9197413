import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  title: string;
  /** Which card it is, or what the place is for. */
  text: string;
  isDone: boolean;
  /** What a press does, while that is still to be done. */
  icon: IconName;
  disabled?: boolean;
  testID: string;
  onPress: () => void;
}

/** The place of one card in a set. A press has the card held to the phone. */
export function CardSlot({ title, text, isDone, icon, disabled = false, testID, onPress }: Props) {
  const styles = useStyles();
  return (
    <Touchable
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={[styles.slot, disabled && !isDone && styles.waiting]}
    >
      <Icon name="credit-card" color={isDone ? 'text1' : 'text3'} />
      <View style={styles.texts}>
        <Text variant="bodyStrong">{title}</Text>
        <Text variant="support" color="text3" numeric>
          {text}
        </Text>
      </View>
      {isDone ? <Icon name="circle-check" color="success" /> : <Icon name={icon} color="highlight" />}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  waiting: { opacity: 0.5 },
  texts: { flex: 1, gap: space.xxs },
}));
