import { useEffect, useRef, useState } from 'react';
import * as simulated from 'simulators/services/pages/address';
import type { FromPage, ToPage } from 'simulators/services/pages/messages';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { UrlUtils } from '@/utils/urlUtils';
import { firstState, isWebAddress, type WebState, type WebViewProps } from './webView';

/**
 * Browsers allow no scripts in pages of other origins, and most pages refuse to be shown in a frame. Simulated pages
 * contain a script that lets the app control them as on a phone.
 */
export const canShow = (url: string): boolean =>
  isWebAddress(url) && simulated.isSimulatedPage?.(toSimulated(url)) === true;

const toSimulated = (url: string): string => simulated.standInFor?.(url) ?? url;

/**
 * A page reports itself before its frame has loaded. If it runs in another process, the message may arrive slightly
 * later.
 */
const SILENCE_MS = 500;

/**
 * Shows a simulated page in an iframe. The history is kept here, because the browser's own history would leave the app.
 */
export function WebView({
  url,
  injectedScript = '',
  onMessage,
  onWebStateChange,
  shouldLoad = () => true,
  onRefused,
  webControllerRef,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The script is the frame's name, which can't change. So another script needs a new frame. */
  const [script, setScript] = useState(injectedScript);
  const state = useRef(firstState(url));
  const way = useRef({ pages: [] as string[], at: -1 });
  /** Whether a page has reported itself since the last request. */
  const isThere = useRef(false);

  const change = (changes: Partial<WebState>) => {
    const { pages, at } = way.current;
    state.current = { ...state.current, canGoBack: at > 0, canGoForward: at < pages.length - 1, ...changes };
    onWebStateChange(state.current);
  };
  const push = (address: string) => {
    const { pages, at } = way.current;
    way.current = { pages: [...pages.slice(0, at + 1), address], at: at + 1 };
  };
  const show = () => {
    if (script !== injectedScript) return setScript(injectedScript);
    const address = way.current.pages[way.current.at] ?? url;
    isThere.current = false;
    // The component around this one shows what a frame can't.
    if (!canShow(address)) return change({ url: address, title: '', isLoading: false, isFailed: false });
    change({ isLoading: true, isFailed: false });
    frame.current?.contentWindow?.location.replace(address);
  };
  const load = (address: string) => {
    if (!isWebAddress(address) || !shouldLoad(address)) return onRefused?.(address);
    push(toSimulated(address));
    show();
  };
  const go = (steps: number) => {
    const { pages, at } = way.current;
    if (pages[at + steps] === undefined) return;
    way.current = { pages, at: at + steps };
    show();
  };

  const onShown = ({ url: address, title, isLoaded, way: kind }: Extract<FromPage, { kind: 'shown' }>) => {
    // A new page first reports itself before it has loaded. This report comes from the old one.
    if (!isThere.current && isLoaded) return;
    // Navigation within a page is reported with its kind.
    const page = state.current.page + (isLoaded || kind ? 0 : 1);
    const { pages, at } = way.current;
    // No page was requested, so this one has navigated by itself.
    if (isThere.current && address !== pages[at] && kind !== 'replace') {
      const known = kind === 'traverse' ? pages.lastIndexOf(address) : -1;
      if (known < 0) push(address);
      else way.current = { pages, at: known };
    } else way.current = { pages: pages.with(at, address), at };
    isThere.current = true;
    change({ url: address, page, title, isLoading: !isLoaded });
  };

  const onFrameMessage = ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow || !canShow(origin)) return;
    const message = data as FromPage;
    if (message.kind === 'message') onMessage?.(message.text, origin);
    else if (message.kind === 'leaving') load(message.url);
    else if (message.kind === 'shown' && UrlUtils.getOrigin(message.url) === origin) onShown(message);
  };

  const onFrameLoad = () => {
    // Null for a page of another origin: only the initial blank document can be read.
    if (frame.current?.contentDocument) return;
    const asked = way.current;
    setTimeout(() => {
      if (isThere.current || way.current !== asked) return;
      change({ url: asked.pages[asked.at] ?? url, title: '', isLoading: false, isFailed: true });
    }, SILENCE_MS);
  };

  const latest = useLatestRef({ load, go, show, onFrameMessage, webControllerRef });
  useEffect(() => {
    const listen = (event: MessageEvent) => latest.current.onFrameMessage(event);
    window.addEventListener('message', listen);
    latest.current.webControllerRef?.({
      goBack: () => latest.current.go(-1),
      goForward: () => latest.current.go(1),
      refresh: () => latest.current.show(),
      load: address => latest.current.load(address),
      run(script, origin) {
        const message: ToPage = { kind: 'run', script };
        frame.current?.contentWindow?.postMessage(message, origin);
      },
    });
    return () => window.removeEventListener('message', listen);
  }, [latest]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the new frame is empty
  useEffect(() => {
    if (way.current.at >= 0) latest.current.show();
  }, [script, latest]);
  useEffect(() => latest.current.load(url), [url, latest]);

  return (
    <iframe
      key={script}
      ref={frame}
      title={state.current.title || url}
      name={script}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox"
      // The browser still asks the user.
      allow="camera"
      onLoad={onFrameLoad}
      // Pages without colours expect black text on white.
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white', colorScheme: 'light' }}
    />
  );
}
