/** An external web page inside the app. Shared by the phones' web view and the browser's frame. */

export interface WebState {
  /**
   * The URL of the page on screen. The next page's URL only appears once that page is shown, so that a site that never
   * responds can't appear above another page.
   */
  url: string;
  /** Counts the pages that were shown. Requests of a page end with it, even if the next page has the same URL. */
  page: number;
  title: string;
  isLoading: boolean;
  /** The page couldn't be loaded. */
  isFailed: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebController {
  goBack(): void;
  goForward(): void;
  refresh(): void;
  load(url: string): void;
  /**
   * Runs a script in the page, but only if it still has this origin: the user may have left it, and other sites must
   * not get the data.
   */
  run(script: string, origin: string): void;
}

export interface WebViewProps {
  /** The first page. Changing it loads another one. */
  url: string;
  /** Runs in every page before its own scripts, but not in frames. A changed script applies from the next page on. */
  injectedScript?: string;
  /** Added to the browser's name (user agent) on phones. iOS ignores later changes. */
  applicationName?: string;
  /** A text that the page passed to `ReactNativeWebView.postMessage`, and the page's origin. */
  onMessage?: (text: string, origin: string) => void;
  onWebStateChange: (state: WebState) => void;
  /** Return false to stay on the current page. Only called for web addresses, because others never load. */
  shouldLoad?: (url: string) => boolean;
  /** Called for each address that the page or its user wanted to open, and that doesn't load. */
  onRefused?: (url: string) => void;
  /** Called once. */
  webControllerRef?: (controller: WebController) => void;
  /** Android's notes when a page saves a file. Android 9 and older refuse it. */
  downloadTexts?: { started: string; refused: string };
}

/** Other schemes run scripts ("javascript:"), show a text as a page ("data:") or read files. */
export function isWebAddress(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url).protocol);
  } catch {
    return false;
  }
}

export const withoutHash = (url = ''): string | undefined => url.split('#')[0];

export const firstState = (url: string): WebState => ({
  url,
  page: 0,
  title: '',
  isLoading: true,
  isFailed: false,
  canGoBack: false,
  canGoForward: false,
});
