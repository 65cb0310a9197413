import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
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
  /** A word on the choice, above the button. */
  hint?: string;
  /** What somebody has to say yes to, in sight with the button that waits for it. */
  agreement?: ReactNode;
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
  agreement,
  children,
}: Props) {
  const isShort = useWindowDimensions().height < SHORT;
  return (
    <FormPage
      onBackPressed={goBack}
      style={{ gap: space.l }}
      // On a short phone, what has to be agreed to would leave no room for the fields.
      isReadFirst={!!agreement && isShort}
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
