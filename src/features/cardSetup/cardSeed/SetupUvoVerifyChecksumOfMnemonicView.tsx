/*
 * Draws the checksum page: an explanation, one large centred number field and a verify button. The
 * field is controlled, so each edit goes up to the container and comes back as the value. Checking
 * the number is left to the container too.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { NumericInput } from '../NumericInput';
import { TitleSection } from '../TitleSection';

interface Props {
  /**
   * Kept as text, so that an empty field differs from a zero.
   */
  checksum: string;
  isInputEditable?: boolean;
  /**
   * Separate from the field's own flag, because an empty field must stay editable while the button
   * is disabled.
   */
  isBtnDisabled?: boolean;
  onChecksumChanged: (checksum: string) => void;
  errorMessage?: string | undefined;
  onBackPressed: () => void;
  onPressVerify: () => void;
}

export function SetupUvoVerifyChecksumOfMnemonicView({
  checksum,
  isInputEditable = true,
  isBtnDisabled = false,
  onChecksumChanged,
  errorMessage,
  onBackPressed,
  onPressVerify,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <SetupPage
      goBack={onBackPressed}
      buttonTextKey="btn_verify"
      isButtonDisabled={isBtnDisabled}
      onButtonClicked={onPressVerify}
    >
      <TitleSection
        title={t('tv_number_seed_verify_message1_str')}
        desc={t('tv_number_seed_verify_message2_str')}
      />
      <NumericInput
        testID="checksum"
        label={t('tv_number_seed_verify_label')}
        value={checksum}
        onChange={onChecksumChanged}
        errorMessage={errorMessage}
        disabled={!isInputEditable}
        inputStyle={{ ...face.semibold, fontSize: 28, textAlign: 'center', color: colors.text1 }}
      />
    </SetupPage>
  );
}
