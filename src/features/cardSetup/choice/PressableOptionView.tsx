import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export interface OptionTexts {
  titleKey: TextKey;
  descKey: TextKey;
  floatingLabelKey?: TextKey;
  bottomWarningKey?: TextKey;
  icon?: ReactNode;
  testID?: string;
}

interface Props extends OptionTexts {
  isFocus: boolean;
  onPress: () => void;
}

export function PressableOptionView({
  titleKey,
  descKey,
  floatingLabelKey,
  bottomWarningKey,
  icon,
  testID,
  isFocus,
  onPress,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable
      role="radio"
      aria-checked={isFocus}
      testID={testID}
      onPress={onPress}
      style={[styles.card, isFocus && styles.focused]}
    >
      {icon}
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <Text variant="bodyStrong">{t(titleKey)}</Text>
          {floatingLabelKey && (
            <Text variant="label" color="text2" style={styles.label}>
              {t(floatingLabelKey)}
            </Text>
          )}
        </View>
        <Text variant="support" color="text3">
          {t(descKey)}
        </Text>
        {bottomWarningKey && (
          <Text variant="support" color="warning">
            {t(bottomWarningKey)}
          </Text>
        )}
      </View>
      <RadioMark isSelected={isFocus} />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row + space.m,
    padding: space.m,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.transparent,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.highlight },
  texts: { flex: 1, gap: 2 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: corner.tick,
    backgroundColor: colors.surface3,
  },
}));
