import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useIsKeyboardOpen } from '@/ui/hooks/useIsKeyboardOpen';
import type { TextKey } from '@/ui/i18n/translations';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

const SHORT = 700;

interface Props {
  goBack: () => void;
  buttonTextKey: TextKey;
  isButtonDisabled: boolean;
  onButtonClicked: () => void;
  buttonTestId?: string;
  /** A note about the selection, shown above the button. */
  hint?: string;
  /** The terms to accept, shown together with the button. */
  agreement?: ReactNode;
  children: ReactNode;
}

/** A `FormPage` for one step, with a button to continue. */
export function SetupPage({
  goBack,
  buttonTextKey,
  isButtonDisabled,
  onButtonClicked,
  buttonTestId = CommonTestIds.cmm_btn_completed,
  hint,
  agreement,
  children,
}: Props) {
  const isShort = useWindowDimensions().height < SHORT;
  const { isOpen } = useIsKeyboardOpen();
  return (
    <FormPage
      onBackPressed={goBack}
      style={{ gap: space.l }}
      // On short phones, the agreement would leave no space between the keyboard and the field, and a warning may be out of
      // sight.
      isReadFirst={isShort && ((!!agreement && isOpen) || undefined)}
      foot={
        <>
          {!!hint && (
            <Text variant="support" color="text3" style={{ textAlign: 'center' }}>
              {hint}
            </Text>
          )}
          {agreement}
          <ContainedButton
            testId={buttonTestId}
            textKey={buttonTextKey}
            disabled={isButtonDisabled}
            onClicked={onButtonClicked}
          />
        </>
      }
    >
      {children}
    </FormPage>
  );
}
