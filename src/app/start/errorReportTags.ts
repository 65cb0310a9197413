import type { Breadcrumb, ErrorEvent, Scope } from '@sentry/browser';
import { deviceFacts } from '@/platform/device';
import { maskUrls, maskUrlsDeep } from '@/utils/maskUrl';

/** Tags that all error reports have. */
export function setSentryEventCommonTags(scope: Scope): void {
  const { appVersion, buildNumber, platform } = deviceFacts;
  scope.setTags({ appVersion, buildNumber, platform });
}

/** Leaves out debug messages, of which there are too many. */
export function dropConsoleDebugBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  return breadcrumb.category === 'console' && breadcrumb.level === 'debug' ? null : breadcrumb;
}

/**
 * Leaves out presses, because their labels may be words of a recovery phrase. Also masks URLs of nodes, which may
 * contain an API key.
 */
export function dropSecretsOfBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  if (breadcrumb.category?.startsWith('ui.')) return null;
  return maskUrlsDeep(breadcrumb);
}

/** Logged texts stand in `message`, and a second time in `data.arguments`. Objects only stand there. */
export function dropTwiceLogged(breadcrumb: Breadcrumb): Breadcrumb {
  const { arguments: logged, ...data } = breadcrumb.data ?? {};
  const isTwice = Array.isArray(logged) && logged.every(value => typeof value === 'string');
  return isTwice ? { ...breadcrumb, data } : breadcrumb;
}

/** Masks the texts and extra data of a report. The stack only contains the application's own files. */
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
