import type { Scope } from '@sentry/browser';
import { steadyNow } from '@/platform/steadyClock';
import { HOUR } from '@/utils/time';
import { type ReportClient, type ReportOptions, SentryDomain, type Tags } from './sentryWrapper';

/** The functions that the phone's and the browser's library have in common. */
export interface ReportLibrary {
  captureException(error: unknown): string;
  captureMessage(message: string): string;
  withScope(act: (scope: Scope) => void): void;
  setTags(tags: Tags): void;
}

/** What is sent each time: here, the same words are another failure. */
const isSentEachTime = ({ domain, caller }: ReportOptions): boolean =>
  domain === SentryDomain.Transaction ||
  domain === SentryDomain.FirmwareUpdate ||
  caller === 'TestSentryScreen';

export function createReportClient(library: ReportLibrary, nativeCrash: () => void): ReportClient {
  const sentAt = new Map<string, number>();
  /**
   * Pages ask again every few seconds while a service is down, and a report has up to 200 KB. All errors of the backend
   * have the same text; what failed stands in `extras.message`.
   */
  const isRepetition = ({ message }: Error, { caller, tags, extras }: ReportOptions): boolean => {
    const now = steadyNow();
    for (const [failure, at] of sentAt) if (now - at >= HOUR) sentAt.delete(failure);
    const failure = JSON.stringify([caller, tags, message, String(extras?.message)]);
    if (sentAt.has(failure)) return true;
    sentAt.set(failure, now);
    return false;
  };
  const inScope = ({ domain, caller, tags, extras }: ReportOptions, send: (scope: Scope) => void) => {
    library.withScope(scope => {
      scope.setTags({ ...tags, domain, caller });
      scope.setExtras(extras ?? {});
      send(scope);
    });
  };
  return {
    captureError(error, options) {
      if (!isSentEachTime(options) && isRepetition(error, options)) return;
      inScope(options, () => library.captureException(error));
    },
    captureMessage: (message, options) =>
      inScope(options, scope => {
        scope.setTag('name', options.name);
        scope.setLevel(options.level ?? 'info');
        library.captureMessage(message);
      }),
    setTags: tags => library.setTags(tags),
    nativeCrash,
  };
}
