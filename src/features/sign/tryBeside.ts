import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';

/** Runs what comes beside a payment: an error in it, such as a full disk, is reported, and changes nothing else. */
export function tryBeside<T>(caller: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    console.error(`${caller} >>> failed beside a payment:`, error);
    SentryWrapper.reportError(error, { domain: SentryDomain.Transaction, caller });
    return undefined;
  }
}
