/**
 * What a phone's web view tells of its pages, as far as it can be believed: a page may ask for another one that never
 * comes, and stay. No site is named before its page has taken the place of the last one.
 */
import type { WebViewNativeEvent } from 'react-native-webview/lib/WebViewTypes';
import type { WebState } from './webView';

export interface PageEvents {
  onStart(event: WebViewNativeEvent, state: WebState): Partial<WebState>;
  /** Our script runs, the first one of a new page. The address is the one that came with its message. */
  onBegin(url: string, state: WebState): Partial<WebState>;
  onEnd(event: WebViewNativeEvent, state: WebState): Partial<WebState>;
}

/**
 * Android tells of the start once the page is there (`doUpdateVisitedHistory`), and of an end also where a page was given
 * up on its way, by that page's address (`onPageFinished`).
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
