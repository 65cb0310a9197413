import type { PageEvents } from './pageEvents';
import { withoutHash } from './webView';

/**
 * iOS tells of the start before it asks for the page (`decidePolicyForNavigationAction`), and while one is on its way the
 * view has that one's address (`WKWebView.URL`). The page itself tells when it is there.
 */
export const pageEvents: PageEvents = {
  onStart: ({ url, loading, canGoBack, canGoForward }, state) => ({
    // A step within the page has no end that anybody would hear of.
    isLoading: loading || withoutHash(url) !== withoutHash(state.url),
    canGoBack,
    canGoForward,
  }),
  onBegin: (url, { page }) => ({ url, title: '', isFailed: false, page: page + 1 }),
  onEnd: ({ url, title, loading, canGoBack, canGoForward }) =>
    loading ? {} : { url, title, isLoading: false, isFailed: false, canGoBack, canGoForward },
};
