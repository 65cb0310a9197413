/*
 * Draws one pressable row with a checkbox and a translated text. It keeps no state: the parent
 * passes whether the box is checked, and a press anywhere on the row, including the text, only
 * calls `checkAgreement`. Until the parent renders again with another `isAgreementChecked`, both
 * the drawing and the state given to screen readers stay as they were.
 */
import { StyleSheet } from 'react-native';
import { CheckboxDrawing } from '@/ui/checkbox/CheckboxDrawing';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  isAgreementChecked: boolean;
  /**
   * Gets no new value, so the parent has to derive it from the one it holds.
   */
  checkAgreement: () => void;
  textKey?: TextKey;
  testID?: string;
}

/** A checkbox that the user must accept to continue. */
export function CheckAgreementView({
  isAgreementChecked,
  checkAgreement,
  textKey = 'setPassword_des_statement',
  testID = SetupInputTestIds.agreement_checkbox,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      aria-checked={isAgreementChecked}
      testID={testID}
      onPress={checkAgreement}
      style={styles.row}
    >
      <CheckboxDrawing checked={isAgreementChecked} width={20} height={20} outline={colors.text3} />
      <Text variant="support" color="text2" style={styles.text}>
        {t(textKey)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    paddingHorizontal: space.xs,
  },
  text: { flex: 1 },
});
