/** A page of a stranger inside of the application: what the phone's web view and the browser's frame have in common. */

export interface WebState {
  /** Of the page that is shown. The next one is named once it is there: a site that never answers stands above no page. */
  url: string;
  /** Counts the pages that were there: whatever one of them wants ends with it, also where the next has its address. */
  page: number;
  title: string;
  isLoading: boolean;
  /** The page could not be brought. */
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
   * Runs a script in the page, if that is still one of this origin: the person may have moved on since it asked, and
   * what is meant for one site is no other's business.
   */
  run(script: string, origin: string): void;
}

export interface WebViewProps {
  /** The first page; another address later on leads there. */
  url: string;
  /** Runs in every page before its own scripts, but in no frame within a page. Another one counts from the next page on. */
  injectedScript?: string;
  /** What the page handed to `ReactNativeWebView.postMessage`, and the origin that it came from. */
  onMessage?: (text: string, origin: string) => void;
  onWebStateChange: (state: WebState) => void;
  /** False keeps the page where it is. Only web addresses are asked about: no other ever loads. */
  shouldLoad?: (url: string) => boolean;
  /** Called once. */
  webControllerRef?: (controller: WebController) => void;
}

/** Any other scheme runs a script ("javascript:"), shows a text as a page ("data:"), or reads files. */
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
