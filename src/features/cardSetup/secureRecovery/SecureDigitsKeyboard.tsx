/*
 * Draws two rows of five identical boxes and reports a press as the position of the box, not as a
 * digit. The numbers in `ROWS` serve as position, as React key and, plus one, in the accessible
 * label. The component keeps no state: the parent sets `disabled`, which blocks the boxes and also
 * fades them.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

/**
 * Positions start at 0, so the first box of the second row is 5 and its label says 6. They reach
 * the card unchanged, so another numbering would enter other digits than the user chose.
 */
const ROWS = [
  [0, 1, 2, 3, 4],
  [5, 6, 7, 8, 9],
];

interface Props {
  onPress: (position: number) => void;
  disabled: boolean;
}

/** Ten boxes without digits. Only the card shows which digit each box stands for. */
export function SecureDigitsKeyboard({ onPress, disabled }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.keyboard}>
      <Text color="text2" style={styles.label}>
        {t('cmm_gridKeyboard')}
      </Text>
      {ROWS.map(row => (
        <View key={row[0]} style={styles.row}>
          {row.map(position => (
            <Touchable
              key={position}
              aria-label={t('secureRecovery_box', { number: position + 1 })}
              disabled={disabled}
              style={[styles.box, disabled && styles.disabled]}
              onPress={() => onPress(position)}
            >
              <View style={styles.dot} />
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  keyboard: { gap: space.m },
  label: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
  // The card shows its digits from left to right in every language.
  row: { flexDirection: 'row', justifyContent: 'space-between', ...leftToRight },
  box: {
    width: '16%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: corner.tick,
    borderColor: colors.divider2,
  },
  disabled: { opacity: 0.6 },
  dot: { width: 10, height: 10, borderRadius: corner.round, backgroundColor: colors.highlight },
}));
