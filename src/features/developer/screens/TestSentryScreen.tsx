/*
 * Triggers the different kinds of errors, one per button: a reported message, a reported error, an
 * uncaught throw and a native crash.
 */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useShowToast } from '@/ui/toast/useShowToast';
import { ScrollableBackgroundSafeAreaView, StyledButton } from '../kit';

/**
 * Shared by both reports, so they appear under the same domain and caller.
 */
const from = { domain: SentryDomain.AppCore, caller: 'TestSentryScreen' };

const ACTIONS: [label: string, action: () => void][] = [
  [
    "reportMessage('test info message')",
    () =>
      SentryWrapper.reportMessage('test info message', { ...from, name: 'testInfoMessage', level: 'info' }),
  ],
  [
    "reportError(\n  new Error('test error message')\n)",
    () => SentryWrapper.reportError(new Error('test error message'), from),
  ],
  [
    "throw new Error('error thrown')",
    () => {
      // Thrown on purpose without a catch, to reach the global error handling instead of
      // SentryWrapper's report functions.
      throw new Error('error thrown');
    },
  ],
  ['nativeCrash()', () => SentryWrapper.nativeCrash()],
];

/** Shows how each kind of error is handled. */
export function TestSentryScreen() {
  const showToast = useShowToast();
  return (
    <ScrollableBackgroundSafeAreaView title="TestSentryScreen">
      {ACTIONS.map(([label, action]) => (
        <StyledButton
          key={label}
          title={label}
          onPress={() => {
            // The toast confirms only actions that return. After the deliberate throw it isn't
            // reached, so its absence there is expected.
            action();
            showToast(label);
          }}
        />
      ))}
    </ScrollableBackgroundSafeAreaView>
  );
}
