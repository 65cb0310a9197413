import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ChangeRoPwdCardRow } from './cardCheck';

const titles: Record<ChangeRoPwdCardRow, TextKey> = {
  Main: 'enableCard_primary',
  Backup1: 'enableCard_backup1',
  Backup2: 'enableCard_backup2',
};

interface Props {
  row: ChangeRoPwdCardRow;
  /** What is to be done with the card, or which one it is. */
  text: string;
  isDone: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One card of the set. A press has it held to the phone. */
export function CardRowView({ row, text, isDone, disabled = false, onPress }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable
      testID={`change_ro_pwd_${row}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && !isDone && styles.waiting]}
    >
      <Icon name="credit-card" color={isDone ? 'text1' : 'text3'} />
      <View style={styles.texts}>
        <Text variant="bodyStrong">{t(titles[row])}</Text>
        <Text variant="support" color="text3" numeric>
          {text}
        </Text>
      </View>
      {isDone ? <Icon name="circle-check" color="success" /> : <Icon name="nfc" color="highlight" />}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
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
