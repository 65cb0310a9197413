/*
 * Builds the small component tree that takes the application's place when its start has failed.
 * The thrown value is passed down unchanged to the first screen of a navigator, where it is sorted
 * into one of three text keys. That key decides both the message and which buttons are offered.
 * The two other screens belong to feedback and are reached from those buttons. An error boundary
 * encloses it all, so if the providers or the navigator fail to render, the plain launch screen
 * still shows the same reason.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NewerDatabaseError } from '@/database/getRealm';
import { useRootNavigation } from '@/features/navigation/hooks';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import type { RouteParams } from '@/features/navigation/routeParams';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { diagnosisScreens } from '@/features/self-diagnosis/routes';
import { restartApp } from '@/platform/restart';
import { statusBarOptions } from '@/platform/statusBar';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { softWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { DamagedDataError } from '@/utils/damagedDataError';
import { RouteName } from '@/utils/routeName.table';
import { messageOf } from '@/utils/texts';
import { useCommonLoadingEffect } from './alerts/useCommonLoadingEffect';
import { LaunchScreen } from './LaunchScreen';
import { AppProviders } from './shell/AppProviders';

/**
 * Created once for the module. Created during a render, it would be a new component type each
 * time, and React would remount its screens.
 */
const Stack = createNativeStackNavigator<RouteParams>();

/** What SQLite says of a file that it can't read. */
const DAMAGED_DATABASE = /malformed|not a database/;

/**
 * The class of a newer database is tested first, so such an error is never judged by its message.
 * For the rest, a message such as "file is not a database" gives 'launch_des_damaged', and one
 * such as "Network request failed" gives 'launch_des_failed'. The pattern has no global flag, so
 * repeated tests keep no position between calls.
 */
function reasonOf(error: unknown): TextKey {
  if (error instanceof NewerDatabaseError) return 'launch_des_newerDatabase';
  const isDamaged = error instanceof DamagedDataError || DAMAGED_DATABASE.test(messageOf(error));
  return isDamaged ? 'launch_des_damaged' : 'launch_des_failed';
}

/** The launch screen with the reason for a failed start, and the ways on: another try, and the maker's support. */
export function FailedStart({ error }: { error: unknown }) {
  // Taken outside AppProviders, because the fallback of the error boundary needs it when those
  // providers are what failed.
  const { t } = useTranslation();
  return (
    <ErrorBoundary name="FailedStart" renderFailed={() => <LaunchScreen obstacle={t(reasonOf(error))} />}>
      <AppProviders>
        <ThemeContext value={softWalletTheme}>
          <NavigationContainer>
            <OverlayHost>
              <Stack.Navigator
                screenOptions={{ ...noHeaderScreenOptions, ...statusBarOptions(softWalletTheme.isDark) }}
                screenLayout={withPageBoundary}
              >
                {/* In the place of the wallet home, because the pages for feedback lead back there. */}
                <Stack.Screen name={RouteName.WALLET_HOME_TAB}>{() => <Reason error={error} />}</Stack.Screen>
                <Stack.Screen
                  name={RouteName.SELF_ANALYTIC_FEEDBACK}
                  component={diagnosisScreens.SELF_ANALYTIC_FEEDBACK}
                />
                <Stack.Screen
                  name={RouteName.SELF_ANALYTIC_SEND_COMPLETED}
                  component={diagnosisScreens.SELF_ANALYTIC_SEND_COMPLETED}
                />
              </Stack.Navigator>
            </OverlayHost>
          </NavigationContainer>
        </ThemeContext>
      </AppProviders>
    </ErrorBoundary>
  );
}

function Reason({ error }: { error: unknown }) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  useCommonLoadingEffect();
  // Neither block of buttons below matches 'launch_des_newerDatabase', so that case shows the text
  // alone. The other two offer the same two actions with their weight swapped: for damaged data
  // feedback is the main button, otherwise it is the new try.
  const reason = reasonOf(error);
  const tryAgain = () => restartApp('The start has failed.');
  const askForHelp = () => navigation.navigate(RouteName.SELF_ANALYTIC_FEEDBACK);
  return (
    <LaunchScreen obstacle={t(reason)}>
      {reason === 'launch_des_failed' && (
        <>
          <ContainedButton textKey="btn_tryAgain" onClicked={tryAgain} />
          <TextButton textKey="ana_1_button_title_sendFeedback" onClicked={askForHelp} />
        </>
      )}
      {reason === 'launch_des_damaged' && (
        <>
          <ContainedButton textKey="ana_1_button_title_sendFeedback" onClicked={askForHelp} />
          <TextButton textKey="btn_tryAgain" onClicked={tryAgain} />
        </>
      )}
    </LaunchScreen>
  );
}
