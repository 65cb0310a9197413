import type { Breadcrumb, Scope } from '@sentry/browser';
import { deviceFacts } from '@/platform/device';

/** What every report tells of the application that made it. */
export function setSentryEventCommonTags(scope: Scope): void {
  const { appVersion, buildNumber, platform } = deviceFacts;
  scope.setTags({ appVersion, buildNumber, platform });
}

/** Debug lines of the console would drown the rest. */
export function dropConsoleDebugBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  return breadcrumb.category === 'console' && breadcrumb.level === 'debug' ? null : breadcrumb;
}
