import type { ReactNode } from 'react';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import type { TextKey } from '@/ui/i18n/translations';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  goBack: () => void;
  buttonTextKey: TextKey;
  isButtonDisabled: boolean;
  onButtonClicked: () => void;
  buttonTestId?: string;
  /** A word on the choice, above the button. */
  hint?: string;
  children: ReactNode;
}

/** A `FormPage` of one step, with the one button that leads to the next. */
export function SetupPage({
  goBack,
  buttonTextKey,
  isButtonDisabled,
  onButtonClicked,
  buttonTestId = CommonTestIds.cmm_btn_completed,
  hint,
  children,
}: Props) {
  return (
    <FormPage
      onBackPressed={goBack}
      style={{ gap: space.l }}
      foot={
        <>
          {!!hint && (
            <Text variant="support" color="text3" style={{ textAlign: 'center' }}>
              {hint}
            </Text>
          )}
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
