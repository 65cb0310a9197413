import { createReportClient } from './reportClient';
import { setReportClient } from './sentryWrapper';
import type { StartOptions } from './startOptions';

/** Loaded only where reports are sent at all. */
export async function startErrorReports({ onReady, ...options }: StartOptions): Promise<void> {
  const library = await import('@sentry/browser');
  library.init({ ...options, debug: false });
  setReportClient(createReportClient(library, () => {}));
  onReady();
}
