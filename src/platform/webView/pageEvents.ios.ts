import type { PageEvents } from './pageEvents';
import { withoutHash } from './webView';

/**
 * iOS reports the start before the page is requested (`decidePolicyForNavigationAction`), and while it loads, the view
 * already has its URL (`WKWebView.URL`). So the page's own message says when it is shown.
 */
export const pageEvents: PageEvents = {
  onStart: ({ url, loading, canGoBack, canGoForward }, state) => ({
    // For navigation within a page, no end is reported.
    isLoading: loading || withoutHash(url) !== withoutHash(state.url),
    canGoBack,
    canGoForward,
  }),
  onBegin: (url, { page }) => ({ url, title: '', isFailed: false, page: page + 1 }),
  onEnd: ({ url, title, loading, canGoBack, canGoForward }) =>
    loading ? {} : { url, title, isLoading: false, isFailed: false, canGoBack, canGoForward },
};
