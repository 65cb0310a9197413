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
import { now, SECOND } from '@/utils/time';

const LONGEST_ADDRESS = 8192;

/**
 * Stores a tab's history, because a web view loses its own when the screen closes. Returns the function that
 * receives the web view's changes.
 */
export function useTabHistory(tab: BrowserTab | undefined, load: WebController['load']) {
  const redirect = useDispatchRedirectBrowser();
  const change = useDispatchChangeBrowser();
  const goBack = useDispatchGoBackBrowser();
  const goForward = useDispatchGoForwardBrowser();
  const { id = '', state = [], index = 0, title } = tab ?? {};
  const entry = state[index];
  /** The address that the web view shows or is loading. */
  const shown = useRef(entry);
  const isOnItsWay = useRef(true);
  const loadedAt = useRef(0);
  /**
   * The web view's last state, and the state when another address was opened. Until that one loads, the web
   * view still reports the old state.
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
    // A web view starts with an empty page. Very long addresses could fill the storage.
    if (!isWebAddress(url) || url.length > LONGEST_ADDRESS) return;
    if (url !== shown.current) {
      shown.current = url;
      // Many pages redirect by a script, once they have loaded: to the newer page, if this one was opened by going back.
      const isRedirect = url === state[index - 1] && now() - loadedAt.current < SECOND;
      // A redirect replaces its history entry, because going back would redirect again.
      if (isOnItsWay.current || isRedirect) change({ id, state: state.with(index, url) });
      // The user has swiped back or forward in the web view.
      else if (url === state[index + 1]) goBack({ id });
      else if (url === state[index - 1]) goForward({ id });
      else redirect({ id, url });
      isOnItsWay.current = isLoading;
    }
    if (!isLoading && isOnItsWay.current) {
      isOnItsWay.current = false;
      loadedAt.current = now();
    }
    const name = foreignText(pageTitle);
    if (!isLoading && name && name !== title) change({ id, title: name });
  };
}
