import { ScrollView, StyleSheet } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { CommonTestIds } from '@/ui/testIds.table';
import { edge, space } from '@/ui/theme/scale';
import { PasswordView, type PasswordViewProps } from './PasswordView';

interface Props extends Omit<PasswordViewProps, 'autoFocusPassword'> {
  isConfirmButtonDisabled: boolean;
  onBack: () => void;
  onConfirm: () => void;
  /** False if there was no password before. */
  isChange: boolean;
}

/** The page for setting a password. */
export function ChangePasswordView({
  isConfirmButtonDisabled,
  onBack,
  onConfirm,
  isChange,
  ...fields
}: Props) {
  const { t } = useTranslation();
  return (
    <>
      <SetupSoftwareWalletHeader goBack={onBack} />
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <SetupSoftwareWalletDescription
          titleText={t(isChange ? 'changePassword_title' : 'setPassword_title')}
          descriptionText={t(isChange ? 'setPassword_des' : 'setPassword_reason_settings')}
        />
        <PasswordView {...fields} autoFocusPassword />
      </ScrollView>
      <ContainedButton
        textKey={isChange ? 'changePassword_btn' : 'setPassword_btn'}
        disabled={isConfirmButtonDisabled}
        onClicked={onConfirm}
        testId={CommonTestIds.cmm_btn_confirm}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: edge.card, paddingTop: space.m, gap: space.l },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
