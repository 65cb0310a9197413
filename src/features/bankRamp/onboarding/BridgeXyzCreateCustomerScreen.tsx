/*
 * Collects a full name and an e-mail address and passes them on to the step that verifies the
 * address. Both are validated on each render, and the button stays disabled until both pass.
 * Pressing it first asks the user to accept a risk notice, and only a yes leads on.
 */
import { useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { InputValidator } from '@/services/bankRamp/inputValidator';
import { useAsk } from '@/ui/alert/useAsk';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { Text } from '@/ui/text/Text';
import { useNavigateToVerifyEmailForOnboardCustomer } from '../bankRampNavigation';

/** Asks for the customer's name, and for the e-mail address to verify. */
export function BridgeXyzCreateCustomerScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const verifyEmail = useNavigateToVerifyEmailForOnboardCustomer();
  const [fullName, setFullName] = useState('');
  const [email, setEmail] = useState('');
  // True if the field has lost the focus since the last change. Until then, the error of an
  // unfinished address stays hidden.
  const [wasEmailLeft, setWasEmailLeft] = useState(false);
  // `ask` is awaited in `goOn`, and `question` is rendered beside the page to give the question a
  // place to appear.
  const { ask, question } = useAsk();
  const isValidEmail = InputValidator.validateEmail(email);
  const isComplete = isValidEmail && InputValidator.validateFullName(fullName);
  // A refusal changes nothing: the typed values stay, and the button can be pressed again.
  const goOn = async () => {
    const [title, message] = [t('bridgeXyz_highRisk_title'), t('bridgeXyz_highRisk_des')];
    if (await ask({ title, message, yes: t('bridgeXyz_highRisk_btn') })) verifyEmail(email, fullName);
  };
  return (
    <>
      <FormPage
        title={t('bridgeXyz_onboardingPage_subtitle')}
        onBackPressed={goBack}
        foot={
          <ContainedButton
            textKey="btn_next"
            disabled={!isComplete}
            onClicked={() => void goOn()}
            testId="bank_ramp_next"
          />
        }
      >
        <Text color="text2">{t('bridgeXyz_onboardingPage_des')}</Text>
        <TextField
          label={t('bridgeXyz_onboardingPage_label_name')}
          value={fullName}
          onChangeText={setFullName}
          autoComplete="name"
          autoCapitalize="words"
          testID="bank_ramp_name"
        />
        <TextField
          label={t('bridgeXyz_onboardingPage_label_email')}
          value={email}
          onChangeText={text => {
            // Keyboards put a blank behind an address that they suggest.
            setEmail(text.trim());
            // Each change hides the error until the next blur. Leaving the field with 'ann@' shows
            // it, the next letter hides it, and leaving again shows it if the address is still
            // invalid. An empty field shows no error but keeps the button disabled.
            setWasEmailLeft(false);
          }}
          onBlur={() => setWasEmailLeft(true)}
          error={wasEmailLeft && email && !isValidEmail ? t('bridgeXyz_onboardingPage_error_email') : ''}
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          testID="bank_ramp_email"
        />
      </FormPage>
      {question}
    </>
  );
}
