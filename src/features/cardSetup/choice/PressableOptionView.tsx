/*
 * Draws one option of a choice as a bordered row that acts as a radio button. It holds no state:
 * `isFocus` drives the radio mark, the accessibility state and the border together, so the three
 * can't disagree. The optional parts are left out entirely when their key is missing.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/**
 * The texts are translation keys, so a page can declare its options without calling the translate
 * function itself.
 */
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
    <Row
      icon={icon}
      title={
        <View style={styles.title}>
          <Text variant="bodyStrong">{t(titleKey)}</Text>
          {floatingLabelKey && (
            <Text variant="label" color="text2" style={styles.label}>
              {t(floatingLabelKey)}
            </Text>
          )}
        </View>
      }
      detail={t(descKey)}
      note={
        bottomWarningKey && (
          <Text variant="support" color="warning">
            {t(bottomWarningKey)}
          </Text>
        )
      }
      end={<RadioMark isSelected={isFocus} />}
      role="radio"
      aria-checked={isFocus}
      inset={space.m}
      style={[styles.card, isFocus && styles.focused]}
      testID={testID}
      onPress={onPress}
    />
  );
}

/**
 * The card has a border of width 1 even when it isn't chosen, only transparent. Choosing it then
 * changes just the colour; adding a border at that moment would shift the content.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    minHeight: height.row + space.m,
    paddingVertical: space.m,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.transparent,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.highlight },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: corner.tick,
    backgroundColor: colors.surface3,
  },
}));
