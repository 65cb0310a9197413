/*
 * Starts error reporting in the browser: it initialises the library, then registers the client,
 * which sends the queued early reports, and calls onReady last.
 */
import { createReportClient } from './reportClient';
import { setReportClient } from './sentryWrapper';
import type { StartOptions } from './startOptions';

/** Loads the library only if reports are sent. */
export async function startErrorReports({ onReady, ...options }: StartOptions): Promise<void> {
  const library = await import('@sentry/browser');
  library.init({ ...options, debug: false });
  // A page has no native part to crash, so that function does nothing.
  setReportClient(createReportClient(library, () => {}));
  onReady();
}
