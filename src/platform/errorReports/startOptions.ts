import type { Breadcrumb, ErrorEvent, Scope } from '@sentry/browser';

/** Options for both libraries. Everything else has its default. */
export interface StartOptions {
  dsn: string;
  environment: string;
  maxBreadcrumbs: number;
  /** Changes or drops a log entry that would be sent with an error. */
  beforeBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null;
  /** Changes a report before it is sent. */
  beforeSend(event: ErrorEvent): ErrorEvent;
  initialScope(scope: Scope): Scope;
  onReady(): void;
}
