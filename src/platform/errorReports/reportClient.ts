import type { Scope } from '@sentry/browser';
import type { ReportClient, ReportOptions, Tags } from './sentryWrapper';

/** The functions that the phone's and the browser's library have in common. */
export interface ReportLibrary {
  captureException(error: unknown): string;
  captureMessage(message: string): string;
  withScope(act: (scope: Scope) => void): void;
  setTags(tags: Tags): void;
}

export function createReportClient(library: ReportLibrary, nativeCrash: () => void): ReportClient {
  const inScope = ({ domain, caller, tags, extras }: ReportOptions, send: (scope: Scope) => void) => {
    library.withScope(scope => {
      scope.setTags({ ...tags, domain, caller });
      scope.setExtras(extras ?? {});
      send(scope);
    });
  };
  return {
    captureError: (error, options) => inScope(options, () => library.captureException(error)),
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
