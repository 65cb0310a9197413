/*
 * Draws a button with an arrow and the text for "MAX", or with dots while the amount is
 * calculated. It works out nothing itself: presses go to `onPress`, and are blocked while it is
 * loading or disabled.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { WaitingDots } from './WaitingDots';

interface Props {
  loading: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Enters the maximum amount that can be sent. */
export function MaxButton({ loading, disabled = false, onPress }: Props) {
  const { t } = useTranslation();
  // Loading needs no colour of its own, as the dots then replace the icon and the text.
  const color = disabled ? 'text4' : 'highlight';
  return (
    <Touchable
      style={styles.row}
      hitSlop={13}
      disabled={disabled || loading}
      aria-busy={loading}
      aria-label={t('MAX')}
      testID="max_button"
      onPress={onPress}
    >
      {loading ? (
        <WaitingDots />
      ) : (
        <>
          <Icon name="arrow-down" size={16} color={color} />
          <Text variant="supportStrong" color={color}>
            {t('MAX')}
          </Text>
        </>
      )}
    </Touchable>
  );
}

/**
 * The minimum width keeps the button from shrinking to the width of the dots.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xxs, minWidth: 44 },
});
