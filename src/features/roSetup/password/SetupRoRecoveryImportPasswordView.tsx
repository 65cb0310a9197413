/*
 * Lays out the password entry for a card that is already in use. It holds no state: the entry, the
 * error and the button's state come in as props, and changes go back through the callbacks.
 */
import type { ReactNode } from 'react';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { PasswordInputSection } from './PasswordInputSection';

interface Props {
  /**
   * Replaces the text below the title; without it, enterSeed_des is shown.
   */
  descKey?: TextKey;
  /**
   * Drawn between the title and the password field. If it is left out, nothing takes its place.
   */
  notice?: ReactNode;
  password: string;
  setPassword: (password: string) => void;
  disabledConfirmButton: boolean;
  errorMessage?: string | undefined;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/** Asks for the password of a card that already has a wallet. */
export function SetupRoRecoveryImportPasswordView({ descKey = 'enterSeed_des', ...props }: Props) {
  const { t } = useTranslation();
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      isButtonDisabled={props.disabledConfirmButton}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection title={t('enterSeed_title')} desc={t(descKey)} />
      {props.notice}
      <PasswordInputSection
        labalName={t('enterSeed_label_enterSeed')}
        password={props.password}
        setPassword={props.setPassword}
        errorMessage={props.errorMessage}
      />
    </SetupPage>
  );
}
