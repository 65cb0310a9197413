/*
 * A controlled checkbox row. It keeps no state: a press hands the opposite of the current value to
 * the setter, and the tick changes only once the caller passes the new value back.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CheckboxDrawing } from '@/ui/checkbox/CheckboxDrawing';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  style?: StyleProp<ViewStyle>;
  /**
   * Counts as true when left out: the box is then ticked and the first press calls the setter with
   * false.
   */
  excludeInscription?: boolean;
  setExcludeInscription: (exclude: boolean) => void;
}

/** A switch that keeps outputs with inscriptions from being spent. */
export function ExcludeInscriptionView({ style, excludeInscription = true, setExcludeInscription }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      aria-checked={excludeInscription}
      hitSlop={14}
      style={[styles.row, style]}
      onPress={() => setExcludeInscription(!excludeInscription)}
    >
      <CheckboxDrawing checked={excludeInscription} width={16} height={16} outline={colors.text3} />
      <Text variant="support">{t('send_btc_excludeInscription')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: space.xs } });
