import type { Breadcrumb, Scope } from '@sentry/browser';
import { deviceFacts } from '@/platform/device';
import { maskUrl } from '@/utils/maskUrl';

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
  const { category, data } = breadcrumb;
  if (category?.startsWith('ui.')) return null;
  if (typeof data?.url !== 'string') return breadcrumb;
  return { ...breadcrumb, data: { ...data, url: maskUrl(data.url) } };
}
