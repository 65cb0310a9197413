/**
 * Interprets the events of a phone's web view. A page can request another one that never loads, and stay on screen. So
 * a site's name is only shown once its page has replaced the previous one.
 */
import type { WebViewNativeEvent } from 'react-native-webview/lib/WebViewTypes';
import type { WebState } from './webView';

export interface PageEvents {
  onStart(event: WebViewNativeEvent, state: WebState): Partial<WebState>;
  /** Our script has started, as the first one in a new page. The URL came with its message. */
  onBegin(url: string, state: WebState): Partial<WebState>;
  onEnd(event: WebViewNativeEvent, state: WebState): Partial<WebState>;
}

/**
 * Android reports the start when the page is shown (`doUpdateVisitedHistory`). It also reports an end for pages that
 * were cancelled, with their URL (`onPageFinished`).
 */
export const pageEvents: PageEvents = {
  onStart: ({ url, title, loading, canGoBack, canGoForward }) => ({
    url,
    title,
    isLoading: loading,
    canGoBack,
    canGoForward,
  }),
  onBegin: (_, { page }) => ({ page: page + 1 }),
  onEnd: ({ title, loading, canGoBack, canGoForward }) => ({
    title,
    isLoading: loading,
    isFailed: false,
    canGoBack,
    canGoForward,
  }),
};
