import { useRef } from 'react';
import { isWebAddress, type WebController, type WebState } from '@/platform/webView/webView';
import {
  type BrowserTab,
  useDispatchChangeBrowser,
  useDispatchGoBackBrowser,
  useDispatchGoForwardBrowser,
  useDispatchRedirectBrowser,
} from '@/state/browser';
import { useDidUpdateEffect } from '@/utils/hooks/lifecycle';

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
  /** Where the web view is, or is on its way to. */
  const shown = useRef(entry);
  const isOnItsWay = useRef(true);

  useDidUpdateEffect(() => {
    if (!entry || entry === shown.current) return;
    shown.current = entry;
    isOnItsWay.current = true;
    load(entry);
  }, [entry]);

  return ({ url, title: pageTitle, isLoading }: WebState): void => {
    // Before its first page a web view shows an empty one.
    if (!isWebAddress(url)) return;
    if (url !== shown.current) {
      shown.current = url;
      // A site that sends its visitors on takes its own place: otherwise nobody would get back past it.
      if (isOnItsWay.current) change({ id, state: state.with(index, url) });
      // Phones go back and forth by a swipe, too.
      else if (url === state[index + 1]) goBack({ id });
      else if (url === state[index - 1]) goForward({ id });
      else redirect({ id, url });
    }
    isOnItsWay.current = isLoading;
    if (!isLoading && pageTitle && pageTitle !== title) change({ id, title: pageTitle });
  };
}
