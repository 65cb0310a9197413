import type { Breadcrumb, ErrorEvent, Scope } from '@sentry/browser';

/** What both clients are started with; the rest is their own default. */
export interface StartOptions {
  dsn: string;
  environment: string;
  maxBreadcrumbs: number;
  /** Decides which notes about the way to an error go with it. */
  beforeBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null;
  /** Changes a report on its way out. */
  beforeSend(event: ErrorEvent): ErrorEvent;
  initialScope(scope: Scope): Scope;
  onReady(): void;
}
