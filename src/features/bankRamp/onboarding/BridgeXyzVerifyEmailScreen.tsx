/*
 * Requests a code for the address as soon as the screen opens, takes the code from the user and
 * passes it to `useVerifiedRequest`, which sends the actual request and opens the next page. Two
 * tasks exist side by side, `sending` for the code and `request` for what needed it. Their errors
 * share the text at the code field, except for a restricted registration, which has its own alert
 * and leads out of the bank ramp. A countdown holds back the next code, unless the last attempt
 * sent none.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { EmailOtpCd24HoursError, EmailOtpCd60SecondsError, verifyEmail } from '@/services/bankRamp/emailOtp';
import { RegistrationRestrictedError } from '@/services/bankRamp/onboardCustomer';
import { Alert } from '@/ui/alert/Alert';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { TextField } from '@/ui/input/TextField';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';
import { useLeaveBankRamp } from '../bankRampNavigation';
import { useShownError } from '../shared/shownError';
import { mapOtpUseCaseDisplayError } from './mapOtpUseCaseDisplayError';
import { useVerifiedRequest } from './useVerifiedRequest';

const CODE_LENGTH = 6;
/** The service sends at most one code per minute. */
const NEXT_CODE_AFTER_S = 60;

/** If no code was sent, the user can retry at once, except after too many requests. */
const wasNoneSent = (error: Error | undefined): boolean =>
  !!error &&
  !(error.cause instanceof EmailOtpCd60SecondsError || error.cause instanceof EmailOtpCd24HoursError);

/** Counts down to zero by the clock: timers stop while the user reads the e-mail in another app. */
function useCountdown(seconds: number) {
  // The end is a point in time and not a number of ticks. If the app sleeps for 40 of the 60
  // seconds, the next tick shows about 20 and not 59.
  const [end, setEnd] = useState(() => Date.now() + seconds * SECOND);
  const [left, setLeft] = useState(seconds);
  // A new `end` starts a new timer, which a restart needs because the old one is cleared at zero.
  useEffect(() => {
    const timer = setInterval(() => {
      // Rounded up, so that zero appears only when the time is over: with 200 ms to go, it still
      // shows 1.
      const now = Math.max(0, Math.ceil((end - Date.now()) / SECOND));
      setLeft(now);
      if (!now) clearInterval(timer);
    }, SECOND);
    return () => clearInterval(timer);
  }, [end]);
  // `left` is set here too, because the first tick comes a second later and the button would stay
  // enabled until then.
  const restart = () => {
    setEnd(Date.now() + seconds * SECOND);
    setLeft(seconds);
  };
  return { left, restart };
}

/** Asks for the code from the e-mail and then sends the request that needed it. */
export function BridgeXyzVerifyEmailScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const goBack = useGoBack();
  const leave = useLeaveBankRamp();
  const params = useRouteParams(RouteName.BRIDGE_XYZ_VERIFY_EMAIL);
  const { validEmail } = params;
  const [otp, setOtp] = useState('');
  const countdown = useCountdown(NEXT_CODE_AFTER_S);
  const sending = useTask(() => verifyEmail(validEmail), {
    toError: mapOtpUseCaseDisplayError,
    loading: true,
  });
  useMountEffect(() => void sending.fetch());
  // `mapOtpUseCaseDisplayError` keeps the mapped error as `cause`, where `wasNoneSent` looks for
  // the two limits. After a lost connection, for example, the wait drops from 60 to 0 at once.
  // After either limit, the countdown goes on.
  const isMissing = wasNoneSent(sending.error);
  const left = isMissing ? 0 : countdown.left;
  const request = useVerifiedRequest(params);
  const isClosed = request.error instanceof RegistrationRestrictedError;
  // While the request runs, earlier errors are hidden. Afterwards its own error comes before that
  // of the sending. The restricted registration is left out here, because the alert below reports
  // it.
  const error = isClosed || request.loading ? undefined : (request.error ?? sending.error);
  const shownError = useShownError(error);
  return (
    <>
      <FormPage
        onBackPressed={goBack}
        style={styles.content}
        foot={
          <ContainedButton
            textKey="bt_confirm_str"
            disabled={otp.length !== CODE_LENGTH}
            loading={request.loading}
            onClicked={() => void request.fetch(otp)}
            testId="bank_ramp_confirm"
          />
        }
      >
        <View style={styles.disc}>
          <Icon name="at-sign" />
        </View>
        <View style={styles.texts}>
          <Text variant="title" role="heading" style={styles.centred}>
            {t('bridgeXyz_verifyEmailPage_subtitle')}
          </Text>
          <Text color="text2" style={styles.centred}>
            {isMissing ? validEmail : t('bridgeXyz_verifyEmailPage_des', { email: validEmail })}
          </Text>
        </View>
        <TextField
          label={t('bridgeXyz_verifyEmailPage_label_code')}
          value={otp}
          onChangeText={text => setOtp(text.replace(/\s/g, '').slice(0, CODE_LENGTH))}
          error={shownError?.message ?? ''}
          inputMode="numeric"
          autoComplete="one-time-code"
          autoFocus
          testID="bank_ramp_code"
        />
        <TextButton
          text={
            left
              ? t('bridgeXyz_verifyEmailPage_btn_wait', { seconds: left })
              : t('bridgeXyz_verifyEmailPage_btn_resend')
          }
          disabled={left > 0 || sending.loading}
          onClicked={() => {
            // The wait counts from the press and not from the answer. If no code could be sent,
            // `isMissing` brings the shown wait back to 0.
            countdown.restart();
            // What was wrong with the last code would hide what becomes of this one.
            request.reset(true);
            // A code left in the field would keep the confirm button enabled.
            setOtp('');
            void sending.fetch();
          }}
        />
      </FormPage>
      <Alert
        isVisible={isClosed}
        message={t('bridgeXyz_disableRegistration_modal')}
        centerButtonText={t('dialog_btn_ok')}
        onCenterButtonClicked={() => {
          // Clears the error that keeps the alert visible, before the bank ramp is left.
          request.reset();
          leave();
        }}
      />
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  content: { gap: space.l },
  disc: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  texts: { gap: space.xs, paddingHorizontal: space.xs },
  centred: { textAlign: 'center' },
}));
