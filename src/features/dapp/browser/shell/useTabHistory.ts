import { useRef } from 'react';
import { isWebAddress, type WebController, type WebState } from '@/platform/webView/webView';
import {
  type BrowserTab,
  useDispatchChangeBrowser,
  useDispatchGoBackBrowser,
  useDispatchGoForwardBrowser,
  useDispatchRedirectBrowser,
} from '@/state/browser';
import { foreignText } from '@/utils/foreignText';
import { useDidUpdateEffect } from '@/utils/hooks/lifecycle';

const LONGEST_ADDRESS = 8192;

/**
 * A tab keeps its own way through its pages: a web view forgets its with the screen. Gives the function that follows the
 * web view.
 */
export function useTabHistory(tab: BrowserTab | undefined, load: WebController['load']) {
  const redirect = useDispatchRedirectBrowser();
  const change = useDispatchChangeBrowser();
  const goBack = useDispatchGoBackBrowser();
  const goForward = useDispatchGoForwardBrowser();
  const { id = '', state = [], index = 0, title } = tab ?? {};
  const entry = state[index];
  /** The address that the web view shows or loads. */
  const shown = useRef(entry);
  const isOnItsWay = useRef(true);
  /**
   * What the web view has told last, and had told when it was sent elsewhere: until it gets there, it tells the
   * same.
   */
  const last = useRef<WebState>(undefined);
  const left = useRef<WebState>(undefined);

  useDidUpdateEffect(() => {
    if (!entry || entry === shown.current) return;
    left.current = last.current;
    shown.current = entry;
    isOnItsWay.current = true;
    load(entry);
  }, [entry]);

  return (told: WebState): void => {
    const { url, page, title: pageTitle, isLoading } = told;
    last.current = told;
    if (url === left.current?.url && page === left.current.page) return;
    left.current = undefined;
    // Before its first page a web view shows an empty one. Addresses of megabytes are there to fill the store.
    if (!isWebAddress(url) || url.length > LONGEST_ADDRESS) return;
    if (url !== shown.current) {
      shown.current = url;
      // A redirect replaces its history entry: going back would end in the same redirect.
      if (isOnItsWay.current) change({ id, state: state.with(index, url) });
      // The web view itself has gone back or forward, by a swipe.
      else if (url === state[index + 1]) goBack({ id });
      else if (url === state[index - 1]) goForward({ id });
      else redirect({ id, url });
      isOnItsWay.current = isLoading;
    }
    if (!isLoading) isOnItsWay.current = false;
    const name = foreignText(pageTitle);
    if (!isLoading && name && name !== title) change({ id, title: name });
  };
}
