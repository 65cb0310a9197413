import type { Breadcrumb, ErrorEvent, Scope } from '@sentry/browser';
import { deviceFacts } from '@/platform/device';
import { maskUrls, maskUrlsDeep } from '@/utils/maskUrl';

/** What every report tells of the application that made it. */
export function setSentryEventCommonTags(scope: Scope): void {
  const { appVersion, buildNumber, platform } = deviceFacts;
  scope.setTags({ appVersion, buildNumber, platform });
}

/** Debug lines of the console would drown the rest. */
export function dropConsoleDebugBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  return breadcrumb.category === 'console' && breadcrumb.level === 'debug' ? null : breadcrumb;
}

/**
 * Presses are recorded with the label of what was pressed, which may be a word of a recovery phrase: they stay here.
 * Addresses of nodes may hold their owner's key.
 */
export function dropSecretsOfBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  if (breadcrumb.category?.startsWith('ui.')) return null;
  return maskUrlsDeep(breadcrumb);
}

/** The texts of an exception, and what was sent along with it. Its stack names the application's own files. */
export function maskReport(event: ErrorEvent): ErrorEvent {
  const values = event.exception?.values?.map(value => ({
    ...value,
    value: value.value && maskUrls(value.value),
  }));
  return {
    ...event,
    message: event.message && maskUrls(event.message),
    extra: maskUrlsDeep(event.extra),
    tags: maskUrlsDeep(event.tags),
    contexts: maskUrlsDeep(event.contexts),
    ...(values && { exception: { ...event.exception, values } }),
  };
}
