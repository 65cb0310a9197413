import { bytesToHex } from '@noble/hashes/utils.js';
import { useEffect, useRef, useState } from 'react';
import { WebView as PhoneWebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { delay } from '@/utils/delay';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { UrlUtils } from '@/utils/urlUtils';
import { KeyboardRoom } from './KeyboardRoom';
import { pageEvents } from './pageEvents';
import { onceInPage, onlyAt, readFromPage } from './pageScripts';
import {
  firstState,
  isWebAddress,
  type WebController,
  type WebState,
  type WebViewProps,
  withoutHash,
} from './webView';

/** Phones can show every web page. */
export const canShow = isWebAddress;

/** Frames inside a page may load anything. On iOS, a page whose URL has a "#" is reported as a frame. */
const isOfPage = ({ url, mainDocumentURL, isTopFrame }: ShouldStartLoadRequest) =>
  isTopFrame !== false || withoutHash(url) === withoutHash(mainDocumentURL);

const SETTLES_MS = 100;

/** The component around this one draws loading and errors. */
const nothing = () => <></>;

export function WebView({
  url,
  injectedScript = '',
  applicationName,
  onMessage,
  onWebStateChange,
  shouldLoad = () => true,
  onRefused,
  webControllerRef,
  downloadTexts,
}: WebViewProps) {
  const [source, setSource] = useState(url);
  const view = useRef<PhoneWebView<object>>(null);
  const state = useRef(firstState(url));
  /** The requested URL, for which errors are reported. */
  const asked = useRef(url);
  const [key] = useState(() => bytesToHex(crypto.getRandomValues(new Uint8Array(16))));

  useEffect(() => {
    asked.current = url;
    setSource(url);
  }, [url]);

  const change = (changes: Partial<WebState>) => {
    state.current = { ...state.current, ...changes };
    onWebStateChange(state.current);
  };
  const mayLoad = (address: string) => {
    const isAllowed = isWebAddress(address) && shouldLoad(address);
    if (!isAllowed) onRefused?.(address);
    return isAllowed;
  };

  const load = (address: string) => {
    if (!mayLoad(address)) return;
    asked.current = address;
    // The native view ignores a URL that equals its current `source`.
    if (address !== source) setSource(address);
    else view.current?.injectJavaScript(`location.assign(${JSON.stringify(address)}); true;`);
  };

  /**
   * After every failure, only a new view surely asks for the page again: Android ignores the URL that it already has, and
   * iOS would reload the page before the failed one. A page can also crash its render process. It is only restarted on
   * demand, because the page might crash it again and again.
   */
  const [life, setLife] = useState(0);
  const onGone = () => change({ isFailed: true, isLoading: false });
  const refresh = () => {
    const { url: shown, isFailed } = state.current;
    if (!isFailed) return view.current?.reload();
    setLife(life + 1);
    setSource(shown);
  };

  /** Resolves when the new page's URL should be known here: phones report it slightly later than its first messages. */
  const settled = useRef(Promise.resolve());

  const latest = useLatestRef({ webControllerRef, load, refresh });
  useEffect(() => {
    const controller: WebController = {
      goBack: () => view.current?.goBack(),
      goForward: () => view.current?.goForward(),
      refresh: () => latest.current.refresh(),
      load: address => latest.current.load(address),
      run: (script, origin) => view.current?.injectJavaScript(onlyAt(origin, script)),
    };
    latest.current.webControllerRef?.(controller);
  }, [latest]);

  return (
    <KeyboardRoom>
      <PhoneWebView
        key={life}
        ref={view}
        source={{ uri: source }}
        // Lets all URLs reach `onShouldStartLoadWithRequest`. Otherwise, the view would pass others to the system, which
        // opens apps.
        originWhitelist={['*']}
        applicationNameForUserAgent={applicationName}
        onShouldStartLoadWithRequest={request => {
          if (!isOfPage(request)) return true;
          if (!mayLoad(request.url)) return false;
          asked.current = request.url;
          return true;
        }}
        onOpenWindow={({ nativeEvent }) => load(nativeEvent.targetUrl)}
        injectedJavaScriptBeforeContentLoaded={onceInPage(injectedScript, key)}
        injectedJavaScript={onceInPage(injectedScript, key)}
        onMessage={({ nativeEvent: { data, url } }) => {
          const text = readFromPage(data, key);
          if (text === undefined || !isWebAddress(url)) return;
          if (text) {
            const { page } = state.current;
            return void settled.current.then(() => {
              if (page === state.current.page) onMessage?.(text, UrlUtils.getOrigin(url));
            });
          }
          settled.current = delay(SETTLES_MS);
          change(pageEvents.onBegin(url, state.current));
        }}
        onLoadStart={({ nativeEvent }) => change(pageEvents.onStart(nativeEvent, state.current))}
        // Doesn't wait for the whole page: ads may never finish loading.
        onLoadProgress={({ nativeEvent }) => {
          if (nativeEvent.progress > 0.7 && state.current.isLoading) change({ isLoading: false });
        }}
        onLoad={({ nativeEvent }) => change(pageEvents.onEnd(nativeEvent, state.current))}
        onError={({ nativeEvent }) => {
          console.warn('WebView >>> ', nativeEvent.code, nativeEvent.description);
          change({ url: asked.current, title: '', isFailed: true, isLoading: false });
        }}
        renderLoading={nothing}
        renderError={nothing}
        onContentProcessDidTerminate={onGone}
        onRenderProcessGone={onGone}
        allowsBackForwardNavigationGestures
        allowsInlineMediaPlayback
        // Otherwise, scrolling up in the page drags the sheet around it down.
        nestedScrollEnabled
        downloadingMessage={downloadTexts?.started}
        lackPermissionToDownloadMessage={downloadTexts?.refused}
      />
    </KeyboardRoom>
  );
}
