import { useState } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { InputValidator } from '@/services/bankRamp/inputValidator';
import { Alert } from '@/ui/alert/Alert';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useNavigateToVerifyEmailForOnboardCustomer } from '../bankRampNavigation';

/** Who the account is for, and the address that proves it. */
export function BridgeXyzCreateCustomerScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const goBack = useGoBack();
  const verifyEmail = useNavigateToVerifyEmailForOnboardCustomer();
  const [fullName, setFullName] = useState('');
  const [email, setEmail] = useState('');
  const [wasEmailLeft, setWasEmailLeft] = useState(false);
  const [isWarned, setIsWarned] = useState(false);
  const isValidEmail = InputValidator.validateEmail(email);
  const isComplete = isValidEmail && InputValidator.validateFullName(fullName);
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('bridgeXyz_onboardingPage_subtitle')} onBackPressed={goBack} />
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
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
              setEmail(text);
              setWasEmailLeft(false);
            }}
            onEndEditing={() => setWasEmailLeft(true)}
            error={wasEmailLeft && email && !isValidEmail ? t('bridgeXyz_onboardingPage_error_email') : ''}
            inputMode="email"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
            testID="bank_ramp_email"
          />
        </ScrollView>
        <View style={styles.foot}>
          <ContainedButton
            textKey="btn_next"
            disabled={!isComplete}
            onClicked={() => setIsWarned(true)}
            testId="bank_ramp_next"
          />
        </View>
      </KeyboardAvoidingView>
      <Alert
        isVisible={isWarned}
        title={t('bridgeXyz_highRisk_title')}
        message={t('bridgeXyz_highRisk_des')}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => setIsWarned(false)}
        rightButtonText={t('bridgeXyz_highRisk_btn')}
        onRightButtonClicked={() => {
          setIsWarned(false);
          verifyEmail(email, fullName);
        }}
      />
    </BackgroundSafeAreaView>
  );
}

const useStyles = makeStyles(() => ({
  page: { flex: 1 },
  form: { gap: space.m, padding: edge.card },
  foot: { paddingHorizontal: edge.card, paddingVertical: space.m },
}));
