/*
 * Lays out a page with a title, the two password fields and a confirm button at its foot. It holds
 * no state: the caller keeps the entries, judges them and decides when the button works.
 */
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { CommonTestIds } from '@/ui/testIds.table';
import { space } from '@/ui/theme/scale';
import { PasswordView, type PasswordViewProps } from './PasswordView';

/**
 * The page sets `autoFocusPassword` itself, so callers can't pass it. The remaining props go to
 * `PasswordView` unchanged.
 */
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
  // `isChange` only selects texts; what is confirmed, and whether the old password is asked for
  // first, is up to the caller.
  return (
    <FormPage
      onBackPressed={onBack}
      style={{ gap: space.l }}
      foot={
        <ContainedButton
          textKey={isChange ? 'changePassword_btn' : 'setPassword_btn'}
          disabled={isConfirmButtonDisabled}
          onClicked={onConfirm}
          testId={CommonTestIds.cmm_btn_confirm}
        />
      }
    >
      <SetupSoftwareWalletDescription
        titleText={t(isChange ? 'changePassword_title' : 'setPassword_title')}
        descriptionText={t(isChange ? 'setPassword_des' : 'setPassword_reason_settings')}
      />
      <PasswordView {...fields} autoFocusPassword />
    </FormPage>
  );
}
