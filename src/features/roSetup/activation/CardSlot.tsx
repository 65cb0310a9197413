import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  title: string;
  /** The card's ID, or the purpose of the slot. */
  text: string;
  isDone: boolean;
  /** The button's icon, shown until the slot has a card. */
  icon: IconName;
  disabled?: boolean;
  testID: string;
  onPress: () => void;
}

/** The slot for one card of a set. Pressing it starts scanning a card. */
export function CardSlot({ title, text, isDone, icon, disabled = false, testID, onPress }: Props) {
  const { t } = useTranslation();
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
      {isDone ? (
        <Icon name="circle-check" color="success" label={t('cmm_done')} />
      ) : (
        <Icon name={icon} color="highlight" />
      )}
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
